using R3;

namespace Dunetrekka.Game;

/// <summary>The bar above every window and screen. What it shows is up to the uppermost view.</summary>
public sealed partial class TopPanel : Component
{
    const float FromEdge = 24, FromTop = 20, BesideSettings = 146, ShiftSeconds = 0.2f, Height = 172, BeyondStage = 1000;

    readonly CompositeDisposable stateDisposable = [];
    readonly Dictionary<CurrencyTypes, CurrencySlot> slots = [];
    Group canvasGroup = null!;
    Image background = null!;
    Stack left = null!, currencies = null!;
    CustomButton backButton = null!, pilotSkinsButton = null!, settingsButton = null!;
    TopBarStarRoadButtonUI starRoadButton = null!;
    Sign? title;
    Action? backButtonAction;
    bool areButtonsActive = true;

    public float PanelHeight => Height;

    public void SetState(State state)
    {
        stateDisposable.Clear();
        backButtonAction = state.OnBackButtonClicked;
        background.Object.Active = state.ShowBackground;
        backButton.Object.Active = state.ShowBackButton;
        pilotSkinsButton.Object.Active = state.ShowPilotSkinsButton;
        settingsButton.Object.Active = state.ShowSettingsButton;
        CoreData.BasicUserProgress?.PlayerName.Subscribe(name => pilotSkinsButton.Text = name).AddTo(stateDisposable);
        ShowTitle(state.WindowTitle);
        ShowStarRoad(state);
        ShowCurrencies(state.CurrenciesToShow ?? CurrencyManager.MainCurrencies);
        var place = state.ShiftCurrencies ? BesideSettings : FromEdge;
        currencies.Object.Rect!.TweenAnchoredX(-place, ShiftSeconds).Eased(Ease.OutQuint).InRealTime();
    }

    /// <summary>Hides the whole bar, whatever it is told to show.</summary>
    public void SetVisible(bool visible) => (canvasGroup.Alpha, canvasGroup.CatchesPointer) = (visible ? 1 : 0, visible);

    /// <summary>Takes the buttons off the currencies, or puts them back.</summary>
    public void SetButtonsActive(bool isActive)
    {
        areButtonsActive = isActive;
        foreach (var slot in slots.Values) slot.SetButtonsState(isActive);
    }

    /// <summary>Where rewards of a currency fly to; none while the bar doesn't show it.</summary>
    public CurrencySlot? GetCurrencySlotPosition(CurrencyTypes type)
    {
        var slot = type == CurrencyTypes.STARS ? starRoadButton.Stars : slots.GetValueOrDefault(type);
        return slot is { Object.Active: true } ? slot : null;
    }

    protected override void OnCreated()
    {
        canvasGroup = Object.Add<Group>();
        background = this.AddImage("Background", Art.Kit("shade_top"), SpriteFit.Sliced)
            .Dock(Edge.Top, Height + BeyondStage, new(-BeyondStage, -BeyondStage, -BeyondStage, 0));
        background.CatchesPointer = false;

        left = this.AddRow("Left", 26).Pin(At.TopLeft, new(FromEdge, -FromTop));
        backButton = left.AddRoundButton("Back", "back").OnClick(() => backButtonAction?.Invoke());
        pilotSkinsButton = left.AddPilotButton("Pilot").OnClick(() => Open(UiWindows.PilotInfo));
        starRoadButton = left.AddStarRoadButton("StarRoad");
        starRoadButton.Button.OnClick(() => Open(UiWindows.StarRoad));

        currencies = this.AddRow("Currencies", 36).Pin(At.TopRight, new(-BesideSettings, -FromTop - 12));
        settingsButton = this.AddRoundButton("Settings", "settings").Pin(At.TopRight, new(-FromEdge, -FromTop)).OnClick(ToggleSettings);
        SetState(new() { CurrenciesToShow = [], ShowBackground = false });
    }

    static void Open(UiWindows window) => UIManager.Instance.OpenWindow(window);

    void ToggleSettings()
    {
        if (UIManager.Instance.GetWindowByType(UiWindows.Settings) is not { } settings) return;
        if (settings.IsActive)
        {
            settings.Close();
            return;
        }
        Open(UiWindows.Settings);
        settingsButton.Icon = Art.Icon("close");
        settings.OnCloseFinished += ShowSettingsIcon;

        void ShowSettingsIcon()
        {
            settings.OnCloseFinished -= ShowSettingsIcon;
            settingsButton.Icon = Art.Icon("settings");
        }
    }

    void ShowTitle(InGameText? text)
    {
        title?.Object.DestroyNow();
        title = text is null ? null : left.AddRibbon("Title", TextPresets.GetLocalization(text.Value));
        if (title is not null) title.Object.SiblingIndex = 1;
    }

    void ShowStarRoad(State state)
    {
        var isShown = state.ShowStarRoadButton || state.ShowStarRoadProgressOnly;
        starRoadButton.Object.Active = isShown;
        starRoadButton.IsProgressOnly = state.ShowStarRoadProgressOnly;
        if (isShown) CurrencyManager.GetCurrency(CurrencyTypes.STARS).BarBalance.Subscribe(starRoadButton.UpdateData).AddTo(stateDisposable);
    }

    void ShowCurrencies(IReadOnlyList<CurrencyTypes> shown)
    {
        foreach (var slot in slots.Values) slot.Object.Active = false;
        foreach (var currency in shown)
        {
            var slot = SlotOf(currency);
            slot.Object.Active = true;
            slot.Object.MoveToLast();
            CurrencyManager.GetCurrency(currency).BarBalance.Subscribe(amount => Show(slot, amount)).AddTo(stateDisposable);
        }
    }

    CurrencySlot SlotOf(CurrencyTypes currency)
    {
        if (!slots.TryGetValue(currency, out var slot))
        {
            slots[currency] = slot = currencies.AddCurrencySlot(currency.ToString(), Art.IconOf(currency), "", PlusOf(currency));
            slot.SetButtonsState(areButtonsActive);
        }
        return slot;
    }

    /// <summary>What can be bought has a button that tells how to get more of it.</summary>
    Action? PlusOf(CurrencyTypes currency) => currency is not (CurrencyTypes.COINS or CurrencyTypes.CRYSTALS) ? null : () =>
    {
        var slot = slots[currency].Object.Rect!.WorldArea;
        UIManager.Instance.ShowTooltip(TextPresets.GetLocalization($"BUBBLE_CURRENCY_{currency}"), new(slot.Center.X, slot.Min.Y));
    };

    static void Show(CurrencySlot slot, int amount)
    {
        var ui = UIManager.Instance;
        if (slot.FormattedCount < amount && (ui.HasOpenWindow || !ui.IsScreenOpen(UiScreens.Race))) App.Audio.Play("coin", "Interface");
        slot.FormattedCount = amount;
    }
}
