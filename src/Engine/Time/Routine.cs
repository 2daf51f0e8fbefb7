namespace Dunetrekka.Engine;

/// <summary>A piece of work spread over frames; the handle stops it.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double resumeAt;
    int waitingSince;
    bool isStepping;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }

    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (!isStepping) CleanUp();
    }

    /// <summary>Goes on to the next wait: at once, or if the present one is over at this moment of the frame.</summary>
    internal void Step(Wait.Kind? at = null)
    {
        if (!IsRunning) return;
        isStepping = true;
        try
        {
            if (at is not { } moment || IsOver(moment))
            {
                if (steps.MoveNext()) Begin(steps.Current);
                else IsRunning = false;
            }
        }
        catch (Exception error)
        {
            IsRunning = false;
            Owner.Report(error);
        }
        isStepping = false;
        if (!IsRunning) CleanUp();
    }

    void CleanUp()
    {
        try { steps.Dispose(); }
        catch (Exception error) { Owner.Report(error); }
    }

    void Begin(Wait next)
    {
        wait = next;
        waitingSince = App.Time.Frame;
        if (next.For == Wait.Kind.GameTime) resumeAt = App.Time.Now + next.Duration;
        if (next.For == Wait.Kind.RealTime) resumeAt = App.Time.RealNow + next.Duration;
    }

    bool IsOver(Wait.Kind moment) => wait.For switch
    {
        Wait.Kind.PhysicsStep or Wait.Kind.EndOfFrame => wait.For == moment,
        _ when moment != Wait.Kind.NextFrame || waitingSince == App.Time.Frame => false,
        Wait.Kind.GameTime => App.Time.Now >= resumeAt,
        Wait.Kind.RealTime => App.Time.RealNow >= resumeAt,
        Wait.Kind.Routine => !wait.Inner!.IsRunning,
        Wait.Kind.Condition => wait.Condition!(),
        _ => true,
    };
}
