using R3;

namespace Dunetrekka.Game;

/// <summary>A switch or, without knob and captions, a checkbox: every click on its button turns it on or off.</summary>
public sealed class SwitcherUI(CustomButton button, Image onImage, Image offImage) : Component
{
    Sequence? motion;

    /// <summary>Raised on every change, by the player or not, while <see cref="IsOn"/> still tells the old state.</summary>
    public event Action<bool>? ChangeStatusEvent;

    /// <summary>Pinned to the left end, from where it slides to the right one.</summary>
    public Rect? Knob { get; init; }

    public Label? OnCaption { get; init; }
    public Label? OffCaption { get; init; }
    public float SwitchAnimTime { get; init; } = 0.2f;

    public bool IsOn { get; private set; }

    /// <summary>Takes a state at once and silently; another state than the present one is a change like any other.</summary>
    public void Initialize(bool defaultStatus)
    {
        if (defaultStatus == IsOn) Show(IsOn);
        else ChangeStatus(defaultStatus, withAnimation: false);
    }

    /// <summary>Takes a state, and only then begins to tell of changes.</summary>
    public IDisposable Connect(bool isOn, Action<bool> changed)
    {
        Initialize(isOn);
        ChangeStatusEvent += changed;
        return Disposable.Create(() => ChangeStatusEvent -= changed);
    }

    public void ChangeStatus(bool newStatus, bool withAnimation)
    {
        if (withAnimation) Slide(newStatus);
        else Show(newStatus);
        ChangeStatusEvent?.Invoke(newStatus);
        IsOn = newStatus;
        if (withAnimation) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.SwitchClick);
    }

    protected override void OnEnabled()
    {
        OnCaption?.Text = TextPresets.GetLocalization(InGameText.ON);
        OffCaption?.Text = TextPresets.GetLocalization(InGameText.OFF);
        button.Clicked += Flip;
    }

    protected override void OnDisabled() => button.Clicked -= Flip;

    void Flip() => ChangeStatus(!IsOn, withAnimation: true);

    void Slide(bool isOn)
    {
        motion?.Kill();
        motion = new Sequence().InRealTime().OnComplete(() => Show(isOn));
        Fade(onImage, isOn);
        Fade(OnCaption, isOn);
        Fade(offImage, !isOn);
        Fade(OffCaption, !isOn);
        if (Knob is not null) motion.Join(Knob.TweenAnchoredX(KnobX(isOn), SwitchAnimTime));

        void Fade(Graphic? graphic, bool isShown)
        {
            if (graphic is null) return;
            graphic.Object.Active = true;
            motion.Join(graphic.TweenAlpha(isShown ? 1 : 0, SwitchAnimTime));
        }
    }

    void Show(bool isOn)
    {
        motion?.Kill();
        onImage.Color = ColorOf(isOn);
        offImage.Color = ColorOf(!isOn);
        Knob?.AnchoredPosition = Knob.AnchoredPosition with { X = KnobX(isOn) };
        ShowCaption(OnCaption, isOn);
        ShowCaption(OffCaption, !isOn);
    }

    float KnobX(bool isOn) => isOn ? button.Object.Rect!.Width - Knob!.Width : 0;

    static void ShowCaption(Label? caption, bool isShown)
    {
        if (caption is not null)
        {
            caption.Object.Active = isShown;
            caption.Color = ColorOf(isShown);
        }
    }

    static Color ColorOf(bool isShown) => isShown ? ColorPresets.NORMAL : ColorPresets.TRANSPARENT;
}
