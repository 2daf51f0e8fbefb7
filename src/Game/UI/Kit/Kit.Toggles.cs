namespace Dunetrekka.Game;

public static partial class Kit
{
    public static SwitcherUI AddSwitch(this Component parent, string name, bool isOn = false, Action<bool>? changed = null)
    {
        const float KnobRoom = 66, End = 12;
        var (button, lit) = AddToggleButton(parent, name, "switch");
        var caption = Texts.Count with { Size = 28, Wraps = false };
        var on = button.Body.AddLabel("On", "", caption.Dark).IgnoringLayout().Stretch(new(End, 2, KnobRoom, 0));
        var off = button.Body.AddLabel("Off", "", caption.Quiet).IgnoringLayout().Stretch(new(KnobRoom, 2, End, 0));
        var knob = button.Body.AddImage("Knob", Art.Kit("switch_knob_off")).IgnoringLayout().Pin(At.Left);
        var switcher = new SwitcherUI(button, lit, button.Body.Get<Image>()!) { Knob = knob.Rect, OnCaption = on, OffCaption = off };
        switcher.ChangeStatusEvent += status => knob.Sprite = Art.Kit(status ? "switch_knob_on" : "switch_knob_off");
        return Started(button.Object.Add(switcher), isOn, changed);
    }

    public static SwitcherUI AddCheckbox(this Component parent, string name, bool isOn = false, Action<bool>? changed = null)
    {
        var (button, lit) = AddToggleButton(parent, name, "checkbox");
        return Started(button.Object.Add(new SwitcherUI(button, lit, button.Body.Get<Image>()!)), isOn, changed);
    }

    /// <summary>A row with an icon and a name; add the switch or button that changes it.</summary>
    public static Stack AddSetting(this Component parent, string name, string icon, InGameText text)
    {
        var row = parent.AddRow(name, 16, new(24, 0, 24, 0)).OnLightPanel().Sized(height: 104);
        row.AddIcon(icon);
        row.AddLabel("Text", "", Texts.Label with { Size = 34, Align = At.Left }).Grow()
            .Object.Add(new UITextLocalization { TextEnum = text });
        return row;
    }

    static (CustomButton Button, Image Lit) AddToggleButton(Component parent, string name, string art)
    {
        var face = Art.Kit(art + "_off");
        var button = AddPushButton<CustomButton>(parent, name, face, "button_focus").Sized(face.Size.X, face.Size.Y);
        button.OnClickAudioEffect = null;
        return (button, button.Body.AddImage("Lit", Art.Kit(art + "_on")).IgnoringLayout().Stretch());
    }

    static SwitcherUI Started(SwitcherUI switcher, bool isOn, Action<bool>? changed)
    {
        switcher.Initialize(isOn);
        switcher.ChangeStatusEvent += changed;
        return switcher;
    }
}
