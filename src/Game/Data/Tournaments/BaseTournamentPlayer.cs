namespace Dunetrekka.Game;

/// <param name="Nickname">The name on the board.</param>
public record BaseTournamentPlayer(string UserID, string Nickname) : ITournamentPlayer
{
    public BaseTournamentPlayer(TournamentPlayer player) : this(player.UserID, player.nickname ?? "") { }
}

/// <summary>Somebody who takes part in a tournament.</summary>
public interface ITournamentPlayer;
