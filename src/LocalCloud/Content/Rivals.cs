namespace Dunetrekka.LocalCloud;

/// <summary>The other players on the tournaments' boards.</summary>
sealed class Rivals
{
    public List<string> Names { get; } = [];

    /// <summary>Names of designs, which they drive without the packages.</summary>
    public List<string> Rovers { get; } = [];

    public List<List<string>> Skins { get; } = [];

    /// <summary>How many metres the best of them comes, by endless mission.</summary>
    public OrderedDictionary<string, int> BestDistance { get; } = [];
}
