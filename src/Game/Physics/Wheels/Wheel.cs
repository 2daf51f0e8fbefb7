using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What drives a wheel: a torque for each speed, stretched by all that strengthens or weakens it.</summary>
public sealed class Wheel(RoverPartWheelComponentPhysics component, Curve prototype)
{
    readonly Dictionary<RoverPartBaseSpecialPhysics, Vector2> modificators = [];

    public RoverPartWheelComponentPhysics WheelComponent => component;

    /// <summary>Newton metres over turns a minute, backwards too.</summary>
    public Curve MotorForceCurve { get; private set; } = new();

    public float MaxWheelRPM { get; private set; }

    /// <summary>Below zero.</summary>
    public float MaxWheelBackRPM { get; private set; }

    /// <summary>Multiplies speed and torque for as long as the owner wants.</summary>
    public void AddModificator(RoverPartBaseSpecialPhysics owner, float speed, float force)
    {
        if (modificators.ContainsKey(owner)) App.Log.Warning("Wheel.AddModificator: modificator already applied.");
        modificators[owner] = new(speed, force);
        Recalculate();
    }

    public void RemoveModificator(RoverPartBaseSpecialPhysics owner)
    {
        if (modificators.Remove(owner)) Recalculate();
    }

    void Recalculate()
    {
        var product = modificators.Values.Aggregate(Vector2.One, (a, b) => a * b);
        MotorForceCurve = ModifyCurve(prototype, product.X, product.Y);
        (MaxWheelBackRPM, MaxWheelRPM) = (MotorForceCurve.Keys[0].Time, MotorForceCurve.Keys[^1].Time);
    }

    /// <summary>Stretches what the curve says about turning forwards, and mirrors it: backwards is half as fast.</summary>
    static Curve ModifyCurve(Curve prototype, float speed, float force)
    {
        var back = PhysicPresets.MAX_SPEED_BACK_MODIFIER * speed;
        var forward = prototype.Keys.Where(key => key.Time >= 0).ToArray();
        return new(
        [
            .. from key in forward.Reverse()
               where key.Time > 0
               select new CurveKey(back * key.Time, key.Value * force, key.OutTangent / back * force, key.InTangent / back * force),
            .. from key in forward
               let before = key.Time == 0 ? key.OutTangent / back : key.InTangent / speed
               select new CurveKey(speed * key.Time, key.Value * force, before * force, key.OutTangent / speed * force),
        ]);
    }
}
