using static Dunetrekka.Game.AudioClipsEnum;

namespace Dunetrekka.Game;

/// <summary>A piece of music, and the seconds at which it may begin.</summary>
public sealed record MusicTrack(AudioClipsEnum ClipId, params IReadOnlyList<double> StartPoints)
{
    public static MusicTrack Menu => new(MusicMenu, 0, 21.33, 42.66, 64, 85.33, 106.66);

    public static MusicTrack Roulette => new(XmasRoulette, 0);

    public static IEnumerable<MusicTrack> All =>
        [Menu, Roulette, .. Enum.GetValues<BiomeType>().Select(biome => Of(biome)).OfType<MusicTrack>()];

    /// <summary>The music of a planet's races; none where they are silent.</summary>
    public static MusicTrack? Of(BiomeType? biome) => biome switch
    {
        BiomeType.Terra => new(MusicRaceTerra, 0, 16, 64, 96),
        BiomeType.Sand => new(MusicRaceDesert, 0, 19.19, 38.4, 57.6, 67.2, 96, 115.19, 134.4),
        BiomeType.Ice => new(MusicRaceIce, 0, 19.2, 38.4, 57.6, 76.8, 96, 115.2),
        BiomeType.Cave => new(MusicRaceCave, 0, 21.33, 42.66, 64, 85.33, 106.66),
        BiomeType.Acid => new(MusicRaceAcid, 0, 20.57, 41.14, 61.71, 75.43, 89.14, 102.85, 116.5),
        BiomeType.Xmas => new(MusicRaceXmas, 0, 4.8, 24, 43.2, 62.4, 86.4),
        BiomeType.Halloween => new(MusicRaceHalloween, 0, 16, 32, 48, 64, 72, 80, 96),
        _ => null,
    };
}
