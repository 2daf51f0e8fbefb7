using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What somebody says. It grows out of the view's middle, where its arrow points; a click only makes it bounce.</summary>
public sealed class BubbleSpeechViewUI : ViewUI
{
    const float Seconds = 0.3f;

    Bubble bubble = null!;
    Label header = null!;
    Growth growth = null!;

    public float OpenPrependInterval { get; init; }

    public void SetInfo(string header, string description)
    {
        this.header.Text = header;
        this.header.Object.Active = header != "";
        bubble.Text = description;
        bubble.Label.Object.Active = description != "";
    }

    protected internal override void Compose()
    {
        var mouth = this.AddRect("Mouth").Sized(0, 0);
        bubble = mouth.AddBubble("Bubble", "");
        bubble.Pin(At.Bottom, new(0, -bubble.Arrow.AnchoredPosition.Y)).Object.Add<Button>();
        header = bubble.AddLabel("Header", "", Texts.Section.Dark with { Wraps = false });
        header.Object.SiblingIndex = 0;
        growth = Object.Add(new Growth(OpenPrependInterval) { ContainerToAnimate = mouth });
    }

    protected override void InitButtons() => Listen(bubble.Get<Button>()!.Clicks, () => growth.Bounce());

    sealed class Growth(float delay) : UiViewAnimation
    {
        SceneObject Target => ContainerToAnimate.Object;

        public override void StartOpenAnimation() => Begin(0).AppendInterval(delay).Append(Grow()).OnComplete(RaiseOpenAnimation);

        public override void StartCloseAnimation() => Begin(1).Append(Shrink()).OnComplete(RaiseCloseAnimation);

        public void Bounce() => Begin(1).Append(Shrink()).Append(Grow());

        Tween Grow() => Target.TweenScale(1, Seconds).Eased(Ease.OutBack);

        Tween Shrink() => Target.TweenScale(0, Seconds).Eased(Ease.InBack);

        Sequence Begin(float scale)
        {
            Motion?.Kill();
            Target.LocalScale = new Vector2(scale);
            var sequence = new Sequence().InRealTime();
            Motion = sequence;
            return sequence;
        }
    }
}
