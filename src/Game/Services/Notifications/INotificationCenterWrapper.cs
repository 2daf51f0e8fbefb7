namespace Dunetrekka.Game;

public interface INotificationCenterWrapper
{
    void Init();
    void Schedule(NotificationData data);

    /// <summary>Cancels those that wait and those that are shown.</summary>
    void ClearNotifications();
}

/// <summary>A reminder, in the player's language.</summary>
/// <param name="FireAfter">From the moment when it is scheduled.</param>
public readonly record struct NotificationData(string Title, string Text, TimeSpan FireAfter)
{
    public const string GROUP = "dt2.notification.group";

    public override string ToString() => $"NotificationData:: Title: {Title}, Text: {Text}, FireAfter: {FireAfter}";
}
