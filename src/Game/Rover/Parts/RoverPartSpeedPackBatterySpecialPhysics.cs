namespace Dunetrekka.Game;

/// <summary>Holds more, and glows, while the rover is driven hard.</summary>
public sealed class RoverPartSpeedPackBatterySpecialPhysics : RoverPartBatterySpecialPhysics, IFixedUpdate
{
    bool isBonusEnergyActive;

    public void FixedUpdate()
    {
        if (IsPartPhysicsDisabled || Part.ElementState != ElementStates.Enabled) return;
        var isFast = RoverBlackBox.Instance!.RealAccelerate.Value > PhysicPresets.SPEED_PACK_BATTERY_ACTIVATION_ACCELERATE;
        if (isFast == isBonusEnergyActive) return;
        isBonusEnergyActive = isFast;
        foreach (var picture in Charge) picture.Effects = picture.Effects with { Glow = isFast ? 0.5f : 0 };
        SetupProperties();
    }

    protected override void SetupProperties()
    {
        var bonus = isBonusEnergyActive ? PhysicPresets.SPEED_PACK_BATTERY_CAPACITY_BONUS_MULTIPLIER : 0;
        Capacity.Value = Part.GetProperty(RoverPartProperties.Capacity) * (1 + bonus);
    }
}
