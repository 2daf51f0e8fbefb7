using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What drives a wheel: a torque for each speed, stretched by all that strengthens or weakens it.</summary>
public sealed class Wheel(RoverPartWheelComponentPhysics component, PartBlueprint part)
{
    readonly Dictionary<RoverPartBaseSpecialPhysics, Vector2> modificators = [];
    Curve prototype = part.CurveOrEmpty("torque");

    public RoverPartWheelComponentPhysics WheelComponent => component;

    public float MaxWheelMotorTorque => part.Drive.MaxWheelMotorTorque;

    public float BreakingMotorTorque => part.Drive.BreakingMotorTorque;

    /// <summary>Newton metres over turns a minute, backwards too.</summary>
    public Curve MotorForceCurve { get; private set; } = new();

    public float MaxWheelRPM { get; private set; }

    /// <summary>The highest speed backwards, below zero.</summary>
    public float MaxWheelBackRPM { get; private set; }

    /// <summary>Stretches what the curve says about turning forwards, and mirrors it: backwards is half as fast.</summary>
    public static Curve ModifyCurve(Curve prototype, float speed, float force)
    {
        var back = PhysicPresets.MAX_SPEED_BACK_MODIFIER * speed;
        var forward = prototype.Keys.Where(key => key.Time >= 0).ToArray();
        return new(
        [
            .. from key in forward.Reverse()
               where key.Time > 0
               select new CurveKey(back * key.Time, key.Value * force, key.OutTangent / back, key.InTangent / back),
            .. from key in forward
               let before = key.Time == 0 ? key.OutTangent / back : key.InTangent / speed
               select new CurveKey(speed * key.Time, key.Value * force, before, key.OutTangent / speed),
        ]);
    }

    public static (float Forward, float Back) MaxRPM(Curve curve) => (curve.Keys[^1].Time, curve.Keys[0].Time);

    public void GenerateDefaultMotorCurveIfEmpty()
    {
        if (prototype.Keys.Count >= 2) return;
        var (back, forward) = part.Drive.MaxWheelMotorSpeeds;
        prototype = Curve.Smooth((back, MaxWheelMotorTorque), (0, MaxWheelMotorTorque / 3), (forward, MaxWheelMotorTorque));
    }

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

    public void Recalculate()
    {
        var product = modificators.Values.Aggregate(Vector2.One, (a, b) => a * b);
        MotorForceCurve = ModifyCurve(prototype, product.X, product.Y);
        (MaxWheelRPM, MaxWheelBackRPM) = MaxRPM(MotorForceCurve);
    }
}
