using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class BodyTests
{
    [Fact]
    public void Settings_made_on_a_template_hold_when_it_comes_to_life()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var template = new Template("Ball", ball =>
        {
            ball.Position = new(3, 4);
            ball.Add(new Body { Mass = 5, Velocity = new(2, 0), AngularVelocity = 90, CenterOfMass = new(0, -0.2f), NeverSleeps = true });
            ball.Add(new CircleCollider { Radius = 1 });
        });

        var body = template.Instantiate<Body>();
        run.Host.StepSeconds(1);

        Assert.Equal(5, body.Mass);
        Assert.Equal(new(2, 0), body.Velocity);
        Assert.Equal(90, body.Rotation, 3f);
        Assert.Equal(5, body.WorldCenterOfMass.X, 0.1f);
        Assert.Equal(3.8f, body.WorldCenterOfMass.Y, 0.01f);
    }

    [Fact]
    public void Inertia_follows_the_mass()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var (light, heavy) = (MakeBall(run, Vector2.Zero), MakeBall(run, new(5, 0)));
        heavy.Mass = 10;

        light.AddSpin(1);
        heavy.AddSpin(1);

        // A disc's inertia is half of its mass times the squared radius.
        Assert.Equal(Angle.ToDegrees(1 / (0.5f * 0.25f)), light.AngularVelocity, 1f);
        Assert.Equal(light.AngularVelocity / 10, heavy.AngularVelocity, 0.1f);
    }

    [Fact]
    public void Nested_bodies_are_drawn_between_their_last_two_steps_and_read_at_the_last()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var part = MakeBall(run, Vector2.Zero);
        var wheel = new SceneObject("Wheel", part.Object) { LocalPosition = new(0, -3) }.Add(new Body());
        part.Velocity = new(6, 0);
        part.AngularVelocity = 180;
        wheel.Velocity = new(3, 0);
        var eye = run.Create("Eye").Add(new Eye(part, wheel));

        for (var frame = 1; frame <= 60; frame++)
        {
            run.Host.Step();
            var steps = MathF.Floor(frame * 50 / 60f + 0.001f);
            var shown = frame / 60f - 0.02f;
            if (shown < 0) continue;
            Assert.Equal(6 * shown, eye.Part.X, 0.001f);
            Assert.Equal(3 * shown, eye.Wheel.X, 0.001f);
            Assert.Equal(-3, eye.Wheel.Y, 0.001f);
            Assert.Equal(0, eye.WheelRotation, 0.01f);
            Assert.Equal(6 * steps * 0.02f, part.Position.X, 0.001f);
            Assert.Equal(3 * steps * 0.02f, wheel.Position.X, 0.001f);
        }
    }

    [Fact]
    public void A_body_follows_its_object_when_that_is_moved_and_is_never_drawn_on_the_way()
    {
        using var run = new TestRun();
        run.Create("Floor").Add(new ChainCollider { Points = [new(90, 10), new(110, 10)] });
        var ball = MakeBall(run, Vector2.Zero);
        var eye = run.Create("Eye").Add(new Eye(ball, ball));
        run.Host.Step(30);

        ball.Object.Position = new(100, 12);
        ball.Velocity = Vector2.Zero;
        run.Host.Step();
        Assert.Equal(100, eye.Part.X, 0.001f);
        Assert.Equal(12, eye.Part.Y, 0.02f);

        run.Host.StepSeconds(2);
        Assert.Equal(10.5f, ball.Position.Y, 0.03f);
    }

    [Fact]
    public void A_kinematic_body_goes_where_it_is_sent_and_carries_what_stands_on_it()
    {
        using var run = new TestRun();
        var lift = run.Create("Lift");
        lift.Add(new BoxCollider { Size = new(4, 1) });
        var platform = lift.Add(new Body { Kind = BodyKind.Kinematic });
        var ball = MakeBall(run, new(0, 1));
        run.Host.Step(30);

        for (var i = 0; i < 60; i++)
        {
            platform.MovePosition(platform.Position + new Vector2(0, 0.02f));
            run.Host.Step();
        }
        var height = platform.Position.Y;
        run.Host.Step(30);

        Assert.Equal(1, height, 0.03f);
        Assert.Equal(height, platform.Position.Y, 0.001f);
        Assert.Equal(height + 1, ball.Position.Y, 0.03f);
    }

    [Fact]
    public void Frozen_directions_stay_while_the_others_move()
    {
        using var run = new TestRun();
        var (rail, spin) = (MakeBall(run, Vector2.Zero), MakeBall(run, new(5, 0)));
        rail.FreezeX = true;
        spin.FreezeRotation = true;
        foreach (var body in (Body[])[rail, spin])
        {
            body.AddImpulse(new(3, 0));
            body.AddSpin(1);
        }

        run.Host.StepSeconds(1);
        Assert.Equal(0, rail.Position.X, 0.01f);
        Assert.True(rail.Position.Y < -4 && MathF.Abs(rail.AngularVelocity) > 100);
        Assert.True(spin.Position.X > 7 && spin.Rotation == 0);

        rail.FreezeX = false;
        rail.AddImpulse(new(3, 0));
        run.Host.StepSeconds(1);
        Assert.Equal(3, rail.Position.X, 0.1f);
    }

    [Fact]
    public void A_body_gone_wild_neither_hangs_the_game_nor_spreads()
    {
        using var run = new TestRun();
        run.Create("Ground").Add(new ChainCollider { Points = TestRover.Hills(-20, 600) });
        var (wild, calm) = (MakeBall(run, new(0, 5)), MakeBall(run, new(3, 5)));
        wild.Velocity = new(1e6f, -1e6f);
        run.Host.StepSeconds(1);
        Assert.True(wild.Position.Length() < 150);

        Assert.Throws<ArgumentException>(() => wild.AddForce(new(float.NaN, 0)));
        wild.Object.Position = new(float.NaN, 0);
        run.Host.StepSeconds(1);
        Assert.Single(run.TakeErrors());
        Assert.True(wild.Position.Length() < 150);

        wild.AddForce(new(float.MaxValue, 0));
        wild.AddForce(new(float.MaxValue, 0));
        run.Host.StepSeconds(1);
        Assert.Single(run.TakeErrors());
        Assert.False(wild.Simulated);
        Assert.True(wild.Position.Length() < 150 && calm.Position.Length() < 150);
    }

    [Fact]
    public void A_body_that_is_scaled_to_nothing_stays_in_the_world()
    {
        using var run = new TestRun();
        var holder = run.Create("Holder");
        holder.LocalScale = new(0.5f, 0);
        var crate = new SceneObject("Crate", holder) { LocalRotation = 26 };
        var body = crate.Add(new Body());
        crate.Add(new BoxCollider());

        run.Host.Step(4);

        Assert.Empty(run.TakeErrors());
        Assert.True(body.Simulated);
    }

    [Fact]
    public void A_body_can_be_destroyed_while_it_is_being_switched_off()
    {
        using var run = new TestRun();
        var crate = run.Create("Crate");
        crate.Add<GoneWhenOff>();
        crate.Add<Body>();
        crate.Add<BoxCollider>();
        run.Host.Step();

        crate.Active = false;
        run.Host.Step();

        Assert.False(crate.IsAlive());
        Assert.Empty(run.TakeErrors());
    }

    static Body MakeBall(TestRun run, Vector2 position)
    {
        var ball = run.Create("Ball");
        ball.Position = position;
        ball.Add(new CircleCollider());
        return ball.Add(new Body());
    }

    sealed class GoneWhenOff : Component
    {
        protected override void OnDisabled() => Object.DestroyNow();
    }

    /// <summary>Sees bodies the way a camera does.</summary>
    sealed class Eye(Body part, Body wheel) : Component, IBeforeDraw
    {
        public Vector2 Part { get; private set; }
        public Vector2 Wheel { get; private set; }
        public float WheelRotation { get; private set; }

        public void BeforeDraw()
        {
            Part = part.Position;
            Wheel = wheel.Position;
            WheelRotation = Angle.Between(0, wheel.Rotation);
        }
    }
}
