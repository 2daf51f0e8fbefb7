using R3;

namespace Dunetrekka.Game;

/// <summary>The festive wheel, with the player's bells and the price of a spin. Nobody leaves while it turns.</summary>
public sealed class RouletteWindow : WindowUI, IUpdate
{
    Roulette roulette = null!;
    CurrencySlot bells = null!;
    Label bellsTitle = null!, priceTitle = null!, price = null!;
    CompositeResource[] rewards = [];
    BackgroundType? previousBackgroundType;

    public override TopPanel.State TopPanelState =>
        field ??= new() { ShowBackButton = true, OnBackButtonClicked = CustomClose, WindowTitle = InGameText.XMAS_ROULETTE };

    static BackgroundAudioController Music => AudioManager.Instance.BackgroundController;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        roulette.Enabled = true;
        roulette.Show(rewards);
        previousBackgroundType = Music.CurrentBackgroundState;
        Music.SetBackgroundState(BackgroundType.XmasRoulette);
        if (CurrencyManager.NeedMoreMoney(Roulette.BellPrice) == 0 && !App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022))
            TutorialManager.Instance.Step(TutorialStep.XmasRoulette2022, ignoreWindowCheck: true, ignoreReplayCheck: true);
    }

    public override void Close()
    {
        base.Close();
        // A lever that is let go while the window fades must not buy a spin.
        roulette.Enabled = false;
        if (previousBackgroundType is { } music) Music.SetBackgroundState(music);
        previousBackgroundType = null;
    }

    /// <summary>What was won just now may be won no more.</summary>
    public override void OnCloseHigherWindow() => roulette.Show(rewards);

    public void CustomClose()
    {
        if (!roulette.IsBusy) Close();
    }

    public override void OnBackButton()
    {
        if (!IsBackButtonLock) CustomClose();
    }

    /// <summary>The key works whenever the mouse would, also while the tutorial has raised the lever.</summary>
    public void Update()
    {
        if (App.Input.WentDown(Key.Down) && roulette.Arm.Object.IsInReach()) roulette.Arm.Pull();
    }

    protected internal override void Compose()
    {
        const float AxleLevel = -40;
        var prizes = CoreData.BasicServerConfig!.ServerGameConfig.XmasRoulette.Values;
        rewards = [.. prizes.Select(prize => CompositeResource.Parse(prize.XmasPrize))];
        this.AddScenery("xmas");
        var content = this.AddChild<Stage>("Stage").AddRect("Content").Stretch();
        content.AddHalo("Halo", Color.Hex("#4FD6C680")).Pin(At.Center, new(0, AxleLevel), new(1700));
        roulette = Roulette.AddTo(content).Pin(At.Center, new(0, AxleLevel));

        var purse = content.AddColumn("Purse", 16, new(32, 40, 32, 40)).OnPanel().Sized(width: 360).Pin(At.Center, new(-730, AxleLevel));
        purse.AddPicture("Heap", SpriteHelperUI.Instance.GetRewardSprite(CurrencyTypes.XMAS_BELL)!, 220);
        bellsTitle = purse.AddLabel("BellsTitle", "", Texts.Section);
        bells = purse.AddCurrencySlot("Bells");
        bells.SetButtonsState(false);
        purse.AddRect("Gap").Sized(0, 8);
        priceTitle = purse.AddLabel("PriceTitle", "", Texts.Section);
        price = purse.AddLabel("Price", "", Texts.Number with { Size = 60, Wraps = false });
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = content });
    }

    protected override void InitTextFields()
    {
        bellsTitle.Text = TextPresets.GetLocalization(InGameText.XMAS_ROULETTE_YOUR_BELLS);
        priceTitle.Text = TextPresets.GetLocalization(InGameText.XMAS_ROULETTE_PRICE);
        price.Text = Roulette.BellPrice.GetFormattedValue(IconAlignPosition.Left);
    }

    protected override void InitButtons() => UIManager.Instance.TopPanel
        .BindCurrencyView(bells, CurrencyManager.GetCurrency(CurrencyTypes.XMAS_BELL),
            owned => price.Style = price.Style with { Color = owned < Roulette.BellPrice.Price ? Colors.Bad : Colors.Reward })
        .AddTo(WindowActiveSubscriber);
}
