namespace Dunetrekka.LocalCloud;

/// <summary>Describes a player in the words of the client.</summary>
sealed class Profiles(GameContent content, PackShop packs, AdChests ads, DealMaker deals, TaskGiver tasks)
{
    public Profile Describe(Player player, long now) => new()
    {
        ID = player.Id,
        session_index = player.Sessions,
        int_app_version = GameVersion.Code,
        timestamp = ProtocolTime.Of(player.LastLogin),
        prev_timestamp = ProtocolTime.Of(player.LoginBefore),
        installtime = ProtocolTime.Of(player.Installed),
        company_mission_selected = player.Mission,
        farming_mission_selected = player.FarmingMission,
        ttl_stars = player.Stars(),
        user = new() { social_nickname = player.Nickname, social_id = player.SocialId },
        active_pilot_skin = player.WornSkins,
        available_pilot_skins = player.Skins,
        tutorial_steps = player.TutorialSteps,
        inapps = player.Purchases,
        opened_stars_rewards = player.RoadRewards,
        opened_stars_prem_rewards = player.PremiumRoadRewards,
        active_events = [],
        opened_pack_history = player.OpenedPacks,
        seemed_parts = player.SeenParts,
        opened_update_rewards = player.UpdateRewards,
        opened_hints = player.OpenedHints,
        viewed_hints = player.ViewedHints,
        update_time = [],
        watched_time = player.WatchedTimes,
        wallet = [.. player.Wallet.Select(owned => Rewards.Wire(owned.Key, Math.Max(0, owned.Value)))],
        garage_1 = player.Rover,
        garage_2 = player.FarmingRover,
        company_missions = [.. player.Missions.Values],
        farming_missions = [.. player.FarmingMissions.Values],
        rover_parts = [.. player.Parts.Values],
        part_cards = [.. player.Cards.Select(cards => new SubclassCardInfo { ID = cards.Key, count = cards.Value })],
        available_part_packs = packs.Offers(player, now),
        tournament_positions = [],
        ad_block_shop = ads.Ladder(player, now),
        ad_counter = player.Ads.Watched,
        shop_config = ShopOffers(),
        daily_deals_config = deals.Describe(player),
        weekly_offer_config = WeekendOffers(player, now),
        agendas_config = tasks.Describe(player, now),
    };

    List<SubclassDropReward> ShopOffers() => [.. content.ShopChests.Select(offer =>
    {
        var goods = Goods.Parse(content.Config.NativeStore[offer.Key].Reward).Currencies;
        return new SubclassDropReward
        {
            ID = offer.Key,
            active = true,
            chest_id = offer.Value,
            coins = goods.GetValueOrDefault(CurrencyTypes.COINS),
            crystals = goods.GetValueOrDefault(CurrencyTypes.CRYSTALS),
            cards = new(),
        };
    })];

    SubclassWeeklyOffersConfig WeekendOffers(Player player, long now)
    {
        if (Periods.IsOver(player.Offers.Week * 7, days: 7, now)) player.Offers = new() { Week = Periods.WeekendWeek(now) };
        var week = player.Offers.Week;
        var offers = content.Config.WeeklyOffers.Keys.ToList();
        var first = week % offers.Count;
        return new() { day_index = week, active_slots = [.. offers[first..].Concat(offers[..first]).Except(player.Offers.Bought)] };
    }
}
