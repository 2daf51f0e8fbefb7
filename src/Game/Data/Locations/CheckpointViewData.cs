using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>How start, checkpoints and finish are painted on a planet.</summary>
[JsonObject(MemberSerialization.OptIn, ItemRequired = Required.Always, MissingMemberHandling = MissingMemberHandling.Error)]
public sealed class CheckpointViewData
{
    [JsonProperty("fence")]
    public Color FenceColor { get; private set; }

    [JsonProperty("platform")]
    public Color PlatformColor { get; private set; }

    [JsonProperty("edge")]
    public Color EdgeColor { get; private set; }

    [JsonProperty("ship")]
    public Color ShipColor { get; private set; }

    [JsonProperty("start")]
    public Color StartPlatformColor { get; private set; }

    [JsonProperty("finish")]
    public Color FinishPlatformColor { get; private set; }

    [JsonProperty("flag")]
    public Color FinishFlagColor { get; private set; }

    /// <summary>A pattern that lies over the paint.</summary>
    public Sprite DirtTexture => App.Assets.Pattern(DirtName);

    [JsonProperty("dirtAlpha")]
    public float DirtAlpha { get; private set; }

    /// <summary>Whether fence, ship and flag stay clean.</summary>
    [JsonProperty("platformOnlyDirt")]
    public bool PlatformOnlyDirt { get; private set; }

    [JsonProperty("dirt")]
    string DirtName { get; set; } = "";
}
