using System.Numerics;

namespace Dunetrekka.Engine.Tests.Assets;

public class PicturesTests
{
    [Fact]
    public void A_picture_has_size_pivot_and_slices_at_once()
    {
        using var run = new TestRun();
        var box = App.Assets.Sprite("test/box");
        var planted = App.Assets.Sprite("test/planted#crown");

        Assert.Equal((new(100, 50), new(50, 25), new Margins(10, 20, 30, 5)), (box.Size, box.Pivot * box.Size, box.Slice));
        Assert.Equal((new(100, 100), new(50, 20), default(Margins)), (planted.Size, Vector2.Round(planted.Pivot * 100), planted.Slice));
        Assert.Same(box, App.Assets.Sprite("test/box"));
    }

    [Theory]
    [InlineData("test/missing")]
    [InlineData("test/empty")]
    public void A_bad_picture_is_reported_once_by_name_and_replaced(string name)
    {
        using var run = new TestRun();
        Assert.Equal(new(100, 100), App.Assets.Sprite(name).Size);
        App.Assets.Sprite(name);
        Assert.Contains(name, Assert.Single(run.TakeErrors()));
    }

    [Theory]
    [InlineData("../content.json")]
    [InlineData("art/../../secret")]
    [InlineData("/etc/hostname")]
    public void Names_that_leave_the_content_folder_are_refused(string path)
    {
        using var run = new TestRun();
        Assert.Throws<ArgumentException>(() => App.Assets.Text(path));
        Assert.Throws<ArgumentException>(() => App.Assets.Exists(path));
        Assert.Throws<ArgumentException>(() => App.Assets.Sprite($"../../{path}"));
    }

    [Fact]
    public void A_group_is_drawn_alone_with_what_it_refers_to()
    {
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content/art/test/planted.svg"));
        var (pixels, covered) = VectorArt.Draw(text, density: 1, "crown");

        // The box from x 40 to 70 and from the top down to 40, with a clear pixel beside and below it.
        Assert.Equal((new(39, 59), new(71, 100)), (Vector2.Round(covered.Min * 100), Vector2.Round(covered.Max * 100)));
        Assert.Equal((32, 41), (pixels.Width, pixels.Height));
        Assert.Equal([0xFF00FF00, 0xFF0000FF, 0u], [At(pixels, 2, 2), At(pixels, 20, 30), At(pixels, 2, 30)]);
    }

    [Fact]
    public void A_palette_can_swap_colours()
    {
        const string flag = """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 1">
              <path d="M0 0H1V1H0Z" fill="#ff0000"/>
              <path d="M1 0H2V1H1Z" fill="#0000FF"/>
            </svg>
            """;
        var (pixels, _) = VectorArt.Draw(flag, density: 1, palette: new("swapped") { ["#FF0000"] = "#0000FF", ["#0000FF"] = "#FF0000" });
        Assert.Equal([0xFFFF0000, 0xFF0000FF], [At(pixels, 0, 0), At(pixels, 1, 0)]);
    }

    [Fact]
    public void A_drawing_can_show_a_cut_of_another()
    {
        using var run = new TestRun();
        File.WriteAllText(Path.Combine(run.DataFolder, "wide.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" width="4" height="1" viewBox="0 0 4 1"><path d="M3 0H4V1H3Z" fill="#FF0000"/></svg>
            """);
        var cut = Path.Combine(run.DataFolder, "cut.svg");
        File.WriteAllText(cut, """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 1"><image href="wide.svg" x="-2" width="4" height="1"/></svg>
            """);
        var (pixels, _) = VectorArt.Draw(VectorArt.Read(cut), density: 1);
        Assert.Equal([0u, 0xFF0000FF], [At(pixels, 0, 0), At(pixels, 1, 0)]);
    }

    [Fact]
    public void Pictures_in_an_atlas_keep_their_own_surroundings()
    {
        var random = new Random(1);
        var atlas = new Atlas();
        var placed = Enumerable.Range(1, 250).Select(number =>
        {
            var (width, height) = (random.Next(1, 300), random.Next(1, 300));
            var rgba = new byte[width * height * 4];
            rgba.AsSpan().Fill((byte)number);
            return (number, width, height, Place: atlas.Add(new(rgba, width, height)));
        }).ToArray();

        foreach (var (number, width, height, place) in placed)
        {
            var corner = place.Area.TopLeft * place.Texture.Width;
            Assert.Equal(corner + new Vector2(width, height), place.Area.BottomRight * place.Texture.Width);
            var page = new Pixels(place.Texture.Pixels!, place.Texture.Width, place.Texture.Width);
            for (var y = -1; y <= height; y++)
                for (var x = -1; x <= width; x++)
                    if (At(page, (int)corner.X + x, (int)corner.Y + y) != number * 0x01010101u)
                        Assert.Fail($"Picture {number} is damaged at {x}, {y}.");
        }
        var room = placed.Select(item => item.Place.Texture).Distinct().Sum(page => page.Width * page.Height);
        Assert.InRange(room, 1, 2 * AtlasPage.Large * AtlasPage.Large);
    }

    static uint At(Pixels pixels, int x, int y) => BitConverter.ToUInt32(pixels.Rgba, (y * pixels.Width + x) * 4);

    [Fact]
    public void A_skyline_runs_right_above_the_highest_visible_pixels()
    {
        var picture = new Pixels(new byte[4 * 4 * 4], 4, 4);
        foreach (var (x, y) in new[] { (0, 0), (1, 2), (1, 3), (3, 3) }) picture.Rgba[(y * 4 + x) * 4 + 3] = 1;
        Assert.Equal([1, 0.75f, 0, 0.5f], picture.FindSkyline());
    }

    [Fact]
    public void What_counts_as_solid_keeps_a_pixel_away_from_all_that_shows_through()
    {
        var picture = new Pixels([.. Enumerable.Repeat(byte.MaxValue, 20 * 20 * 4)], 20, 20);
        picture.Rgba[(3 * 20 + 10) * 4 + 3] = 254;
        Assert.Equal(new Bounds(new(1, 1), new(19, 15)), picture.FindSolid(new(default, new(20))));
        Assert.Equal([19, 15, 15, 15, 19], picture.FindSolidLine()[8..13].Select(height => MathF.Round(height * 20)));

        picture.Rgba[(10 * 20 + 10) * 4 + 3] = 0;
        Assert.Null(picture.FindSolid(new(default, new(20))));
    }
}
