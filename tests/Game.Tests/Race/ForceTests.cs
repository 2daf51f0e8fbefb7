using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GeyserObst.GeyserStates;

namespace Dunetrekka.Game.Tests.Race;

public class ForceTests
{
    [Fact]
    public void A_geyser_runs_its_cycle_with_one_sound_and_begins_anew_when_it_wakes()
    {
        using var run = new TestRun(TrackTests.Begin);
        var sounds = new List<AudioClipsEnum>();
        AudioManager.Instance.Played += sounds.Add;
        var geyser = run.Create("Geyser").Add(new GeyserObst(new()));
        foreach (var (state, seconds) in new[] { (Prepare, 2), (Overshoot, 1), (Active, 0.6), (Cooldown, 2), (Sleep, 1.05), (Prepare, 2) })
            Assert.Equal(seconds, SecondsUntil(state), 0.04);
        Assert.Equal([AudioClipsEnum.AcidGeyserFx], sounds);

        SecondsUntil(Active);
        geyser.Object.Active = false;
        geyser.Object.Active = true;
        Assert.False(geyser.Object.GetBelow<Collider>()!.Enabled);
        Assert.Equal(3, SecondsUntil(Overshoot), 0.06);

        double SecondsUntil(GeyserObst.GeyserStates state)
        {
            var start = App.Time.Now;
            Assert.True(run.Host.StepUntil(() => geyser.State == state));
            return App.Time.Now - start;
        }
    }

    [Theory]
    [InlineData(Prepare, LayerPresets.RoverPhysicParts, 1, 0)]
    [InlineData(Overshoot, LayerPresets.RoverPhysicParts, 1, 2)]
    [InlineData(Overshoot, LayerPresets.RoverPhysicWheels, 2, 4)]
    [InlineData(Overshoot, LayerPresets.Hero, 1, 0)]
    [InlineData(Active, LayerPresets.RoverPhysicParts, 2, 0.5f)]
    public void A_geyser_kicks_each_collider_only_as_it_erupts_and_then_lifts(GeyserObst.GeyserStates state, int layer, int colliders, float speed)
    {
        using var run = new TestRun(TrackTests.Begin);
        var geyser = run.Create("Geyser").Add(new GeyserObst(new() { Kick = 2, Lift = 10, Drag = 0 }));
        run.Host.StepUntil(() => geyser.State == state);
        var body = Ball(run, new(0, 1), colliders, gravity: 0);
        body.Object.Layer = layer;
        run.Host.StepSeconds(0.5f);
        Assert.Equal(speed, body.Velocity.Y, 0.05f);
    }

    [Theory]
    [InlineData(7, 1.5f, 2.6f)]
    [InlineData(1.5f, 0, 0.3f)]
    public void Caps_throw_the_whole_rover_up_unless_it_creeps(float speed, float least, float most)
    {
        using var course = new Course("""{ "kind": "level", "length": 12, "patch": "caps" }""");
        course.Drive(speed, () => course.Place > Course.Start - 6, seconds: 60);
        var rest = course.Rover.Altitude.Value;
        var highest = 0f;
        Assert.True(course.Drive(speed, () =>
        {
            highest = MathF.Max(highest, course.Rover.Altitude.Value - rest);
            return course.Place > course.End + 12;
        }));
        Assert.InRange(highest, least, most);
    }

    [Fact]
    public void A_rover_that_stands_on_a_geyser_is_thrown_and_lands_on_its_wheels()
    {
        using var run = new TestRun(TrackTests.Begin);
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 0.1f).Hold(RaceInput.None, 2);
        var start = race.Rover.BlackBoxRigidbody.Position;
        new SceneObject("Geyser", run.Create("Track")) { Position = start with { Y = 0 } }.Add(new GeyserObst(new() { Width = 7 }));
        race.Hold(RaceInput.None, 9);
        Assert.InRange(race.Rows.Max(row => row.Place.Y) - start.Y, 2, 7);
        Assert.Null(race.End);
    }

    [Theory]
    [InlineData("leaves")]
    [InlineData("loses its colliders")]
    [InlineData("is switched off")]
    [InlineData("the zones go")]
    public void A_body_gets_its_own_gravity_back_with_its_last_collider_in_the_last_zone(string how)
    {
        using var run = new TestRun(TrackTests.Begin);
        var zones = run.Create("Zones");
        foreach (var x in new[] { 0, 3 }) new SceneObject("Zone", zones) { Position = new(x, 0) }.Add(new ZeroGravity(new(6)));
        var body = Ball(run, new(-2, 0), colliders: 2, gravity: 0.7f);
        foreach (var x in new[] { -2, 1, 5 })
        {
            body.Position = new(x, 0);
            run.Host.Step(5);
            Assert.Equal(0, body.GravityScale);
        }
        body.Get<Collider>()!.DestroyNow();
        run.Host.Step(5);
        Assert.Equal(0, body.GravityScale);

        if (how == "leaves") body.Position = new(20, 0);
        else if (how == "loses its colliders") body.Get<Collider>()!.DestroyNow();
        else if (how == "is switched off") body.Simulated = false;
        else zones.DestroyNow();
        run.Host.Step(5);
        Assert.Equal(0.7f, body.GravityScale);
    }

    [Theory]
    [InlineData("first")]
    [InlineData("crawler")]
    [InlineData("parade")]
    public void Nothing_of_a_rover_keeps_its_weight_in_a_zone(string design)
    {
        using var run = new TestRun(TrackTests.Begin);
        var race = new TestRace(run.Host, design, "flat").Hold(RaceInput.Gas, 0.1f);
        var zone = run.Create("Zone").Add(new ZeroGravity(new(60)));
        var bodies = RoverBuilder.Instance.Object.GetAllBelow<Body>();
        race.Hold(RaceInput.None, 0.2f);
        Assert.All(bodies, body => Assert.Equal(0, body.GravityScale));
        zone.Object.Active = false;
        Assert.All(bodies, body => Assert.Equal(1, body.GravityScale));
    }

    static Body Ball(TestRun run, Vector2 place, int colliders, float gravity)
    {
        var ball = run.Create("Ball");
        ball.Position = place;
        for (var i = 0; i < colliders; i++) ball.Add(new CircleCollider { Radius = 0.2f });
        return ball.Add(new Body { Mass = 10, GravityScale = gravity });
    }
}
