namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>As wide as its content unless it is given a size. More goes in with the button's With… methods.</summary>
    public static CustomButton AddButton(this Component parent, string name, ButtonColor color = ButtonColor.Primary, string text = "") =>
        AddPlain(parent, name, color, 96, Texts.Button, text);

    /// <summary>For the main actions of a window.</summary>
    public static CustomButton AddBigButton(this Component parent, string name, ButtonColor color = ButtonColor.Primary, string text = "") =>
        AddPlain(parent, name, color, 128, Texts.BigButton, text);

    /// <summary>PLAY and its like; one on a screen.</summary>
    public static CustomButton AddHeroButton(this Component parent, string name, string icon, string text) =>
        AddPushButton(parent, name, Art.Kit("button_hero"), "button_hero_focus", new(48, 8, 48, 28), Texts.HeroButton)
            .WithIcon(icon, 120).WithText(text).Sized(height: 184);

    public static CustomButton AddRoundButton(
        this Component parent, string name, string icon, ButtonColor color = ButtonColor.Neutral, float size = 100) =>
        AddRound(parent, name, Art.Kit("round", color), icon, size, 0.6f);

    /// <summary>Such as the "+" on a currency.</summary>
    public static CustomButton AddSmallRoundButton(this Component parent, string name, string icon) =>
        AddRound(parent, name, Art.Kit("round_small"), icon, 60, 0.57f);

    static CustomButton AddPlain(Component parent, string name, ButtonColor color, float height, TextStyle style, string text)
    {
        var button = AddPushButton(
            parent, name, Art.Kit("button", color), "button_focus", new(28, 4, 28, 12), style, Art.Kit("button_disabled"));
        if (text != "") button.WithText(text);
        return button.Sized(height: height);
    }

    static CustomButton AddRound(Component parent, string name, Sprite face, string icon, float size, float iconShare) =>
        AddPushButton(parent, name, face, "round_focus", new(0, 0, 0, size * 0.08f)).WithIcon(icon, size * iconShare).Sized(size, size);

    static CustomButton AddPushButton(
        Component parent, string name, Sprite face, string? ring,
        Margins padding = default, TextStyle? style = null, Sprite? disabledFace = null)
    {
        var root = parent.AddRow(name, stretches: true);
        root.Object.Add<NonDrawingGraphicUI>();
        root.Object.Add(new LayoutElement { FlexibleWidth = 0, FlexibleHeight = 0 });
        var body = root.AddRow("Body", 12, padding, At.Center).WithBackground(face).Grow();
        body.Get<Image>()!.CatchesPointer = false;
        var focus = ring is null ? null : AddFocus(body, ring);
        return root.Object.Add(new CustomButton(body, focus) { Face = face, TextStyle = style ?? Texts.Button, DisabledFace = disabledFace });
    }

    static Image AddFocus(Component body, string ring)
    {
        const float Distance = 6;
        var focus = body.AddImage("Focus", Art.Kit(ring), SpriteFit.Sliced).IgnoringLayout().Stretch(new(-Distance));
        focus.CatchesPointer = false;
        return focus;
    }
}
