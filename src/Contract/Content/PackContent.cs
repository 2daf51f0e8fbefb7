namespace Dunetrekka.Contract;

/// <summary>What a part pack may hold: the services draw by it, and the game shows it.</summary>
public sealed class PackContent
{
    /// <summary>How many times a part is drawn.</summary>
    public int Parts { get; init; }

    /// <summary>How likely each rarity is, in relation to the others.</summary>
    public OrderedDictionary<RarityType, int> Chances { get; } = [];

    /// <summary>Cards of each drawn part.</summary>
    public OrderedDictionary<RarityType, int> Cards { get; } = [];

    /// <summary>The fewest and the most coins in the pack.</summary>
    public int[] Coins { get; init; } = [0, 0];

    /// <summary>Where the parts come from; all open planets when it's empty.</summary>
    public List<BiomeType> Biomes { get; } = [];
}
