namespace Dunetrekka.Game;

/// <summary>A spring between two parts, which swallows what the wheels below don't.</summary>
public sealed class RoverPartDamperSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate
{
    const float SpringForceMultiplier = 10, Upright = 90;

    Spring Spring => field ??= new(Part);

    /// <summary>From 0, stretched to its limit, to 100, pressed to its limit.</summary>
    public float GetSpringRatio() => RoverPartWheelSpecialPhysics.GetSpringRationBySpring(Spring);

    public void FixedUpdate() => UpdateDamperSpring();

    protected override void SetupProperties()
    {
        if (Spring.HasJoints) Spring.Setup(Upright);
    }

    void UpdateDamperSpring()
    {
        if (Spring.HasJoints) Spring.Tune(GetSpringRatio(), SpringForceMultiplier);
    }
}
