namespace Dunetrekka.Game;

/// <summary>Clings to steep ground: each of its wheels has a motor of its own.</summary>
public sealed class RoverPartStickyWheelSpecialPhysics : RoverPartWheelSpecialPhysics
{
    public override float BreakingMotorTorque => MainWheel.MotorForceCurve.At(0);

    protected override void AccelerateWheels(float input, float targetRPM)
    {
        foreach (var wheel in ChildWheels) AccelerateWheel(wheel, input, targetRPM);
    }
}
