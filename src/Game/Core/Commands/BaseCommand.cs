namespace Dunetrekka.Game;

public abstract class BaseCommand : ICommand
{
    Action<ICommand>? completeEvent;

    public virtual bool Complete { get; protected set; }

    public virtual bool Terminate { get; protected set; }

    public virtual void AddCompleteHandler(Action<ICommand> handler) => completeEvent += handler;

    public virtual void Execute() => ExecInternal();

    /// <summary>Nobody hears of the end of a terminated command, though what it started may go on.</summary>
    public virtual void TerminateCommand() => TerminateInternal();

    /// <summary>The command's own work. It ends in <see cref="NotifyComplete"/>, at once or later.</summary>
    protected virtual void ExecInternal() { }

    protected virtual void NotifyComplete()
    {
        Complete = true;
        completeEvent?.Invoke(this);
    }

    protected virtual void TerminateInternal()
    {
        Terminate = true;
        completeEvent = null;
    }
}
