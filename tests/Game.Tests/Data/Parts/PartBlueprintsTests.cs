using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Data;

public class PartBlueprintsTests
{
    const float Rounding = 0.001f;

    [Fact]
    public void Every_picture_is_drawn_in_the_frame_of_its_part_and_turns_where_the_part_says()
    {
        using var run = new TestRun();
        Assert.All(PartBlueprints.All.Values.Append(PartBlueprints.Pilot), blueprint =>
        {
            Assert.All(blueprint.Pictures.Keys.Append(PictureBlueprint.Whole), name =>
            {
                var sprite = blueprint.SpriteOf(name).Split('#');
                var file = sprite[0];
                var group = sprite.ElementAtOrDefault(1);
                var drawing = XDocument.Parse(App.Assets.Text($"art/{file}.svg")).Root!;
                if (name == "band") return;

                var size = Numbers(drawing.Attribute("viewBox")!.Value)[2..];
                if (blueprint is PartBlueprint part) Assert.Equal([part.Cells.Width * 100, part.Cells.Height * 100], size);
                if (group is null) return;
                var drawn = Assert.Single(drawing.Descendants(), element => (string?)element.Attribute("id") == group);
                if ((string?)drawn.Attribute("transform") is not { } transform) return;

                var at = Numbers(transform.Split('(', ')')[1]);
                var picture = blueprint.Pictures[name];
                var pivot = picture.At ?? blueprint.Bodies[picture.On].At;
                Assert.Equal(0, Vector2.Distance(new(at[0] - size[0] / 2, size[1] / 2 - at[1]), pivot * 100), 0.1f);
            });
        });
    }

    [Fact]
    public void No_shape_reaches_beyond_the_cells_and_curves_run_forward()
    {
        using var run = new TestRun();
        Assert.All(PartBlueprints.All.Values, part =>
        {
            var cells = Bounds.Around(default, new(part.Cells.Width, part.Cells.Height)).Grow(Rounding);
            Assert.All(part.Bodies.Values, body =>
                Assert.All(body.Shapes.SelectMany(shape => shape.Outline), corner => Assert.True(cells.Contains(corner + body.At))));
            Assert.All(part.Curves.Values, curve =>
            {
                Assert.Equal(0, curve.Keys[0].Time);
                Assert.All(curve.Keys.Zip(curve.Keys.Skip(1)), pair => Assert.True(pair.First.Time < pair.Second.Time));
                // Only a hover board that is too high wants to go the other way.
                if (curve != part.Curves.GetValueOrDefault("climbSpeed")) Assert.All(curve.Keys, key => Assert.True(key.Value >= 0));
            });
        });
    }

    /// <summary>A misspelt name would otherwise be one more, which nobody reads.</summary>
    [Fact]
    public void Parts_change_only_what_their_kind_has()
    {
        using var run = new TestRun();
        Assert.All(PartBlueprints.All.Keys, id =>
        {
            var part = JObject.Parse(App.Assets.Text($"parts/{id}.json"));
            foreach (var section in new[] { "bodies", "joints", "points", "curves" })
                foreach (var name in (part[section] as JObject ?? []).Properties().Select(property => property.Name))
                    Assert.True(IsKnown((string)part["kind"]!, section, name), $"{section}.{name}");
        });

        static bool IsKnown(string? kind, string section, string name)
        {
            if (kind is null) return name == PartBlueprint.MainBody;
            var description = JObject.Parse(App.Assets.Text($"part_kinds/{kind}.json"));
            return description[section]?[name] is not null || IsKnown((string?)description["kind"], section, name);
        }
    }

    [Theory]
    [InlineData("""{ "kind": "Frame", "cels": [2, 1] }""", "cels")]
    [InlineData("""{ "kind": "Frame", "bodies": { "part": { "shapes": [{ "box": [2] }] } } }""", "bodies.part.shapes[0].box")]
    [InlineData("""{ "kind": "Frame", "pictures": { "lid": { "on": "hinge" } } }""", "pictures.lid.on")]
    [InlineData("""{ "kind": "Frame", "bodies": { "part": { "connections": ["top 2"] } } }""", "top 2")]
    [InlineData("""{ "kind": "TrackWheel", "drive": { "nonDrivenRollers": ["idler"] } }""", "drive.nonDrivenRollers")]
    public void Errors_name_the_file_and_the_field(string description, string field)
    {
        using var run = new TestRun();
        var error = Assert.Throws<InvalidDataException>(() => PartBlueprints.Read("parts/part_new.json", description));
        Assert.StartsWith("parts/part_new.json: ", error.Message);
        Assert.Contains(field, error.Message);
    }

    [Fact]
    public void Parts_fall_on_the_ground_and_stay_in_one_piece()
    {
        using var run = new TestRun();
        foreach (var (a, b) in from a in Enum.GetValues<BodyLayer>() from b in Enum.GetValues<BodyLayer>() select ((int)a, (int)b))
            App.Physics.SetLayersTouch(a, b, false);
        run.Create("Ground").Add(new BoxCollider { Size = new(1000, 2), Offset = new(0, -1) });
        var figures = PartBlueprints.All.Select((part, index) =>
        {
            var root = run.Create(part.Key);
            root.Position = new(index * 5, 2);
            return new Figure(part.Value, root, SortingLayers.Default);
        }).ToList();
        figures.AddRange([.. figures.Select(figure => figure.Pilot).OfType<Figure>()]);
        foreach (var figure in figures) figure.AddPhysics();
        run.Host.StepSeconds(10);

        Assert.All(figures, figure => Assert.All(figure.Blueprint.Bodies, body =>
        {
            var thing = figure.Bodies[body.Key];
            var place = figure.Bodies[PartBlueprint.MainBody].WorldToLocal(thing.Position);
            Assert.InRange(Vector2.Distance(place, body.Value.At), 0, 0.2f);
            Assert.InRange(thing.Get<Body>()!.Velocity.Length(), 0, 0.1f);
        }));
    }

    static float[] Numbers(string text) => [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
        .Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
}
