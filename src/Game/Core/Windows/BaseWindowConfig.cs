namespace Dunetrekka.Game;

/// <summary>What a window is told when it is asked for. A window that needs telling has a class of its own for it.</summary>
public abstract class BaseWindowConfig;
