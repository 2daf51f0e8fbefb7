using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Ties the nearest body on its object or above to another one, as the two stand when the next physics step begins.
/// Joined bodies don't collide with each other.
/// </summary>
public abstract class Joint : Component
{
    AetherJoints.Joint? native;
    bool knowsConnectedAnchor;

    /// <summary>What the earlier slices of the last step add to the load.</summary>
    (Vector2 Force, float Torque) earlier;

    public Body? Body => Object.GetAbove<Body>();

    /// <summary>The other body; the joint holds on to the world while there is none.</summary>
    public Body? ConnectedBody
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Release();
        }
    }

    /// <summary>Where the joint sits, in the space of this body's object.</summary>
    public Vector2 Anchor { get; set => Set(ref field, value); }

    /// <summary>
    /// Where it sits in the space of the connected body's object, or in the world. Follows from the anchor until it is set.
    /// </summary>
    public Vector2 ConnectedAnchor
    {
        get;
        set
        {
            knowsConnectedAnchor = true;
            Set(ref field, value);
        }
    }

    /// <summary>Newtons above which the joint gives way; at 0 it does so in the next step, whatever the load.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>Newton metres above which the joint gives way; at 0 it does so in the next step, whatever the load.</summary>
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>Newtons with which the joint held the connected body in the last step.</summary>
    public Vector2 ReactionForce => earlier.Force + native?.GetReactionForce(App.Physics.StepsPerSecond).ToEngine() ?? default;

    /// <summary>Newton metres with which it kept the connected body from turning.</summary>
    public float ReactionTorque => earlier.Torque + native?.GetReactionTorque(App.Physics.StepsPerSecond) ?? 0;

    internal bool IsOverloaded =>
        BreakForce <= 0 || BreakTorque <= 0
        || float.IsFinite(BreakForce) && ReactionForce.Length() > BreakForce
        || float.IsFinite(BreakTorque) && MathF.Abs(ReactionTorque) > BreakTorque;

    internal void KeepLoad() => earlier = (ReactionForce, ReactionTorque);

    internal void TakeHold()
    {
        earlier = default;
        if (native?.World is not null) return;
        native = null;
        if (Body is not { IsInWorld: true } body || ConnectedBody is { IsInWorld: false } || ConnectedBody == body) return;

        if (!knowsConnectedAnchor)
        {
            var place = body.Object.LocalToWorld(Anchor);
            ConnectedAnchor = ConnectedBody?.Object.WorldToLocal(place) ?? place;
            knowsConnectedAnchor = false;
        }
        native = Make(body.Current, ConnectedBody?.Current ?? App.Physics.Anchor);
        Apply();
        App.Physics.World.Add(native);
    }

    /// <summary>Forgets full turns that bodies took when they were placed by hand, or the joint would wind them back.</summary>
    internal void ForgetTurns()
    {
        if (native is null) return;
        var turns = MathF.Round((native.BodyB.Rotation - native.BodyA.Rotation - ReferenceAngle) / MathF.Tau);
        if (turns != 0) ReferenceAngle += turns * MathF.Tau;
    }

    internal void Break()
    {
        Release();
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IJointBreakListener listener) continue;
            try { listener.OnJointBroken(this); }
            catch (Exception error) { components[i].Report(error); }
        }
        DestroyNow();
    }

    internal abstract AetherJoints.Joint Make(Aether.Body body, Aether.Body connected);

    /// <summary>Hands all settings to the library's joint, if there is one.</summary>
    internal abstract void Apply();

    /// <summary>Radians between the two bodies at rest, for joints that have a rest.</summary>
    internal virtual float ReferenceAngle { get => 0; set { } }

    private protected AetherVector NativeAnchor => Body!.ToFrame(Anchor).ToAether();

    private protected AetherVector NativeConnectedAnchor => (ConnectedBody?.ToFrame(ConnectedAnchor) ?? ConnectedAnchor).ToAether();

    private protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        if (native is not null) Apply();
    }

    private protected static AetherVector WorldAxis(Aether.Body body, float angle) =>
        body.GetWorldVector(Angle.Direction(angle).ToAether());

    protected override void OnEnabled() => App.Physics.Add(this);

    protected override void OnDisabled()
    {
        App.Physics.Remove(this);
        Release();
    }

    void Release()
    {
        native?.World?.Remove(native);
        native = null;
    }
}
