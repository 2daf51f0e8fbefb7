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
        new("particles", ParticleExhibits.All, 3.4f),
    ];
}
