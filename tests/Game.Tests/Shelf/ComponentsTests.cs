using System.Numerics;

namespace Dunetrekka.Game.Tests.Shelf;

public class ComponentsTests
{
    static readonly Spline Level = new([new(0, 0), new(10, 0)], smooth: false);

    static SceneObject Sprite(TestRun run, float width, float height = 2)
    {
        var thing = run.Create();
        thing.Add(new SpriteRenderer { Sprite = new("box", Engine.Sprite.UnitsPerMetre * new Vector2(width, height)) });
        return thing;
    }

    [Fact]
    public void Objects_are_spread_evenly_along_a_path_that_may_change()
    {
        using var run = new TestRun();
        var path = new Spline([new(0, 0), new(10, 0)], smooth: false);
        SceneObject[] things = [run.Create(), run.Create(), run.Create()];
        run.Create().Add(new ObjectInSplineSetter { Spline = path, ObjectForMoving = things });
        run.Create().Add(new ObjectInSplineSetter { Spline = path, ObjectForMoving = [run.Create()] });
        Assert.Equal([0, 5, 10], things.Select(thing => thing.Position.X));
        path.Rebuild([new(0, 0), new(20, 0)]);
        Assert.Equal([0, 10, 20], things.Select(thing => thing.Position.X));
    }

    [Fact]
    public void Objects_in_order_lie_end_to_end_by_their_widths()
    {
        using var run = new TestRun();
        SceneObject[] things = [Sprite(run, 2), run.Create(), Sprite(run, 4)];
        things[0].Rotation = 45;
        run.Create().Add(new ObjectInSplineSetter
        {
            Spline = Level, ObjectForMoving = things, ObjectsAllocationType = ObjectsAllocationType.InOrder,
        });
        Assert.Equal([new(1, -1), Vector2.Zero, new(4, -1)], things.Select(thing => thing.Position));
        Assert.Equal(0, things[0].Rotation);
    }

    [Fact]
    public void A_pose_is_copied_by_names()
    {
        using var run = new TestRun();
        SceneObject Figure(params string[] limbs)
        {
            var figure = run.Create("Figure");
            foreach (var limb in limbs) _ = new SceneObject(limb, figure);
            return figure;
        }
        var (own, target) = (Figure("Arm", "Tail", "Leg"), Figure("Leg", "Arm"));
        target.Children[0].LocalPosition = new(1, 2);
        target.Children[0].LocalRotation = 30;
        own.Add(new TransformPositionCopy { TargetObject = target }).Copy();
        Assert.Equal((new Vector2(1, 2), 30), (own.Children[2].LocalPosition, own.Children[2].LocalRotation));
        Assert.Equal(["Can`t find element by name: Tail"], run.TakeErrors());
    }

    [Fact]
    public void The_frame_rate_shows_only_when_it_is_switched_on()
    {
        using var run = new TestRun();
        var label = run.Create().Add<Label>();
        var counter = label.Object.Add(new FPSCounter { TextField = label });
        run.Host.StepSeconds(1);
        Assert.Equal((false, ""), (label.Enabled, label.Text));
        counter.Enabled = true;
        App.Time.Scale = 0;
        run.Host.StepSeconds(1);
        Assert.Equal((true, "60.00", "#00FF00"), (label.Enabled, label.Text, label.Color.ToHex()));
    }
}
