namespace Dunetrekka.Engine;

/// <summary>Runs the game in a window, with sound, by the wall clock.</summary>
public static class WindowHost
{
    /// <summary>Returns the exit code once the window has closed.</summary>
    public static int Run(GameSetup setup) => throw new NotImplementedException();
}
