using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>What the player has.</summary>
partial class DebugOptions
{
    const string Profile = "UserProfile", Resources = "Client/Server: Resources", StarRoad = "StarRoad";

    /// <summary>How much the buttons below ask for.</summary>
    [Display(GroupName = Resources, Order = 1)]
    public int Value { get; set; } = 100;

    [Display(GroupName = Resources, Order = 4)]
    public CurrencyTypes TargetCurrency { get; set; } = CurrencyTypes.KEYCARDS;

    [Display(GroupName = StarRoad)]
    public int Stars { get; set; } = 5;

    [Display(GroupName = Profile, Order = 1)]
    public void ClearPlayerPrefsDeleteProfile()
    {
        Progress?.DeleteProfile();
        App.Preferences.DeleteAll();
        App.Quit();
    }

    [Display(GroupName = Profile, Order = 4)]
    public void DeleteProfileOnServer() => Progress?.DeleteProfile();

    [Display(GroupName = Resources, Order = 4)]
    public void AddCoins() => Progress?.AddWalletValue(CurrencyTypes.COINS, Value);

    [Display(GroupName = Resources, Order = 4)]
    public void AddCrystals() => Progress?.AddWalletValue(CurrencyTypes.CRYSTALS, Value);

    [Display(GroupName = Resources, Order = 4)]
    public void AddTargetCurrency() => Progress?.AddWalletValue(TargetCurrency, Value);

    [Display(GroupName = Resources, Order = 4)]
    public void OpenOfferProposal() => Open(UiWindows.OffersProposal);

    [Display(GroupName = Resources, Order = 4)]
    public void OpenAllParts() => Progress?.OpenAllParts();

    [Display(GroupName = Resources, Order = 4)]
    public void OpenAllSkins() => Progress?.OpenAllSkins();

    [Display(GroupName = StarRoad)]
    public void GetStarRoadReward() => Progress?.GetStarroadReward(Stars);
}
