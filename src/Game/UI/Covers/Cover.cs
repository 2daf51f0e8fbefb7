namespace Dunetrekka.Game;

/// <summary>Something that can hide the whole screen.</summary>
abstract class Cover : Component
{
    public abstract float FadeSeconds { get; }

    /// <summary>False once a piece that it moves has been destroyed.</summary>
    public virtual bool IsWhole => true;

    /// <summary>The motion with which the cover comes or goes now.</summary>
    public Tween? Motion { get; set; }

    /// <summary>Hides everything at 1, nothing at 0.</summary>
    public abstract void Show(float share);
}
