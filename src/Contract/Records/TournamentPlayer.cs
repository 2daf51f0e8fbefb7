namespace Dunetrekka.Contract;

/// <summary>An entry of a tournament's board.</summary>
public sealed class TournamentPlayer
{
    public required string UserID;
    public int mileage;
    public string? nickname;
    public List<SubclassRoverModelElement>? garage;
    public List<string>? pilot_skin;
    public string? replay;
    public bool rewarded;
    public string? race_mil_timestamp;

    /// <summary>Where the recorded run can be fetched; empty when there is none.</summary>
    public string? replay_url;
}

public sealed class TournamentPlayerRequest
{
    public TournamentPlayer? TournamentPlayerOut;
}

public sealed class TournamentPlayersRequest
{
    public TournamentPlayer[]? TournamentPlayerOut;
}
