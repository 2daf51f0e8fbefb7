using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace Dunetrekka.Game;

/// <summary>A file of content/tracks, as it is written.</summary>
public sealed partial class TrackFile
{
    static readonly JsonSerializerOptions format = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowOutOfOrderMetadataProperties = true,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false), new PointConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { AddKinds } },
    };

    /// <summary>What a player would say of it after one run.</summary>
    public required string Idea { get; init; }

    /// <summary>Of a chunk: from 0 for the first of a run to 3.</summary>
    public int? Difficulty { get; init; }

    /// <summary>The pieces of the track, from left to right.</summary>
    public required Stretch[] Stretches { get; init; }

    /// <summary>Its path within the folder, without the ending.</summary>
    [JsonIgnore]
    public string Name { get; private set; } = "";

    public static bool Exists(string name) => App.Assets.Exists(PathOf(name));

    public static TrackFile Load(string name) => Parse(name, App.Assets.Text(PathOf(name)));

    /// <summary>All tracks of a folder, by their names.</summary>
    public static IEnumerable<TrackFile> LoadAll(string folder) => App.Assets.List(ResourcesManager.TRACK_PREFIX + folder)
        .Where(path => path.EndsWith(".json")).Select(path => Load($"{folder}/{Path.GetFileNameWithoutExtension(path)}"));

    /// <exception cref="TrackMistake">Names the file and the stretch.</exception>
    public static TrackFile Parse(string name, string text)
    {
        try
        {
            var file = JsonSerializer.Deserialize<TrackFile>(text, format) ?? throw new JsonException("it is empty");
            file.Name = name;
            return file;
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            var stretch = StretchInPath().Match((error as JsonException)?.Path ?? error.Message);
            throw Mistake(name, stretch.Success ? int.Parse(stretch.Groups[1].Value) : null, error.Message);
        }
    }

    /// <param name="stretch">Its index; people count from 1.</param>
    public static TrackMistake Mistake(string name, int? stretch, string message) =>
        new($"{PathOf(name)}: {(stretch is null ? "" : $"stretch {stretch + 1}: ")}{message}");

    static string PathOf(string name) => $"{ResourcesManager.TRACK_PREFIX}{name}.json";

    /// <summary>Every class of stretches and things is a kind: IceWallThing is written "iceWall".</summary>
    static void AddKinds(JsonTypeInfo info)
    {
        var ending = info.Type == typeof(Stretch) ? "Stretch" : info.Type == typeof(TrackThing) ? "Thing" : null;
        if (ending is null) return;
        info.PolymorphismOptions = new() { TypeDiscriminatorPropertyName = "kind" };
        foreach (var kind in info.Type.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(info.Type)))
            info.PolymorphismOptions.DerivedTypes.Add(new(kind, JsonNamingPolicy.CamelCase.ConvertName(kind.Name[..^ending.Length])));
    }

    [GeneratedRegex(@"\$\.stretches\[(\d+)\]")]
    private static partial Regex StretchInPath();
}
