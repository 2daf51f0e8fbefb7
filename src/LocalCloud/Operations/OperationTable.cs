namespace Dunetrekka.LocalCloud;

/// <summary>Everything that a client can ask for, by the operation's name.</summary>
sealed class OperationTable
{
    readonly Dictionary<string, Func<Call, object?>> operations = [];
    readonly Profiles profiles;
    readonly Action<string> log;

    public OperationTable(
        GameContent content, Players players, Replays replays, RivalReplays rivalReplays, Receipts receipts, Random random, Action<string> log)
    {
        this.log = log;
        var packs = new PartPacks(content, random);
        var rewards = new Rewards(content, packs);
        var campaign = new Campaign(content, rewards);
        var boards = new Boards(content);
        var farming = new Farming(content, campaign, rewards, boards);
        var workshop = new Workshop(content, rewards);
        var packShop = new PackShop(content, packs, rewards);
        var road = new StarRoad(content, rewards);
        var ads = new AdChests(content, rewards, packs);
        var deals = new DealMaker(content, rewards, random);
        var tasks = new TaskGiver(content, rewards, random);
        var roulette = new Roulette(content, rewards, random);
        var cashier = new Cashier(content, rewards, receipts);
        profiles = new(content, packShop, ads, deals, tasks);
        Accounts = new(content, players, rewards, packShop, cashier);

        Do("profile_login", call => Accounts.LogIn(call.Player, call.Now));
        Ask("profile_socialdata", call => Linked(call, Accounts.Introduce(call.Player, call.Text("nickname"), call.Text("social_id"))));
        Ask("profile_link_account", call => Linked(call, Accounts.Choose(call, call.Text("social_id"), (GameLinkingStates)call.Number("linking"))));

        Do("profile_change_company_mission", call => campaign.Select(call.Player, call.Text("mission_id")));
        Do("profile_change_farming_mission", call => farming.Select(call.Player, call.Text("mission_id")));
        Give("profile_finish_company_mission", call =>
            campaign.Finish(call.Player, call.Run(), call.List<string>("partpackages"), call.List<int>("partpackages_health")));
        Give("profile_exit_company_mission", call => None(() => campaign.Exit(call.Player, call.Run())));
        Give("profile_exit_farming_mission", call => None(() => farming.Exit(call.Player, call.Run(), call.Now)));
        Do("profile_exit_generic_mission", _ => { });
        Do("profile_finish_generic_mission", _ => { });
        // Crystals found in this very race may pay for it, though they aren't reported yet.
        Do("profile_use_checkpint", call => call.Player.Credit(CurrencyTypes.CRYSTALS, -RaceRules.CheckpointPrice));
        Do("profile_use_refuel", _ => { });

        Do("profile_save_rover_to_garage", call =>
            Garage.Save(call.Player, call.Text("garage_id"), call.List<SubclassRoverModelElement>("construction")));
        Do("profile_upgrade_part", call => workshop.Upgrade(call.Player, call.Text("roverpart_id")));
        Do("profile_open_extra_part_prop", call => workshop.UnlockExtra(call.Player, call.Text("roverpart_id")));
        Do("profile_change_pilot_skin", call => Garage.Dress(call.Player, call.List<string>("active_pilot_skin")));

        Do("profile_appsflyer", call => call.Player.Attribution = call.Text("data"));
        Do("profile_device_info", _ => { });
        Do("profile_add_tutorial_step", call => AddOnce(call.Player.TutorialSteps, call.Number("step")));
        Do("profile_open_hint", call => AddOnce(call.Player.OpenedHints, call.Text("hint_id")));
        Do("profile_view_hint", call => AddOnce(call.Player.ViewedHints, call.Text("hint_id")));
        Do("profile_add_watched_time", call => Watch(call.Player, call.Text("name"), call.Query.Argument<long>("time")));

        Ask("profile_get_weekly_farming_tournament_players", call => boards.Paid(call.Player, call.Text("tournament_id"), call.Now));
        Ask("profile_get_weekly_farming_tournament_players_short", call => boards.Paid(call.Player, call.Text("tournament_id"), call.Now));
        Ask("profile_get_farming_tournament_player", call => rivalReplays.WithReplay(
            boards.Of(call.Player, call.Text("tournament_id"), call.Now).Find(entry => entry.UserID == call.Text("user_id")),
            call.Text("tournament_id"), call.Player));
        Ask("profile_send_farming_replay", call =>
        {
            Try(call, () => replays.Add(call.Player, call.Text("tournament_id"), call.Position(), call.Text("replay")));
            return new TournamentPlayer { UserID = call.Player.Id };
        });

        Do("profile_get_shop_config", _ => { });
        Do("profile_get_ad_chest_config", _ => { });
        Do("profile_get_daily_deals_config", call => deals.Renew(call.Player, call.Now));
        Do("profile_get_weekly_offer_config", _ => { });
        Do("profile_get_agendas_config", _ => { });
        Do("profile_get_farming_missions_config", call => farming.Renew(call.Player, call.Now));

        Give("profile_get_seemed_part_reward", call => [workshop.See(call.Player, call.Text("roverpart_id"))]);
        Give("profile_get_update_reward", call => [rewards.GiveForUpdate(call.Player)]);
        Ask("profile_get_farming_tournament_reward", call => Claimed(call, farming));
        Give("profile_get_ad_chest_reward", call => [ads.Claim(call.Player, call.Text("chest_id"), call.Now)]);
        Give("profile_get_daily_deals_reward", call => [deals.Buy(call.Player, call.Text("deal_id"))]);
        Give("profile_get_xmas_bell_reward", call => [rewards.Give(call.Player, Goods.Of(CurrencyTypes.XMAS_BELL, SeasonRules.BellsOfOffer))]);
        Give("profile_get_xmas2023_roulette_rewards", call => [roulette.Spin(call.Player, CurrencyTypes.XMAS_BELL, SeasonRules.SpinBells)]);
        Give("profile_get_xmas2023_roulette_cr_rewards", call => [roulette.Spin(call.Player, CurrencyTypes.CRYSTALS, SeasonRules.SpinCrystals)]);
        Give("profile_get_starroad_reward", call => [road.Claim(call.Player, call.Number("stars"))]);
        Give("profile_get_starroad_prem_reward", call => [road.ClaimPremium(call.Player, call.Number("stars"))]);
        Give("profile_get_part_packs_reward", call => packShop.Open(call.Player, call.List<string>("part_pack_ids")));
        Give("profile_get_special_part_packs_reward", call => [packShop.OpenSpecial(call.Player, call.Text("part_pack_id"))]);
        Do("profile_weekly_offer_update", call => AddOnce(call.Player.Offers.Bought, call.Text("offer_id")));
        Give("profile_get_agenda_slot_reward", call => [tasks.Claim(call.Player, call.Text("slot_id"), call.Now)]);
        Give("profile_get_agenda_road_reward", call => [tasks.ClaimGift(call.Player, call.Number("medals"))]);
        Do("profile_unlock_agenda_slot", call => tasks.Complete(call.Player, call.Text("slot_id")));

        Give("profile_exchange_currency", call => cashier.Exchange(call.Player, call.Text("pack_id")));
        Do("profile_ad_finish_campaign", _ => { });
        Give("profile_ad_get_double_currencies", call => [rewards.Give(call.Player, Goods.Of(call.Currencies()))]);
        Give("profile_ad_get_finish_extra_reward", call =>
            campaign.GiveExtra(call.Player, call.Text("mission_id"), (ExtraAdRewardType)call.Number("reward_type")));
        Sell("profile_iap_android", call => cashier.Credit(call.Player, call.Text("receipt_json"), call.Text("receipt_signature")));
        Sell("profile_iap_ios", call => cashier.Credit(call.Player, call.Text("receipt")));
    }

