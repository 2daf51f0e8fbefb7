namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>The bubble of a tip, for the pool of <see cref="TipManager"/>.</summary>
    internal static UITip AddTipBubble(this Component parent, string name)
    {
        var point = parent.AddRect(name).Sized(0, 0).IgnoringLayout();
        var bubble = point.AddBubble("Bubble", "");
        var header = bubble.AddLabel("Header", "", Texts.Section.Dark);
        header.Object.SiblingIndex = 0;
        return point.Object.Add(new UITip(bubble, header, point.Object.Add<UIBubbleWindowAnimation>()));
    }

    /// <summary>Gives the piece a tip that stays until the next click anywhere, once it is shown.</summary>
    /// <param name="arrow">Where the arrow stands on the bubble: with Up the tip hangs below the piece.</param>
    public static UITipAnchorComponent AddTip(
        this Component piece, UITip.TipAnchor arrow = UITip.TipAnchor.Up, InGameText? body = null, InGameText? header = null) =>
        piece.Object.Add(new UITipAnchorComponent
        {
            Options = new() { TipAnchor = arrow, IsFullscreenTransparentButton = true }, Body = body, Header = header,
        });
}
