namespace Dunetrekka.Game;

/// <summary>The weeks of the tournaments have numbers.</summary>
public static class TournamentSeason
{
    static readonly DateTime first = new(2022, 11, 21, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Monday's midnight itself still belongs to the week before.</summary>
    public static int NumberAt(DateTime utc) => (int)MathF.Ceiling((float)(utc - first).TotalDays / 7);

    /// <summary>None when the id doesn't begin with a date.</summary>
    public static int? NumberOf(string tournamentId) => TimeManager.ParseUtc(TournamentId.Date(tournamentId)) is { } date ? NumberAt(date) : null;
}
