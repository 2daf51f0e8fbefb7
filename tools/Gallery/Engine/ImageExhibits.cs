using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>What images can do.</summary>
static class ImageExhibits
{
    /// <summary>Filled, flipped, tiled, clipped, masked and faded images.</summary>
    public static void All()
    {
        var rows = Stand.MakeColumn(24);

        foreach (var from in Enum.GetValues<FillFrom>())
        {
            var row = rows.AddRow(from.ToString(), 24);
            foreach (var amount in new[] { 0.1f, 0.25f, 0.4f, 0.6f, 0.8f, 1 })
            {
                var image = row.AddImage("Part", Art.Icon("clock")).Sized(140, 140);
                image.FillFrom = from;
                image.FillAmount = amount;
            }
        }

        var last = rows.AddRow("Others", 24);
        last.AddImage("Flipped", Art.Icon("repair")).Sized(140, 140).IsFlippedX = true;
        last.AddImage("Undistorted", Art.Icon("repair")).Sized(300, 140).PreservesAspect = true;
        last.AddImage("Tiled", Art.Icon("star"), SpriteFit.Tiled).Sized(250, 150);
        var clip = last.AddColor("Clip", Color.Black).Sized(140, 140);
        clip.Object.Add<ClipArea>();
        clip.AddImage("Clipped", Art.Icon("coin")).Pin(At.TopLeft, default, new(200, 200));
        var mask = last.AddImage("Mask", Art.Icon("star")).Sized(140, 140);
        mask.Object.Add<Mask>();
        mask.AddImage("Widens", Art.Icon("coin")).Pin(At.TopRight, default, new(60, 60)).Object.Add<MaskChild>();
        mask.AddColor("Masked", Colors.Bad).Dock(Edge.Right, 70);
        last.AddImage("Faded", Art.Icon("gift")).Sized(140, 140).Object.Add<Group>().Alpha = 0.4f;
    }
}
