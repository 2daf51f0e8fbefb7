namespace Dunetrekka.Engine;

/// <summary>
/// A change over time. It sets off by itself in the frame after its making, unless it was paused, killed or put into a
/// <see cref="Sequence"/>.
/// </summary>
public abstract partial class Tween
{
    Tween? parent;
    int jumps;

    protected Tween() => App.Tweens.Add(this);

    /// <summary>Not killed; a tween that reaches its end is killed unless it is <see cref="TweenSettings.Surviving"/>.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>On its way by itself; false for the steps of a sequence.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>Seconds from start to end with all loops, without its delay; infinite when it is endless.</summary>
    public float Duration => (float)FullLength;

    /// <summary>How much faster than normal it runs.</summary>
    public float Speed { get; set; } = 1;

    internal Ease Ease { get; set; }
    internal int Loops { get; set; } = 1;
    internal bool IsYoyo { get; set; }
    internal Pace Pace { get; set; }
    internal bool Survives { get; set; }
    internal IMortal? Owner { get; set; }

    internal float Delay
    {
        get;
        set
        {
            field = value;
            if (!underway) position = -value;
        }
    }

    internal Action? Started { get; set; }
    internal Action? Updated { get; set; }
    internal Action? StepCompleted { get; set; }
    internal Action? Completed { get; set; }
    internal Action? Killed { get; set; }
    internal Action? Paused { get; set; }

    /// <summary>Seconds of one loop.</summary>
    internal abstract double Length { get; }

    internal double FullLength => Length == 0 ? 0 : IsEndless ? double.PositiveInfinity : Length * Times;

    /// <summary>Whether anything that it changes still exists; unknown when it isn't bound to anything.</summary>
    internal virtual bool? HasLife => Owner is null ? null : !Owner.IsDestroyed;

    /// <summary>The frame in which it last began to play.</summary>
    internal int PlayingSince { get; set; }

    internal bool IsListed { get; set; }

    bool IsEndless => Loops < 0 && parent is null;

    int Times => IsEndless ? int.MaxValue : Math.Max(Loops, 1);

    /// <summary>Goes on from where it stands.</summary>
    public void Play()
    {
        if (!IsActive || IsPlaying || parent is not null || HasArrived) return;
        IsPlaying = true;
        App.Tweens.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Call(Paused);
    }

    /// <summary>Puts everything back to its start, and the delay before it, and stays there.</summary>
    public void Rewind()
    {
        if (!IsActive) return;
        IsPlaying = false;
        jumps++;
        Seek(-1, quietly: true);
        position = -Delay;
    }

    /// <summary>Plays from the beginning, delay included.</summary>
    /// <param name="fromHere">Start from the values as they are now instead of those of the first time.</param>
    public void Restart(bool fromHere = false)
    {
        if (fromHere) Forget();
        Rewind();
        Play();
    }

    /// <summary>Jumps to the end and runs all callbacks on the way. An endless tween has no end and goes on.</summary>
    public void Complete()
    {
        if (!IsActive || IsEndless || parent is not null || HasArrived) return;
        jumps++;
        SkipSilentLoops();
        if (Seek(FullLength)) Finish();
    }

    /// <summary>Ends the tween where it stands, or at its end with all callbacks.</summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        if (!IsActive) return;
        IsActive = false;
        IsPlaying = false;
        jumps++;
        Call(Killed);
    }

    /// <summary>Jumps to a time after the start without running callbacks.</summary>
    public void GoTo(float seconds)
    {
        jumps++;
        Seek(IsEndless && Length > 0 ? seconds % (2 * Length) : seconds, quietly: true);
    }

    /// <summary>Makes it a step of a sequence, which moves it from now on.</summary>
    internal void Join(Sequence sequence)
    {
        parent = sequence;
        IsPlaying = false;
    }

    internal void Advance(double seconds)
    {
        if (HasLife == false)
        {
            IsActive = false;
            IsPlaying = false;
            return;
        }
        try
        {
            if (Seek(position + seconds * Speed) && IsPlaying && HasArrived) Finish();
        }
        catch (Exception error)
        {
            IsActive = false;
            IsPlaying = false;
            Report(error);
        }
    }

    void Finish()
    {
        if (!Survives)
        {
            Kill();
            return;
        }
        IsPlaying = false;
        Call(Paused);
    }

    /// <summary>False when the action sent the whole tween elsewhere.</summary>
    bool Call(Action? action, bool quietly = false)
    {
        if (action is null || quietly) return true;
        var root = this;
        while (root.parent is { } above) root = above;
        var before = root.jumps;
        try { action(); }
        catch (Exception error) { Report(error); }
        return root.jumps == before;
    }

    void Report(Exception error) => App.Log.Error($"Tween{(Owner is null ? "" : $" of {Owner}")}: {error}");
}

/// <summary>The time that a tween follows.</summary>
enum Pace { Game, Real, Physics }
