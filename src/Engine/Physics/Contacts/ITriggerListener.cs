namespace Dunetrekka.Engine;

/// <summary>
/// Hears who enters and leaves a trigger on its object, or which triggers the object's own colliders enter and leave.
/// Switching a collider on or off counts.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEntered(Collider other) { }

    void OnTriggerExited(Collider other) { }
}
