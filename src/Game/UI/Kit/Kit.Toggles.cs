namespace Dunetrekka.Game;

public static partial class Kit
{
    public static SwitcherUI AddSwitch(this Component parent, string name, bool isOn, Action<bool>? changed = null)
    {
        var button = AddPushButton(parent, name, Art.Kit("switch_off"), "button_focus").Sized(140, 72);
        var knob = button.Body.AddImage("Knob", Art.Kit("switch_knob_off")).IgnoringLayout();
        return button.Object.Add(new SwitcherUI(button, "switch", knob) { IsOn = isOn, Changed = changed });
    }

    public static SwitcherUI AddCheckbox(this Component parent, string name, bool isOn, Action<bool>? changed = null)
    {
        var button = AddPushButton(parent, name, Art.Kit("checkbox_off"), "button_focus").Sized(72, 72);
        return button.Object.Add(new SwitcherUI(button, "checkbox") { IsOn = isOn, Changed = changed });
    }
}
