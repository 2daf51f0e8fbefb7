namespace Dunetrekka.Engine;

/// <summary>The pixels of a sprite, with all that it takes time to read from them; see <see cref="Sprite"/>.</summary>
sealed record DrawnPicture(Pixels Pixels, Bounds Covered, bool IsPattern)
{
    public float[] Skyline { get; } = IsPattern ? Pixels.FindSkyline() : [];

    public float[] SolidLine { get; } = IsPattern ? Pixels.FindSolidLine() : [];

    public Bounds? Solid { get; } = IsPattern ? null : Pixels.FindSolid(Covered);
}
