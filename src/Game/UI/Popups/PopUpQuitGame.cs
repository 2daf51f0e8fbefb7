namespace Dunetrekka.Game;

public sealed class PopUpQuitGame : BasePopUpSelect
{
    protected override bool IsTrackable => false;

    public override void OnBackButton() => OnCancelClick();

    /// <summary>Lies above the covers, as the question can be asked while the game loads.</summary>
    protected internal override void Compose()
    {
        Object.Add(new Canvas { OverridesSorting = true, SortingOrder = FaderController.OrderAboveCovers });
        base.Compose();
    }

    protected override void AddAsker(Component window) =>
        WavingPilot.AddTo(window).Pin(At.BottomLeft, new(-285, -80), new(540, 720));

    protected override void InitTextFields() =>
        SetTexts(InGameText.WINDOW_QUIT_HEADER, InGameText.WINDOW_QUIT_DESCR, InGameText.OK, InGameText.CANCEL);

    protected override void OnApplyClick() => App.Quit();

    protected override void OnCancelClick() => Close();
}
