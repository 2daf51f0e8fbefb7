namespace Dunetrekka.Game;

/// <summary>A window that fills the screen to hand rewards over, click by click. The top bar catches up when it closes.</summary>
public abstract class RewardStageWindow : WindowUI
{
    protected RewardBackdrop Backdrop { get; private set; } = null!;
    protected ContinueButton Continue { get; private set; } = null!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        Backdrop.Clear();
        App.Interface.LayOutNow();
    }

    /// <summary>It stays on below another window, or its reveal would end half way.</summary>
    public override void Minimize(bool withAnimation = false) => base.Minimize();

    public override void Maximize(bool withAnimation = false) => base.Maximize();

    protected internal sealed override void Compose()
    {
        Backdrop = this.AddChild<RewardBackdrop>("Backdrop").Stretch();
        Backdrop.Compose();
        var stage = this.AddChild<Stage>("Stage");
        stage.Object.Add(new Group { CatchesPointer = false });
        var area = this.AddChild<NonDrawingGraphicUI>("Continue").Stretch();
        var hint = area.AddChild<Stage>("Stage").AddLabel("Hint", "", Texts.Button).Dock(Edge.Bottom, 56, new(16));
        Continue = area.Object.Add(new ContinueButton(hint));
        ComposeStage(stage);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = Backdrop.Object.Rect! });
        OnCloseStarted += CurrencyManager.SyncAllCurrencyBarBalance;
    }

    protected abstract void ComposeStage(Component stage);

    /// <summary>A click anywhere, Space or Enter.</summary>
    protected abstract void OnContinue();

    protected override void InitTextFields() => Continue.Hint.Text = TextPresets.GetLocalization(InGameText.TAP_TO_CONTINUE);

    protected override void InitButtons() => Listen(Continue.Presses, OnContinue);
}
