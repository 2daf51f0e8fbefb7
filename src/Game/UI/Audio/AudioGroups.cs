namespace Dunetrekka.Game;

/// <summary>The groups of the mixer, and how loud they are beside each other.</summary>
public static class AudioGroups
{
    public const string Interface = "Interface", Music = "Music", Sfx = "Sfx", Engine = "Engine";

    const float SixDecibelsLess = 0.501f, TenDecibelsLess = 0.316f;

    public static string Of(AudioClipTypes channel) => channel is AudioClipTypes.Sfx or AudioClipTypes.Sfx3D ? Sfx : Interface;

    public static SoundSnapshot? LevelsOf(SnapshotTypes snapshot) => snapshot switch
    {
        SnapshotTypes.Default => new(),
        SnapshotTypes.Pause => new((Sfx, 0), (Engine, 0), (Music, TenDecibelsLess)),
        SnapshotTypes.RaceStatsScreen => new((Sfx, TenDecibelsLess), (Engine, TenDecibelsLess), (Music, SixDecibelsLess)),
        _ => null,
    };
}

/// <summary>How loud the channels are beside each other.</summary>
public enum SnapshotTypes
{
    Default = 0,
    Pause = 1,
    RaceStatsScreen = 2,
}
