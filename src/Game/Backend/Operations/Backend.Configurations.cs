namespace Dunetrekka.Game;

public static partial class Backend
{
    const string DailyDeals = $$"""
        daily_deals_config {
          complete_time
          day_index
          active_slots
          slots_prices { ID currency { ID count } }
          slots {{Rewards}}
        }
        """;

    const string Agendas =
        "agendas_config { complete_time active_slots unlocked_slots opened_slots rewards_road opened_rewards }";

    public static Task<ProfileRequest?> ProfileGetShopConfig() => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_get_shop_config(ID: {{id}}) {
            shop_config {
              ID active chest_id starting_time coins crystals special_cards cards { common rare epic legendary }
            }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileGetAdChestConfig() => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_get_ad_chest_config(ID: {{id}}) {
            ad_counter
            ad_block_shop {
              ID active chest_id starting_time coins crystals keycards cards { common rare epic legendary }
            }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileGetDailyDealsConfig() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_get_daily_deals_config(ID: {{id}}) { {{DailyDeals}} } }
        """);

    public static Task<ProfileRequest?> ProfileGetWeeklyOfferConfig() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_get_weekly_offer_config(ID: {{id}}) { weekly_offer_config { day_index active_slots } } }
        """);

    public static Task<ProfileRequest?> ProfileGetAgendasConfig() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_get_agendas_config(ID: {{id}}) { {{Agendas}} } }
        """);

    public static Task<ProfileRequest?> ProfileGetFarmingMissionsConfig() => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_get_farming_missions_config(ID: {{id}}) {
            farming_mission_selected
            farming_missions {
              ID tournament_id complete_time total_time total_mileage total_coins total_crystals total_keycards
              record_position { x y } last_positions { x y }
            }
          }
        }
        """);
}
