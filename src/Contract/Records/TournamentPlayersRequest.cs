namespace Dunetrekka.Contract;

public sealed class TournamentPlayersRequest
{
    public TournamentPlayer[]? TournamentPlayerOut;
}
