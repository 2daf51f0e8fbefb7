using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A tub on two wheels. They slide, and only their pictures turn: every joint on a track makes the rover dearer.</summary>
sealed class Minecart(Body body, Vector2 size) : Component, IUpdate, IFixedUpdate
{
    const float WheelRadius = 0.3f, HalfWheelbase = 0.6f;

    /// <summary>Its inertia for each kilogram, far more than a tub has: knocked over, it would block the way for good.</summary>
    const float Steadiness = 10;

    /// <summary>Metres a second.</summary>
    const float SlowestRoll = 0.1f;

    readonly PhysicsMaterial rolling = body.Material!, braked = new(body.Material!.Name, friction: 3);
    SceneObject[] wheels = [];

    public void Update()
    {
        var turn = Angle.ToDegrees(Vector2.Dot(body.Velocity, Object.Right) * App.Time.Delta / (WheelRadius * Object.Scale.Y));
        foreach (var wheel in wheels) wheel.LocalRotation -= turn;
    }

    /// <summary>
    /// Once the rover has finished, a cart that begins to roll back stops, or it would shove the resting rover. It keeps its tilt, as locked
    /// wheels would turn it over.
    /// </summary>
    public void FixedUpdate()
    {
        var brakes = RoverBlackBox.Instance is { HasFinished: true } && body.Velocity.X < SlowestRoll;
        if (brakes == body.FreezeRotation) return;
        body.FreezeRotation = brakes;
        body.Material = brakes ? braked : rolling;
    }

    protected override void OnCreated()
    {
        var axle = WheelRadius - size.Y / 2;
        Object.Add(new BoxCollider { Size = size - new Vector2(0, WheelRadius), Offset = new(0, WheelRadius / 2) });
        Object.Add(new LightMaterialSelector(Object.AddWorldPicture("cart", DrawOrder.Objects)));
        wheels = [AddWheel(new(-HalfWheelbase, axle)), AddWheel(new(HalfWheelbase, axle))];
        body.CenterOfMass = new(0, axle);
        body.LeastInertia = Steadiness * body.Mass;
    }

    SceneObject AddWheel(Vector2 place)
    {
        Object.Add(new CircleCollider { Radius = WheelRadius, Offset = place });
        var wheel = Object.AddWorldPicture("cart_wheel", DrawOrder.Objects, order: 1).Object;
        wheel.LocalPosition = place;
        return wheel;
    }
}
