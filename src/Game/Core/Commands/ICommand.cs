namespace Dunetrekka.Game;

/// <summary>A step that tells when it is done, perhaps many frames later.</summary>
public interface ICommand
{
    bool Complete { get; }

    bool Terminate { get; }

    void AddCompleteHandler(Action<ICommand> handler);

    void Execute();

    void TerminateCommand();
}
