namespace Dunetrekka.Game;

/// <summary>What a chest looks like.</summary>
public enum ChestType
{
    Small = 0,
    Medium = 1,
    Big = 2,
    LocationCardPack = 3,

    /// <summary>No chest: its content lies open.</summary>
    AsIs = 4,
}
