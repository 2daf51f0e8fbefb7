using R3;

namespace Dunetrekka.Game;

public static partial class Kit
{
    const float ButtonHeight = 96, BigButtonHeight = 128, WideButtonWidth = 380;

    /// <summary>A button as wide as its content, unless it is given a size. More goes in with the With… methods.</summary>
    public static AnimatedButtonWithGrayscale AddButton(
        this Component parent, string name, ButtonColor color = ButtonColor.Primary, string text = "") =>
        parent.AddButton<AnimatedButtonWithGrayscale>(name, color, text);

    /// <summary>A big button for the main actions of a window.</summary>
    public static AnimatedButtonWithGrayscale AddBigButton(
        this Component parent, string name, ButtonColor color = ButtonColor.Primary, string text = "") =>
        parent.AddButton<AnimatedButtonWithGrayscale>(name, color, text, isBig: true);

    /// <summary>Widens the one button at the foot of a window, however short its word is.</summary>
    public static T Wide<T>(this T button) where T : CustomButton
    {
        button.Get<LayoutElement>()!.MinWidth = WideButtonWidth;
        return button;
    }

    /// <summary>A button that behaves in another way than the usual one.</summary>
    public static T AddButton<T>(
        this Component parent, string name, ButtonColor color = ButtonColor.Primary, string text = "", bool isBig = false)
        where T : CustomButton, new()
    {
        var button = AddPushButton<T>(parent, name, Art.Kit("button", color), "button_focus", new(28, 4, 28, 12),
            isBig ? Texts.BigButton : Texts.Button, Art.Kit("button_disabled"));
        if (text != "") button.WithText(text);
        return button.Sized(height: isBig ? BigButtonHeight : ButtonHeight);
    }

    /// <param name="text">Stands before the price, and can be changed as <see cref="CustomButton.Text"/>; none for a bare price.</param>
    public static ApplyAnimatedButtonWithGrayscale AddPriceButton(
        this Component parent, string name, CurrencyTypes currency = CurrencyTypes.COINS, ButtonColor color = ButtonColor.Primary,
        string? text = null, bool isBig = false)
    {
        var button = parent.AddButton<ApplyAnimatedButtonWithGrayscale>(name, color, isBig: isBig);
        if (text is not null) button.WithText(text);
        button.AddPrice(currency);
        return button.AsWary();
    }

    /// <summary>A very large button such as PLAY; one on a screen.</summary>
    public static AnimatedButtonWithGrayscale AddHeroButton(this Component parent, string name, string icon, string text) =>
        AddPushButton<AnimatedButtonWithGrayscale>(
                parent, name, Art.Kit("button_hero"), "button_hero_focus", new(48, 8, 48, 28), Texts.HeroButton,
                Art.Kit("button_hero_disabled"))
            .WithIcon(icon, 120).WithText(text).Sized(height: 184);

    public static AnimatedButtonWithGrayscale AddRoundButton(
        this Component parent, string name, string icon, ButtonColor color = ButtonColor.Neutral, float size = 100) =>
        parent.AddRoundButton<AnimatedButtonWithGrayscale>(name, icon, color, size);

    public static T AddRoundButton<T>(
        this Component parent, string name, string icon, ButtonColor color = ButtonColor.Neutral, float size = 100)
        where T : CustomButton, new() =>
        AddRound<T>(parent, name, Art.Kit("round", color), icon, size, 0.6f);

    /// <summary>A small round button, such as the "+" on a currency.</summary>
    public static AnimatedButtonWithGrayscale AddSmallRoundButton(this Component parent, string name, string icon) =>
        AddRound<AnimatedButtonWithGrayscale>(parent, name, Art.Kit("round_small"), icon, 60, 0.57f);

    /// <summary>A tile to click on, with another face for when it is locked.</summary>
    public static CustomButtonWithMainSpriteSwap AddLockableButton(this Component parent, string name, Sprite face, Sprite lockedFace)
    {
        var (root, body, ring) = AddButtonBody(parent, name, face, "button_focus", new(16));
        return root.Add(new CustomButtonWithMainSpriteSwap
        {
            Body = body, Ring = ring, Face = face, DefaultSprite = face, ReplacementSprite = lockedFace,
            Colors = new() { Pressed = Color.Hex("#DDDDDD"), Disabled = Color.Hex("#A0A8BC") },
        }).Sized(face.Size.X, face.Size.Y);
    }

    /// <summary>A button with any face.</summary>
    /// <param name="ring">The kit's picture that lies around it under the pointer.</param>
    public static T AddPushButton<T>(
        this Component parent, string name, Sprite face, string? ring,
        Margins padding = default, TextStyle? style = null, Sprite? disabledFace = null)
        where T : CustomButton, new()
    {
        var (root, body, focus) = AddButtonBody(parent, name, face, ring, padding);
        return root.Add(new T { Body = body, Ring = focus, Face = face, TextStyle = style ?? Texts.Button, DisabledFace = disabledFace });
    }

    /// <summary>Gives a tile that is clicked as a whole the ring of a button, which lies around it under the pointer.</summary>
    public static T WithFocusRing<T>(this T piece) where T : Component
    {
        var ring = AddFocus(piece, "button_focus");
        piece.Object.GetOrAdd<Button>().IsLit().Subscribe(isLit => ring.Enabled = isLit);
        return piece;
    }

    /// <summary>Lets a button show a page in the browser; without a page there is no button.</summary>
    public static IDisposable LeadTo(this CustomButton button, string address)
    {
        button.Object.Active = address != "";
        return button.Clicks.Subscribe(_ => App.Device.OpenLink(address));
    }

    /// <summary>Tells at once whether the pointer is on it, and then whenever it comes or goes.</summary>
    internal static Observable<bool> IsLit(this Control control) =>
        control.State.Select(state => state is ControlState.Highlighted or ControlState.Pressed).DistinctUntilChanged();

    static T AddRound<T>(Component parent, string name, Sprite face, string icon, float size, float iconShare)
        where T : CustomButton, new() =>
        AddPushButton<T>(parent, name, face, "round_focus", new(0, 0, 0, size * 0.08f)).WithIcon(icon, size * iconShare).Sized(size, size);

    static (SceneObject Root, Stack Body, Image? Ring) AddButtonBody(
        Component parent, string name, Sprite face, string? ring, Margins padding)
    {
        var root = parent.AddRow(name, stretches: true);
        root.Object.Add<NonDrawingGraphicUI>();
        root.Object.Add(new LayoutElement { FlexibleWidth = 0, FlexibleHeight = 0 });
        var body = root.AddRow("Body", 12, padding, At.Center).WithBackground(face).Grow();
        body.Get<Image>()!.CatchesPointer = false;
        return (root.Object, body, ring is null ? null : AddFocus(body, ring));
    }

    static Image AddFocus(Component body, string ring)
    {
        const float Distance = 6;
        return body.AddImage("Focus", Art.Kit(ring), SpriteFit.Sliced).IgnoringLayout().Stretch(new(-Distance));
    }
}
