using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A piece of clothing for the pilot.</summary>
public sealed class RoverPilotSkinDataItem : GameAssetDataItem
{
    [JsonProperty("parts")]
    readonly List<RoverPilotSkinPartDataItem> parts = [];

    [JsonProperty("details")]
    readonly List<RoverPilotSkinPartDetailDataItem> details = [];

    public SkinPartClothes SkinClothes => Enum.Parse<SkinPartClothes>(ID.Split('_')[^1], ignoreCase: true);

    public List<RoverPilotSkinPartDataItem> GetSkinPartDataItem() => parts;

    public List<RoverPilotSkinPartDetailDataItem> GetSkinPartDetailItem() => details;
}
