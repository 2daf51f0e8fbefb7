namespace Dunetrekka.Game;

/// <summary>Holds the configuration that the online services have handed out.</summary>
public sealed class ServerConfig
{
    public SubGameConfig ServerGameConfig { get; set; } = new();
}
