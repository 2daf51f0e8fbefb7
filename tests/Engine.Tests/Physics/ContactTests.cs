using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class ContactTests
{
    [Fact]
    public void An_impact_is_reported_once_with_the_speed_before_it()
    {
        using var run = new TestRun();
        MakeFloor(run);
        var box = MakeBox(run, new(0, 5));
        var log = box.Object.Add(new ContactLog());
        box.Velocity = new(2, -6);

        run.Host.StepSeconds(1);

        // v² = 6² + 2 × 9.81 × 4.5 m of fall
        Assert.Single(log.Begun);
        Assert.Equal(2, log.Begun[0].Velocity.X, 0.01f);
        Assert.Equal(-11.1f, log.Begun[0].Velocity.Y, 0.3f);
        Assert.Equal(new(0, 1), log.Begun[0].Point.Normal);
        Assert.InRange(log.Begun[0].Point.Position.Y, -0.1f, 0.3f);
        Assert.True(log.Stayed > 10);
        Assert.Equal(0, log.Ended);
    }

    [Fact]
    public void A_collider_on_a_body_follows_its_object_when_that_is_moved_scaled_or_given_to_another_body()
    {
        using var run = new TestRun();
        MakeFloor(run);
        var (box, other) = (MakeBox(run, new(0, 0.5f)), MakeBox(run, new(5, 0.5f)));
        var foot = new SceneObject("Foot", box.Object);
        foot.Add(new BoxCollider());
        run.Host.StepSeconds(2);

        foot.LocalPosition = new(0, -0.25f);
        run.Host.StepSeconds(2);
        Assert.Equal(0.75f, box.Position.Y, 0.04f);

        foot.LocalScale = new(1, 1.5f);
        run.Host.StepSeconds(2);
        Assert.Equal(1, box.Position.Y, 0.04f);

        foot.SetParent(other.Object, keepPlace: false);
        run.Host.StepSeconds(2);
        Assert.Equal(0.5f, box.Position.Y, 0.04f);
        Assert.Equal(1, other.Position.Y, 0.04f);
    }

    [Fact]
    public void A_kinematic_body_sets_off_a_trigger_without_a_body_and_the_ground_does_not()
    {
        using var run = new TestRun();
        MakeFloor(run);
        var gate = run.Create("Gate").Add(new BoxCollider { IsTrigger = true });
        var news = new List<(string, Body?)>();
        gate.TriggerEntered += other => news.Add(("in", other.Body));
        gate.TriggerExited += other => news.Add(("out", other.Body));
        var lift = MakeBox(run, new(-4, 0.5f));
        lift.Kind = BodyKind.Kinematic;
        lift.Velocity = new(2, 0);

        run.Host.StepSeconds(4);

        Assert.Equal([("in", lift), ("out", lift)], news);
    }

    [Fact]
    public void A_long_chain_is_one_thing_to_touch()
    {
        using var run = new TestRun();
        run.Create("Ground").Add(new ChainCollider
        {
            Points = [.. Enumerable.Range(-5, 111).Select(x => new Vector2(x, 0))], Material = new("ice", friction: 0),
        });
        var box = MakeBox(run, new(0, 0.52f));
        var log = box.Object.Add(new ContactLog());
        box.Velocity = new(15, 0);

        for (var frame = 0; frame < 300; frame++)
        {
            run.Host.Step();
            Assert.True(MathF.Abs(box.Velocity.Y) < 0.2f, $"The box stumbled at {box.Position.X} m.");
        }
        Assert.True(box.Position.X > 70, "The box was held up.");
        Assert.Equal((1, 0), (log.Begun.Count, log.Ended));

        run.Host.StepSeconds(5);
        Assert.Equal((1, 1), (log.Begun.Count, log.Ended));
    }

    [Fact]
    public void Listeners_may_destroy_and_make_bodies()
    {
        using var run = new TestRun();
        MakeFloor(run);
        var made = 0;
        for (var i = 0; i < 5; i++)
        {
            var box = MakeBox(run, new(i * 1.01f, 1));
            box.Object.Get<Collider>()!.ContactBegan += _ =>
            {
                MakeBox(run, box.Position + new Vector2(0, 3));
                box.Object.DestroyNow();
                made++;
            };
        }

        run.Host.StepSeconds(3);

        Assert.Equal(5, made);
        Assert.Equal(5, App.Scenes.FindAll<Body>().Count(body => body.Position.Y is > 0.4f and < 0.6f));
    }

    [Fact]
    public void A_trigger_tells_who_comes_and_goes_also_when_something_is_switched()
    {
        using var run = new TestRun();
        MakeFloor(run);
        var box = MakeBox(run, new(0, 0.51f));
        var zone = run.Create("Zone");
        var trigger = zone.Add(new BoxCollider { Size = new(4), IsTrigger = true, Enabled = false });
        var zoneLog = zone.Add(new TriggerLog());
        var boxLog = box.Object.Add(new TriggerLog());
        run.Host.StepSeconds(3); // The box sleeps by now.
        Assert.Empty(zoneLog.Calls);

        trigger.Enabled = true;
        run.Host.Step(2);
        Assert.Equal(["+Box"], zoneLog.Calls);
        Assert.Equal(["+Zone"], boxLog.Calls);

        trigger.Enabled = false;
        run.Host.Step(2);
        trigger.Enabled = true;
        run.Host.Step(2);
        box.Simulated = false;
        run.Host.Step(2);
        box.Simulated = true;
        run.Host.Step(2);
        box.Object.Destroy();
        run.Host.Step(3);
        Assert.Equal(["+Box", "-Box", "+Box", "-Box", "+Box", "-Box"], zoneLog.Calls);
        Assert.Equal(["+Zone", "-Zone", "+Zone", "-Zone", "+Zone"], boxLog.Calls);
    }

    [Fact]
    public void Layers_and_ignored_pairs_decide_who_touches_whom_at_any_time()
    {
        using var run = new TestRun();
        var floor = MakeFloor(run);
        floor.Object.Layer = 31;
        var (layered, ignoring, normal) = (MakeBox(run, new(-2, 0.6f)), MakeBox(run, new(0, 0.6f)), MakeBox(run, new(2, 0.6f)));
        App.Physics.IgnoreCollision(floor, normal.Object.Get<Collider>()!);
        App.Physics.IgnoreCollision(normal.Object.Get<Collider>()!, floor, false);
        run.Host.StepSeconds(2);
        Assert.All([layered, ignoring, normal], box => Assert.Equal(0.5f, box.Position.Y, 0.03f));

        App.Physics.SetLayersTouch(31, 7, false);
        layered.Object.Layer = 7;
        App.Physics.IgnoreCollision(floor, ignoring.Object.Get<Collider>()!);
        run.Host.StepSeconds(1);

        Assert.True(layered.Position.Y < -2);
        Assert.True(ignoring.Position.Y < -2);
        Assert.Equal(0.5f, normal.Position.Y, 0.03f);
    }

    static Collider MakeFloor(TestRun run) => run.Create("Floor").Add(new ChainCollider { Points = [new(-20, 0), new(20, 0)] });

    static Body MakeBox(TestRun run, Vector2 position)
    {
        var box = run.Create("Box");
        box.Position = position;
        box.Add(new BoxCollider());
        return box.Add(new Body());
    }

    sealed class ContactLog : Component, IContactListener
    {
        public List<(Vector2 Velocity, ContactPoint Point)> Begun { get; } = [];
        public int Stayed { get; private set; }
        public int Ended { get; private set; }

        public void OnContactBegan(Contact contact) => Begun.Add((contact.RelativeVelocity, contact[0]));
        public void OnContactStayed(Contact contact) => Stayed++;
        public void OnContactEnded(Contact contact) => Ended++;
    }

    sealed class TriggerLog : Component, ITriggerListener
    {
        public List<string> Calls { get; } = [];

        public void OnTriggerEntered(Collider other) => Calls.Add("+" + other.Object.Name);
        public void OnTriggerExited(Collider other) => Calls.Add("-" + other.Object.Name);
    }
}
