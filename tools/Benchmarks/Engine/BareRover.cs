using Dunetrekka.Engine.Tests.Physics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;
using Body = nkast.Aether.Physics2D.Dynamics.Body;
using WheelJoint = nkast.Aether.Physics2D.Dynamics.Joints.WheelJoint;

namespace Dunetrekka.Benchmarks;

/// <summary>The same rover on the same hills, written for the physics library alone.</summary>
sealed class BareRover
{
    readonly World world = new(new Vector2(0, -9.81f));
    readonly List<Body> parts = [];
    readonly List<Body> wheels = [];
    SolverIterations iterations = new()
    {
        VelocityIterations = 20, PositionIterations = 8, TOIVelocityIterations = 8, TOIPositionIterations = 20, AutoClearForces = true,
    };

    public BareRover()
    {
        var hills = TestRover.Hills(-20, 2000).Select(Bare).ToList();
        var ground = world.CreateBody();
        for (var start = 0; start < hills.Count - 1; start += 50)
        {
            var count = Math.Min(51, hills.Count - start);
            var piece = new ChainShape(new Vertices(hills.GetRange(start, count)));
            if (start > 0) piece.PrevVertex = hills[start - 1];
            if (start + count < hills.Count) piece.NextVertex = hills[start + count];
            ground.CreateFixture(piece).Friction = 0.9f;
        }

        const float Density = TestRover.PartMass / (TestRover.PartSize * TestRover.PartSize);
        for (var i = 0; i < 10; i++)
        {
            var place = Bare(TestRover.Start + TestRover.PartPlace(i));
            parts.Add(world.CreateRectangle(TestRover.PartSize, TestRover.PartSize, Density, place, 0, BodyType.Dynamic));
        }
        foreach (var (a, b) in TestRover.Welds)
        {
            Weld(parts[a], parts[b]);
            Weld(parts[b], parts[a]);
        }
        foreach (var carrier in TestRover.Carriers) AddWheel(parts[carrier]);
    }

    public void Drive(float torque, float topSpeed = 1700 * MathF.PI / 180)
    {
        foreach (var wheel in wheels)
            if (wheel.AngularVelocity > -topSpeed) wheel.ApplyTorque(-torque);
    }

    public void Step(float seconds) => world.Step(seconds, ref iterations);

    void Weld(Body part, Body other)
    {
        var middle = (other.Position - part.Position) / 2;
        world.Add(new WeldJoint(part, other, middle, -middle));
    }

    void AddWheel(Body carrier)
    {
        const float Density = TestRover.WheelMass / (MathF.PI * TestRover.WheelRadius * TestRover.WheelRadius);
        var offset = Bare(TestRover.WheelOffset);
        var wheel = world.CreateCircle(TestRover.WheelRadius, Density, carrier.Position + offset, BodyType.Dynamic);
        wheel.SleepingAllowed = false;
        wheel.FixtureList[0].Friction = 1;
        wheels.Add(wheel);
        world.Add(new WheelJoint(carrier, wheel, default, new Vector2(0, 1))
        {
            Frequency = TestRover.SpringFrequency, DampingRatio = TestRover.SpringDamping,
        });
    }

    static Vector2 Bare(System.Numerics.Vector2 vector) => new(vector.X, vector.Y);
}
