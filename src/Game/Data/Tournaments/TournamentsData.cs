namespace Dunetrekka.Game;

/// <summary>The boards of the tournaments. There are none yet.</summary>
public sealed class TournamentsData
{
    /// <summary>Lets a board be fetched again when it is shown next.</summary>
    public void SetBoardForUpdating(string tournamentId) { }
}
