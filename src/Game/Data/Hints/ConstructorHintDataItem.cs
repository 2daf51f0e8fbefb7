using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A hint for builders. Its id is the key of its text.</summary>
public sealed class ConstructorHintDataItem : GameAssetDataItem
{
    const int FilmFrames = 12, LastFrameStays = 14;

    /// <summary>The mission that shows it; empty when something else does.</summary>
    [JsonProperty("mission")]
    public string MissionApearing { get; private set; } = "";

    /// <summary>Several pictures are a little film, whose last one stays a while.</summary>
    public IEnumerable<Sprite> Frames => IsFilm
        ? Enumerable.Range(1, FilmFrames + LastFrameStays).Select(frame => App.Assets.Sprite($"{Picture}#f{Math.Min(frame, FilmFrames)}"))
        : [App.Assets.Sprite(Picture)];

    public Sprite? Sticker => StickerName is null ? null : App.Assets.Sprite(StickerName);

    [JsonProperty("picture", Required = Required.Always)]
    string Picture { get; set; } = "";

    [JsonProperty("isFilm")]
    bool IsFilm { get; set; }

    [JsonProperty("sticker")]
    string? StickerName { get; set; }
}
