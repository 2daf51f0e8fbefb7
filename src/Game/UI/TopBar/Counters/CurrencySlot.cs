using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The counter of a currency. It counts up to a new number, and explains the currency in a bubble.</summary>
public class CurrencySlot(Image icon, Label label) : Component
{
    public const string TIP_TEXT_FORMAT = "BUBBLE_CURRENCY_{0}";

    /// <summary>A swarm of icons lands within a few frames.</summary>
    const float LeastSecondsBetweenRings = 0.05f;

    Sequence? sequence;
    int shown, goal;
    double rungAt = double.NegativeInfinity;
    bool isSetUp, areButtonsActive = true;

    public required Image Background { get; init; }

    public BaseCurrencySlotAnimationUI? CurrencySlotAnimation { get; init; }

    /// <summary>What opens the bubble.</summary>
    public CurrencySlotButtons? Buttons { get; init; }

    public UITipAnchorComponent? Tip { get; init; }

    public Group CanvasGroup => Object.GetOrAdd<Group>();

    public Rect ViewContainer => Object.Rect!;

    public CurrencyTypes CurrencyType { get; set; }

    /// <summary>What flying rewards aim at.</summary>
    public Rect CurrencyIcon => icon.Rect;

    /// <summary>The middle of the icon on the screen.</summary>
    public Vector2 CurrencyIconPosition => icon.Rect.WorldCenter;

    public Vector2 CurrencyIconSize => icon.Rect.Size;

    /// <summary>None: what accrues comes as a flight, and the counter needs no time to get ready for it.</summary>
    public CurrencyAccrualParticlesControllerUI? AccrualParticleController => null;

    public float AnimationPrewarmTime => 0;

    /// <summary>The number that is shown. A new one is counted to, in real time, after the count before has jumped to its end.</summary>
    public int FormattedCount
    {
        get => shown;
        set
        {
            if (sequence is { IsActive: true } && value == goal) return;
            sequence?.Kill(complete: true);
            if (value == shown) return;
            goal = value;
            sequence = isSetUp && IsRunning ? GetAnimationForCurrencySlot(value)?.InRealTime() : null;
            if (sequence is null) SetCurrencyValue(value);
        }
    }

    /// <summary>Shows a currency and its shown balance, at once and silently.</summary>
    /// <param name="isUseAudio">Whether it rings by itself while it counts up.</param>
    public void Setup(Currency model, bool isUseAudio)
    {
        sequence?.Kill();
        if (model.CurrencyType != CurrencyType) Tip?.Close(force: true);
        CurrencyType = model.CurrencyType;
        isSetUp = true;
        SetCurrencyValue(model.BarBalanceItem.Price);
        SetCurrencyIcon(CurrencyType);
        SetButtonsState(areButtonsActive);
        CurrencySlotAnimation?.Setup(model, isUseAudio ? SetCurrencyValueWithAudio : SetCurrencyValue);
    }

    public void SetCurrencyIcon(CurrencyTypes type) => icon.Sprite = SpriteHelperUI.Instance.GetCurrencyImage(type);

    /// <summary>Switches the buttons on or off. Without them the counter has no "+" and opens no bubble.</summary>
    public void SetButtonsState(bool isActive)
    {
        areButtonsActive = isActive;
        Buttons?.Show(isActive, hasPlus: CurrencyType is CurrencyTypes.COINS or CurrencyTypes.CRYSTALS);
        if (!isActive) Tip?.Close();
    }

    public void SetTipAnchor(UITip.TipAnchor anchor) => Tip?.TipAnchor = anchor;

    public void ShowOrHideTip() => Tip?.RotateStates(TipText());

    /// <summary>Opens the counter's bubble; false when it has none.</summary>
    public bool TryShowTip()
    {
        Tip?.Show(TipText());
        return Tip is not null;
    }

    /// <summary>Does nothing; see <see cref="AccrualParticleController"/>.</summary>
    public void PlayAddCurrencyAnimation(bool fromAccrualParticleSystem) { }

    /// <summary>The way from the shown number to another; none without an animation.</summary>
    public Sequence? GetAnimationForCurrencySlot(int value)
    {
        if (CurrencySlotAnimation is not { } animation) return null;
        if (CurrencyType == CurrencyTypes.STARS)
        {
            var (min, max) = TopBarStarRoadButtonUI.StageOf(shown);
            animation.SetupAnimation(CurrencySlotAnimationConfig.GetStarSlotConfig(shown, value, min, max));
        }
        else animation.SetupAnimation(CurrencySlotAnimationConfig.GetCoinsSlotConfig(shown, value));
        return animation.GetAnimationSequence();
    }

    public virtual void SetCurrencyValueWithAudio(int value)
    {
        PlayCurrencyCollectAudio(value);
        SetCurrencyValue(value);
    }

    /// <summary>Rings for more than is shown, but never over the bare race screen.</summary>
    public virtual void PlayCurrencyCollectAudio(int value)
    {
        if (value <= shown || App.Time.RealNow - rungAt < LeastSecondsBetweenRings) return;
        if (UIManager.Instance is { HasOpenWindow: false } ui && ui.IsScreenOpen(UiScreens.Race)) return;
        rungAt = App.Time.RealNow;
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.UICoinCollectStart);
    }

    public virtual void SetCurrencyValue(int value)
    {
        shown = value;
        label.Text = TextFormatter.FormatNumber(value);
    }

    protected override void OnCreated()
    {
        Buttons?.Clicked += ShowOrHideTip;
        CurrencySlotAnimation?.SetInitialValues();
    }

    string TipText() => TextPresets.GetLocalization(string.Format(TIP_TEXT_FORMAT, CurrencyType));
}
