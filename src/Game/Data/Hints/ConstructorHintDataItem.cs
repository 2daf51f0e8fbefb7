using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A hint for builders. Its id is the key of its text.</summary>
public sealed class ConstructorHintDataItem : GameAssetDataItem
{
    /// <summary>The mission that shows it; empty when something else does.</summary>
    [JsonProperty("mission")]
    public string MissionApearing { get; private set; } = "";

    /// <summary>Several pictures are a little film.</summary>
    public IEnumerable<Sprite> Frames => FrameNames.Select(name => App.Assets.Sprite(name));

    public Sprite? Sticker => StickerName is null ? null : App.Assets.Sprite(StickerName);

    [JsonProperty("frames", Required = Required.Always)]
    List<string> FrameNames { get; set; } = [];

    [JsonProperty("sticker")]
    string? StickerName { get; set; }
}
