namespace Dunetrekka.Game;

/// <summary>On each body with screws of a part that has several: tells when a joint of this body gives way.</summary>
public sealed class RoverPhysicsElementAdditionalJoint(SceneObject pivot) : Component, IJointBreakListener
{
    public event Action<Joint>? OnJointBreak;

    public Body Rb2d => Get<Body>()!;

    /// <summary>An object in the middle of the body's screws.</summary>
    public SceneObject JointPivotTransform => pivot;

    /// <summary>The link that was last put on the body.</summary>
    public Joint? AssignedJoint2D { get; set; }

    public void OnJointBroken(Joint joint) => OnJointBreak?.Invoke(joint);
}
