using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>What a host needs to know of the game it runs.</summary>
/// <param name="Start">Registers the scenes and loads the first one.</param>
public sealed record GameSetup(string Title, Action Start)
{
    /// <summary>The folder of everything that ships with the game.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>A picture of content/art for the window's corner and the task bar.</summary>
    public string? Icon { get; init; }

    /// <summary>Where the game keeps what belongs to this player, and the log of its last run.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Dunetrekka2");

    /// <summary>Whether only one window at a time may use the data folder; see <see cref="OnlyWindow"/>.</summary>
    public bool RunsOnce { get; init; }

    /// <summary>The window's inside in pixels at the start.</summary>
    public Vector2 ScreenSize { get; init; } = new(1280, 720);

    /// <summary>For a time-lapse: a window runs so many even frames for each picture, instead of one by the wall clock.</summary>
    public int? FramesPerPicture { get; init; }
}
