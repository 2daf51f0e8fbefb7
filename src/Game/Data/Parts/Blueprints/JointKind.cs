namespace Dunetrekka.Game;

public enum JointKind
{
    Fixed,
    Hinge,
    Slider,
    Spring,
    Wheel,
}
