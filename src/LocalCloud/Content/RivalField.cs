namespace Dunetrekka.LocalCloud;

/// <summary>What the rivals of a planet drive, and how many metres.</summary>
/// <param name="Rovers">The farthest that each design comes. The first is what a player has when the race opens.</param>
/// <param name="UsualDistance">Of a careful run with that one.</param>
/// <param name="BestDistance">The least that a week's winner comes.</param>
sealed record RivalField(OrderedDictionary<string, int> Rovers, int UsualDistance, int BestDistance);
