namespace Dunetrekka.Game;

public interface INotificationCenterWrapper
{
    void Init();
    void Schedule(NotificationData data);

    /// <summary>Cancels those that wait and those that are shown.</summary>
    void ClearNotifications();
}
