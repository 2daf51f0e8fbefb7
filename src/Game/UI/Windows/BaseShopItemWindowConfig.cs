namespace Dunetrekka.Game;

/// <summary>For a window about one thing in the shop.</summary>
public class BaseShopItemWindowConfig : BaseWindowConfig
{
    /// <summary>The id of the item or the offer.</summary>
    public string ID { get; init; } = "";
}
