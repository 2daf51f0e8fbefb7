using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;
using R3;

namespace Dunetrekka.Game.Tests.Data.Progress;

/// <summary>Somebody who does whatever there is to do, through the progress as windows and races would.</summary>
sealed class EagerPlayer(HeadlessHost host)
{
    static readonly string[] adChests = ["ad_1", "ad_2", "ad_3", "ad_4", "ad_5"];

    /// <summary>Operations whose answers get lost once a day.</summary>
    static readonly string[] lost =
        ["profile_finish_company", "profile_upgrade_part", "profile_exchange", "profile_get_part_packs", "profile_save"];

    static readonly CurrencyItem checkpoint = new(RaceRules.CheckpointPrice, CurrencyTypes.CRYSTALS);

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static Cloud Services => LocalServices.Instance.Cloud.Result;

    static RoverPartsManager Parts => RoverPartsManager.Instance;

    /// <summary>A day with the game.</summary>
    public void Play(int day)
    {
        foreach (var operation in lost) Services.Faults.Add(Fault.LostReply, operation);
        Answer(Progress.GetFarmingTournamentReward(updateBar: false));
        Answer(Progress.GetUpdateReward());
        foreach (var slot in Progress.ShopDailyDealsConfig.Value.ActiveSlots.ToList())
            if (CanPay(Progress.ShopDailyDealsConfig.Value.SlotPrices[slot])) Answer(Progress.GetDailyDealsReward(slot));
        foreach (var chest in adChests) Answer(Progress.GetAdChestReward(chest));

        Race(day);
        RaceWithoutEnd();
        ClaimTasks();
        WalkStarRoad();
        Buy(day);
        Build();
        Progress.AddTutorialStep(day);
        Progress.MarkOfferAsShowed($"offer_{day}");
        foreach (var hint in Progress.OpenedHints.Value.Except(Progress.ViewedHints.Value).ToList()) Progress.ViewHint(hint);
        WaitForServices();
    }

    void Race(int day)
    {
        var tasks = Progress.AgendasManager.Agendas.Where(task => !task.Completed).Select(task => task.DataItem.MissionId);
        foreach (var id in Progress.CompanyMissions.Value.Keys.TakeLast(3).Union(tasks).ToList())
        {
            Await(done => Progress.ChangeCompanyMission(id, done));
            var mission = Progress.CompanyMissions.Value[id];
            Progress.ExitFromCompanyMission(id, [400], Collect(mission, 5), new(mission.DataItem.Length / 2, 3), "FuelEmpty");
            Progress.ExitFromCompanyMission(id, [10], Collect(mission, 0), new(0.5f, 0), "PilotGaveUp");

            // Every other day the packages get lost on the way.
            BuildRoverWith(day % 2 == 0 ? mission.DataItem.PartPackagesIDs : []);
            Progress.AgendasManager.StartTrackAgendas(id);
            var finish = new Vector2(mission.DataItem.Length, 0);
            var packages = mission.DataItem.PartPackagesIDs.ToList();
            var answer = Progress.FinishCompanyMission(id, [9000 - day], Collect(mission, 40), finish, finish, packages);
            Progress.AgendasManager.TerminateTracking(missionCompleted: true);
            RoverBuilder.Instance.ClearPhysicsModel();
            Answer(answer);
            Answer(Progress.AdGetDoubleCurrencies([new(40, CurrencyTypes.COINS)]));
            Answer(Progress.AdGetFinishExtraReward(id, ExtraAdRewardType.FirstWinReward));
        }
    }

    void RaceWithoutEnd()
    {
        foreach (var id in Progress.FarmingMissions.Value.Keys.ToList())
        {
            Await(done => Progress.ChangeFarmingMission(id, done));
            var mission = Progress.FarmingMissions.Value[id];
            var found = CurrencyManager.MainCurrencies.Select(currency => Collect(mission, 3, currency)).ToList();
            var before = mission.BestMileagePosition.X;
            Progress.ExitFromFarmingMission(id, [5000], found, new(before + 100, 2), "PilotDown");
            WaitForServices();
        }
    }

    void ClaimTasks()
    {
        var tasks = Progress.AgendasManager;
        foreach (var task in tasks.Agendas.Where(task => task is { Completed: true, Claimed: false, CanClaimByMaxMedals: true }).ToList())
            if (tasks.CurrentMedals < tasks.MaxMedals) Answer(tasks.ClaimAgendaReward(task.TimestampedID));
        while (tasks.Gifts.FirstOrDefault(gift => gift.CanClaimByDesign && gift.Medals <= tasks.CurrentMedals) is { } gift)
            Answer(tasks.ClaimAgendaGift(gift.Medals));
    }

    void WalkStarRoad()
    {
        var reached = RewardRoadManager.Instance.StarRoadResources.Keys.TakeWhile(stars => stars <= Progress.CollectedStars.CurrentValue);
        foreach (var stars in reached)
        {
            if (!Progress.IsStarResourceGiven(stars, isPremRoad: false)) Open(Answer(Progress.GetStarroadReward(stars)));
            if (Progress.HasStarPass.CurrentValue && !Progress.IsStarResourceGiven(stars, isPremRoad: true))
                Answer(Progress.GetStarroadPremReward(stars));
        }
    }