    public Accounts Accounts { get; }

    /// <summary>Carries out an operation, and returns its result with all fields.</summary>
    public object? Run(Call call) => operations[call.Query.Operation](call);

    void Ask(string name, Func<Call, object?> answer) => operations[name] = answer;

    /// <summary>Changes the profile, and answers with it.</summary>
    void Do(string name, Action<Call> change) => operations[name] = call =>
    {
        Try(call, () => change(call));
        return profiles.Describe(call.Player, call.Now);
    };

    /// <summary>Changes the profile, and answers with it and with what was given.</summary>
    void Give(string name, Func<Call, List<Reward>> change) => operations[name] = call =>
    {
        List<Reward> given = [];
        Try(call, () => given = change(call));
        return new ProfileAndReward { profile = profiles.Describe(call.Player, call.Now), rewards = given };
    };

    void Sell(string name, Func<Call, Reward> credit) => Give(name, call =>
    {
        var bought = credit(call);
        // The player may have gone over to another profile since the game asked.
        Accounts.HandPurchasesOver(call);
        return [bought];
    });

    static List<Reward> None(Action change)
    {
        change();
        return [];
    }

    void Try(Call call, Action change)
    {
        try { change(); }
        catch (Refusal refusal) { log($"{call.Query.Operation} changes nothing: {refusal.Message}."); }
    }

    Profile Linked(Call call, (Player Player, GameLinkingStates Linking) answer)
    {
        var profile = profiles.Describe(answer.Player, call.Now);
        profile.can_linking = (int)answer.Linking;
        return profile;
    }

    ProfileAndReward Claimed(Call call, Farming farming)
    {
        var places = new List<SubclassTournamentPosition>();
        var given = farming.Claim(call.Player, call.Now, places);
        var profile = profiles.Describe(call.Player, call.Now);
        profile.tournament_positions = places;
        return new() { profile = profile, rewards = given };
    }

    /// <summary>Notes when the player watched something first; that time stays.</summary>
    static void Watch(Player player, string name, long time)
    {
        if (player.WatchedTimes.TrueForAll(watched => watched.name != name))
            player.WatchedTimes.Add(new() { name = name, time = ProtocolTime.Of(time) });
    }

    static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
