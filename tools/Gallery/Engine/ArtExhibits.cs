using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>All drawings of content/art.</summary>
static class ArtExhibits
{
    const float ThumbnailSize = 150;

    /// <summary>Folder by folder; a click shows a drawing large.</summary>
    public static void All()
    {
        var canvas = Stand.MakeCanvas(Colors.Rim);
        var list = canvas.AddChild<Stage>("Stage").AddScrollList("Folders", 24, new(0, 32, 0, 32)).Stretch(new(48, 0, 24, 0));
        var names = App.Assets.List("art").Where(path => path.EndsWith(".svg")).Select(path => path[4..^4]);
        foreach (var folder in names.GroupBy(name => Path.GetDirectoryName(name)!))
        {
            var heading = $"{folder.Key}  <color=#A9B8DE>{folder.Count()}</color>";
            list.Rows.AddLabel(folder.Key, heading, Texts.Section with { Align = At.Left });
            var grid = list.Rows.AddGrid("Drawings", new(220, 250), 16);
            foreach (var name in folder) AddThumbnail(grid, name, () => ShowLarge(canvas, name));
        }
    }

    /// <summary>One drawing, or one group of it, on dark and on light ground.</summary>
    public static void Single(string name) => AddGrounds(Stand.MakeCanvas(), name);

    static void AddThumbnail(Component grid, string name, Action clicked)
    {
        var size = SizeOf(name);
        var tile = grid.AddColumn(name, 4, new(12), At.Center, stretches: true).OnLightPanel().OnClick(clicked);
        var detail = Math.Min(1, ThumbnailSize / Math.Max(size.X, size.Y));
        tile.AddImage("Picture", App.Assets.Sprite(name, detail: detail)).Sized(0, 0).Grow().PreservesAspect = true;
        tile.AddLabel("Name", Path.GetFileName(name), Texts.Caption with { Color = Colors.Text });
        tile.AddLabel("Size", $"{size.X:0} × {size.Y:0}", Texts.Caption);
    }

    static void ShowLarge(Component canvas, string name)
    {
        Popup popup = null!;
        popup = canvas.AddPopup("Large", name, new(1400, 1000), () => popup.Close());
        AddGrounds(popup.Body, name);
        popup.Open();
    }

    static void AddGrounds(Component parent, string name)
    {
        var halves = parent.AddRow("Grounds", 0, stretches: true).Stretch();
        foreach (var color in new[] { Colors.DarkText, Colors.Text })
            halves.AddColor("Ground", color).Grow().AddImage(name, App.Assets.Sprite(name)).Stretch(new(48)).PreservesAspect = true;
    }

    static Vector2 SizeOf(string name) => App.Assets.Sprite(name, detail: 0.01f).Size;
}
