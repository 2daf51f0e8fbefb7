using System.Numerics;

namespace Dunetrekka.Game.Tests.Race.Hud;

public class GaugeTests
{
    const string Hilltop = """
        { "kind": "slope", "length": 60, "rise": 13 }, { "kind": "level", "length": 14 }, { "kind": "slope", "length": 14, "rise": -13 }
        """;

    [Fact]
    public void The_needle_turns_five_degrees_a_step_and_stops_at_the_end_of_the_dial()
    {
        using var run = new TestRun();
        var dial = App.Scenes.Active.AddCanvas("Canvas").AddSpeedometer("Dial");
        var before = dial.ArrowDegree;
        dial.Speed = -3000;
        Assert.Equal(before - 5, dial.ArrowDegree);
        for (var i = 0; i < 60; i++) dial.Speed = -3000;
        Assert.Equal((-241, 14), (dial.ArrowDegree, dial.Object.Find("Needle")!.LocalRotation));
    }

    [Theory]
    [InlineData(Hilltop, 50, false)]
    [InlineData(Hilltop, 16, true)]
    [InlineData("""{ "kind": "gap", "length": 28 }""", 54, false)]
    public void The_minimap_widens_only_on_a_hilltop_to_show_where_the_rover_will_land(string stretches, float ahead, bool widens)
    {
        using var course = new Course(stretches);
        var camera = App.Scenes.Active.AddCanvas("Canvas").AddWayPanel("Way").Object.GetBelow<Camera>()!;
        var usual = camera.Size;
        Assert.True(course.Drive(9, () => course.Place > course.End - ahead));
        Assert.Equal(widens, camera.Size > usual + 0.01f);
        if (widens) Assert.True(camera.View.Min.Y < TrackController.Instance.SolidBetween(course.End, course.End + 10));
    }

    [Theory]
    [InlineData(50, 100, new[] { 1, 1, 0.5f, 0, 0 })]
    [InlineData(-3, 100, new[] { 0, 0, 0f, 0, 0 })]
    [InlineData(0, 0, new[] { 0, 0, 0f, 0, 0 })]
    public void Cells_empty_one_after_another(float energy, float most, float[] alphas)
    {
        using var run = new TestRun();
        var (view, cells) = Battery<FadeAnimation>(run);
        view.UpdatePercents(energy, most);
        Assert.Equal(alphas, cells.Select(cell => MathF.Round(cell.Color.A, 3)));
    }

    [Theory, InlineData(50, 30), InlineData(41, 18)]
    public void The_cell_being_emptied_blinks_ever_faster(float energy, int framesToDark)
    {
        using var run = new TestRun();
        var (view, cells) = Battery<PingPongAnimation>(run);
        view.UpdatePercents(energy, 100);
        run.Host.Step(framesToDark);
        Assert.Equal([1, 1, 0, 0, 0], cells.Select(cell => MathF.Round(cell.Color.A, 2)));
        run.Host.Step(framesToDark);
        Assert.Equal([1, 1, 1, 0, 0], cells.Select(cell => MathF.Round(cell.Color.A, 2)));
    }

    [Fact]
    public void Cells_are_laid_out_column_by_column()
    {
        using var run = new TestRun();
        var (view, cells) = Battery<FadeAnimation>(run);
        view.LayOutSegments();
        Assert.Equal([new(0, 0), new(0, 2), new(1, 0), new(1, 2), new Vector2(2, 0)], cells.Select(cell => cell.Object.LocalPosition));
    }

    static (BatteryViewRover, List<SpriteRenderer>) Battery<TCell>(TestRun run) where TCell : BatterySegmentAnimation, new()
    {
        var root = run.Create();
        for (var i = 0; i < 5; i++) new SceneObject("Cell", root).Add<SpriteRenderer>().Object.Add<TCell>();
        return (root.Add(new BatteryViewRover { ColumnsCount = 3, CellWidth = 1, CellHeight = 2 }), root.GetAllBelow<SpriteRenderer>());
    }
}
