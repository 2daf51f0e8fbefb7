namespace Dunetrekka.Game;

/// <summary>A thing on the track that a race changes and the next race finds as it was.</summary>
public abstract class BaseObst : Component
{
    /// <summary>Whether it still waits for the rover.</summary>
    public bool IsActive { get; protected set; } = true;

    /// <summary>Puts back everything that a race has changed.</summary>
    public virtual void SetDefaultState() => IsActive = true;

    /// <summary>Starts again what runs by itself, after the sleep of a chunk has ended all routines.</summary>
    public virtual void Resume() { }
}
