using System.Numerics;

namespace Dunetrekka.Game.Tests.Data;

public class RoverDesignsTests
{
    [Fact]
    public void Every_design_fits_the_grid_and_holds_together()
    {
        using var run = new TestRun();
        Assert.All(RoverDesigns.Names, name =>
        {
            var design = RoverDesigns.Load(name);
            var parts = design.ToDictionary(element => element.ElementName);
            var areas = design.Select(element => element.Area).ToArray();
            Assert.All(areas, area => Assert.Equal(area, area.Intersect(Bounds.Around(default, new(10, 5)))));
            Assert.All(areas.Index(), area => Assert.DoesNotContain(areas[..area.Index], area.Item.Overlaps));

            HashSet<string> held = [design.Single(element => KindOf(element).ToString().EndsWith("Cockpit")).ElementName];
            var open = new Queue<string>(held);
            while (open.TryDequeue(out var next))
                foreach (var neighbour in parts[next].NearElementsNames)
                    if (parts[neighbour].NearElementsNames.Contains(next) && held.Add(neighbour)) open.Enqueue(neighbour);
            Assert.Equal(parts.Keys.Order(), held.Order());
        });
    }

    [Fact]
    public void A_turned_part_links_where_its_screws_meet_those_of_others()
    {
        using var run = new TestRun();
        var frame = Place("part_terra_frame_2x1", "frame", 0, 0, 90);
        var (wheel, besideIt) = (Place("part_terra_wheel_basic", "wheel", -100, -50, 90), Place("part_terra_wheel_basic", "other", 100, 50, 90));
        frame.Link(wheel);
        frame.Link(besideIt);

        Assert.Equal(["other"], frame.NearElementsNames);
        Assert.Equal(["frame"], besideIt.NearElementsNames);
        Assert.Equal(0, Vector2.Distance(new(0.5f, -0.5f), frame.NearElementsJointPoints[0]), 3);
        Assert.Equal(0, Vector2.Distance(new(0, 0.5f), besideIt.NearElementsJointPoints[0]), 3);
    }

    static RoverDataModelElement Place(string id, string name, int x, int y, int rotation) =>
        new(new SubclassRoverModelElement { ID = id, name = name, position = new() { x = x, y = y }, rotation = rotation });

    static PartKind KindOf(RoverDataModelElement element) => PartBlueprints.All[element.ElementID].Kind;
}
