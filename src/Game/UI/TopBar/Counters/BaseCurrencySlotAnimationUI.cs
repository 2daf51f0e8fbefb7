namespace Dunetrekka.Game;

/// <summary>How a counter takes a new number: its icon flashes and swells, and springs back.</summary>
/// <param name="flash">Drives the flash of the icon that it lies on.</param>
public class BaseCurrencySlotAnimationUI(UIMaterialPropertyHandler flash) : BaseWindowElementAnimationUI
{
    Sequence? sequence;

    public event Action? Completed;

    public float IconScale { get; init; } = 1.2f;
    public float IconScaleDuration { get; init; } = 0.2f;
    public Ease IconScaleEase { get; init; } = Ease.InQuad;
    public float IconPunchDuration { get; init; } = 0.2f;
    public Ease IconPunchEase { get; init; } = Ease.OutBack;

    public bool IsPlaying => sequence is { IsPlaying: true };

    protected CurrencySlotAnimationConfig Config { get; private set; }

    /// <summary>Writes a number into the counter.</summary>
    protected Action<int> Setter { get; private set; } = static _ => { };

    public virtual void Setup(Currency currency, Action<int> setter) => Setter = setter;

    public void SetupAnimation(CurrencySlotAnimationConfig config) => Config = config;

    public override Sequence GetAnimationSequence() => sequence = NewSequence()
        .OnStart(InitialCallback)
        .Append(GetIconScaleSequence())
        .Append(GetIconPunchSequence())
        .OnComplete(() => Completed?.Invoke())
        .OnKill(ResetAnimation);

    public void PlaySequence() => GetAnimationSequence().Play();

    public virtual void ResetAnimation()
    {
        ScaleIcon(1);
        flash.SetFloat(0);
    }

    protected virtual void InitialCallback() => Setter(Config.ToValue);

    protected virtual Tween GetIconScaleSequence() => Tween.Value(0f, 1, IconScaleDuration, share =>
    {
        ScaleIcon(float.Lerp(1, IconScale, share));
        flash.SetFloat(1 - share);
    }).Eased(IconScaleEase);

    protected virtual Tween GetIconPunchSequence() => Tween.Value(IconScale, 1, IconPunchDuration, ScaleIcon).Eased(IconPunchEase);

    void ScaleIcon(float scale) => flash.Object.LocalScale = new(scale);
}
