using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.AudioClipsEnum;

namespace Dunetrekka.Game.Tests.Race;

public class FallingTests
{
    const string Gap = """ "kind": "gap", "length": 15 """, Level = """ "kind": "level", "length": 15 """;

    const string Stones = """{ "kind": "level", "length": 30, "things": [{ "kind": "stones", "at": 25, "height": 8, "before": 25 }] }""";

    [Theory]
    [InlineData(Gap, 10, true)]
    [InlineData(Gap, 3, false)]
    [InlineData(Gap + """, "rise": 3""", 10, true)]
    [InlineData(""" "kind": "pool", "length": 15, "depth": 4, "fluid": "swamp" """, 10, true)]
    public void A_bridge_carries_the_quick_unhurt_and_drops_the_slow(string stretch, float speed, bool crosses)
    {
        using var course = new Course(Bridged(stretch));
        Assert.Equal(crosses, course.Drive(speed));
        if (crosses) Assert.Equal(0, course.Damage);
        else Assert.Equal(RaceEndReason.CriticalAltitudeDown, course.Result);
    }

    [Fact]
    public void Slabs_crumble_on_the_floor_and_the_next_race_finds_them_whole_and_loud()
    {
        using var course = new Course(Bridged(Gap));
        var slabs = course.All<FallingBridgePartObst>();
        var places = slabs.Select(slab => slab.Object.Position).ToList();
        for (var race = 0; race < 2; race++)
        {
            course.RaceAgain();
            Assert.Equal(places, slabs.Select(slab => slab.Object.Position));
            Assert.True(course.Drive(10));
            course.Drive(0, () => false, seconds: 3);
            Assert.All(slabs, slab => Assert.Equal((false, true), (slab.Get<Collider>()!.Enabled, slab.Object.Position.Y < -9)));
            Assert.Equal((slabs.Count, slabs.Count), (Times(course, RockWhoosh), Times(course, RockFall)));
            Assert.InRange(Times(course, RockDemolition), 1, 2);
        }
    }

    [Theory]
    [InlineData(Gap, """{ "kind": "bridge", "slabs": "wood", "arc": 1 }""")]
    [InlineData(Level, """{ "kind": "iceWall", "at": 2, "height": 4, "count": 2 }""")]
    [InlineData(Level, """{ "kind": "pumpkins", "at": 5, "rows": [2, 1], "release": 1 }""")]
    [InlineData(Level, """{ "kind": "stones", "at": 12, "height": 8, "before": 2 }""")]
    public void The_minimap_shows_a_thing_that_sleeps_as_it_will_be_when_it_wakes(string stretch, string thing)
    {
        using var course = new Course($$"""{ {{stretch}}, "things": [{{thing}}] }""");
        course.RaceAgain();
        var awake = OnMap();
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        TrackController.Instance.SetTrackMode(TrackMode.End);
        course.Host.Step();

        Assert.NotEmpty(awake);
        Assert.Equal(awake, OnMap(), (one, other) => Vector2.Distance(one.Min, other.Min) + Vector2.Distance(one.Max, other.Max) < 0.01f);

        static List<Bounds> OnMap() =>
        [
            .. from mesh in TrackController.Instance.Object.GetAllBelow<MeshRenderer>()
            where mesh is { Object.Layer: LayerPresets.Minimap, SortingOrder: (int)MinimapShapeKind.Obstacle }
            select mesh.WorldBounds,
        ];
    }

    [Fact]
    public void Tyres_are_heard_on_a_bridge_as_on_what_it_is_made_of()
    {
        using var course = new Course(Bridged(Gap).Replace("wood", "floe"));
        Assert.True(course.Drive(10));
        Assert.Contains(TyresSkidSnow, course.Heard);
    }

