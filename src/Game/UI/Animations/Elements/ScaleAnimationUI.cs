using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Goes from one scale to another after a delay, once or in a loop.</summary>
public sealed class ScaleAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; set; }

    public float ScaleTime { get; set; } = 0.4f;
    public Ease ScaleEase { get; set; } = Ease.Linear;
    public Vector2 StartScale { get; set; }
    public Vector2 FinalScale { get; set; } = Vector2.One;
    public float DelayTime { get; init; }

    /// <summary>0 and 1 play once, −1 without end.</summary>
    public int Loops { get; init; }

    public bool IsYoyo { get; init; }

    public void Setup(Rect target, float time, Vector2 from, Vector2 to, Ease ease)
    {
        Container = target;
        ScaleTime = time;
        StartScale = from;
        FinalScale = to;
        ScaleEase = ease;
    }

    public override Sequence GetAnimationSequence() => NewSequence()
        .AppendInterval(DelayTime)
        .Append(Container.Object.TweenScale(FinalScale, ScaleTime).Eased(ScaleEase))
        .Looped(Loops, IsYoyo);

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        Container.Object.LocalScale = StartScale;
    }
}
