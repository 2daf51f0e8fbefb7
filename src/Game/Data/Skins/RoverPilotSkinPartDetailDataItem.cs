using System.Numerics;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Something that shows behind a part of the body, such as the brim of a hat.</summary>
public sealed class RoverPilotSkinPartDetailDataItem : RoverPilotSkinPartDataItem
{
    /// <summary>From the middle of the body's part, in art units.</summary>
    [JsonProperty("offset")]
    public Vector2 Offset { get; private set; }
}
