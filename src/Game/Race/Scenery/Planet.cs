using System.Collections.Concurrent;
using System.Text.Json;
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

    const string SoilPicture = "ground_fill";

    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    readonly ConcurrentDictionary<float, Palette> tints = [];

    /// <summary>For example "terra": the folder of its pictures.</summary>
    public string Name { get; private init; } = "";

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
    public string Art(string picture) => $"world/{Name}/{picture}";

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
