using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Two layers of glow behind a reward, which flare up, fade and may settle into a slow pulse.</summary>
public sealed class BackgroundShineAnimationUI(Image bottom, Image top) : BaseWindowElementAnimationUI
{
    const float LightUpSeconds = 0.025f, ColorLead = 0.1f;

    Sequence? idle;

    public float ToMaxTime { get; init; } = 0.3f;
    public float IdleCycleTime { get; init; } = 1.5f;
    public float BottomMaxScale { get; init; } = 1.8f;
    public float TopMaxScale { get; init; } = 1.4f;
    public Color BottomMaxColor { get; init; } = Colors.Warning;
    public Color TopMaxColor { get; init; } = Color.White;
    public Color BottomDefaultColor { get; init; } = Colors.Primary.WithAlpha(0.5f);
    public Color TopDefaultColor { get; init; } = Colors.Reward.WithAlpha(0.5f);
    public Color BottomIdleColor { get; init; } = Colors.Warning.WithAlpha(0.8f);
    public Color TopIdleColor { get; init; } = Colors.Text.WithAlpha(0.8f);

    public override Sequence GetAnimationSequence() => GetAnimationSequence(isIdleEnding: true, isAnimToDefault: true);

    /// <param name="isIdleEnding">Ends with one pass of the pulse.</param>
    /// <param name="isAnimToDefault">Comes back to its usual size and colours after it has faded.</param>
    public Sequence GetAnimationSequence(bool isIdleEnding, bool isAnimToDefault)
    {
        idle?.Kill();
        var flare = NewSequence();
        var half = ToMaxTime / 2;
        AddLayer(bottom, BottomDefaultColor, BottomMaxColor, BottomMaxScale, half);
        AddLayer(top, TopDefaultColor, TopMaxColor, TopMaxScale, 2 * half);
        return isIdleEnding ? flare.Append(GetIdleLoopAnim()) : flare;

        void AddLayer(Image layer, Color usual, Color brightest, float largest, float comesBackAfter)
        {
            flare.Insert(0, layer.TweenColor(usual, LightUpSeconds))
                .Insert(LightUpSeconds, layer.Object.TweenScale(largest, ToMaxTime))
                .Insert(LightUpSeconds, layer.TweenColor(brightest, ToMaxTime - ColorLead))
                .Insert(LightUpSeconds + ToMaxTime - ColorLead, layer.TweenAlpha(0, half).Eased(Ease.OutQuad));
            if (!isAnimToDefault) return;
            flare.Insert(LightUpSeconds + ToMaxTime, layer.Object.TweenScale(1, ToMaxTime))
                .Insert(LightUpSeconds + ToMaxTime + comesBackAfter, layer.TweenColor(usual, half).Eased(Ease.InQuad));
        }
    }

    public Sequence GetIdleLoopAnim() => new Sequence()
        .Append(Tween.Value(BottomDefaultColor, BottomIdleColor, IdleCycleTime, color => bottom.Color = color))
        .Join(Tween.Value(TopDefaultColor, TopIdleColor, IdleCycleTime, color => top.Color = color))
        .OnStart(() => bottom.Object.LocalScale = top.Object.LocalScale = Vector2.One)
        .Looped(yoyo: true).BoundTo(this);

    public void PlayIdleLoopAnim()
    {
        idle?.Kill();
        idle = GetIdleLoopAnim();
    }

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        bottom.Color = top.Color = Color.Clear;
    }

    protected override void OnDisabled() => idle?.Kill();
}
