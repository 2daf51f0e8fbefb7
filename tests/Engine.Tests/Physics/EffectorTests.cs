using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class EffectorTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_weighs_half_of_the_water_floats_half_under_the_surface(bool isRound)
    {
        using var run = new TestRun();
        var pool = run.Create("Pool");
        pool.Position = new(0, 10);
        pool.Add(new BoxCollider { Size = new(20, 10), Offset = new(0, -5), IsTrigger = true });
        pool.Add(new BuoyancyEffector { Density = 100, LinearDrag = 100, AngularDrag = 10, FlowAngle = 180, FlowMagnitude = 20 });
        var thing = run.Create("Thing");
        thing.Position = new(0, 12);
        thing.Add<Collider>(isRound ? new CircleCollider { Radius = 1 } : new BoxCollider { Size = new(4, 1) });
        var body = thing.Add(new Body { Mass = isRound ? 50 * MathF.PI : 200 });

        run.Host.StepSeconds(15);

        Assert.Equal(10, thing.Position.Y, 0.05f);
        Assert.Equal(-0.2f, body.Velocity.X, 0.02f);
    }

    [Fact]
    public void An_area_pushes_each_body_once_while_it_is_on_and_only_on_its_layers()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var area = run.Create("Area");
        area.Rotation = 90;
        area.Add(new BoxCollider { Size = new(100), IsTrigger = true });
        var wind = area.Add(new AreaEffector { Force = 10, ForceAngle = 0, Layers = LayerMask.Of(3) });
        var (blown, calm) = (MakeBody(3), MakeBody(0));

        run.Host.StepSeconds(1);
        wind.Enabled = false;
        var speed = blown.Velocity.Y;
        run.Host.StepSeconds(1);

        Assert.Equal(10, speed, 0.5f);
        Assert.Equal(speed, blown.Velocity.Y);
        Assert.Equal(Vector2.Zero, calm.Velocity);

        Body MakeBody(int layer)
        {
            var thing = run.Create("Thing");
            thing.Layer = layer;
            thing.Position = new(layer * 3, 0);
            thing.Add(new CircleCollider());
            thing.Add(new BoxCollider());
            return thing.Add(new Body());
        }
    }
}
