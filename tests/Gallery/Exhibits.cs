namespace Dunetrekka.Gallery;

/// <summary>Everything the gallery can show.</summary>
static class Exhibits
{
    public static IReadOnlyList<Exhibit> All { get; } =
    [
        new("effects", SpriteExhibits.Effects, 3),
        new("world", SpriteExhibits.World, 3),
        new("shop", WindowExhibits.Shop, 2),
        new("images", WindowExhibits.Images, 2),
        new("texts", TextExhibits.Texts, 2),
        new("controls", ControlExhibits.Controls, 2),
        new("sounds", SoundExhibits.Sounds),
        new("terra", () => SceneryExhibits.Show("terra"), 3),
        new("sand", () => SceneryExhibits.Show("sand"), 3),
        new("ice", () => SceneryExhibits.Show("ice"), 3),
        new("cave", () => SceneryExhibits.Show("cave"), 3),
        new("acid", () => SceneryExhibits.Show("acid"), 3),
        new("particles", ParticleExhibits.All, 2.45f),
        new("confetti", ParticleExhibits.OnCanvas, 1.5f),
    ];
}
