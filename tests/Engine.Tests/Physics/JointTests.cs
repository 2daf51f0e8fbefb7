using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class JointTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_joint_without_strength_breaks_in_the_next_step_and_tells_its_object(bool simulated)
    {
        using var run = new TestRun();
        var (body, other) = (MakeBody(run, Vector2.Zero), MakeBody(run, new(1, 0)));
        var joint = body.Object.Add(new FixedJoint { ConnectedBody = other });
        var log = body.Object.Add(new BreakLog());
        run.Host.Step(5);
        Assert.Empty(log.Broken);

        body.Simulated = simulated;
        joint.BreakForce = 0;
        run.Host.Step(2);

        Assert.Equal([(joint, other)], log.Broken);
        Assert.False(joint.IsAlive());
    }

    [Theory]
    [InlineData(90, false)]
    [InlineData(110, true)]
    public void A_joint_breaks_above_its_strength(float weight, bool breaks)
    {
        using var run = new TestRun();
        App.Physics.Gravity = new(0, -10);
        var load = MakeBody(run, Vector2.Zero);
        load.Mass = weight / 10;
        var joint = load.Object.Add(new FixedJoint { BreakForce = 100 });

        run.Host.StepSeconds(1);

        Assert.Equal(breaks, !joint.IsAlive());
        if (!breaks) Assert.Equal(weight, joint.ReactionForce.Length(), 1f);
    }

    [Fact]
    public void Forces_and_loads_are_the_same_in_a_step_that_a_fast_wheel_cuts_into_slices()
    {
        using var run = new TestRun();
        App.Physics.Gravity = default;
        var (wheel, free, held) = (MakeBody(run, Vector2.Zero), MakeBody(run, new(10, 0)), MakeBody(run, new(20, 0)));
        var joint = held.Object.Add(new FixedJoint());
        wheel.AngularVelocity = 12_000;
        free.AddForce(new(50 * free.Mass, 0));
        held.AddImpulse(new(2, 0));

        App.Physics.Step(0.02f);

        Assert.Equal(12_000, wheel.AngularVelocity, 1f);
        Assert.Equal(1, free.Velocity.X, 0.001f);
        Assert.Equal(100, joint.ReactionForce.Length(), 0.1f);
    }

    [Fact]
    public void A_joint_between_a_body_and_itself_holds_nothing()
    {
        using var run = new TestRun();
        var crate = run.Create("Crate");
        var body = crate.Add<Body>();
        crate.Add(new HingeJoint { ConnectedBody = body });
        run.Host.Step(2);

        body.DestroyNow();

        Assert.Empty(run.TakeErrors());
    }

    [Fact]
    public void An_impact_may_cut_a_part_loose_and_throw_its_neighbour_off()
    {
        using var run = new TestRun();
        run.Create("Floor").Add(new ChainCollider { Points = [new(-20, 0), new(20, 0)] });
        var (part, neighbour) = (MakeBody(run, new(0, 1)), MakeBody(run, new(0, 2)));
        FixedJoint[] link =
        [
            part.Object.Add(new FixedJoint { ConnectedBody = neighbour }), neighbour.Object.Add(new FixedJoint { ConnectedBody = part }),
        ];
        var hit = false;
        part.Object.Get<Collider>()!.ContactBegan += _ =>
        {
            foreach (var joint in link) joint.BreakForce = 0;
            neighbour.AddImpulse(new(0, 10));
            hit = true;
        };
        var breaker = part.Object.Add(new BreakLog());
        breaker.Heard += () =>
        {
            link[1].DestroyNow();
            part.Simulated = false;
        };
        var other = neighbour.Object.Add(new BreakLog());

        Assert.True(run.Host.StepUntil(() => hit));
        Assert.Empty(breaker.Broken);
        run.Host.Step(2);
        Assert.Equal((1, 0), (breaker.Broken.Count, other.Broken.Count));
        run.Host.StepSeconds(0.3);
        Assert.True(neighbour.Position.Y > 2, $"The neighbour is only at {neighbour.Position}.");
    }

    [Fact]
    public void A_hinge_keeps_its_limits_and_a_slider_its_travel()
    {
        using var run = new TestRun();
        var arm = MakeBody(run, new(2, 0));
        var hinge = arm.Object.Add(new HingeJoint { Anchor = new(-1, 0), Limits = (-10, 30) });
        var lift = MakeBody(run, new(10, 0));
        var slider = lift.Object.Add(new SliderJoint { AxisAngle = 90, Limits = (-1, 0.5f) });

        run.Host.StepSeconds(3);

        Assert.Equal(30, MathF.Abs(hinge.CurrentAngle), 2.5f);
        Assert.Equal(0.5f, MathF.Abs(slider.CurrentTranslation), 0.02f);
        Assert.Equal(10, lift.Position.X, 0.01f);
    }

    [Fact]
    public void A_rover_turned_over_by_hand_stays_in_one_piece()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var rover = new TestRover(App.Scenes.Active, Vector2.Zero);
        run.Host.Step(10);

        var container = run.Create("Container");
        foreach (var part in rover.Parts) part.Object.SetParent(container);
        foreach (var turn in (ReadOnlySpan<float>)[180, 179.99f, 90, 270, 0])
        {
            container.Rotation = turn;
            container.Position += new Vector2(100, 0);
            run.Host.Step(10);
            Assert.True(rover.WidestGap() < 0.01f);
            Assert.All(rover.Parts, part => Assert.True(part.Velocity.Length() < 0.5f));
        }
    }

    static Body MakeBody(TestRun run, Vector2 position)
    {
        var thing = run.Create("Body");
        thing.Position = position;
        thing.Add(new BoxCollider());
        return thing.Add(new Body());
    }

    sealed class BreakLog : Component, IJointBreakListener
    {
        public List<(Joint, Body?)> Broken { get; } = [];

        public event Action? Heard;

        public void OnJointBroken(Joint joint)
        {
            Broken.Add((joint, joint.ConnectedBody));
            Heard?.Invoke();
        }
    }
}
