namespace Dunetrekka.Game;

public static class NewRewards
{
    /// <summary>Whether a piece of a reward is something that the player never had.</summary>
    /// <param name="item">A piece as windows show it.</param>
    public static bool IsNewItemInChest(this UserProgress progress, object item) => item switch
    {
        PartCardUIAdapter cards => cards.IsNew || progress.PartCards.Value.GetValueOrDefault(cards.ID)?.Value == cards.AddedValue,
        CurrencyUIAdapter => false,
        RoverPilotSkinDataItem or GameLocationDataItem => true,
        _ => throw new ArgumentException("Unhandled item type"),
    };
}
