namespace Dunetrekka.Game;

/// <summary>Shows messages at a given time, while the game is out of sight.</summary>
public interface IDeviceNotifications
{
    sealed record Channel(string Id, string Name, string Description, int Importance);

    sealed record Notification(string Title, string Text, DateTimeOffset FireTime, string SmallIcon, string LargeIcon, string Group);

    void RegisterChannelGroup(string id, string name);
    void RegisterChannel(Channel channel);
    void Send(Notification notification, string channelId);
    void CancelAll();
}
