namespace Dunetrekka.Game;

/// <summary>The pieces that the garage's screen is composed of.</summary>
static class GarageKit
{
    /// <summary>Adds a hopping upgrade arrow, which is off at first.</summary>
    public static BouncingArrow AddBouncingArrow(this Component parent, float size = 56)
    {
        var arrow = parent.AddUpgradeArrow("Upgrade", size);
        arrow.Object.Active = false;
        return arrow.Object.Add(new BouncingArrow(arrow));
    }

    /// <summary>A large icon over a word.</summary>
    public static AnimatedButtonWithGrayscale AddMenuTile(
        this Component parent, string name, string icon, ButtonColor color = ButtonColor.Neutral)
    {
        var tile = parent.AddPushButton<AnimatedButtonWithGrayscale>(
            name, Art.Kit("button", color), "button_focus", new(8, 10, 8, 20), Texts.Section with { Size = 34 },
            Art.Kit("button_disabled"));
        tile.Body.IsColumn = true;
        tile.Body.Spacing = 2;
        return tile.WithIcon(icon, 100).WithText("").Sized(206, 172);
    }

    /// <summary>A bubble for a few words.</summary>
    public static UITipAnchorComponent AddShortTip(this Component piece, UITip.TipAnchor arrow, InGameText text)
    {
        var tip = piece.AddTip(arrow, text);
        tip.Options = tip.Options with { BodyWidth = 170 };
        return tip;
    }

    /// <summary>A badge on a button's corner that moves with it.</summary>
    public static NotificationMark AddMark(this CustomButton button) => button.Body.AddBadge("Mark").OnCorner(new(-16, -6));
}
