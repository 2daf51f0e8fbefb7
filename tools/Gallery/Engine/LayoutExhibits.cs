using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>How rows, columns and grids share out their room, and how plates keep their edges.</summary>
static class LayoutExhibits
{
    static readonly Color[] Paints = [Colors.Secondary, Colors.Danger, Colors.Primary, Colors.Good, Colors.Warning];

    public static void Layouts()
    {
        var all = Stand.MakeColumn(24);
        var rows = all.AddRow("Rows", 24);
        foreach (var (name, point) in new[] { ("To the left", At.Left), ("In the middle", At.Center), ("To the upper right", At.TopRight) })
            Fill(Frame(rows, name).AddRow("Row", 8, new(16), point).Stretch(), 3);

        var sharing = all.AddRow("Sharing", 24);
        var growing = Frame(sharing, "The second one grows").AddRow("Row", 8, new(16)).Stretch();
        Fill(growing, 3);
        growing.Object.Children[1].Rect!.Grow();
        var equal = Frame(sharing, "All share the room").AddRow("Row", 8, new(16), stretches: true).Stretch();
        Fill(equal, 4);
        foreach (var child in equal.Object.Children) child.Rect!.ShareRoom();
        var pushed = Frame(sharing, "Pushed apart by a space").AddRow("Row", 8, new(16)).Stretch();
        Fill(pushed, 1);
        pushed.AddSpace();
        Fill(pushed, 2);

        var others = all.AddRow("Others", 24);
        Fill(Frame(others, "A column, stretched").AddColumn("Column", 8, new(16), stretches: true).Stretch(), 2);
        var grid = Frame(others, "A grid").AddGrid("Grid", new(72, 48), 8).Stretch();
        grid.Padding = new(16);
        Fill(grid, 11);
        var pinned = Frame(others, "Pinned and docked");
        pinned.AddColor("Edge", Colors.Rim).Dock(Edge.Bottom, 40, new(16));
        pinned.AddColor("Corner", Colors.Primary).Pin(At.TopRight, new(-16, -16), new(80, 50));
        pinned.AddColor("Middle", Colors.Good).Pin(At.Center, default, new(80, 50));
    }

    /// <summary>Plates from tiny to large: their edges keep their width.</summary>
    public static void Slices()
    {
        var all = Stand.MakeColumn(32);
        foreach (var name in new[] { "panel", "frame", "tile_gold", "button_primary", "tooltip" })
        {
            var row = all.AddRow(name, 32);
            foreach (var size in new Vector2[] { new(48, 48), new(96, 96), new(200, 96), new(96, 180), new(400, 180), new(700, 120) })
                row.AddImage(name, Art.Kit(name), SpriteFit.Sliced).Sized(size.X, size.Y);
        }
    }

    static Component Frame(Component row, string caption) => row.Captioned(caption, at => at.AddRect("Frame").InWell().Sized(540, 220));

    static void Fill(Component parent, int count)
    {
        for (var i = 0; i < count; i++) parent.AddColor("Piece", Paints[i % Paints.Length]).Sized(60 + i * 30, 50 + i * 20);
    }
}
