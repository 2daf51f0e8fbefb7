using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

/// <summary>Ten welded boxes on three sprung wheels, whose objects lie below those of the parts that carry them.</summary>
sealed class TestRover
{
    public const float PartSize = 0.9f;
    public const float PartMass = 25;
    public const float WheelRadius = 0.48f;
    public const float WheelMass = 20;
    public const float SpringFrequency = 4;
    public const float SpringDamping = 0.7f;
    const int Columns = 5;

    public TestRover(Scene scene, Vector2 position)
    {
        for (var i = 0; i < 2 * Columns; i++) Parts.Add(MakePart(scene, PartPlace(i) + position));
        foreach (var (a, b) in Welds)
        {
            Weld(Parts[a], Parts[b]);
            Weld(Parts[b], Parts[a]);
        }
        foreach (var carrier in Carriers) Wheels.Add(MakeWheel(Parts[carrier]));
    }

    public List<Body> Parts { get; } = [];
    public List<Body> Wheels { get; } = [];
    public List<FixedJoint> Joints { get; } = [];

    /// <summary>A place above the hills.</summary>
    public static Vector2 Start => new(5, Height(5) + 3);

    public static int[] Carriers => [0, 2, 4];

    public static Vector2 WheelOffset => new(0, -0.8f);

    public static Vector2 PartPlace(int part) => new(part % Columns, part / Columns);

    public static IEnumerable<(int, int)> Welds
    {
        get
        {
            for (var i = 0; i < 2 * Columns; i++)
            {
                if (i % Columns < Columns - 1) yield return (i, i + 1);
                if (i < Columns) yield return (i, i + Columns);
            }
        }
    }

    public static Vector2[] Hills(int from, int to) =>
        [.. Enumerable.Range(from, to - from + 1).Select(x => new Vector2(x, Height(x)))];

    public static float Height(float x) => 1.5f * MathF.Sin(x * 0.12f) + 0.4f * MathF.Sin(x * 0.45f);

    /// <summary>Turns the wheels forward, up to a speed.</summary>
    public void Drive(float torque, float topSpeed = 1700)
    {
        foreach (var wheel in Wheels)
            if (wheel.AngularVelocity > -topSpeed) wheel.AddTorque(-torque);
    }

    /// <summary>Metres between the points that the worst weld should hold together.</summary>
    public float WidestGap() => Joints.Max(joint => Vector2.Distance(
        joint.Object.LocalToWorld(joint.Anchor), joint.ConnectedBody!.Object.LocalToWorld(joint.ConnectedAnchor)));

    static Body MakePart(Scene scene, Vector2 position)
    {
        var part = scene.Create("Part");
        part.Position = position;
        part.Add(new BoxCollider { Size = new(PartSize) });
        return part.Add(new Body { Mass = PartMass });
    }

    static Body MakeWheel(Body carrier)
    {
        var wheel = new SceneObject("Wheel", carrier.Object) { LocalPosition = WheelOffset };
        wheel.Add(new CircleCollider { Radius = WheelRadius });
        var body = wheel.Add(new Body { Mass = WheelMass, NeverSleeps = true, Material = new("rubber", friction: 1) });
        carrier.Object.Add(new WheelJoint
        {
            Anchor = WheelOffset, ConnectedBody = body, Frequency = SpringFrequency, DampingRatio = SpringDamping,
        });
        return body;
    }

    void Weld(Body part, Body other) =>
        Joints.Add(part.Object.Add(new FixedJoint { ConnectedBody = other, Anchor = (other.Position - part.Position) / 2 }));
}
