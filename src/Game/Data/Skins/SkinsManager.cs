namespace Dunetrekka.Game;

/// <summary>The pilot's wardrobe. The online services write its ids in lower case.</summary>
public sealed class SkinsManager() : ItemManager<RoverPilotSkinDataItem>(StringComparer.OrdinalIgnoreCase)
{
    static readonly PerRun<SkinsManager> instance = new(() => new());

    public static SkinsManager Instance => instance.Value;

    /// <summary>The piece that a key of a reward text names, such as "ps_desert_helm".</summary>
    public string PickupConfSkinToSkin(string configId) => Pickup(configId, "PilotSkin");
}
