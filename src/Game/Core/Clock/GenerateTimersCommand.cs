namespace Dunetrekka.Game;

public sealed class GenerateTimersCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        TimeManager.Instance.GenerateMissionsResetTimers();
        NotifyComplete();
    }
}
