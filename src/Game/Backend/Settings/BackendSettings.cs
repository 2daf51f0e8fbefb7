using System.Text.RegularExpressions;

namespace Dunetrekka.Game;

/// <summary>Where the services of this run are. The route configuration tells it, once it is downloaded.</summary>
public static partial class BackendSettings
{
    const string NoEnvironment = "NullAppSyncId";

    static readonly PerRun<ServiceSettings> services = new(() => new());
    static readonly PerRun<Route> route = new(() => new());

    public static ServiceSettings Services { get => services.Value; set => services.Value = value; }

    public static string ServerConfigUrl => route.Value.ConfigUrl;

    /// <summary>The route configuration as it was downloaded.</summary>
    public static string SourceConfigData => route.Value.Source;

    public static string CognitoIdentityPoolId => route.Value.PoolId;
    public static string CognitoIdentityPoolRegion => route.Value.PoolRegion;
    public static string AppsyncHost => route.Value.Host;
    public static string AppsyncRegion => route.Value.Region;
    public static string AppsyncUri => route.Value.Path;
    public static string CognitoModeratorPlayerPrefsLoginKey => route.Value.LoginKey;
    public static string CognitoModeratorPlayerPrefsPasswordKey => route.Value.PasswordKey;
    public static string SlackErrorChanelWebHook => Services.SlackErrorChanelWebHook;

    /// <summary>The short name of the environment, which the login sends along.</summary>
    public static string AppSyncIdForAnalytics => route.Value.Environment;

    public static bool IsReady => AppsyncHost != "" && CognitoIdentityPoolId != "";

    public static void InitConfigUrl(string configUrl)
    {
        route.Value.ConfigUrl = configUrl;
        if (LastName().Match(configUrl) is { Success: true } match) route.Value.Environment = match.Groups[1].Value;
    }

    public static void InitAppSync(string cognitoIdentityPoolId, string appsyncHost, string sourceConfigData, string appsyncUri)
    {
        var route = BackendSettings.route.Value;
        route.Source = sourceConfigData;
        route.PoolId = cognitoIdentityPoolId;
        route.Host = appsyncHost;
        route.Path = appsyncUri;
        var labels = appsyncHost.Split('.');
        if (route.Environment is "" or NoEnvironment) route.Environment = labels[0];

        if (cognitoIdentityPoolId.Split(':') is not [var poolRegion, _]) throw new Exception("cognitoIdentityPoolId format error");
        route.PoolRegion = poolRegion;
        if (labels is not [_, _, var region, _, _]) throw new Exception("appsyncHost format error");
        route.Region = region;
    }

    public static void InitModeratorCognitoUserPool(
        string cognitoModeratorUserPoolId, string cognitoModeratorAppClientId, string cognitoModeratorAppClientSecret,
        string cognitoModeratorPlayerPrefsLoginKey, string cognitoModeratorPlayerPrefsPasswordKey)
    {
        Credential.CognitoUserPoolSet(
            cognitoModeratorUserPoolId, cognitoModeratorAppClientId, cognitoModeratorAppClientSecret,
            cognitoModeratorPlayerPrefsLoginKey, cognitoModeratorPlayerPrefsPasswordKey);
        route.Value.LoginKey = cognitoModeratorPlayerPrefsLoginKey;
        route.Value.PasswordKey = cognitoModeratorPlayerPrefsPasswordKey;
    }

    public static void DropBackendSettings() => route.Value = new();

    [GeneratedRegex(@".*\/([^\/\.]*)")]
    private static partial Regex LastName();

    sealed class Route
    {
        public string ConfigUrl = "", Source = "", PoolId = "", PoolRegion = "", Host = "", Region = "", Path = "";
        public string LoginKey = "", PasswordKey = "", Environment = NoEnvironment;
    }
}
