using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>How much there is of something: money, a time, cards that are left.</summary>
public sealed class CurrencySlot : Component
{
    const float SecondsForEach = 0.01f, MostSeconds = 1, SwellSeconds = 0.2f, SwellScale = 1.2f;

    readonly Image icon;
    readonly Label amount;
    readonly Rect? end;
    readonly CustomButton? plus;
    Tween? motion;

    /// <param name="end">Keeps the amount away from the edge while there is no plus.</param>
    public CurrencySlot(Image icon, Label amount, Rect? end = null, CustomButton? plus = null)
    {
        (this.icon, this.amount, this.end, this.plus) = (icon, amount, end, plus);
        SetButtonsState(true);
    }

    /// <summary>What flying rewards aim at.</summary>
    public Image Icon => icon;

    public string Amount { get => amount.Text; set => amount.Text = value; }

    /// <summary>The amount as a number, once it has one. The icon swells when it changes, and a larger one is counted up to.</summary>
    public int? FormattedCount
    {
        get;
        set
        {
            if (field == value || value is not { } next) return;
            var before = field;
            field = value;
            motion?.Kill(complete: true);
            if (before is not null && IsRunning) CountUp(before.Value, next);
            else Show(next);
        }
    }

    public void SetButtonsState(bool isActive)
    {
        if (plus is null) return;
        plus.Object.Active = isActive;
        end!.Object.Active = !isActive;
    }

    void CountUp(int from, int to) => motion = new Sequence()
        .Append(icon.Object.TweenScale(SwellScale, SwellSeconds).Eased(Ease.InQuad))
        .Join(Tween.Value(1f, 0, SwellSeconds, share => icon.Effects = new(Flash: share)))
        .Append(icon.Object.TweenScale(1, SwellSeconds).Eased(Ease.OutBack))
        .Join(Tween.Count(from, to, Math.Clamp((to - from) * SecondsForEach, 0, MostSeconds), Show).Eased(Ease.Linear))
        .InRealTime().BoundTo(this);

    void Show(int value) => Amount = value.ToString("N0", CultureInfo.InvariantCulture);
}
