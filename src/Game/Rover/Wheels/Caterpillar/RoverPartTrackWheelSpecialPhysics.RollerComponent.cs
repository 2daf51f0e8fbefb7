namespace Dunetrekka.Game;

partial class RoverPartTrackWheelSpecialPhysics
{
    /// <summary>A roller, and what holds it.</summary>
    /// <param name="HingeSpring">That of its arm, if it sits on one.</param>
    public sealed record RollerComponent(Wheel Roller, Hub Hub, Spring Spring, HingeSpring? HingeSpring);
}
