namespace Dunetrekka.LocalCloud;

/// <summary>The other players on the tournaments' boards.</summary>
sealed class Rivals
{
    /// <summary>By endless mission.</summary>
    public OrderedDictionary<string, RivalField> Fields { get; } = [];

    /// <summary>By their ids.</summary>
    public OrderedDictionary<string, RivalDriver> Drivers { get; } = [];
}

/// <summary>What the rivals of a planet drive, and how many metres.</summary>
/// <param name="Rovers">The farthest that each design comes. The first is what a player has when the race opens.</param>
/// <param name="UsualDistance">Of a careful run with the first design.</param>
/// <param name="BestDistance">The least that a week's winner comes.</param>
sealed record RivalField(OrderedDictionary<string, int> Rovers, int UsualDistance, int BestDistance);

/// <param name="Skill">From 0 to 1.</param>
sealed record RivalDriver(string Name, double Skill, List<string> Outfit);
