namespace Dunetrekka.Contract;

/// <summary>What the player reached in a tournament.</summary>
public sealed class SubclassTournamentPosition
{
    public required string tournament_id;

    /// <summary>The place, 1 for the first.</summary>
    public int index;

    public int mileage;
}
