namespace Dunetrekka.Game;

/// <summary>The pictures that a pilot is made of. The back ones are on the far side.</summary>
public enum SkinPartElement
{
    None = -1,
    Arm = 0,
    Ass = 1,
    BackArm = 2,
    BackFoot = 3,
    BackForearm = 4,
    BackLeg = 5,
    Belly = 6,
    Foot = 7,
    ForeArm = 8,
    Head = 9,
    Leg = 10,
    Neck = 11,
    Torso = 12,
}
