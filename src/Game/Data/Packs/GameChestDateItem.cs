using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>How a chest or part pack is shown.</summary>
public sealed class GameChestDateItem : GameAssetDataItem
{
    [JsonProperty("type", Required = Required.Always)]
    public ChestType Type { get; private set; }
}
