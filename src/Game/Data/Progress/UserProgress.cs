using R3;

namespace Dunetrekka.Game;

/// <summary>
/// What the player has reached and owns, as of the last login. Operations change it at once and then tell the online services. What
/// they answer is mostly only compared with it: a difference ends with the next login.
/// </summary>
/// <remarks>Lists and maps that change in place don't always announce it.</remarks>
public sealed partial class UserProgress : IPlayer
{
    public const string DefaultName = "Player";

    readonly Garage campaignGarage = new("garage_1", profile => profile.garage_1);
    readonly Garage farmingGarage = new("garage_2", profile => profile.garage_2);
    readonly Comparisons comparisons;

    public UserProgress(Profile userProfile)
    {
        comparisons = new(Session);
        Session.Destroyed += StopRenewals;
        UserID = userProfile.ID ?? "";
        SessionIndex = userProfile.session_index;
        campaignGarage.TakeOver(userProfile);
        farmingGarage.TakeOver(userProfile);
        AvailablePilotSkins = new([.. SkinsManager.Instance.Known(userProfile.available_pilot_skins, skin => skin)]);
        PilotSkin = new(Outfit(userProfile.active_pilot_skin));
        TutorialSteps = new(userProfile.tutorial_steps ?? []);
        OpenedHints = new(userProfile.opened_hints ?? []);
        ViewedHints = new(userProfile.viewed_hints ?? []);
        OpenedPackHistory = new(userProfile.opened_pack_history ?? []);
        SeemedParts = new(userProfile.seemed_parts ?? []);
        OpenedUpdateRewards = new(userProfile.opened_update_rewards ?? []);
        OpenedStarsRewards = new(userProfile.opened_stars_rewards ?? []);
        OpenedStarsPremRewards = new(userProfile.opened_stars_prem_rewards ?? []);
        AllInApps = new(userProfile.inapps ?? []);
        UpdateAvailablePartPacks(userProfile.available_part_packs ?? []);
        foreach (var offer in userProfile.watched_time ?? [])
            ShownOffers.Value[offer.name] = TimeManager.HumanityStartDateTime.AddSeconds(offer.time);

        foreach (var record in GameMissionsManager.Instance.Known(userProfile.company_missions, record => record.ID))
            if (!CompanyMissions.Value.TryAdd(record.ID, new(record)))
                App.Log.Warning($"UserProgress.UserProgress mission {record.ID} already exist!");
        ActiveCompanyMissionID = new(OpenOne(CompanyMissions.Value, userProfile.company_mission_selected));
        var parts = RoverPartsManager.Instance;
        foreach (var part in parts.Known(userProfile.rover_parts, part => part.ID))
            RoverParts.Value[part.ID] = new(parts.GetGameItemByID(part.ID), part.level, part.count, part.extra);
        foreach (var cards in parts.Known(userProfile.part_cards, cards => cards.ID)) PartCards.Value[cards.ID] = new(cards.count);

        CollectedStars = CompanyMissions.Select(missions => missions.Values.Sum(mission => mission.Stars)).ToReadOnlyReactiveProperty();
        HasStarPass = AllInApps.Select(products => products.Exists(ProductId.IsStarPass)).ToReadOnlyReactiveProperty();
        FillWallet(userProfile.wallet ?? []);
        AgendasManager = new(this);
    }

    /// <summary>When it has ended, this progress sends nothing, hears nothing and waits for nothing.</summary>
    public LoadScope Session { get; } = LoadScope.Session;

    /// <summary>Names the player to the online services.</summary>
    public string UserID { get; }

    /// <summary>How often the player has started the game.</summary>
    public int SessionIndex { get; }

    /// <summary>How many chests of today's ladder of ads were opened.</summary>
    public int ADCounter { get; private set; }

    /// <summary>The player's name, which is known only on this device.</summary>
    public ReactiveProperty<string> PlayerName { get; } = new(App.Preferences.GetText(PrefsPresets.ProfileName, DefaultName));

    public ReactiveProperty<string> ActiveCompanyMissionID { get; }

    /// <summary>Empty until the farming missions have arrived.</summary>
    public ReactiveProperty<string> ActiveFarmingMissionID { get; } = new("");

    /// <summary>The campaign missions that are open.</summary>
    public ReactiveProperty<OrderedDictionary<string, CompanyUserMission>> CompanyMissions { get; } = new([]);

    /// <summary>The endless missions that are open.</summary>
    public ReactiveProperty<OrderedDictionary<string, FarmingUserMission>> FarmingMissions { get; } = new([]);

