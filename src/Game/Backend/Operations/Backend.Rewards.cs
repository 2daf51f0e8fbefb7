namespace Dunetrekka.Game;

public static partial class Backend
{
    const string RewardFields = """
        ID missions currencies { ID count } cards stars part_cards { ID count } part_cards_over { ID count } pilot_skins part_packs
        """;

    const string Rewards = $$"""{ {{RewardFields}} }""";

    const string StarRoad = $$"""
        rewards {{Rewards}}
        profile {
          opened_stars_rewards
          opened_stars_prem_rewards
          wallet { ID count }
          part_cards { ID count }
          available_part_packs { ID complete_time }
        }
        """;

    const string OpenedPacks = $$"""
        rewards {{Rewards}}
        profile { opened_stars_rewards opened_pack_history wallet { ID count } part_cards { ID count } }
        """;

    const string Roulette = $$"""
        rewards { {{RewardFields}} xmas2023_roulette_slot }
        profile { wallet { ID count } }
        """;

    public static Task<ProfileAndRewardResponse?> ProfileGetSeemedPartReward(string roverPartID) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_get_seemed_part_reward(ID: {{id}}, roverpart_id: {{Text(roverPartID)}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetUpdateReward() => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_get_update_reward(ID: {{id}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetFarmingTournamentReward() => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_get_farming_tournament_reward(ID: {{id}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } tournament_positions { tournament_id index mileage } }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetAdChestReward(string chestId) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_get_ad_chest_reward(ID: {{id}}, chest_id: {{Text(chestId)}}) {
            rewards {{Rewards}}
            profile {
              ad_counter
              wallet { ID count }
              ad_block_shop { ID active chest_id starting_time coins crystals cards { common rare epic legendary } }
            }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetDailyDealsReward(string dealId) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_get_daily_deals_reward(ID: {{id}}, deal_id: {{Text(dealId)}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } part_cards { ID count } {{DailyDeals}} }
          }
        }
        """);

    /// <param name="rewardID">"free_xmas_reward" or "ad_xmas_reward".</param>
    public static Task<ProfileAndRewardResponse?> ProfileGetXmasBellReward(string rewardID) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_get_xmas_bell_reward(ID: {{id}}, reward_id: {{Text(rewardID)}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetXmas2023RouletteReward() => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation { profileAndRewardResponse: profile_get_xmas2023_roulette_rewards(ID: {{id}}) { {{Roulette}} } }
        """);

    /// <summary>A spin of the roulette that is paid in crystals.</summary>
    public static Task<ProfileAndRewardResponse?> ProfileGetXmas2023RouletteCrReward() => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation { profileAndRewardResponse: profile_get_xmas2023_roulette_cr_rewards(ID: {{id}}) { {{Roulette}} } }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetStarroadReward(int stars) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation { profileAndRewardResponse: profile_get_starroad_reward(ID: {{id}}, stars: {{stars}}) { {{StarRoad}} } }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetStarroadPremReward(int stars) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation { profileAndRewardResponse: profile_get_starroad_prem_reward(ID: {{id}}, stars: {{stars}}) { {{StarRoad}} } }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetPartPacksReward(List<string> partPackIds) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_get_part_packs_reward(ID: {{id}}, part_pack_ids: {{Json(partPackIds)}}) { {{OpenedPacks}} }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetSpecialPartPacksReward(string partPackId) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_get_special_part_packs_reward(ID: {{id}}, part_pack_id: {{Text(partPackId)}}) {
            {{OpenedPacks}}
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileWeeklyOfferUpdate(string offerId) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_weekly_offer_update(ID: {{id}}, offer_id: {{Text(offerId)}}) { weekly_offer_config { day_index active_slots } }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetAgendaSlotReward(string slotID) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_get_agenda_slot_reward(ID: {{id}}, slot_id: {{Text(slotID)}}) {
            rewards {{Rewards}}
            profile { {{Agendas}} }
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileGetAgendaRoadReward(int medals) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_get_agenda_road_reward(ID: {{id}}, medals: {{medals}}) {
            rewards {{Rewards}}
            profile { {{Agendas}} }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileUnlockAgendaSlot(string slotID) => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_unlock_agenda_slot(ID: {{id}}, slot_id: {{Text(slotID)}}) { {{Agendas}} } }
        """);
}
