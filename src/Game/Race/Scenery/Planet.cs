using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Dunetrekka.Game;

/// <summary>How the tracks of a planet look.</summary>
/// <param name="Ground">What wheels feel and throw up.</param>
/// <param name="Depth">What the soil fades to further down.</param>
/// <param name="Tall">Pictures of decorations, also those of the next two.</param>
public sealed partial record Planet(PhysicsMaterial Ground, string Depth, string[] Tall, string[] Middling, string[] Small)
{
    /// <summary>The world is often seen closer than the interface.</summary>
    public const float Detail = 1.5f;

    /// <summary>Sets stone back that nobody can run into.</summary>
    public static readonly Effects Haze = new(Flash: 0.2f);

    const string SoilPicture = "ground_fill";

    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };

    /// <summary>The tones of Terra, in which living scenery is drawn.</summary>
    static readonly string[] DrawnTones = ["#91594A", "#6B3F3C", "#A27260", "#7CC644", "#2F9160", "#BCE95A", "#7FD9F5", "#3FA3DC", "#E6FDFF"];

    readonly ConcurrentDictionary<float, Palette> tints = [];

    /// <summary>For example "terra": the folder of its pictures.</summary>
    public string Name { get; private init; } = "";

    /// <summary>What comes by itself between the decorations.</summary>
    public SceneryKind[] Living { get; init; } = [];

    /// <summary>Base, dark and light of its stone, then of its plants, then of its water.</summary>
    public string[] Tones { get; init; } = [];

    /// <summary>The decorations that shine at night, each with its colour.</summary>
    public Dictionary<string, string> Shining { get; init; } = [];

    public Palette SceneryPalette => field ??= Palette.Swapping($"{Name} scenery", DrawnTones, Tones);

    public static Planet Load(string name) => Find(name) ?? throw new KeyNotFoundException($"There are no pictures of {name}.");

    public static Planet? Find(string name)
    {
        var all = JsonSerializer.Deserialize<Dictionary<string, Planet>>(App.Assets.Text("art/world/planets.json"), Format)!;
        return all.TryGetValue(name, out var planet) ? planet with { Name = name } : null;
    }

    /// <summary>What its ground is to wheels.</summary>
    public int GroundLayer => Name switch
    {
        "sand" or "ice" or "xmas" => LayerPresets.TerrainDust,
        "cave" or "acid" => LayerPresets.TerrainDirt,
        _ => LayerPresets.TerrainGrass,
    };

    /// <summary>The path of one of its pictures.</summary>
    public string Art(string picture) => $"{ResourcesManager.BACKGROUNDS_PREFIX}{Name}/{picture}";

    public Sprite Soil(Palette? tint) => App.Assets.Pattern(Art(SoilPicture), tint, Detail);

    /// <summary>The soil's colours at a place further down.</summary>
    /// <param name="share">Of the tint, from 0 to 1.</param>
    public Palette? SoilTint(float share)
    {
        if (share == 0) return null;
        if (tints.TryGetValue(share, out var known)) return known;

        var palette = new Palette($"{Name} soil {share}");
        foreach (Match color in HexColor().Matches(App.Assets.Text($"art/{Art(SoilPicture)}.svg")))
            palette[color.Value] = Color.Lerp(Color.Hex(color.Value), Color.Hex(Depth), share).ToHex();
        return tints[share] = palette;
    }

    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex HexColor();
}
