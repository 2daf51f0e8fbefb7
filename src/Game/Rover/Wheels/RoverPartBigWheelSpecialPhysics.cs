namespace Dunetrekka.Game;

/// <summary>Swings on an arm, high enough to roll over what stops a small wheel.</summary>
public sealed class RoverPartBigWheelSpecialPhysics : RoverPartWheelSpecialPhysics
{
    HingeSpring swing = null!;

    public override float GetSpringRatio() => GetSpringRationByHingeSpring(swing);

    protected override void OnCreated()
    {
        swing = new((HingeJoint)Part.PartJoints["swing"], Drive);
        base.OnCreated();
    }

    protected override void SetupSpring() => SpringUpdate();

    protected override void SpringUpdate() => swing.Joint.Limits = (swing.LowerAngle, swing.UpperAngle);
}
