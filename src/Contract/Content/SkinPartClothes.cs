namespace Dunetrekka.Contract;

/// <summary>What a piece of clothing is worn as. Its id ends with the name.</summary>
public enum SkinPartClothes
{
    None = 0,
    Helm = 1,
    Chest = 2,
    Pants = 3,
}
