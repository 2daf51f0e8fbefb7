using static Dunetrekka.Game.IDeviceNotifications;

namespace Dunetrekka.Game;

/// <summary>Hands notifications to the engine's reminders. A desktop has no channels to register, and nothing is installed on it.</summary>
sealed class DesktopNotifications : IDeviceNotifications
{
    const string Service = "reminders";
    const double SecondsApartWhenSoon = 2;

    int scheduled;

    public DesktopNotifications() => App.Reminders.Shown += (reminder, now, isNotified) =>
        EventLog.Instance.Write(now, Service, "Shown", ("Title", reminder.Title), ("Text", reminder.Text), ("Notifier", isNotified));

    public void RegisterChannelGroup(string id, string name) { }

    public void RegisterChannel(Channel channel) { }

    public void Send(Notification notification, string channelId)
    {
        var faults = ServiceFaults.Current;
        scheduled++;
        var due = faults.RemindersComeSoon ? App.Time.UtcNow.AddSeconds(scheduled * SecondsApartWhenSoon) : notification.FireTime.UtcDateTime;
        App.Reminders.UsesNotifier = !faults.NoNotifier;
        App.Reminders.Add(new(notification.Title, notification.Text, due));
        EventLog.Instance.Write(
            Service, "Scheduled", ("Title", notification.Title), ("Text", notification.Text), ("FireTime", due), ("Channel", channelId),
            ("Group", notification.Group));
    }

    public void CancelAll()
    {
        scheduled = 0;
        App.Reminders.Clear();
    }
}
