namespace Dunetrekka.Game;

/// <summary>Rolls on a large wheel and small ones, which are gone with the part.</summary>
public sealed class RoverPartAcidWheelMultiSpecialPhysics : RoverPartWheelSpecialPhysics
{
    /// <summary>The object that holds the small wheels.</summary>
    public SceneObject RollersObject { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        RollersObject = new("Rollers", Object);
        foreach (var roller in ChildWheels)
            if (roller != MainWheel.WheelComponent) roller.Object.SetParent(RollersObject, keepPlace: false);
        Part.WhenLost(DisableWheel);
    }

    void DisableWheel(RoverPhysicsElement _) => RollersObject.Active = false;
}
