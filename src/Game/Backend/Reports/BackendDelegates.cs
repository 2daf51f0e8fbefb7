namespace Dunetrekka.Game;

/// <summary>How the online client tells the player of trouble. A request waits until the report is done.</summary>
public sealed class BackendDelegates(
    ShowConfirmDelegate confirm, ShowMessageBoxDelegate message, OnDesynchronizationDelegate desync,
    OnFatalErrorDelegate error, OnUpdateMessageDelegate updateMessage)
{
    public readonly ShowConfirmDelegate confirm = confirm;
    public readonly ShowMessageBoxDelegate message = message;
    public readonly OnDesynchronizationDelegate desync = desync;
    public readonly OnFatalErrorDelegate error = error;
    public readonly OnUpdateMessageDelegate updateMessage = updateMessage;
}

public delegate Task<bool> ShowConfirmDelegate(string message);
public delegate Task ShowMessageBoxDelegate(string message);
public delegate Task OnDesynchronizationDelegate(string message);
public delegate Task OnFatalErrorDelegate(string message, string extend_info);
public delegate Task OnUpdateMessageDelegate(string message);
