namespace Dunetrekka.Game;

/// <summary>Starts commands together and ends with the last of them.</summary>
public class ParallelCommand(params ICommand[] commands) : BaseCommand
{
    readonly List<ICommand> pool = [.. commands];
    bool isStarting;

    /// <summary>Raised with this command and the one of the pool that ended.</summary>
    public event Action<ParallelCommand, ICommand>? CommandCompleteEvent;

    public void Add(ICommand command)
    {
        pool.Add(command);
        Complete = false;
    }

    protected override void ExecInternal()
    {
        isStarting = true;
        foreach (var command in pool.ToArray())
        {
            command.AddCompleteHandler(OnCommandComplete);
            command.Execute();
        }
        isStarting = false;
        if (pool.Count == 0) NotifyComplete();
    }

    protected virtual void OnCommandComplete(ICommand command)
    {
        CommandCompleteEvent?.Invoke(this, command);
        pool.Remove(command);
        if (pool.Count == 0 && !isStarting) NotifyComplete();
    }

    protected override void NotifyComplete()
    {
        base.NotifyComplete();
        CommandCompleteEvent = null;
    }
}
