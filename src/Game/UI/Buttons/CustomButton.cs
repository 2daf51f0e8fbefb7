namespace Dunetrekka.Game;

/// <summary>
/// Lights up under the pointer, gives way when pressed, and clicks on release. Its body holds texts and icons side by
/// side; only the body moves, so that the pointer can't slip off.
/// </summary>
public sealed class CustomButton(Stack body, Image? ring) : Button
{
    const float SquashSize = 0.8f, SquashSeconds = 0.08f, BackSeconds = 0.18f;
    const float HoverGrowth = 1.05f, DisabledIconAlpha = 0.45f;

    /// <summary>Overshoots by a quarter of the way: from 0.8 over 1.05 to 1.</summary>
    static readonly Ease SpringBack = Ease.OutBack.With(overshoot: 3);

    readonly Image image = body.Get<Image>()!;
    readonly List<Image> icons = [];
    readonly List<(Label Label, TextStyle? Own)> texts = [];
    Tween? motion;

    public Stack Body => body;

    public required Sprite Face { get; set => Set(ref field, value); }

    /// <summary>The face while disabled; without one the usual face turns grey.</summary>
    public Sprite? DisabledFace { get; init; }

    /// <summary>Looks disabled and doesn't give way, but still clicks: for buttons that tell why they can't be used.</summary>
    public bool IsGrey { get; set => Set(ref field, value); }

    /// <summary>Of all texts that have no style of their own.</summary>
    public required TextStyle TextStyle { get; set => Set(ref field, value); }

    /// <summary>The first of its pictures.</summary>
    public Sprite? Icon { get => icons[0].Sprite; set => icons[0].Sprite = value; }

    /// <summary>The first of its texts.</summary>
    public string Text
    {
        get => texts.Count == 0 ? "" : texts[0].Label.Text;
        set
        {
            if (texts.Count == 0) WithText(value);
            else texts[0].Label.Text = value;
        }
    }

    public CustomButton WithText(string text, TextStyle? style = null)
    {
        texts.Add((body.AddLabel("Text", text, style ?? TextStyle), style));
        Dress(State.CurrentValue);
        return this;
    }

    public CustomButton WithIcon(string icon, float size = 60) => WithPicture(Art.Icon(icon), size);

    public CustomButton WithPicture(Sprite picture, float size = 60)
    {
        icons.Add(body.AddPicture(picture.Name, picture, size));
        Dress(State.CurrentValue);
        return this;
    }

    /// <summary>The currency's icon and how much of it.</summary>
    public CustomButton WithPrice(string currency, string amount) => WithIcon(currency, TextStyle.Size * 1.5f).WithText(amount);

    public override void OnPointerClick(PointerEvent news)
    {
        if (news.IsPrimary && IsInteractable) App.Audio.Play("button_click", "Interface");
        base.OnPointerClick(news);
    }

    protected override void Show(ControlState state, bool atOnce)
    {
        var wasPressed = State.CurrentValue == ControlState.Pressed;
        Dress(state);
        if (atOnce)
        {
            motion?.Kill();
            body.Object.LocalScale = new(1);
        }
        else if (state == ControlState.Pressed && !IsGrey) ScaleTo(SquashSize, SquashSeconds, Ease.OutQuad);
        else if (wasPressed) ScaleTo(1, BackSeconds, SpringBack);
    }

    void ScaleTo(float size, float seconds, Ease ease)
    {
        motion?.Kill();
        motion = body.Object.TweenScale(size, seconds).Eased(ease).InRealTime();
    }

    void Dress(ControlState state)
    {
        var isDisabled = IsGrey || state == ControlState.Disabled;
        var isLit = state is ControlState.Highlighted or ControlState.Pressed;
        image.Sprite = isDisabled && DisabledFace is not null ? DisabledFace : Face;
        image.Effects = new(Grey: isDisabled && DisabledFace is null ? 1 : 0);
        if (ring is not null) ring.Enabled = isLit;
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
        if (TextStyle is not null) Dress(State.CurrentValue);
    }
}
