namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>The counter of whatever currency it is set up with.</summary>
    public static CurrencySlot AddCurrencySlot(this Component parent, string name)
    {
        var (plate, icon, amount, end) = AddSlot(parent, name, "coin", "0");
        var whole = plate.AddPushButton<CustomButton>("Whole", Art.Kit("currency_slot"), "slot_focus").IgnoringLayout().Stretch();
        whole.Body.Get<Image>()!.Enabled = false;
        whole.Object.SiblingIndex = 0;
        var plus = plate.AddSmallRoundButton("Plus", "plus");
        var tipPoint = plate.AddRect("TipPoint").IgnoringLayout().Sized(0, 0);
        return plate.Object.Add(new CurrencySlot(icon, amount)
        {
            Background = plate.Get<Image>()!,
            CurrencySlotAnimation = plate.Object.Add(new CurrencySlotCoinsAnimationUI(AddFlash(icon))),
            Buttons = new(plus, whole, end, tipPoint),
            Tip = tipPoint.AddTip(),
        });
    }

    /// <summary>A sign that looks like a counter, and shows any text.</summary>
    public static Sign AddSlotSign(this Component parent, string name, string icon, string text)
    {
        var (plate, _, label, _) = AddSlot(parent, name, icon, text);
        return plate.Object.Add(new Sign(label));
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

    /// <summary>The ground of a counter: an icon that hangs out of the left end, a text, and some room after it.</summary>
    static (Stack Plate, Image Icon, Label Text, Rect End) AddSlot(Component parent, string name, string icon, string text)
    {
        const float Overhang = 22, IconSize = 92;
        var plate = parent.AddRow(name, 8, new(IconSize - Overhang + 12, 0, 2, 0), At.Right)
            .WithBackground(Art.Kit("currency_slot")).Sized(height: 76);
        plate.Object.GetOrAdd<LayoutElement>().MinWidth = 206;
        var picture = AddHangingIcon(plate, icon, IconSize, Overhang);
        var label = plate.AddLabel("Amount", text, Texts.Number with { Wraps = false, Align = At.Right });
        plate.Get<Image>()!.CatchesPointer = false;
        return (plate, picture, label, plate.AddRect("End").Sized(18, 0));
    }

    /// <summary>Adds the icon of a counter, which swells around its middle.</summary>
    static Image AddHangingIcon(Component slot, string icon, float size, float overhang)
    {
        var picture = slot.AddIcon(icon, size).IgnoringLayout();
        picture.Rect.Set(At.Left, At.Left, At.Center, new(size / 2 - overhang, 0), new(size));
        return picture;
    }

    static UIMaterialPropertyHandler AddFlash(Image icon) => icon.Object.Add(new UIMaterialPropertyHandler(EffectValue.Flash));
}
