using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A short message that pops up where the player has touched something, drifts upwards and fades.</summary>
public sealed class TooltipUI : Component
{
    const float Way = 18, PopSeconds = 0.1f, ShortestMoveSeconds = 1.5f, SecondsForLetter = 0.05f, FadeSeconds = 0.8f;

    /// <summary>From this share of the screen's height on the message hangs below its point.</summary>
    const float HighUp = 0.8f;

    Bubble bubble = null!;
    Group group = null!;
    Tween? motion;

    /// <param name="overridePosition">The point on the screen that the message is about; without one it stands in the middle.</param>
    public void Show(string text, Vector2? overridePosition = null)
    {
        motion?.Kill();
        Object.Active = true;
        group.Alpha = 1;
        Object.LocalScale = Vector2.One;
        Object.Position = overridePosition ?? App.Screen.Size / 2;
        bubble.Text = text;
        bubble.Arrow.Object.Active = overridePosition is not null;
        bubble.PutArrow(Object.Position.Y < App.Screen.Size.Y * HighUp ? Edge.Bottom : Edge.Top);
        bubble.PointAt(Object.Position);

        var moveSeconds = Math.Max(ShortestMoveSeconds, text.Length * SecondsForLetter);
        Object.LocalScale = Vector2.Zero;
        motion = new Sequence()
            .Join(Object.TweenLocalPositionBy(new(0, Way), moveSeconds).Eased(Ease.Linear))
            .Join(Object.TweenScale(1, PopSeconds))
            .Insert(moveSeconds, group.TweenAlpha(0, FadeSeconds))
            .InRealTime().OnComplete(Close);
    }

    public void Close() => Object.Active = false;

    protected override void OnCreated()
    {
        group = Object.Add(new Group { CatchesPointer = false });
        bubble = this.AddBubble("Bubble", "");
    }
}
