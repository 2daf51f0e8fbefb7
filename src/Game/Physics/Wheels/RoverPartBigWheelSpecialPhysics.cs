namespace Dunetrekka.Game;

/// <summary>Swings on an arm, high enough to roll over what stops a small wheel.</summary>
public sealed class RoverPartBigWheelSpecialPhysics : RoverPartWheelSpecialPhysics
{
    HingeSpring swing = null!;

    protected override float SpringRatio => swing.Ratio;

    protected override void OnCreated()
    {
        swing = new((HingeJoint)Part.PartJoints["swing"]);
        base.OnCreated();
    }
}
