using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A question with two answers.</summary>
public abstract class BasePopUpSelect : WindowUI
{
    const float RoomForAsker = 90;

    static readonly Vector2 Size = new(960, 540);

    Popup popup = null!;
    Label propose = null!;
    CustomButton apply = null!, cancel = null!;

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", Size);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        AddAsker(popup.Frame);
        propose = popup.Body.AddLabel("Propose", "", Texts.Label with { Size = 40 }).Stretch(new(RoomForAsker, 0, 0, 128));
        var buttons = popup.Body.AddRow("Buttons", 16, stretches: true).Dock(Edge.Bottom, 96, new(RoomForAsker, 0, 0, 0));
        cancel = buttons.AddButton("Cancel", ButtonColor.Neutral).ShareRoom();
        apply = buttons.AddButton("Apply").AsMain().ShareRoom();
    }

    /// <summary>Adds who asks to the window's left edge.</summary>
    protected abstract void AddAsker(Component window);

    protected void SetTexts(InGameText header, InGameText question, InGameText applyText, InGameText cancelText)
    {
        popup.Title = TextPresets.GetLocalization(header);
        propose.Text = TextPresets.GetLocalization(question);
        apply.Text = TextPresets.GetLocalization(applyText);
        cancel.Text = TextPresets.GetLocalization(cancelText);
    }

    protected override void InitButtons()
    {
        Listen(apply.Clicks, OnApplyClick);
        Listen(cancel.Clicks, OnCancelClick);
    }

    protected virtual void OnApplyClick() { }

    protected virtual void OnCancelClick() { }
}
