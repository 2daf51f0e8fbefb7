namespace Dunetrekka.Game;

/// <summary>Somebody's best run in a tournament.</summary>
/// <param name="Mileage">Metres.</param>
/// <param name="Garage">The rover of that run, when it was asked for.</param>
/// <param name="PilotSkin">What the pilot wore, when it was asked for.</param>
/// <param name="ReplayUrl">Where the recorded run can be fetched; empty when there is none.</param>
public sealed record FarmingTournamentPlayer(
    string UserID, string Nickname, float Mileage, List<SubclassRoverModelElement>? Garage, List<string>? PilotSkin, string ReplayUrl)
    : BaseTournamentPlayer(UserID, Nickname)
{
    public FarmingTournamentPlayer(TournamentPlayer player) : this(
        player.UserID, player.nickname ?? "", FloatRounding.ToFloatFromInt(player.mileage), player.garage, player.pilot_skin,
        player.replay_url ?? "")
    { }
}
