using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The cards that the player has of a part, against those that its next level takes. While it is full, a shine runs over
/// it and an arrow hops. A maximum of 0 or less means a part at its top level.
/// </summary>
public sealed class CardSliderAnimationUI(
    CustomSliderUI slider, TextFieldAnimationUI text, RunningShineAnimationUI shine, UpgradeArrowAnimationUI arrow)
    : AnimatedSliderWithText(slider, text)
{
    /// <summary>As good as endless, but with an end to jump to.</summary>
    const int IdleLoops = 99999;

    const float BumpScale = 1.05f, BumpSeconds = 0.05f, AfterglowSeconds = 0.125f;

    Sequence? runningShine, idleArrow;
    bool isFull;

    public Image? CardIcon { get; init; }
    public Label? Header { get; init; }

    /// <summary>In the shop there is no arrow, and the card icon hides while the bar is full.</summary>
    public bool IsShop { get; init; }

    /// <summary>Whether the header also shows while the bar isn't full.</summary>
    public bool ShowDefaultHeader { get; init; }

    public Color SliderDefaultColor { get; init; } = Color.Hex("#3F8CFF");
    public Color SliderFullColor { get; init; } = Color.Hex("#BCF654");
    public Color SliderShineColor { get; init; } = Color.White;
    public Color SliderMaxColor { get; init; } = Color.Hex("#FFD23A");
    public Color HeaderUpgradeAvailableColor { get; init; } = Colors.Good;
    public Color HeaderDefaultColor { get; init; } = Colors.Text;
    public Vector2 OnDecreaseFillImageMaxScale { get; init; } = new(1.1f, 1.2f);
    public float DecreaseScaleTime { get; init; } = 0.3f;

    public Group CanvasGroup => Object.GetOrAdd<Group>();

    protected override string FormattedProgressText => TextPresets.GetLocalization(InGameText.PROGRESS_FORMAT);

    protected override string FormattedFullProgressText => TextPresets.GetLocalization(InGameText.MAX);

    Image Fill => Slider.FillRect;

    public override void SetValue(int currentValue, int maxValue)
    {
        base.SetValue(currentValue, maxValue);
        Slider.Object.LocalScale = Slider.Track.Object.LocalScale = Vector2.One;
        SetIsFullState(maxValue > 0 && currentValue >= maxValue, maxValue <= 0);
    }

    public void SetValue(int currentValue, int maxValue, RarityType rarity)
    {
        SetValue(currentValue, maxValue);
        CardIcon?.Sprite = SpriteHelperUI.Instance.GetSpriteSliderCardRarity(rarity);
    }

    public override Sequence SetAnimatedValue(int currentValue, int addingValue, int maxValue)
    {
        var change = NewChange();
        var endsFull = maxValue > 0 && currentValue + addingValue >= maxValue;
        if (endsFull && currentValue < maxValue) return FillUp(change, currentValue, addingValue, maxValue);
        if (!endsFull && addingValue < 0 && maxValue > 0) return Spend(change, currentValue, addingValue, maxValue);
        return change.Append(() => SetIsFullState(endsFull, maxValue <= 0)).Append(Count(currentValue, addingValue, maxValue));
    }

    public void SetIsFullState(bool isFull, bool isMax)
    {
        if (isFull) EnableOnSliderFullEffects();
        else
        {
            DisableOnSliderFullEffects(isSliderDecrease: false);
            Fill.Color = SliderDefaultColor;
        }
        if (!isMax) return;
        Fill.Color = SliderMaxColor;
        Header?.Object.Active = false;
    }

    public void EnableOnSliderFullEffects()
    {
        Fill.Color = SliderFullColor;
        ShowFullness(true);
        ShowHeader(true, HeaderUpgradeAvailableColor);
        Header?.Text = TextPresets.GetLocalization(InGameText.REWARD_UPGRADE_AVAILABLE);
        if (IsRunning) StartIdleAnimations();
    }

    /// <param name="isSliderDecrease">The loops only stand still, for the flash of spending to end them.</param>
    public void DisableOnSliderFullEffects(bool isSliderDecrease)
    {
        if (isSliderDecrease)
        {
            runningShine?.Pause();
            idleArrow?.Pause();
        }
        else StopAllIdleAnimations();
        ShowFullness(false);
        ShowHeader(ShowDefaultHeader, HeaderDefaultColor);
        Header?.Text = TextPresets.GetLocalization(InGameText.REWARD_YOUR_CURRENCY, TextPresets.GetLocalization(InGameText.FREE_CARDS_COUNT));
    }

    public void StopAllIdleAnimations()
    {
        runningShine?.Kill(complete: true);
        idleArrow?.Kill(complete: true);
    }

    /// <summary>Fades the header out and in again with another text.</summary>
    public Sequence GetTextAnimation(float fadeDuration, string newText) => Header is not { } header ? new() : new Sequence()
        .Append(header.TweenAlpha(0, fadeDuration))
        .Append(() => header.Text = newText)
        .Append(header.TweenAlpha(1, fadeDuration));

    public Sequence GetFade(float start, float finish, float duration) =>
        new Sequence().Append(CanvasGroup.TweenAlpha(finish, duration).From(start));

    /// <summary>Appears higher than it stands by <paramref name="start"/>, and moves to the height <paramref name="finish"/>.</summary>
    public Sequence GetAnchorJumpYSequence(float start, float finish, float duration) => new Sequence()
        .Append(() =>
        {
            Object.Rect!.AnchoredPosition += new Vector2(0, start);
            Object.Active = true;
        })
        .Append(Object.Rect!.TweenAnchoredY(finish, duration));

    protected override void OnEnabled()
    {
        if (isFull) StartIdleAnimations();
    }

    protected override void OnDisabled() => StopAllIdleAnimations();

    /// <summary>Two counts that share the time, with a bump at the maximum between them.</summary>
    Sequence FillUp(Sequence change, int currentValue, int addingValue, int maxValue)
    {
        var toMax = maxValue - currentValue;
        change.Append(() => SetIsFullState(false, false))
            .Append(CountInShare(currentValue, toMax))
            .Append(Slider.Object.TweenScale(BumpScale, BumpSeconds).Looped(2, yoyo: true))
            .Append(EnableOnSliderFullEffects);
        return addingValue > toMax ? change.Append(CountInShare(maxValue, addingValue - toMax)) : change;

        Sequence CountInShare(int from, int by)
        {
            var count = Count(from, by, maxValue);
            count.Speed = addingValue / (float)by;
            return count;
        }
    }

    Sequence Spend(Sequence change, int currentValue, int addingValue, int maxValue)
    {
        var half = DecreaseScaleTime / 2;
        return change.Append(() => DisableOnSliderFullEffects(isSliderDecrease: true))
            .Append(Fill.TweenColor(Color.White, half))
            .Append(StopAllIdleAnimations)
            .Append(Fill.TweenColor(SliderDefaultColor, half))
            .Insert(0, Slider.Track.Object.TweenScale(OnDecreaseFillImageMaxScale, half).Looped(2, yoyo: true))
            .Append(Count(currentValue, addingValue, maxValue))
            .Append(Fill.TweenColor(SliderShineColor, AfterglowSeconds))
            .Append(Fill.TweenColor(SliderDefaultColor, AfterglowSeconds));
    }

    void ShowFullness(bool isFull)
    {
        this.isFull = shine.Object.Active = isFull;
        arrow.Object.Active = isFull && !IsShop;
        CardIcon?.Object.Active = !(isFull && IsShop);
    }

    void ShowHeader(bool isShown, Color color)
    {
        if (Header is not null)
        {
            Header.Object.Active = isShown;
            Header.Color = color;
        }
    }

    void StartIdleAnimations()
    {
        if (runningShine is not { IsPlaying: true })
        {
            runningShine?.Kill();
            runningShine = shine.GetRunningShineAnimation().Looped(IdleLoops);
        }
        if (IsShop || idleArrow is { IsPlaying: true }) return;
        idleArrow?.Kill(complete: true);
        idleArrow = arrow.GetArrowPointerAnimation().Looped(IdleLoops);
    }
}

/// <summary>When a card slider has a line of text above it.</summary>
public enum CardSliderHeader { None, WhenFull, Always }
