namespace Dunetrekka.Game;

/// <summary>Only keeps a list, for runs without the device's notifications.</summary>
public sealed class EditorStubNotificationCenter : INotificationCenterWrapper
{
    readonly List<NotificationData> scheduledNotifications = [];

    public IReadOnlyList<NotificationData> Scheduled => scheduledNotifications;

    public void Init() => Log(nameof(Init), $"Scheduled count: {Scheduled.Count}");

    public void Schedule(NotificationData data)
    {
        scheduledNotifications.Add(data);
        Log(nameof(Schedule), $"Scheduled: {data}. Total: {Scheduled.Count}");
    }

    public void ClearNotifications()
    {
        scheduledNotifications.Clear();
        Log(nameof(ClearNotifications), $"Total: {Scheduled.Count}");
    }

    static void Log(string operation, string text) => App.Log.Info($"{nameof(EditorStubNotificationCenter)}.{operation}:: {text}");
}
