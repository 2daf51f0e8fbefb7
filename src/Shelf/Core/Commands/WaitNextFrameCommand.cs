namespace Dunetrekka.Game;

/// <summary>Waits for the end of the frame.</summary>
public sealed class WaitNextFrameCommand : BaseCommand
{
    protected override void ExecInternal() => CoreToolkitCommandMB.Instance.StartRoutine(WaitThenComplete());

    IEnumerator<Wait> WaitThenComplete()
    {
        yield return Wait.EndOfFrame;
        NotifyComplete();
    }
}
