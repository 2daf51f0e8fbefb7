namespace Dunetrekka.LocalCloud;

/// <summary>How far a player came in a tournament, and with what.</summary>
sealed record TournamentRun
{
    public int Mileage { get; init; }
    public long Time { get; init; }
    public List<SubclassRoverModelElement> Rover { get; init; } = [];
    public List<string> Skins { get; init; } = [];

    /// <summary>The name of its recording; empty when there is none.</summary>
    public string Replay { get; init; } = "";
}
