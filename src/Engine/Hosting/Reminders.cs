namespace Dunetrekka.Engine;

/// <summary>
/// Messages for a player who has minimised the window. No frames run then, so the host looks after them. They end with the program.
/// </summary>
public sealed class Reminders
{
    readonly List<Reminder> waiting = [];

    /// <summary>Raised outside of any frame, with the time and whether the desktop's notifier took it.</summary>
    public event Action<Reminder, DateTime, bool>? Shown;

    /// <summary>Whether the desktop's notifier shows them too, and not only the window's title.</summary>
    public bool UsesNotifier { get; set; } = true;

    public void Add(Reminder reminder) => waiting.Add(reminder);

    /// <summary>Forgets those that wait, and takes the last one out of the window's title.</summary>
    public void Clear()
    {
        waiting.Clear();
        App.Platform.Title = App.Setup.Title;
    }

    internal void ShowDue()
    {
        var now = App.Platform.UtcNow;
        while (waiting.MinBy(reminder => reminder.Due) is { } next && next.Due <= now)
        {
            waiting.Remove(next);
            App.Platform.Title = $"{next.Title} - {App.Setup.Title}";
            var isNotified = UsesNotifier && App.Platform.Notify(next.Title, next.Text);
            Shown?.Invoke(next, now, isNotified);
        }
    }
}

/// <param name="Due">In UTC.</param>
public sealed record Reminder(string Title, string Text, DateTime Due);
