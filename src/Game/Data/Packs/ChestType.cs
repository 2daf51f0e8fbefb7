namespace Dunetrekka.Game;

/// <summary>As what a chest is shown.</summary>
public enum ChestType
{
    Small = 0,
    Medium = 1,
    Big = 2,
    LocationCardPack = 3,

    /// <summary>No chest: its content lies open.</summary>
    AsIs = 4,
}
