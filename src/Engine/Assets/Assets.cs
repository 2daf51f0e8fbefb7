namespace Dunetrekka.Engine;

/// <summary>What ships in the content folder, by path without ending: pictures, texts, sounds, fonts.</summary>
public sealed class Assets
{
    /// <summary>A picture of content/art, for example "parts/cockpit_basic".</summary>
    public Sprite Sprite(string name) => throw new NotImplementedException(name);
}
