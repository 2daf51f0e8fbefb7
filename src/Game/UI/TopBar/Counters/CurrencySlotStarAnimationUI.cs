namespace Dunetrekka.Game;

/// <summary>New stars run into the bar of the star road, under a shine that shrinks away.</summary>
public sealed class CurrencySlotStarAnimationUI(UIMaterialPropertyHandler flash, CustomSliderUI bar, Rect shine)
    : BaseCurrencySlotAnimationUI(flash)
{
    public float ShineDuration { get; init; } = 0.5f;
    public Ease ShineEase { get; init; } = Ease.InQuad;

    public override void Setup(Currency currency, Action<int> setter)
    {
        base.Setup(currency, setter);
        var stars = currency.BarBalanceItem.Price;
        (bar.MinValue, bar.MaxValue) = TopBarStarRoadButtonUI.StageOf(stars);
        bar.Value = stars;
    }

    /// <summary>Shows one star more than the player has, on the top bar.</summary>
    public void PlayStarSequence() => UIManager.Instance.TopPanel.GetCurrencySlotPosition(CurrencyTypes.STARS)
        ?.GetAnimationForCurrencySlot(CurrencyManager.GetCurrency(CurrencyTypes.STARS).Balance.CurrentValue + 1)?.InRealTime().Play();

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Shine(0);
    }

    protected override void InitialCallback()
    {
        base.InitialCallback();
        (bar.MinValue, bar.MaxValue) = (Config.MinValue ?? bar.MinValue, Config.MaxValue ?? bar.MaxValue);
        if (Config.FromValue is not { } from) return;
        bar.Value = from;
        Setter(from);
    }

    protected override Tween GetIconPunchSequence()
    {
        var (from, to) = (Config.FromValue ?? Config.ToValue, Config.ToValue);
        var gained = to <= from ? 0 : to > Config.MaxValue ? 1 : to - from;
        return new Sequence()
            .OnStart(() =>
            {
                bar.Value = to;
                Setter(to);
                Shine(gained);
            })
            .Append(base.GetIconPunchSequence())
            .Join(shine.TweenWidth(0, ShineDuration).Eased(ShineEase));
    }

    void Shine(int stars) => CustomSliderUIHelper.SnapToValue(bar, shine, stars);
}
