namespace Dunetrekka.Game;

/// <summary>On a further body of a part: tells the part when a link to this body gives way.</summary>
public sealed class RoverPhysicsElementAdditionalJoint(RoverPhysicsElement part) : Component, IJointBreakListener
{
    public void OnJointBroken(Joint joint) => part.OnJointBroken(joint);
}
