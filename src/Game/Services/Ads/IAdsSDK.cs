namespace Dunetrekka.Game;

/// <summary>Marks a wrapper that shows ads.</summary>
public interface IAdsSDK;
