namespace Dunetrekka.Game;

sealed class LocalSocialNetwork : ISocialNetwork
{
    const string Service = "social";

    public bool IsInitialized { get; private set; }
    public bool AdvertiserTracking { private get; set; }
    public bool AdvertiserIdCollection { private get; set; }

    public void Start(Action ended)
    {
        IsInitialized = !ServiceFaults.Current.SocialNetworkFails;
        if (IsInitialized) EventLog.Instance.Write(Service, "Start");
        App.Work.Post(ended);
    }

    public void ActivateApp() => EventLog.Instance.Write(
        Service, "ActivateApp", (nameof(AdvertiserTracking), AdvertiserTracking), (nameof(AdvertiserIdCollection), AdvertiserIdCollection));
}
