namespace Dunetrekka.Contract;

public sealed class TournamentPlayerRequest
{
    public TournamentPlayer? TournamentPlayerOut;
}
