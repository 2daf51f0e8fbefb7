namespace Dunetrekka.Game;

/// <summary>When a picture can be seen. What isn't there at rest is a drawing of its own, "nitro_broken" beside "nitro".</summary>
public enum PictureShown
{
    AtRest,
    WithExtra,

    /// <summary>There at rest, until the player has the extra.</summary>
    WithoutExtra,
    Later,
}
