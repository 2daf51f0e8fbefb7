namespace Dunetrekka.Game;

/// <summary>A window over a race, with a header and a button to go on.</summary>
public abstract class BaseRaceWindow : WindowUI
{
    /// <summary>The window's frame, whose title is the header.</summary>
    protected Popup Popup { get; set; } = null!;

    protected AnimatedButtonWithGrayscale ContinueButton { get; set; } = null!;

    public virtual void OnContinueClick() { }

    protected override void InitTextFields() => ContinueButton.Text = TextPresets.GetLocalization(InGameText.CONTINUE);

    protected override void InitButtons() => Listen(ContinueButton.Clicks, OnContinueClick);
}
