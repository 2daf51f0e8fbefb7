namespace Dunetrekka.Game;

/// <summary>Starts the outside services after a login, without waiting for those that take their time.</summary>
public sealed class InitSDKCommand : BaseCommand
{
    static readonly PerRun<InitSDKCommand?> runningCommand = new((InitSDKCommand?)null);

    /// <summary>Asks whether advertisers may track the player.</summary>
    public interface IAppTrackingTransparency
    {
        delegate void AuthorizationResponseCallback(bool allowed);

        void RequestAuthorization(AuthorizationResponseCallback callback);
    }

    public IAppTrackingTransparency AppTrackingTransparency { get; init; } = new TrackingIsNotLimitedByThePlatform();

    protected override void ExecInternal()
    {
        if (runningCommand.Value is not null)
        {
            NotifyComplete();
            return;
        }
        runningCommand.Value = this;
        AppTrackingTransparency.RequestAuthorization(StartServices);
    }

    void StartServices(bool allowed)
    {
        try
        {
            SDKManager.Instance.NativeStore?.ResumeAfterLogin();
            SDKManager.Instance.InitAll(allowed);
            SocialManager.Instance.Init();
            App.Log.Info("InitAll SDKs complete");
            GameManager.Instance.LoadingScreen.EnableHelpButton();
        }
        finally { runningCommand.Value = null; }
        NotifyComplete();
    }

    public sealed class TrackingIsNotLimitedByThePlatform : IAppTrackingTransparency
    {
        public void RequestAuthorization(IAppTrackingTransparency.AuthorizationResponseCallback callback) => callback(true);
    }
}
