namespace Dunetrekka.Game;

/// <summary>The channels of sounds.</summary>
public enum AudioClipTypes
{
    Interface = 1,
    Music = 200,
    Sfx = 400,

    /// <summary>Softer with distance.</summary>
    Sfx3D = 500,
}
