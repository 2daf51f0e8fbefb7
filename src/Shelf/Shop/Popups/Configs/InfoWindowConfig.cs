namespace Dunetrekka.Game;

/// <summary>For a window that only tells something.</summary>
public sealed class InfoWindowConfig(string infoTextInGameText) : BaseWindowConfig
{
    public string InfoTextInGameText => infoTextInGameText;
}
