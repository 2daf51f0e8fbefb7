namespace Dunetrekka.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind { NextFrame, PhysicsStep, EndOfFrame, GameTime, RealTime, Routine, Condition }

    internal Kind For { get; private init; }
    internal double Duration { get; private init; }
    internal Routine? Inner { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait NextFrame => default;

    /// <summary>Until the next physics step of the world has been solved.</summary>
    public static Wait PhysicsStep => new() { For = Kind.PhysicsStep };

    /// <summary>Until this frame has been laid out and drawn.</summary>
    public static Wait EndOfFrame => new() { For = Kind.EndOfFrame };

    /// <summary>Game time, which stands still while the game is paused.</summary>
    public static Wait Seconds(double seconds) => new() { For = Kind.GameTime, Duration = seconds };

    public static Wait RealSeconds(double seconds) => new() { For = Kind.RealTime, Duration = seconds };

    public static Wait Until(Func<bool> condition) => new() { For = Kind.Condition, Condition = condition };

    /// <summary>Until another routine has ended.</summary>
    public static Wait Ending(Routine routine) => new() { For = Kind.Routine, Inner = routine };

    /// <summary>Until a tween has ended or is paused.</summary>
    public static Wait Ending(Tween tween) => Until(() => !tween.IsPlaying);
}
