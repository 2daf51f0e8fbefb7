namespace Dunetrekka.Game;

/// <summary>A chest of part cards.</summary>
public sealed class PartPackDataItem() : GameDataItem("PART_PACK")
{
    /// <summary>What the ids of part packs begin with.</summary>
    public const string PREFIX = "part_pack_";

    public required CompositeResource FirstPrice { get; init; }

    /// <summary>The price once the player has bought it.</summary>
    public required CompositeResource OtherPrice { get; init; }

    /// <summary>0 when it is always on sale, anything else for a limited time.</summary>
    public required int AvaliableTime { get; init; }

    /// <summary>The base id of the product that sells it for money, if any.</summary>
    public required string IAPBundle { get; init; }

    /// <summary>The parts in it, when they are known beforehand.</summary>
    public required string[] ContainsParts { get; init; }

    /// <summary>Whether it is on sale only while the player lacks one of its parts.</summary>
    public bool UniqueOnly { get; init; }
}
