using static Dunetrekka.Game.TextPresets;

namespace Dunetrekka.Game;

/// <summary>Shows a part, and raises it by a level for cards and coins. It never waits for the services.</summary>
public sealed partial class PartUpgradeWindow : WindowUI
{
    /// <summary>How the next level is drawn.</summary>
    public enum OpenWindowType
    {
        Open,
        Upgrade,

        /// <summary>The level brings a copy: the doubling window is the show, and the count is drawn after it.</summary>
        UpgradeWithoutAnim,
    }

    ConstructorPartWindowConfig? config;
    UserPart progress = null!;
    OpenWindowType openWindowType;

    public CustomButton UpgradeButton => upgrade;

    public int CurrentPartLevel => IsPlanetMenu ? Parts.PartMaxLevel(Part.ID) : progress.Level.Value;

    public bool IsPartReachMaxLevel => CurrentPartLevel == Parts.PartMaxLevel(Part.ID);

    public CurrencyItem CurrentPartUpgradeCurrencyPrice => IsPartReachMaxLevel
        ? CurrencyItem.ZeroCoins
        : new(NextLevelPrice.CurrencyItems.GetValueOrDefault(CurrencyTypes.COINS), CurrencyTypes.COINS);

    public int NeededCoinsToUpgrade => IsPlanetMenu ? -1 : CurrencyManager.NeedMoreMoney(CurrentPartUpgradeCurrencyPrice);

    public int CurrentPartUpgradeCardPrice => IsPlanetMenu ? Parts.CardsMaxCount(Part.ID) : IsPartReachMaxLevel ? 0 : NextLevelPrice.Cards;

    public int PartFreeCards => IsPlanetMenu ? 0 : CardsManager.GetFreeCardsHas(Part.ID);

    public bool IsEnoughCardsToUpgrade => !IsPlanetMenu && CardsManager.GetNeededCardsCount(Part.ID, CurrentPartUpgradeCardPrice) == 0;

    public CurrencyItem CurrentPartExtraCurrencyPrice => Parts.GetPartExtraValues(Part.ID).Price;

    /// <summary>What the player lacks to buy the extra, in the currency of its price.</summary>
    public int NeededCoinsToExtra => IsPlanetMenu ? -1 : CurrencyManager.NeedMoreMoney(CurrentPartExtraCurrencyPrice);

    public bool IsPackage => RoverPartsManager.IsPackage(Part);

    public bool IsNotUserPart => !Progress.RoverParts.Value.ContainsKey(Part.ID);

    static RoverPartsManager Parts => RoverPartsManager.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    RoverPartDataItem Part => config!.ModelElement.PartDataItem;

    bool IsPlanetMenu => config!.UpgradeWindowState == UpgradeWindowState.PlanetMenu;

    bool IsOwnedPart => !IsPackage && !IsNotUserPart;

    bool CanRise => IsOwnedPart && !IsPartReachMaxLevel;

    bool IsExtraForSale => !IsPlanetMenu && IsPartReachMaxLevel && !progress.Extra.Value;

    bool NextLevelBringsCopy => progress.NextLevelToIncrementCount == CurrentPartLevel + 1;

    CompositeResource NextLevelPrice => Parts.GetLevelPrice(Part.ID, CurrentPartLevel + 1);

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = config as ConstructorPartWindowConfig;

    public override void Open(bool isForce = false)
    {
        progress = IsOwnedPart ? Progress.RoverParts.Value[Part.ID] : new(Part, level: 0, count: 0, extra: false);
        openWindowType = OpenWindowType.Open;
        notOwned.Object.Active = IsNotUserPart && !IsPackage;
        base.Open(isForce);
        UnwrapPartData();
        UnwrapRarityData();
        FitToPart();
    }

    public override void Close()
    {
        if (!IsActive) return;
        description.Close();
        CutShow();
        RoverTweenExtensions.KillAndNull(ref counting, isComplete: true);
        if (UIManager.Instance.IsScreenOpen(UiScreens.Constructor)) UIManager.Instance.RoverConstructorScreen.CheckPlayButtonStatus();
        UIManager.Instance.CloseTips(force: true);
        base.Close();
    }

    public override void Minimize(bool withAnimation = false) => Close();

