namespace Dunetrekka.Game;

/// <summary>Where outside services are found.</summary>
public sealed class SDKManager : MBSingletonDD<SDKManager>
{
    public QuorMediatorSDK? QuorMediator => Get<QuorMediatorSDK>();

    /// <summary>Starts the service if that hasn't happened yet.</summary>
    public T? GetSDKAnyway<T>() where T : Component => Get<T>();
}