    [Fact]
    public void Stones_fall_in_one_rhythm_however_often_the_rover_comes_and_goes()
    {
        using var course = new Course(Stones);
        var stone = course.All<FallingStonesObst>()[0].Object.GetBelow<Body>()!;
        var visitor = Visitor(Course.Start + 5);
        course.Drive(8, () => course.Place > Course.Start - 35);
        var start = App.Time.Now;
        Assert.False(stone.Object.GetBelow<SpriteRenderer>() is { IsRunning: true });

        List<double> drops = [];
        AudioManager.Instance.Played += clip => drops.AddRange(clip == RockWhoosh ? [App.Time.Now - start] : []);
        for (var visit = 0; visit < 15; visit++)
        {
            visitor.Active = visit % 2 == 0;
            course.Drive(0, () => false, seconds: 0.6f);
        }
        visitor.Active = false;
        course.Drive(0, () => false, seconds: 8);

        Assert.Equal([1.8, 6.8], drops, (a, b) => Math.Abs(a - b) < 0.3);
        Assert.Equal(2, Times(course, RockFall));
        Assert.False(IsRumbling);
    }

    [Theory]
    [InlineData(LayerPresets.BrokenRoverPhysicParts)]
    [InlineData(LayerPresets.DisabledRoverPhysicParts)]
    public void A_part_that_is_lost_under_the_stones_does_not_keep_them_falling(int layer)
    {
        using var course = new Course(Stones);
        course.Drive(8, () => course.Place > Course.Start - 35);
        var part = Visitor(Course.Start + 5);
        part.Active = true;
        course.Drive(0, () => false, seconds: 1);
        part.Layer = layer;
        course.Drive(0, () => false, seconds: 12);
        Assert.Equal(1, Times(course, RockWhoosh));
    }

    [Fact]
    public void A_stone_hurts_what_it_hits_and_leaving_the_race_silences_the_rocks()
    {
        using var course = new Course(Stones, () => TestDesign.Of(
            ("terra_wheel_basic", -2, -2), ("terra_wheel_basic", 2, -2), ("terra_frame_1x1", -2, -1), ("sand_frame_3x1", 0, -1),
            ("terra_frame_1x1", 2, -1), ("terra_battery_basic", 1, 0), ("terra_cockpit_basic", -0.5f, 0.5f), ("terra_frame_1x1", 1, 1),
            ("sand_frame_3x1", 0, 2)));
        course.Drive(3, () => course.Place > Course.Start + 20);
        course.Drive(1, () => course.Place > Course.Start + 24);
        Assert.True(course.Drive(0, () => course.Heard.Contains(RockDamage), seconds: 6));
        Assert.Null(course.Result);
        Assert.InRange(course.Damage, 2, 8);
        Assert.True(IsRumbling);

        course.All<FallingStonesObst>()[0].OnGameStateChanged(GameModeState.TO_MAIN_MENU_FROM_FAIL, null);
        course.Heard.Clear();
        course.Host.StepSeconds(8);
        Assert.False(IsRumbling || course.Heard.Contains(RockWhoosh));
    }

    static bool IsRumbling => AudioManager.Instance.LiveHandles.Any(handle =>
        handle.Source is { IsPlaying: true } voice && voice.Sound == AudioManager.Instance.AudioClipsData.GetClip(RockDemolition, 0));

    static string Bridged(string stretch) => $$"""{ {{stretch}}, "things": [{ "kind": "bridge", "slabs": "wood" }] }""";

    static int Times(Course course, AudioClipsEnum clip) => course.Heard.Count(heard => heard == clip);

    /// <summary>Counts as a part of a rover once it is switched on.</summary>
    static SceneObject Visitor(float x)
    {
        var visitor = App.Scenes.Active.Create("Visitor");
        visitor.Position = new Vector2(x, 2);
        visitor.Layer = LayerPresets.RoverPhysicParts;
        visitor.Add(new Body { GravityScale = 0, NeverSleeps = true });
        visitor.Add<CircleCollider>();
        visitor.Active = false;
        return visitor;
    }
}