    /// <summary>The campaign's rover.</summary>
    public List<SubclassRoverModelElement> Garage_1 => campaignGarage.Rover;

    /// <summary>The rover for endless missions.</summary>
    public List<SubclassRoverModelElement> Garage_2 => farmingGarage.Rover;

    public ReactiveProperty<OrderedDictionary<string, UserPart>> RoverParts { get; } = new([]);

    /// <summary>All cards ever received, by part.</summary>
    public ReactiveProperty<OrderedDictionary<string, ReactiveProperty<int>>> PartCards { get; } = new([]);

    /// <summary>The parts that the player has looked at.</summary>
    public ReactiveProperty<List<string>> SeemedParts { get; }

    public ReactiveProperty<List<string>> AvailablePilotSkins { get; }

    /// <summary>What the pilot wears.</summary>
    public ReactiveProperty<IReadOnlyDictionary<SkinPartClothes, string>> PilotSkin { get; }

    public ReactiveProperty<List<int>> TutorialSteps { get; }

    public ReactiveProperty<List<string>> OpenedHints { get; }

    public ReactiveProperty<List<string>> ViewedHints { get; }

    /// <summary>The part packs that the player has ever got.</summary>
    public ReactiveProperty<List<string>> OpenedPackHistory { get; }

    /// <summary>The versions of the game whose reward was collected.</summary>
    public ReactiveProperty<List<int>> OpenedUpdateRewards { get; }

    /// <summary>The star counts of the star road whose rewards were collected.</summary>
    public ReactiveProperty<List<int>> OpenedStarsRewards { get; }

    /// <summary>The star counts of the star road whose additions of the star pass were collected.</summary>
    public ReactiveProperty<List<int>> OpenedStarsPremRewards { get; }

    /// <summary>The store products that were bought.</summary>
    public ReactiveProperty<List<string>> AllInApps { get; }

    /// <summary>What is offered to the player, and until when; the start of 1970 is no end.</summary>
    public ReactiveProperty<OrderedDictionary<string, DateTime>> AvailablePartPacks { get; } = new([]);

    public AgendasManager AgendasManager { get; }

    public AdBellsOfferManager AdBellsOfferManager { get; } = new();

    /// <summary>When each offer was shown first.</summary>
    public ReactiveProperty<OrderedDictionary<string, DateTime>> ShownOffers { get; } = new([]);

    /// <summary>The stars of all campaign missions, as of their last announcement.</summary>
    public ReadOnlyReactiveProperty<int> CollectedStars { get; }

    public ReadOnlyReactiveProperty<bool> HasStarPass { get; }

    void UpdateAvailablePartPacks(List<SubclassPartPacks> packs)
    {
        AvailablePartPacks.Value.Clear();
        foreach (var pack in packs) AvailablePartPacks.Value[pack.ID] = TimeManager.Upcoming(pack.complete_time);
        AvailablePartPacks.Value[PartPacksManager.SpeedPack] = TimeManager.HumanityStartDateTime;
    }

    /// <summary>The wallet counts except for the stars, which are counted here.</summary>
    void FillWallet(List<SubclassCurrency> wallet)
    {
        CurrencyManager.ClearAllCurrency();
        foreach (var item in wallet)
            if (CurrencyOf(item) is { } currency) CurrencyManager.SetCurrency(new(item.count, currency), updateBar: true);
            else App.Log.Warning($"The wallet holds {item.count} of the unknown currency {item.ID}");
        CurrencyManager.GetCurrency(CurrencyTypes.KEYCARDS).OnValueChanged = keycards =>
        {
            if (keycards > ConstructorHintsManager.HINT_BOX_KEYCARDS) OpenHint(ConstructorHintsManager.HINT_BOX);
        };
        CurrencyManager.SetCurrency(new(CollectedStars.CurrentValue, CurrencyTypes.STARS), updateBar: true);
    }

    static Dictionary<SkinPartClothes, string> Outfit(List<string>? skins)
    {
        var outfit = new Dictionary<SkinPartClothes, string>();
        foreach (var id in SkinsManager.Instance.Known(skins, skin => skin))
        {
            var skin = SkinsManager.Instance.GetGameItemByID(id);
            if (!outfit.TryAdd(skin.SkinClothes, skin.ID)) App.Log.Warning($"UserProgress.UserProgress PilotSkin {id} already exist!");
        }
        return outfit;
    }

    /// <summary>None when the game doesn't know the currency.</summary>
    internal static CurrencyTypes? CurrencyOf(SubclassCurrency item) =>
        Enum.TryParse<CurrencyTypes>(item.ID, ignoreCase: true, out var currency) ? currency : null;
}
