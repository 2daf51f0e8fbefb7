using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Backend
{
    public static Task<TournamentPlayersRequest?> ProfileGetWeeklyFarmingTournamentPlayers(string tournamentId) =>
        Ask<TournamentPlayersRequest>(id => $$"""
        query {
          TournamentPlayerOut: profile_get_weekly_farming_tournament_players(ID: {{id}}, tournament_id: {{Text(tournamentId)}}) {
            UserID mileage nickname rewarded race_mil_timestamp
          }
        }
        """);

    /// <summary>When each player's best run was, which only ghosts need: so it fails quietly.</summary>
    public static Task<TournamentPlayersRequest?> ProfileGetWeeklyFarmingTournamentPlayersShort(string tournamentId) =>
        Ask<TournamentPlayersRequest>(id => $$"""
        query {
          TournamentPlayerOut: profile_get_weekly_farming_tournament_players_short(ID: {{id}}, tournament_id: {{Text(tournamentId)}}) {
            UserID race_mil_timestamp
          }
        }
        """, isQuiet: true);

    public static Task<TournamentPlayerRequest?> ProfileGetFarmingTournamentPlayer(string tournamentId, string userId, bool isQuiet = false) =>
        Ask<TournamentPlayerRequest>(id => $$"""
        query {
          TournamentPlayerOut: profile_get_farming_tournament_player(
            ID: {{id}}, tournament_id: {{Text(tournamentId)}}, user_id: {{Text(userId)}}
          ) {
            UserID mileage nickname garage {{Layout}} pilot_skin replay rewarded race_mil_timestamp replay_url
          }
        }
        """, isQuiet);

    /// <param name="curPosition">The furthest point of the run.</param>
    /// <param name="replay">Empty when the run was not the best.</param>
    public static Task<TournamentPlayerRequest?> ProfileSendFarmingTournamentReplay(
        string tournamentId, Vector2 curPosition, string replay) => Ask<TournamentPlayerRequest>(id => $$"""
        mutation {
          TournamentPlayerOut: profile_send_farming_replay(
            ID: {{id}}, tournament_id: {{Text(tournamentId)}}, cur_position: {{Place(curPosition)}}, replay: {{Text(replay)}}
          ) { UserID }
        }
        """);
}
