using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A bush that leans towards its handle, which a rover takes along and which then creeps back. The rover feels nothing of it.</summary>
public sealed class BushesBoneController(Palette palette) : Component, IFixedUpdate, IBeforeDraw
{
    public const float HalfWidth = 0.9f;

    /// <summary>Metres: the handle's size, how far it goes before it slips off, and from how far a rover may touch it.</summary>
    const float HandleSize = 0.5f, Farthest = 2, RoverReach = 12;

    /// <summary>Of the spring by which the picture follows the handle.</summary>
    const float Stiffness = 160, Damping = 9, LongestSwing = 0.04f;

    static readonly Vector2 Rest = new(0, 1.4f);
    static readonly uint pushers = LayerMask.Of(LayerPresets.RoverPhysicParts, LayerPresets.RoverPhysicWheels, LayerPresets.RoverPhysicFender);

    readonly List<Collider> touching = [];
    SceneObject bone = null!;
    Vector2 pushed;
    float bend, bendSpeed;

    public void FixedUpdate()
    {
        var step = App.Time.FixedStep;
        pushed = pushed.LengthSquared() < Farthest * Farthest ? pushed * (1 - Math.Clamp(step, 0, 1)) : default;
        if (RoverBlackBox.Instance is not { } rover || MathF.Abs(rover.CockpitPosition.Value.X - Object.Position.X) > RoverReach) return;
        App.Physics.FindInside(Bounds.Around(Object.Position + Rest + pushed, new(HandleSize)), touching, pushers);
        if (touching is [{ Body: { } body }, ..]) pushed.X += body.Velocity.X * step;
    }

    public void BeforeDraw()
    {
        var seconds = MathF.Min(App.Time.Delta, LongestSwing);
        bendSpeed += ((Angle.Of(Rest + pushed) - Angle.Of(Rest) - bend) * Stiffness - bendSpeed * Damping) * seconds;
        bone.LocalRotation = bend += bendSpeed * seconds;
    }

    protected override void OnCreated() => bone = Object.AddWorldPicture("bush", palette: palette).Object;

    protected override void OnEnabled()
    {
        pushed = default;
        bend = bendSpeed = 0;
    }
}
