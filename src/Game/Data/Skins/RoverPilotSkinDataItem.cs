using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A piece of clothing for the pilot.</summary>
public sealed class RoverPilotSkinDataItem : GameAssetDataItem
{
    public SkinPartClothes SkinClothes => Enum.Parse<SkinPartClothes>(ID.Split('_')[^1], ignoreCase: true);

    [JsonProperty("parts")]
    public List<RoverPilotSkinPartDataItem> Parts { get; } = [];

    [JsonProperty("details")]
    public List<RoverPilotSkinPartDetailDataItem> Details { get; } = [];
}
