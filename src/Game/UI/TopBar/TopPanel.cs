using R3;

namespace Dunetrekka.Game;

/// <summary>The bar above every window and screen. What it shows is up to the uppermost view.</summary>
public sealed partial class TopPanel : Component
{
    public const float CURRENCY_POS_X = -26, CURRENCY_POS_X_OFFSET = -135;

    const float FromEdge = 24, FromTop = 20, ShiftSeconds = 0.2f, Height = 172;

    readonly CompositeDisposable stateDisposable = [];
    readonly List<CurrencySlot> slots = [];
    Group canvasGroup = null!;
    Image background = null!;
    Stack left = null!, currencies = null!;
    CustomButton backButton = null!, pilotSkinsButton = null!, settingsButton = null!;
    TopBarStarRoadButtonUI starRoadButton = null!;
    Sign? title;
    Tween? shift;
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
        ShowCurrencies(state.CurrenciesToShow ?? CurrencyManager.MainCurrencies);
        ShowStarRoad(state);
        shift?.Kill();
        var place = state.ShiftCurrencies ? CURRENCY_POS_X_OFFSET : CURRENCY_POS_X;
        shift = currencies.Object.Rect!.TweenAnchoredX(place, ShiftSeconds).Eased(Ease.OutQuint).InRealTime();
        // Flights may aim at the counters in this very frame.
        App.Interface.LayOutNow(currencies.Object.Rect!);
    }

    /// <summary>Hides the whole bar, whatever it is told to show.</summary>
    public void SetVisible(bool visible)
    {
        canvasGroup.Alpha = visible ? 1 : 0;
        canvasGroup.CatchesPointer = visible;
    }

    /// <summary>Takes the buttons off the currencies, or puts them back.</summary>
    public void SetButtonsActive(bool isActive)
    {
        areButtonsActive = isActive;
        foreach (var slot in slots) slot.SetButtonsState(isActive);
    }

    /// <summary>Where rewards of a currency fly to; none while the bar doesn't show it.</summary>
    public CurrencySlot? GetCurrencySlotPosition(CurrencyTypes type) => slots.Find(slot => slot.CurrencyType == type);

    /// <summary>Shows a currency in a counter at once, and lets the counter follow it until the result is disposed.</summary>
    /// <param name="action">Hears of every shown balance, the first too.</param>
    public IDisposable BindCurrencyView(CurrencySlot view, Currency model, Action<int>? action = null)
    {
        view.Setup(model, isUseAudio: false);
        return model.VisualBalanceChangeAsObservable().Subscribe(amount =>
        {
            view.FormattedCount = amount;
            view.PlayCurrencyCollectAudio(amount);
            action?.Invoke(amount);
        });
    }

    /// <summary>Lets another counter show the stars too, until the bar's next state.</summary>
    public void BindStarView(CurrencySlot currencySlot) =>
        BindCurrencyView(currencySlot, CurrencyManager.GetCurrency(CurrencyTypes.STARS)).AddTo(stateDisposable);

    protected override void OnCreated()
    {
        canvasGroup = Object.Add<Group>();
        background = this.AddImage("Background", Art.Kit("shade_top"), SpriteFit.Sliced).Dock(Edge.Top, Height);

        left = this.AddRow("Left", 26).Pin(At.TopLeft, new(FromEdge, -FromTop));
        backButton = left.AddRoundButton("Back", "back").OnClick(() => backButtonAction?.Invoke());
        pilotSkinsButton = left.AddPilotButton("Pilot").OnClick(() => Open(UiWindows.PilotInfo));
        starRoadButton = left.AddStarRoadButton("StarRoad");
        starRoadButton.Button.OnClick(() => Open(UiWindows.StarRoad));

        currencies = this.AddRow("Currencies", 36).Pin(At.TopRight, new(CURRENCY_POS_X_OFFSET, -FromTop - 12))
            .WithItems(row => row.AddCurrencySlot("Counter"));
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

    void ShowCurrencies(IEnumerable<CurrencyTypes> shown)
    {
        slots.Clear();
        var models = shown.Select(CurrencyManager.GetCurrency);
        slots.AddRange(CollectionInstantiator.Update(currencies, models, (CurrencySlot slot, Currency currency) =>
        {
            slot.SetTipAnchor(UITip.TipAnchor.Up);
            slot.SetButtonsState(areButtonsActive);
            BindCurrencyView(slot, currency).AddTo(stateDisposable);
        }));
        slots.LastOrDefault()?.SetTipAnchor(UITip.TipAnchor.UpRight);
    }

    void ShowStarRoad(State state)
    {
        starRoadButton.Object.Active = state.ShowStarRoadButton || state.ShowStarRoadProgressOnly;
        if (!starRoadButton.Object.Active) return;
        BindStarView(starRoadButton.Stars);
        slots.Add(starRoadButton.Stars);
        starRoadButton.SetState(state.ShowStarRoadProgressOnly);
        starRoadButton.UpdateData();
    }
}
