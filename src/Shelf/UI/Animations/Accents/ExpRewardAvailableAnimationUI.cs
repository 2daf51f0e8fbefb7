using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A reward that waits to be opened stands out, and wobbles and flashes now and then.</summary>
public sealed class ExpRewardAvailableAnimationUI(Graphic background, params Rect[] texts) : Component
{
    /// <summary>As good as endless, but it can be completed, which puts the size back.</summary>
    const int Cycles = 99999;

    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float DelayBetweenCycles { get; init; } = 1.5f;
    public float OnAvailableScale { get; init; } = 1.1f;
    public Vector2 BackgroundPunchSize { get; init; } = new(0.035f, 0.16f);
    public float BackgroundPunchDuration { get; init; } = 0.6f;
    public int BackgroundPunchVibrato { get; init; } = 4;
    public float BackgroundPunchElasticity { get; init; } = 0.2f;
    public Vector2 TextPunchSize { get; init; } = new(0.03f);
    public float TextPunchDuration { get; init; } = 0.35f;
    public int TextPunchVibrato { get; init; } = 4;
    public float TextPunchElasticity { get; init; } = 0.2f;
    public float TextPunchDelay { get; init; } = 0.55f;
    public float BackgroundToColorDuration { get; init; } = 0.05f;
    public float BackgroundToColorDelay { get; init; } = 0.05f;
    public Color BackgroundToColor { get; init; } = Colors.Reward;

    public Sequence DOItemAvailableAnimation()
    {
        var main = Container.Object;
        main.LocalScale = new(OnAvailableScale);
        var sequence = new Sequence()
            .Append(main.PunchScale(BackgroundPunchSize, BackgroundPunchDuration, BackgroundPunchVibrato, BackgroundPunchElasticity))
            .Insert(BackgroundToColorDelay,
                background.TweenColor(BackgroundToColor, BackgroundToColorDuration).Eased(Ease.Linear).Looped(2, yoyo: true));
        foreach (var text in texts.Where(text => text.Object.Active))
            sequence.Insert(TextPunchDelay, text.Object.PunchScale(TextPunchSize, TextPunchDuration, TextPunchVibrato, TextPunchElasticity));
        return sequence.AppendInterval(DelayBetweenCycles).Looped(Cycles).BoundTo(this).OnComplete(() => main.LocalScale = Vector2.One);
    }
}
