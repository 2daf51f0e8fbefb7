namespace Dunetrekka.Engine;

/// <summary>Where a sprite's pixels come from, to draw them anew whenever the screen needs another size.</summary>
sealed class SpriteSource(string name, string? file, string? group, Palette? palette)
{
    const string Placeholder = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
          <path d="M0 0H100V100H0Z" fill="#FF00FF"/>
          <path d="M0 0H50V100H100V50H0Z" fill="#1B2033"/>
          <path d="M10 10L90 90M90 10L10 90" stroke="#FFFF00" stroke-width="12"/>
        </svg>
        """;

    public required Sprite Sprite { get; set; }

    public bool IsPattern { get; set; }

    /// <summary>Completes when the sprite shows its pixels.</summary>
    public Task Loading { get; set; } = Task.CompletedTask;

    /// <summary>Draws something that nobody sees, so that the first real picture comes sooner.</summary>
    public static void WarmUp() => VectorArt.Draw(Placeholder, density: 1);

    public DrawnPicture Draw(float density)
    {
        var (pixels, covered) = Paint(density);
        return new(pixels, covered, IsPattern);
    }

    (Pixels Pixels, Bounds Covered) Paint(float density)
    {
        if (file is null) return VectorArt.Draw(Placeholder, density);
        try { return App.Assets.Drawn.Draw(VectorArt.Read(file), density, group, palette, margin: IsPattern ? 0 : 1); }
        catch (Exception error)
        {
            App.Log.Error($"The picture \"{name}\" is broken: {error.Message}");
            file = null;
            return Paint(density);
        }
    }
}