    void Open(ClaimResult claim)
    {
        var packs = claim.Rewards.SelectMany(reward => reward.PartPacks).ToList();
        if (packs.Count > 0) Answer(Progress.GetPartPacksReward(packs));
    }

    void Buy(int day)
    {
        string[] products = ["crystals_pack_6", "prem_starroad_2", "part_pack_starter", "weekly_offer_1"];
        if (day < products.Length) BuyForMoney(products[day]);
        if (day == 4) Progress.UpdateWeeklyOffer("weekly_offer_1");
        foreach (var offer in CurrExchangeManager.Instance.GetAllCurrExchange())
            if (CanPay(offer.BuyCurrency * 2)) Progress.ExchangeCurrency(offer.ID);
        if (CanPay(checkpoint))
        {
            CurrencyManager.AddCurrency(checkpoint * -1, updateBar: true);
            Progress.UseCheckpoint();
        }
        Answer(Progress.GetAdBellsReward(AdBellsOfferManager.FreeRewardID));
        foreach (var (id, _) in PartPacksManager.Instance.GetAvailableIAPorNotOffers(isIap: false))
        {
            var pack = PartPacksManager.Instance.GetGameItemByID(id);
            if (pack.FirstPrice.FirstCurrency is not { } price || !CanPay(price * 5)) continue;
            Answer(pack.UniqueOnly
                ? Progress.GetSpecialPartPacksReward(id, updateBar: true)
                : Progress.GetPartPacksReward([id, id, id, id, id]));
        }
    }

    void BuyForMoney(string product)
    {
        var receipt = $$"""{"productId":"com.quorvale.dtk2.gplay.{{product}}","purchaseToken":"{{product}}"}""";
        var answer = Answer(Game.Backend.ProfileIapAndroid(receipt, Services.SignReceipt(receipt)))!;
        Progress.ApplyProfileAndResponseReward(answer, updateBar: false);
        Progress.UpdateAllInApps(answer.profileAndRewardResponse.profile.inapps!);
        Progress.CheckWalletClientServerDesync("Purchase", answer.profileAndRewardResponse.profile.wallet);
    }

    void Build()
    {
        foreach (var (id, part) in Progress.RoverParts.Value)
        {
            Progress.MakePartSeemed(id, new(PartRules.PayForFirstLook(part.RPDI.Rarity), CurrencyTypes.COINS));
            while (Progress.IsUpgradeByCardsAvailable(id) && Progress.IsUpgradeByCurrenciesAvailable(id))
            {
                CurrencyManager.AddCurrency(Parts.GetLevelPrice(id, part.Level.Value + 1).FirstCurrency! * -1, updateBar: true);
                Progress.UpgradePart(id);
            }
            if (Progress.IsPartUpgradable(id) || part.Extra.Value) continue;
            if (Parts.TryGetExtraProperties(id, out var extra) && CanPay(extra.Price)) Progress.UpgradePartExtra(id);
        }
        Progress.SaveCompanyRoverToGarage([.. Progress.Garage_1.Skip(1), Progress.Garage_1[0]]);
        Progress.SaveFarmingRoverToGarage([.. Progress.Garage_1]);
        Progress.ChangePilotSkin(Progress.AvailablePilotSkins.Value.Select(SkinsManager.Instance.GetGameItemByID)
            .GroupBy(skin => skin.SkinClothes).ToDictionary(skins => skins.Key, skins => skins.Last().ID));
    }

    /// <summary>What lies on the track; on the Christmas planet all of it becomes bells.</summary>
    static CurrencyItem Collect(BaseUserMission mission, int amount, CurrencyTypes currency = CurrencyTypes.COINS)
    {
        var isXmas = mission.Location.Biome == BiomeType.Xmas;
        CurrencyManager.AddCurrency(new(amount, isXmas ? CurrencyTypes.XMAS_BELL : currency), updateBar: false);
        return new(amount, currency);
    }

    /// <summary>A row of frames with the cockpit and the packages on it.</summary>
    public static void BuildRoverWith(IEnumerable<string> packages)
    {
        var rover = new List<SubclassRoverModelElement>();
        var x = 0;
        foreach (var part in packages.Prepend("part_terra_cockpit_basic"))
        {
            var (width, height) = PartBlueprints.All[part].Cells;
            Place(part, x + width / 2f, 1 + height / 2f);
            for (var end = x + width; x < end; x++) Place("part_terra_frame_1x1", x + 0.5f, 0.5f);
        }
        RoverBuilder.Instance.BuildRealRover(RoverDesigns.Open(rover));

        void Place(string part, float x, float y) => rover.Add(new()
        {
            ID = part, name = $"{part}_{rover.Count}", position = FloatRounding.ToSubclassPositionFromV3(new(x, y)),
        });
    }

    static bool CanPay(CurrencyItem price) => CurrencyManager.NeedMoreMoney(price) == 0;

    void WaitForServices() => Assert.True(host.StepUntil(() => !Game.Backend.IsBusy));

    void Await(Action<Action> step)
    {
        var isDone = false;
        step(() => isDone = true);
        Assert.True(host.StepUntil(() => isDone));
    }

    T Answer<T>(Observable<T> answer) => Answer(answer.FirstAsync());

    T Answer<T>(Task<T> answer) => host.ResultOf(answer);
}
