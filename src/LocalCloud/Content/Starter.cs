namespace Dunetrekka.LocalCloud;

/// <summary>What a new player begins with.</summary>
sealed class Starter
{
    public OrderedDictionary<CurrencyTypes, int> Wallet { get; } = [];
    public string Mission { get; init; } = "";

    /// <summary>The design of a rover, with the mission's packages on it.</summary>
    public string Rover { get; init; } = "";

    public List<string> Skins { get; } = [];
}
