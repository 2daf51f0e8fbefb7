using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Text in the world, around its object's position. Its size is in art units like that of sprites.</summary>
public sealed class WorldText : Renderer
{
    static readonly Matrix3x2 ToMetres = Matrix3x2.CreateScale(1 / Sprite.UnitsPerMetre);

    readonly TextLayout layout = new();

    public string Text { get; set; } = "";

    public TextStyle Style { get; set; } = new();

    /// <inheritdoc cref="Label.IsVerbatim"/>
    public bool IsVerbatim { get; set; }

    public override Bounds WorldBounds => Layout().Cover(default).Grow(Style.Size / 2).Transform(ToMetres * Object.ToWorld);

    public override void Draw(DrawList list, in DrawState place) =>
        Layout().Draw(list, place, default, ToMetres * Object.ToWorld, App.Assets.Density, Color, Effects);

    TextLayout Layout()
    {
        layout.Set(Text, Style, verbatim: IsVerbatim);
        return layout;
    }
}
