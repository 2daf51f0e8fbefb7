namespace Dunetrekka.Game;

/// <summary>A spring between two parts, which swallows what the wheels below don't.</summary>
public sealed class RoverPartDamperSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate
{
    const float SpringForceMultiplier = 10;

    Spring spring = null!;

    public void FixedUpdate() => spring.Update(spring.Ratio);

    protected override void OnCreated()
    {
        var curves = Part.Blueprint.Curves;
        spring = new((WheelJoint)Part.PartJoints["spring"], (SliderJoint)Part.PartJoints["slider"],
            curves["springForce"], curves["springDamping"], SpringForceMultiplier);
        base.OnCreated();
    }
}
