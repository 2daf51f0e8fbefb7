using System.Numerics;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>What a piece of clothing makes of a part of the body.</summary>
[JsonObject(MemberSerialization.OptIn, MissingMemberHandling = MissingMemberHandling.Error)]
public class RoverPilotSkinPartDataItem
{
    [JsonProperty("body", Required = Required.Always)]
    public SkinPartElement SkinPart { get; private set; }

    [JsonProperty("picture")]
    string? Picture { get; set; }

    /// <summary>None when only what lay on it is taken off.</summary>
    public Sprite? Model => Picture is null ? null : App.Assets.Sprite(Picture);
}

/// <summary>Something that shows behind a part of the body, such as the brim of a hat.</summary>
public sealed class RoverPilotSkinPartDetailDataItem : RoverPilotSkinPartDataItem
{
    /// <summary>From the middle of the body's part, in art units.</summary>
    [JsonProperty("offset")]
    public Vector2 Offset { get; private set; }
}
