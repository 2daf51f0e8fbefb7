namespace Dunetrekka.Game;

public static partial class Kit
{
    static readonly TextStyle SlotText = Texts.Count with { Size = 30, Wraps = false };

    public static CustomButton AddPilotButton(this Component parent, string name)
    {
        var button = AddSlotButton(parent, name, "pilot", 0, 104).Sized(width: 320);
        (button.Body.Alignment, button.TextStyle) = (At.Left, SlotText with { Wraps = true, Align = At.Left });
        return button;
    }

    public static TopBarStarRoadButtonUI AddStarRoadButton(this Component parent, string name)
    {
        const float BarWidth = 210, BarHeight = 24, GiftSize = 78;
        var button = AddSlotButton(parent, name, "star", 14, 96);
        var column = button.Body.AddColumn("Way", 2, new(0, 4, 0, 8), At.Left);
        var numbers = column.AddRow("Numbers", 8);
        var stars = numbers.AddLabel("Stars", "0", SlotText);
        var goal = numbers.AddLabel("Goal", "", SlotText);
        var bar = column.AddRect("Bar").Sized(BarWidth, BarHeight).AddProgressBar("Bar", BarColor.Gold);
        var scale = BarHeight / bar.Object.Rect!.Height;
        bar.Sized(BarWidth / scale).Pin(At.Center).Object.LocalScale = new(scale);

        var gift = button.Body.AddIcon("gift", GiftSize);
        var rewards = gift.AddBadge("Rewards", 0).OnCorner(new(-8, -8));
        var slot = button.Object.Add(new CurrencySlot(button.Body.Object.Find("star")!.Get<Image>()!, stars));
        return button.Object.Add(new TopBarStarRoadButtonUI(button, slot, goal, bar, gift, rewards));
    }

    /// <summary>A slot to click on, with a picture that hangs out of its left end.</summary>
    static CustomButton AddSlotButton(Component parent, string name, string icon, float overhang, float iconSize)
    {
        var button = AddPushButton<AnimatedButtonWithGrayscale>(
            parent, name, Art.Kit("slot_button"), "slot_focus", new(iconSize - overhang + 8, 0, 28, 0), SlotText).Sized(height: 84);
        button.Body.AddIcon(icon, iconSize).IgnoringLayout().Pin(At.Left, new(-overhang, 0));
        return button;
    }
}
