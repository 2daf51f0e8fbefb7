namespace Dunetrekka.Game;

/// <summary>Sends reminders through the device's notifications, on the game's one channel.</summary>
public sealed class AndroidNotificationCenterWrapper(IDeviceNotifications device) : INotificationCenterWrapper
{
    public const string CHANNEL_ID = "channel_main";
    public const string ICON_SMALL = "dunetrekka2_notification_icon_small", ICON_LARGE = "dunetrekka2_notification_icon_large";

    const int DefaultImportance = 3;

    bool channelWasInited;

    public void Init()
    {
        device.RegisterChannelGroup("Main", "Main notifications");
        device.RegisterChannel(new(CHANNEL_ID, "Dunetrekka 2 Notifications", "Dunetrekka 2 Generic notifications", DefaultImportance));
        channelWasInited = true;
    }

    public void Schedule(NotificationData data)
    {
        var fireTime = App.Time.Real.GetLocalNow() + data.FireAfter;
        if (channelWasInited) device.Send(new(data.Title, data.Text, fireTime, ICON_SMALL, ICON_LARGE, NotificationData.GROUP), CHANNEL_ID);
        else App.Log.Error("AndroidNotificationCenterWrapper: no notification channels registered");
    }

    public void ClearNotifications() => device.CancelAll();
}
