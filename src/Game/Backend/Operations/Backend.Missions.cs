using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Backend
{
    const string Layout = "{ ID name position { x y } rotation }";

    const string CampaignRun = $$"""
        rewards {{Rewards}}
        profile {
          company_mission_selected
          garage_1 {{Layout}}
          company_missions {
            ID stars total_time total_mileage total_coins record_position { x y } completed best_times last_positions { x y }
          }
          rover_parts { ID level count extra }
          part_cards { ID count }
          wallet { ID count }
        }
        """;

    public static Task<ProfileRequest?> ProfileChangeCompanyMission(string missionID) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_change_company_mission(ID: {{id}}, mission_id: {{Text(missionID)}}) {
            company_mission_selected
            garage_1 {{Layout}}
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileChangeFarmingMission(string missionID) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_change_farming_mission(ID: {{id}}, mission_id: {{Text(missionID)}}) {
            farming_mission_selected
            garage_2 {{Layout}}
          }
        }
        """);

    /// <param name="curTimes">Hundredths of a second.</param>
    /// <param name="realPosition">The furthest point of the run.</param>
    /// <param name="curPosition">Where the track ends.</param>
    /// <param name="partpackages">The packages that arrived, and their health in the same order.</param>
    public static Task<ProfileAndRewardResponse?> ProfileFinishCompanyMission(
        string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 realPosition, Vector2 curPosition,
        List<string>? partpackages, List<int>? partpackagesHealth) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_finish_company_mission(
            ID: {{id}}, mission_id: {{Text(missionID)}}, cur_times: {{Json(curTimes)}}, currencies: {{GetCurrenciesJSON(currencies)}},
            real_pos: {{Place(realPosition)}}, cur_position: {{Place(curPosition)}},
            partpackages: {{Json(partpackages)}}, partpackages_health: {{Json(partpackagesHealth)}}
          ) {
            {{CampaignRun}}
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileExitFromCompanyMission(
        string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 curPosition, string exitType) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_exit_company_mission({{Exit(id, missionID, curTimes, currencies, curPosition, exitType)}}) {
            {{CampaignRun}}
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileExitFromFarmingMission(
        string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 curPosition, string exitType) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_exit_farming_mission({{Exit(id, missionID, curTimes, currencies, curPosition, exitType)}}) {
            rewards {{Rewards}}
            profile {
              farming_missions {
                ID total_time total_mileage total_coins total_crystals total_keycards record_position { x y } last_positions { x y }
              }
              wallet { ID count }
            }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileExitFromGenericMission(
        string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 curPosition, string exitType) =>
        Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_exit_generic_mission({{Exit(id, missionID, curTimes, currencies, curPosition, exitType)}}) {
            wallet { ID count }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileFinishGenericMission(
        string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 realPosition, Vector2 curPosition) =>
        Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_finish_generic_mission(
            ID: {{id}}, mission_id: {{Text(missionID)}}, cur_times: {{Json(curTimes)}}, currencies: {{GetCurrenciesJSON(currencies)}},
            real_pos: {{Place(realPosition)}}, cur_position: {{Place(curPosition)}}
          ) { wallet { ID count } }
        }
        """);

    public static Task<ProfileRequest?> ProfileUseCheckpoint() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_use_checkpint(ID: {{id}}) { wallet { ID count } } }
        """);

    public static Task<ProfileRequest?> ProfileUseRefuel() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_use_refuel(ID: {{id}}) { wallet { ID count } } }
        """);

    static string Exit(
        string id, string missionID, List<int>? curTimes, IEnumerable<CurrencyItem> currencies, Vector2 curPosition, string exitType) =>
        $"""
        ID: {id}, mission_id: {Text(missionID)}, cur_times: {Json(curTimes)}, currencies: {GetCurrenciesJSON(currencies)},
        cur_position: {Place(curPosition)}, exit_type: {Text(exitType)}
        """;
}
