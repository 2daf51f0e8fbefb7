using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The lever of the wheel. While it waits for a pull, it twitches and a light runs down beside it.</summary>
public sealed class RouletteArm(Slider slider, SliderGrip grip, Image shine) : Component, IPointerDown, IPointerUp
{
    public const float GO_TRIGGER = 0.5f;

    const float ShineStep = 37.778f, Twitch = 0.1f, TwitchSeconds = 0.15f, FullWaySeconds = 0.2f;

    Tween? swing, shineTween, armJumpingTween;
    bool isPulled;

    /// <summary>Raised when the lever is let go after a pull that counts.</summary>
    public event Action? Go;

    public bool Interactable
    {
        get => grip.Interactable;
        set
        {
            grip.Interactable = shine.Enabled = value;
            if (value)
            {
                shineTween?.Restart();
                armJumpingTween?.Restart();
            }
            else armJumpingTween?.Pause();
        }
    }

    public static RouletteArm AddTo(Component parent)
    {
        const float Way = 560, HoverScale = 1.08f;
        var plate = parent.AddRoulettePiece("lever_plate");
        plate.CatchesPointer = true;
        var lamps = plate.AddChild<ClipArea>("Lamps").Stretch(new(0, 2 * ShineStep, 0, 2 * ShineStep));
        var shine = lamps.AddRoulettePiece("lever_shine").Pin(At.Top);
        shine.Rect.Pivot = At.Bottom;
        var track = plate.AddRect("Track").Pin(At.Center, default, new(0, Way));
        var rod = track.AddRoulettePiece("lever_rod");
        var knob = track.AddRoulettePiece("lever_knob");
        knob.CatchesPointer = true;

        var slider = plate.Object.Add(new Slider { Direction = SliderDirection.Down, Handle = knob.Rect });
        slider.ValueChanged += StretchRod;
        StretchRod(0);
        // A click is no pull: who goes on clicking after a prize must not buy the next spin.
        var grip = plate.Object.Add(
            new SliderGrip { JumpsToPointer = false, Tinted = { knob }, Colors = new() { Disabled = new(0.7f, 0.7f, 0.75f) } });
        grip.State.Subscribe(state => knob.Object.LocalScale = new(state is ControlState.Highlighted or ControlState.Pressed ? HoverScale : 1));
        return plate.Object.Add(new RouletteArm(slider, grip, shine));

        void StretchRod(float pull) => rod.Rect.Set(At.Center, At.Center, At.Center, new(0, Way * (0.5f - pull) / 2),
            new Vector2(rod.Rect.Width, Way * Math.Abs(0.5f - pull)));
    }

    public Tween SetNormalizedValue(float value, float time) =>
        Tween.To(() => slider.NormalizedValue, pull => slider.NormalizedValue = pull, value, time).InRealTime().BoundTo(this);

    /// <summary>Goes all the way down and lets go, as a hand would.</summary>
    public void Pull()
    {
        if (!Interactable || isPulled) return;
        Grab();
        swing = SetNormalizedValue(1, FullWaySeconds).OnComplete(() => Release(isMeant: true));
    }

    public void OnPointerDown(PointerEvent news)
    {
        if (news.IsPrimary && !news.IsStray) Grab();
    }

    public void OnPointerUp(PointerEvent news)
    {
        if (news.IsPrimary) Release(isMeant: !news.WasInterrupted);
    }

    protected override void OnEnabled()
    {
        slider.NormalizedValue = 0;
        shine.Rect.AnchoredPosition = Vector2.Zero;
        isPulled = false;
        var way = shine.Rect.Height + shine.Object.Parent!.Rect!.Height;
        shineTween = new Sequence().AppendInterval(1)
            .Append(Tween.Value(0, -way, 1, y => shine.Rect.AnchoredPosition = new(0, MathF.Floor(y / ShineStep) * ShineStep)))
            .Looped().InRealTime();
        armJumpingTween = new Sequence().AppendInterval(1)
            .Append(Tween.Value(0, Twitch, TwitchSeconds, pull => slider.NormalizedValue = pull))
            .Append(Tween.Value(Twitch, 0, TwitchSeconds, pull => slider.NormalizedValue = pull))
            .Looped().InRealTime();
    }

    protected override void OnDisabled()
    {
        swing?.Kill();
        shineTween?.Kill();
        armJumpingTween?.Kill();
    }

    void Grab()
    {
        swing?.Kill();
        armJumpingTween?.Pause();
        isPulled = Interactable;
        if (isPulled) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.RouletteVzvod);
    }

    void Release(bool isMeant)
    {
        // A hand that took hold during a spin may let go behind its reward.
        if (isMeant && isPulled && slider.NormalizedValue >= GO_TRIGGER) Go?.Invoke();
        if (isPulled) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.RouletteOtskok);
        isPulled = false;
        swing = SetNormalizedValue(0, slider.NormalizedValue * FullWaySeconds).OnComplete(() =>
        {
            if (Interactable) armJumpingTween?.Restart();
        });
    }
}
