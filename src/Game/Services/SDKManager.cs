namespace Dunetrekka.Game;

/// <summary>Starts the wrappers of the outside services, and finds them by their type.</summary>
public sealed class SDKManager : MBSingletonDD<SDKManager>
{
    readonly Dictionary<Type, BaseSDK> sdkDictionary = [];

    /// <summary>All wrappers in the order of their start: the mediator looks for the ad network. A test may set others.</summary>
    public IReadOnlyList<BaseSDK> SdkList { get; init; } =
    [
        new EngineAnalyticsSDK(new LocalAnalytics()), new CrashReportingSDK(new LocalCrashReporter()),
        new AttributionSDK(new LocalAttribution()), new SocialNetworkSDK(new LocalSocialNetwork()), new GameServicesSDK(),
        new SupportChatSDK(LocalSupportDesk.Obtain), new AdNetworkSDK(new PracticeAdNetwork()), new QuorMediatorSDK(),
        new NativeStoreManager(new PracticeStore()),
    ];

    public QuorMediatorSDK? QuorMediator => Get<QuorMediatorSDK>();
    public NativeStoreManager? NativeStore => Get<NativeStoreManager>();

    /// <summary>Starts the wrappers that haven't reported that they run.</summary>
    public void InitAll(bool allowIDFA)
    {
        foreach (var sdk in SdkList.Where(sdk => !sdk.IsInited))
        {
            App.Log.Info("Init SDK: " + sdk.GetType().Name);
            Start(sdk, allowIDFA);
        }
    }

    /// <summary>The wrapper of exactly this type, from the moment when its start was asked for.</summary>
    public new T? Get<T>() where T : BaseSDK => sdkDictionary.GetValueOrDefault(typeof(T)) as T;

    /// <summary>Starts the wrapper if that hasn't happened yet.</summary>
    public T? GetSDKAnyway<T>() where T : BaseSDK
    {
        var sdk = Get<T>() ?? SdkList.OfType<T>().FirstOrDefault();
        if (sdk is { IsInited: false }) Start(sdk, allowIDFA: false);
        return sdk;
    }

    /// <summary>All wrappers that take analytics, started or not.</summary>
    public IEnumerable<IAnalyticsSDK> GetAnalyticsSDKs() => SdkList.OfType<IAnalyticsSDK>();

    protected override void OnCreated()
    {
        foreach (var sdk in SdkList)
        {
            var place = new SceneObject(sdk.GetType().Name);
            place.SetParent(Object);
            place.Add(sdk);
        }
    }

    void Start(BaseSDK sdk, bool allowIDFA)
    {
        sdk.Init(allowIDFA);
        sdkDictionary[sdk.GetType()] = sdk;
    }
}
