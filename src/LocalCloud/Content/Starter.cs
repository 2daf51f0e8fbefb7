namespace Dunetrekka.LocalCloud;

/// <summary>What a new player begins with.</summary>
sealed class Starter
{
    public OrderedDictionary<CurrencyTypes, int> Wallet { get; } = [];
    public string Mission { get; init; } = "";

    /// <summary>Ready to drive, with the mission's packages on it.</summary>
    public List<PlacedPart> Rover { get; } = [];

    public List<string> Skins { get; } = [];
}
