using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>A soft light for behind something.</summary>
    public static Image AddHalo(this Component parent, string name, Color color) => AddDecoration(parent, name, "halo").Colored(color);

    /// <summary>Two halos, unseen until they flare up. Add them before what they are to lie behind.</summary>
    public static BackgroundShineAnimationUI AddBackgroundShine(this Component parent, string name, float size)
    {
        var place = parent.AddRect(name).Sized(size, size);
        var bottom = place.AddHalo("Bottom", Color.Clear).Stretch();
        var top = place.AddHalo("Top", Color.Clear).Stretch(new(size / 8));
        return place.Object.Add(new BackgroundShineAnimationUI(bottom, top));
    }

    /// <summary>Beams that turn slowly and fade towards the edge of their rectangle.</summary>
    public static UIRaysShaderComponent AddRays(this Component parent, string name, Color color) =>
        parent.AddRect(name).Object.Add(new UIRaysShaderComponent
        {
            Color = color, MiddleColor = Color.White.WithAlpha(0.55f), EndColor = Color.Clear, Rays = 14, Hardness = 0.9f,
            RotationSpeed = -12, ScaleSpeed = 0.5f, ScaleFromTo = new(0.95f, 1.05f), CatchesPointer = false,
        });

    /// <summary>A honeycomb that shimmers in patches all over its parent.</summary>
    public static HexagonParticleControllerUI AddHexagons(this Component parent, string name)
    {
        var area = parent.AddChild<ClipArea>(name).IgnoringLayout().Stretch().Object;
        var cell = Art.Kit("hexagon");
        var lit = Color.White.WithAlpha(0.15f);
        return area.Add(new HexagonParticleControllerUI(area.Add(new ParticleSystem(new()
        {
            Sprites = [cell], Size = cell.Size.Y, Lifetime = (2, 3.5f), MaxCount = 200, MovesWithObject = true,
            ColorOverLife = new((0, Color.Clear), (0.25f, lit), (0.5f, lit), (1, Color.Clear)),
        }))));
    }

    /// <summary>A shine that crosses its parent again and again, such as the body of a button that sells something.</summary>
    public static ButtonHorizontalShineFXUI AddCrossingShine(this Component parent, string name, Margins margins = default)
    {
        const float Width = 90;
        var area = parent.AddChild<ClipArea>(name).IgnoringLayout().Stretch(margins);
        var strip = AddDecoration(area, "Strip", "shine").Rect;
        strip.Set(At.BottomLeft, At.TopLeft, At.Right, default, new(Width, 0));
        return area.Object.Add(new ButtonHorizontalShineFXUI(strip));
    }

    /// <summary>A band across its parent, in the middle, with nothing to see until it is played. Move it by its anchored position.</summary>
    public static HeaderWithLinesAnimationUI AddResultHeader(this Component parent, string name)
    {
        const float Height = 240, Overlap = 2, BeyondEdges = 60, WidestText = 1700;
        var band = parent.AddRect(name);
        band.Set(At.Left, At.Right, At.Center, default, new(2 * BeyondEdges, Height));
        var lower = new HeaderLine(AddLine("Lower", Edge.Bottom, At.Top), MoveTime: 0.4f);
        var upper = new HeaderLine(AddLine("Upper", Edge.Top, At.Bottom), MoveTime: 0.5f);
        var words = band.AddRect("Words").Pin(At.Center, default, new(WidestText, Height));
        var halo = words.AddHalo("Halo", Color.White).Stretch(new(100, -70, 100, -70));
        var glow = words.AddHalo("Glow", Color.White).Stretch(new(350, 20, 350, 20));
        var text = words.AddLabel("Text", "", Texts.Title with { Size = 140, Color = Color.White, Wraps = false }).Stretch();
        var star = band.AddIcon("star", 160).Pin(At.Center);
        band.Object.Add(new Group { CatchesPointer = false });
        var header = band.Object.Add(new HeaderWithLinesAnimationUI(lower, upper, words, text, halo, glow, star));
        header.InitAnimationState(HeaderWithLinesAnimationUI.HeaderType.Success);
        return header;

        Image AddLine(string half, Edge edge, Vector2 pivot)
        {
            var line = band.AddRect(half).Dock(edge, Height / 2 + Overlap)
                .AddImage("Line", Art.Kit("header_line_" + half.ToLowerInvariant()), SpriteFit.Sliced);
            line.Rect.Pivot = pivot;
            return line.Stretch();
        }
    }

    static Image AddDecoration(Component parent, string name, string art) => parent.AddImage(name, Art.Kit(art));
}
