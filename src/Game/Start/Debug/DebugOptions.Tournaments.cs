using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

partial class DebugOptions
{
    const string SampleTournament = "2022-11-14T00:00:00Z|7dft|l1_el|NNNN";

    static TournamentsData? Tournaments => CoreData.BasicTournaments;

    /// <summary>Lets boards look busy: their first player takes all free places.</summary>
    [Display(Name = "Fill ladder fake users")]
    public void FillLadderFakeUsers()
    {
        const int Places = 50;
        foreach (var board in Tournaments?.FarmingTournamentPlayers.Values.Where(board => board.Count is > 0 and < Places) ?? [])
            board.AddRange(Enumerable.Repeat(board[0], Places - board.Count));
    }

    public void GetWeeklyFarmingTournamentPlayers()
    {
        if (Progress != null) Tournaments?.GetWeeklyFarmingTournamentPlayers(SampleTournament);
    }

    public void GetFarmingTournamentPlayer()
    {
        if (Progress is { } player) Tournaments?.GetFarmingTournamentPlayer(SampleTournament, player.UserID);
    }
}
