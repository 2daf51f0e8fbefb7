namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>An icon that hangs out of the left end, and an amount; with something to do there is a "+" at the right end.</summary>
    public static CurrencySlot AddCurrencySlot(this Component parent, string name, string icon, string amount, Action? onPlus = null)
    {
        const float Overhang = 22, IconSize = 92;
        var slot = parent.AddRow(name, 8, new(IconSize - Overhang + 12, 0, 2, 0), At.Right)
            .WithBackground(Art.Kit("currency_slot")).Sized(height: 76);
        slot.Object.GetOrAdd<LayoutElement>().MinWidth = 206;
        var picture = slot.AddIcon(icon, IconSize).IgnoringLayout().Pin(At.Left, new(-Overhang, 0));
        var label = slot.AddLabel("Amount", amount, Texts.Number with { Wraps = false, Align = At.Right });
        var end = slot.AddRect("End").Sized(18, 0);
        var plus = onPlus is null ? null : slot.AddSmallRoundButton("Plus", "plus").OnClick(onPlus);
        return slot.Object.Add(new CurrencySlot(picture, label, end, plus));
    }

    /// <summary>A hint whose arrow points at something beyond one edge.</summary>
    public static Bubble AddBubble(this Component parent, string name, string text, Edge arrow = Edge.Bottom)
    {
        var bubble = parent.AddColumn(name, 0, new(28, 20, 28, 28)).WithBackground(Art.Kit("tooltip"));
        var label = bubble.AddLabel("Text", "", Texts.Label.Dark with { Size = 30, Shrinks = false });
        var tip = bubble.AddImage("Arrow", Art.Kit("tooltip_arrow")).IgnoringLayout();
        var tooltip = bubble.Object.Add(new Bubble(label, tip.Rect) { Text = text });
        tooltip.PutArrow(arrow);
        return tooltip;
    }
}
