namespace Dunetrekka.Game;

/// <summary>
/// Lights up under the pointer and clicks, audibly, on release. Its body holds texts and icons side by side, which
/// <see cref="ButtonContent"/> puts in.
/// </summary>
public class CustomButton : Button
{
    const float HoverGrowth = 1.05f, DisabledIconAlpha = 0.45f;

    readonly List<Image> icons = [];
    readonly List<(Label Label, TextStyle? Own)> texts = [];

    public delegate void OnPointerDownDelegate(PointerEvent news);

    /// <summary>Raised on every press, also while the button is disabled.</summary>
    public event OnPointerDownDelegate? OnPointerDownEvt;

    /// <summary>None for a button whose owner makes a sound of its own.</summary>
    public AudioClipsEnum? OnClickAudioEffect { get; set; } = AudioClipsEnum.BaseClick;

    /// <summary>All that is seen of the button; what the pointer hits stays as it is when the body moves.</summary>
    public Stack Body { get; init; } = null!;

    public Image? Ring { get; init; }

    public Sprite Face { get; set => Set(ref field, value); } = null!;

    /// <summary>The face while disabled; without one the usual face turns grey.</summary>
    public Sprite? DisabledFace { get; init; }

    /// <summary>The style of all texts that have none of their own.</summary>
    public TextStyle TextStyle { get; set => Set(ref field, value); } = Texts.Button;

    /// <summary>The first of the button's pictures.</summary>
    public Sprite? Icon { get => icons[0].Sprite; set => icons[0].Sprite = value; }

    /// <summary>The first of the button's texts.</summary>
    public string Text
    {
        get => texts.Count == 0 ? "" : texts[0].Label.Text;
        set
        {
            if (texts.Count == 0) AddText(value);
            else texts[0].Label.Text = value;
        }
    }

    protected override Image TargetGraphic => Body.Get<Image>()!;

    protected virtual bool LooksDisabled => false;

    public override void OnPointerClick(PointerEvent news)
    {
        if (!news.IsPrimary || !IsInteractable) return;
        base.OnPointerClick(news);
        // The click may have ended the program.
        if (OnClickAudioEffect is { } sound) AudioManager.Instance?.PlayAudioEffect(AudioClipTypes.Interface, sound);
    }

    public override void OnPointerDown(PointerEvent news)
    {
        base.OnPointerDown(news);
        if (news.IsPrimary) OnPointerDownEvt?.Invoke(news);
    }

    internal Label AddText(string text, TextStyle? style = null)
    {
        texts.Add((Body.AddLabel("Text", text, style ?? TextStyle), style));
        Dress();
        return texts[^1].Label;
    }

    internal Image AddSymbol(Sprite picture, float size)
    {
        icons.Add(Body.AddPicture(picture.Name, picture, size));
        Dress();
        return icons[^1];
    }

    protected override void Show(ControlState state, bool atOnce)
    {
        Dress(state);
        base.Show(TintFor(state), atOnce);
    }

    /// <summary>Whose colour the button takes in a state.</summary>
    protected virtual ControlState TintFor(ControlState state) => state == ControlState.Selected ? ControlState.Normal : state;

    protected void Dress() => Dress(State.CurrentValue);

    protected virtual void Dress(ControlState state)
    {
        var isDisabled = LooksDisabled || state == ControlState.Disabled;
        var isLit = state is ControlState.Highlighted or ControlState.Pressed;
        TargetGraphic.Sprite = isDisabled && DisabledFace is not null ? DisabledFace : Face;
        TargetGraphic.Effects = new(Grey: isDisabled && DisabledFace is null ? 1 : 0);
        if (Ring is not null) Ring.Enabled = isLit;
        foreach (var icon in icons)
        {
            icon.Tint = Color.White.WithAlpha(isDisabled ? DisabledIconAlpha : 1);
            icon.Object.LocalScale = new(isLit ? HoverGrowth : 1);
        }
        foreach (var (label, own) in texts)
        {
            label.Style = isDisabled ? (own ?? TextStyle).Disabled : own ?? TextStyle;
            label.Effects = new(Grey: isDisabled ? 1 : 0);
        }
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (Object is not null) Dress();
    }
}
