namespace Dunetrekka.Game;

/// <summary>How the program can be made to break down.</summary>
public enum CrashKind { UnhandledException, Abort }
