namespace Dunetrekka.Game;

/// <summary>Keys and ids of outside accounts, for a build that has some. The services on this computer need none.</summary>
public sealed class SDKSettings
{
    static readonly PerRun<SDKSettings> current = new(() => new());

    public static SDKSettings Current => current.Value;

    /// <summary>Key of the account with the ad network.</summary>
    public string AppKey { get; set; } = "";

    /// <summary>Key of the account with the attribution service.</summary>
    public string DevKey { get; set; } = "";

    /// <summary>Account with the support desk.</summary>
    public string APP_ID { get; set; } = "";

    /// <inheritdoc cref="APP_ID"/>
    public string DOMAIN { get; set; } = "";
}
