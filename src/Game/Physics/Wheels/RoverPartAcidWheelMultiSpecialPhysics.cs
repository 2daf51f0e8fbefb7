namespace Dunetrekka.Game;

/// <summary>Rolls on a large wheel and small ones, which are gone with the part.</summary>
public sealed class RoverPartAcidWheelMultiSpecialPhysics : RoverPartWheelSpecialPhysics
{
    protected override void OnPartLost()
    {
        foreach (var roller in Wheels)
            if (roller != MainWheel.WheelComponent) roller.Object.Active = false;
    }
}
