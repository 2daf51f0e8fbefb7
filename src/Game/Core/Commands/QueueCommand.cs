namespace Dunetrekka.Game;

/// <summary>Runs commands one after another. The next begins within the end of the one before.</summary>
public class QueueCommand(params ICommand[] commands) : BaseCommand
{
    readonly List<ICommand> queue = [.. commands];

    /// <summary>Raised with the queue and the command of it that ended.</summary>
    public event Action<QueueCommand, ICommand>? CommandCompleteEvent;

    public void Add(ICommand command)
    {
        queue.Add(command);
        Complete = false;
    }

    public void AddCommandCompleteHandler(Action<QueueCommand, ICommand> handler) => CommandCompleteEvent += handler;

    protected override void ExecInternal() => Run();

    protected virtual void Run()
    {
        if (Complete) return;
        if (Terminate)
            foreach (var waiting in queue) waiting.TerminateCommand();
        if (Terminate || queue.Count == 0)
        {
            NotifyComplete();
            return;
        }
        var next = queue[0];
        queue.RemoveAt(0);
        next.AddCompleteHandler(OnCommandComplete);
        next.Execute();
    }

    protected virtual void OnCommandComplete(ICommand command)
    {
        CommandCompleteEvent?.Invoke(this, command);
        Run();
    }

    protected override void NotifyComplete()
    {
        base.NotifyComplete();
        CommandCompleteEvent = null;
    }
}
