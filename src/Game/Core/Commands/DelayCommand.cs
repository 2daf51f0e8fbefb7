namespace Dunetrekka.Game;

/// <summary>Waits in game time.</summary>
public sealed class DelayCommand(float delayTime) : BaseCommand
{
    Routine? wait;

    protected override void ExecInternal() => wait = CoreToolkitCommandMB.Instance.StartRoutine(WaitThenComplete());

    protected override void TerminateInternal()
    {
        base.TerminateInternal();
        wait?.Stop();
    }

    IEnumerator<Wait> WaitThenComplete()
    {
        yield return Wait.Seconds(delayTime);
        NotifyComplete();
    }
}
