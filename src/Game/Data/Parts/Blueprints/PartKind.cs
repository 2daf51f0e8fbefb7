namespace Dunetrekka.Game;

/// <summary>What a part does in a race. What parts of a kind have in common stands in content/part_kinds.</summary>
public enum PartKind
{
    Frame, Engine, Lamp, Exhaust, RepairKit, Package, CargoBomb, Damper,
    Battery, SpeedPackBattery,
    StarterCockpit, AcidCockpit, IceCockpit,
    Wheel, FenderedWheel, BigWheel, StickyWheel, AcidWheelMulti, ChainSaw, TrackWheel,
    Turbo, AutoTurbo, Propeller, TurboBroom, Nitro, Gravity, Gyro, Gyroplatform,
}