    /// <summary>The player may come back from the shop with coins or cards.</summary>
    public override void OnCloseHigherWindow()
    {
        if (!IsOwnedPart) return;
        DrawUpgradeButton();
        if (upgrading is { IsActive: true }) return;
        UpdateCardsSlider();
        UpdatePartProperties(withAnimation: false);
    }

    public void PartUpgradeClick()
    {
        if (!CanRise) return;
        if (!IsEnoughCardsToUpgrade)
        {
            var missing = GetLocalization(InGameText.NEED_CARDS_FOR_UPGRADE, CurrentPartUpgradeCardPrice - PartFreeCards);
            UIManager.Instance.ShowTooltip(missing, cardShortageAnchor.WorldCenter);
            return;
        }
        if (!CanPay(CurrentPartUpgradeCurrencyPrice)) return;

        var bringsCopy = NextLevelBringsCopy;
        CurrencyManager.AddCurrency(CurrentPartUpgradeCurrencyPrice * -1, updateBar: true);
        Progress.UpgradePart(Part.ID);
        AnalyticsManager.TrackUpgradePart(
            Part.ID, Progress.RoverParts.Value[Part.ID].Level.Value + 1,
            CurrencyManager.BalanceOf(CurrencyTypes.COINS), CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));
        Sound(AudioClipsEnum.PartUpgrade);
        if (bringsCopy) OpenDoubling();
    }

    public void OnBuyExtraClick()
    {
        if (IsActive && IsExtraForSale && CanPay(CurrentPartExtraCurrencyPrice)) Progress.UpgradePartExtra(Part.ID);
    }

    public void OnPartInfoClick() => description.RotateStates(GetLocalization(Part.LocalizationCodeFullAnnotation));

    public void SetInteractableButtons(bool isInteractable)
    {
        upgrade.Interactable = isInteractable;
        upgrade.SetAnimate(isInteractable);
    }

    protected override void OnCreated() => UIManager.Instance.CloseTooltip();

    protected override void InitTextFields()
    {
        upgrade.Text = GetLocalization(InGameText.UPGRADE);
        shop.Text = GetLocalization(InGameText.TO_SHOP);
        notOwnedText.Text = GetLocalization(InGameText.PART_NOT_OWNED);
        category.Text = IsPackage ? "" : GetLocalizationByPartCategory(Part.PartCategory);
        rarity.Text = GetLocalizationByPartRarity(Part.Rarity);
        var tone = Part.Rarity switch
        {
            RarityType.Common => ColorPresets.RARITY_COMMON,
            RarityType.Rare => ColorPresets.RARITY_RARE,
            RarityType.Epic => ColorPresets.RARITY_EPIC,
            _ => Colors.Text,
        };
        rarity.Color = tone.WithAlpha(1);
    }

    protected override void InitButtons()
    {
        info.Object.Active = !IsPackage;
        Listen(backdrop.Clicks, Close);
        Listen(upgrade.Clicks, PartUpgradeClick);
        Listen(info.Clicks, OnPartInfoClick);
        Listen(shop.Clicks, () =>
        {
            Close();
            UIManager.Instance.OpenWindow(UiWindows.Shop);
        });
    }

    /// <summary>Whether the player can pay. If not, a pop-up says what is missing.</summary>
    static bool CanPay(CurrencyItem price)
    {
        var missing = CurrencyManager.NeedMoreMoney(price);
        if (missing == 0) return true;
        UIManager.Instance.OpenWindow(
            UiWindows.PopUpNotEnoughResources, new NotEnoughResourcesWindowConfig { NeededCurrency = new(missing, price.CurrencyType) });
        return false;
    }

    void OpenDoubling()
    {
        var ui = UIManager.Instance;
        var about = new ConstructorPartWindowConfig { ModelElement = config!.ModelElement };
        if (ui.OpenWindow(UiWindows.PartDoubling, about) is not { } doubling) return;
        ui.TopPanel.SetVisible(false);
        doubling.OnCloseStarted += ShowTopPanel;
        doubling.OnCloseFinished += BumpCount;

        void ShowTopPanel()
        {
            doubling.OnCloseStarted -= ShowTopPanel;
            ui.TopPanel.SetVisible(true);
        }

        void BumpCount()
        {
            doubling.OnCloseFinished -= BumpCount;
            if (IsActive) PlayCount();
        }
    }
}
