namespace Dunetrekka.Contract;

/// <summary>
/// What the online services know of a player. An operation asks for a few fields and fills only those; the others stay null or 0.
/// Field names are the names on the wire, positions and mileages are hundredths, times are seconds since 1970.
/// </summary>
/// <remarks>Inside these records, what every operation asks for is required, and the rest may be null.</remarks>
public sealed class Profile
{
    public string? ID;
    public int session_index;
    public int int_app_version;
    public int timestamp;
    public int prev_timestamp;
    public int installtime;
    public string? company_mission_selected;
    public string? farming_mission_selected;
    public int ad_counter;
    public int ttl_stars;

    /// <summary>One of <see cref="GameLinkingStates"/>.</summary>
    public int can_linking;

    public SocialData? user;
    public SubclassDailyDealsConfig? daily_deals_config;
    public SubclassWeeklyOffersConfig? weekly_offer_config;
    public SubclassAgendasConfig? agendas_config;
    public List<string>? active_pilot_skin;
    public List<string>? available_pilot_skins;
    public List<int>? tutorial_steps;

    /// <summary>Store products bought.</summary>
    public List<string>? inapps;

    public List<int>? opened_stars_rewards;
    public List<int>? opened_stars_prem_rewards;
    public List<string>? active_events;
    public List<string>? opened_pack_history;
    public List<string>? seemed_parts;
    public List<int>? opened_update_rewards;
    public List<string>? opened_hints;
    public List<string>? viewed_hints;
    public List<SubclassWatchedTime>? update_time;

    /// <summary>When each named offer was first shown.</summary>
    public List<SubclassUpdateTime>? watched_time;

    public List<SubclassCurrency>? wallet;

    /// <summary>The campaign rover.</summary>
    public List<SubclassRoverModelElement>? garage_1;

    /// <summary>The farming rover.</summary>
    public List<SubclassRoverModelElement>? garage_2;

    /// <summary>A mission with an entry is unlocked.</summary>
    public List<SubclassMissionProgress>? company_missions;

    public List<SubclassFarmingMissionProgress>? farming_missions;
    public List<SubclassPartInfo>? rover_parts;
    public List<SubclassCardInfo>? part_cards;
    public List<SubclassDropReward>? ad_block_shop;
    public List<SubclassDropReward>? shop_config;
    public List<SubclassPartPacks>? available_part_packs;
    public List<SubclassTournamentPosition>? tournament_positions;
}

public sealed class ProfileRequest
{
    public Profile Profile = new();
}
