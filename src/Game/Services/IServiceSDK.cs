namespace Dunetrekka.Game;

/// <summary>Marks a wrapper that neither shows ads nor hears of what the player does.</summary>
public interface IServiceSDK;
