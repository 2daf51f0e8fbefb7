using System.Numerics;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>How arguments are written into the text of an operation.</summary>
public static partial class Backend
{
    public static string GetSubclassPositionJSON(SubclassPosition position) => $"{{ x:{position.x}, y:{position.y} }}";

    public static string GetCurrenciesJSON(IEnumerable<CurrencyItem> currencies) =>
        $"[{string.Join(',', currencies.Select(c => $"{{ID:{LowerText(c.CurrencyType.ToString())}, count:{c.Price}}}"))}]";

    /// <summary>Writes a rover's layout; two layouts are the same when their texts are.</summary>
    public static string GetGarageJSON(List<SubclassRoverModelElement> garage) => $"[ {string.Join(',', garage.Select(WriteElement))} ]";

    public static string GetStringArrayJSON(IEnumerable<string> texts) => $"[{string.Join(',', texts.Select(LowerText))}]";

    /// <summary>Writes the ids of parts, and leaves the packages out.</summary>
    public static string GetPartPackageJSON(IEnumerable<string> partIds) =>
        GetStringArrayJSON(partIds.Where(id => !id.Contains("part_package")));

    static string WriteElement(SubclassRoverModelElement element) =>
        $"{{ ID: {Text(element.ID)}, name: {Text(element.name)}, "
        + $"position: {{ x: {element.position.x}, y: {element.position.y} }}, rotation: {element.rotation} }}";

    static string Place(Vector2 place) => GetSubclassPositionJSON(FloatRounding.ToSubclassPositionFromV3(place));

    static string Seconds(DateTime utc) => ((long)(utc - DateTime.UnixEpoch).TotalSeconds).ToString();

    static string LowerText(string value) => Text(value.ToLowerInvariant());

    static string Text(string value) => KeepWhole($"\"{value.Replace(@"\", @"\\").Replace("\"", "\\\"")}\"");

    static string Json(object? value) => KeepWhole(JsonConvert.SerializeObject(value));

    /// <summary>A request turns backquotes into quotes and presses blanks together; in values they are written as numbers.</summary>
    static string KeepWhole(string text) => Fragile().Replace(text, character => $"\\u{(int)character.ValueSpan[0]:X4}");

    [GeneratedRegex(@"[`\p{Cc}]|(?<=\s)\s")]
    private static partial Regex Fragile();
}
