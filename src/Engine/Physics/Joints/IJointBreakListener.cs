namespace Dunetrekka.Engine;

/// <summary>Hears when a joint on its object gives way. The joint is destroyed after the call.</summary>
public interface IJointBreakListener
{
    void OnJointBroken(Joint joint);
}
