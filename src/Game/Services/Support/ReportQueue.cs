namespace Dunetrekka.Game;

/// <summary>Shows reports one after the other. Reports that look the same share a dialog and what follows it.</summary>
sealed class ReportQueue
{
    readonly SemaphoreSlim turn = new(1, 1);
    readonly Dictionary<string, Task> open = [];

    /// <summary>Done when the player has pressed the button, the dialog has closed and what comes after is under way.</summary>
    public Task Show(NoInternetWindowConfig dialog, Action? after = null)
    {
        var look = dialog.Message.Split("|||")[0];
        return open.TryGetValue(look, out var same) && !same.IsCompleted ? same : open[look] = ShowInTurn(dialog, after);
    }

    async Task ShowInTurn(NoInternetWindowConfig dialog, Action? after)
    {
        await turn.WaitAsync();
        try
        {
            if (UIManager.Instance?.OpenWindow(UiWindows.NoInternetWindow, dialog, ignoreHierarchy: true) is NoInternetWindow window)
                await Closing(window);
            after?.Invoke();
        }
        finally { turn.Release(); }
    }

    static Task Closing(NoInternetWindow window)
    {
        var closing = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        window.onClickOk += Pressed;
        return closing.Task;

        void Pressed()
        {
            window.onClickOk -= Pressed;
            window.OnCloseFinished += Closed;
        }

        void Closed()
        {
            window.OnCloseFinished -= Closed;
            closing.SetResult();
        }
    }
}
