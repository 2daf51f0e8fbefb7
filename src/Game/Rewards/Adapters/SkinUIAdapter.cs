namespace Dunetrekka.Game;

/// <summary>Clothes for the pilot in a reward.</summary>
public sealed record SkinUIAdapter(RoverPilotSkinDataItem DataItem)
{
    public SkinUIAdapter(string id) : this(SkinsManager.Instance.GetGameItemByID(id)) { }
}
