namespace Dunetrekka.Game;

/// <summary>The names by which the parts of a design know each other. A name also tells whether its part is mirrored.</summary>
public static class ElementNames
{
    const string Mirror = "~m";

    public static string Clean(string name) => name.Replace("(Clone)", "");

    public static bool IsMirrored(string name) => name.EndsWith(Mirror, StringComparison.Ordinal);

    public static string Mirrored(string name, bool isMirrored) =>
        (IsMirrored(name) ? name[..^Mirror.Length] : name) + (isMirrored ? Mirror : "");

    /// <summary>A name for another copy of a part, which stays unique whatever is mirrored later.</summary>
    public static string New(string partId, IEnumerable<string> taken)
    {
        var kind = partId["part_".Length..];
        var names = taken.Select(name => Mirrored(name, false)).ToHashSet();
        return Enumerable.Range(1, names.Count + 1).Select(number => $"{kind}_{number}").First(name => !names.Contains(name));
    }
}
