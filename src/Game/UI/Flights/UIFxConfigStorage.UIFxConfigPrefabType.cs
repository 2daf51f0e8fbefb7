namespace Dunetrekka.Game;

public sealed partial class UIFxConfigStorage
{
    /// <summary>The kinds of flight; each has its own way to let the icons appear.</summary>
    public enum UIFxConfigPrefabType { RaceStatKeycard, RaceStatCoins, CurrencyReward, AgendaMedals, RaceCurrency }
}
