namespace Dunetrekka.Game;

/// <summary>Counts up while the icon springs back; a smaller number is there at once.</summary>
public sealed class CurrencySlotCoinsAnimationUI(UIMaterialPropertyHandler flash) : BaseCurrencySlotAnimationUI(flash)
{
    public const float DeltaCap = 100, DurationCap = 1;

    public float GetDuration(int delta) => DurationCap * Math.Clamp(delta / DeltaCap, 0, 1);

    /// <summary>The goal is written first, so that a counter that rings does so at once.</summary>
    protected override void InitialCallback()
    {
        base.InitialCallback();
        if (Config.FromValue is { } from) Setter(from);
    }

    protected override Tween GetIconPunchSequence()
    {
        var (from, to) = (Config.FromValue ?? Config.ToValue, Config.ToValue);
        return new Sequence().Append(base.GetIconPunchSequence()).Join(Tween.Count(from, to, GetDuration(to - from), Setter));
    }
}
