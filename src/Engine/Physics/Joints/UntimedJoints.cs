using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Dunetrekka.Engine;

/// <summary>
/// The library reads the clock before and after it solves a joint. That takes longer than solving it, and can't be switched off. In
/// between it asks for the joint's force: resetting its stopwatch then spares the second reading. Nobody wants to know these times.
/// </summary>
static class JointTiming
{
    public static void Skip(AetherJoints.Joint joint)
    {
        if (joint.World is { } world) WatchOf(world.Island).Reset();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_watch")]
    static extern ref Stopwatch WatchOf(Aether.Island island);
}

sealed class UntimedWeld(Aether.Body body, Aether.Body connected) : AetherJoints.WeldJoint(body, connected, default, default)
{
    public override AetherVector GetReactionForce(float stepsPerSecond)
    {
        JointTiming.Skip(this);
        return base.GetReactionForce(stepsPerSecond);
    }
}

sealed class UntimedHinge(Aether.Body body, Aether.Body connected) : AetherJoints.RevoluteJoint(body, connected, default, default)
{
    public override AetherVector GetReactionForce(float stepsPerSecond)
    {
        JointTiming.Skip(this);
        return base.GetReactionForce(stepsPerSecond);
    }
}

sealed class UntimedWheel(Aether.Body body, Aether.Body connected) : AetherJoints.WheelJoint(body, connected, default, default)
{
    public override AetherVector GetReactionForce(float stepsPerSecond)
    {
        JointTiming.Skip(this);
        return base.GetReactionForce(stepsPerSecond);
    }
}

sealed class UntimedSlider(Aether.Body body, Aether.Body connected)
    : AetherJoints.PrismaticJoint(body, connected, default, default, new AetherVector(1, 0))
{
    public override AetherVector GetReactionForce(float stepsPerSecond)
    {
        JointTiming.Skip(this);
        return base.GetReactionForce(stepsPerSecond);
    }
}

sealed class UntimedSpring(Aether.Body body, Aether.Body connected, AetherVector anchor, AetherVector connectedAnchor)
    : AetherJoints.DistanceJoint(body, connected, anchor, connectedAnchor)
{
    public override AetherVector GetReactionForce(float stepsPerSecond)
    {
        JointTiming.Skip(this);
        return base.GetReactionForce(stepsPerSecond);
    }
}
