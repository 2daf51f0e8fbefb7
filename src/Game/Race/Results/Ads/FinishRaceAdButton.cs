using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Offers the race's coins once more for an ad, and pulses while it waits.</summary>
public sealed class FinishRaceAdButton(CustomButton button, Rect coinIcon, ScaleAndBlinkLoopImageAnimation idleAnimation) : Component
{
    const float AppearSeconds = 0.2f, SoundAhead = 0.2f, RestSeconds = 0.5f;

    Sequence? idle;

    public bool Interactable
    {
        get => button.Interactable;
        set
        {
            button.Interactable = value;
            if (!value) StopIdle();
        }
    }

    /// <param name="onClick">Gets the size of the coin and its place on the screen.</param>
    public IDisposable Setup(int coins, Action<Vector2, Vector2> onClick)
    {
        button.Text = $"+{coins}";
        return button.Clicks.Subscribe(_ => onClick(coinIcon.Size, coinIcon.WorldCenter));
    }

    public void WriteAnimation(Sequence s)
    {
        var stopSound = s.InsertSound(s.Duration - SoundAhead, AudioClipsEnum.UIFinishScreenAppearADButton);
        s.Append(this.Appear(0, AppearSeconds)).AppendInterval(RestSeconds).Append(() =>
        {
            stopSound();
            idleAnimation.ResetAnimationValue();
            idle = idleAnimation.GetLoopAnimation();
        });
    }

    internal static FinishRaceAdButton AddTo(Component parent)
    {
        var button = parent.AddButton("Double", ButtonColor.Secondary).AsWary().WithIcon("ad", 64).WithText("", Texts.Button with { Size = 48 });
        var coin = button.AddSymbol(Art.Icon("coin"), 56);
        var blink = button.Body.AddImage("Blink", button.Face, SpriteFit.Sliced).IgnoringLayout().Stretch().Colored(Color.White.WithAlpha(0));
        blink.Effects = new(Flash: 1);
        return button.Object.Add(new FinishRaceAdButton(button, coin.Rect, button.Object.Add(new ScaleAndBlinkLoopImageAnimation(blink))));
    }

    protected override void OnDisabled() => StopIdle();

    void StopIdle()
    {
        idle?.Kill();
        idle = null;
    }
}
