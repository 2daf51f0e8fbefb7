namespace Dunetrekka.Game;

sealed class LocalAnalytics : IEventService
{
    public void Send(string name, params (string Key, object Value)[] values)
    {
        if (ServiceFaults.Current.AnalyticsThrow) throw new InvalidOperationException("Test failure");
        EventLog.Instance.Write("analytics", name, values);
    }
}
