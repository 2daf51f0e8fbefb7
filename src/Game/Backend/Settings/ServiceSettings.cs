namespace Dunetrekka.Game;

/// <summary>What a build of the game knows of its services. It holds no secrets: who has some sets them at the game's start.</summary>
public sealed record ServiceSettings
{
    /// <summary>Where the route configuration lies.</summary>
    public string StorageBucket { get; init; } = "https://storage.backend.localhost/";

    public string IdentityService { get; init; } = "https://identity.backend.localhost/";
    public string UserPoolService { get; init; } = "https://user-pool.backend.localhost/";
    public string UserPoolId { get; init; } = "";
    public string UserPoolClientId { get; init; } = "";
    public string UserPoolClientSecret { get; init; } = "";
    public string SlackErrorChanelWebHook { get; init; } = "";

    /// <summary>Asked for the time only when the online services refuse the device's own.</summary>
    public string TimeServer { get; init; } = "pool.ntp.org";
}
