namespace Dunetrekka.Game;

/// <summary>Offers to end a run that can't go on, without stopping it.</summary>
public sealed class RestartProposalUI : ViewUI, IUpdate
{
    Image picture = null!;
    Label reason = null!;
    CustomButton restart = null!;
    bool isFuelEmpty;

    /// <param name="isFuelEmpty">Out of energy, or else stuck.</param>
    public void SetProposalState(bool isFuelEmpty)
    {
        this.isFuelEmpty = isFuelEmpty;
        picture.Sprite = Art.Icon(isFuelEmpty ? "capacity" : "repair");
        picture.Effects = new(Grey: isFuelEmpty ? 1 : 0);
        reason.Text = isFuelEmpty
            ? TextPresets.GetEnumValueLocalization(RaceEndReason.FuelEmpty)
            : TextPresets.GetLocalization(InGameText.RESTART_PROPOSAL);
        restart.Text = TextPresets.GetLocalization(isFuelEmpty ? InGameText.OK : InGameText.RESTART_MISSION);
    }

    /// <summary>Does nothing: the offer goes only when the run ends or goes on.</summary>
    public override void OnBackButton() { }

    /// <summary>During repairs, Enter belongs to the bubble over the part.</summary>
    public void Update() => restart.Get<MainButton>()!.Enabled = GameModeManager.Instance.State != GameModeState.REPAIRING;

    protected internal override void Compose()
    {
        var panel = this.AddRow("Panel", 20, new(28, 20, 20, 20)).OnPanel().Pin(At.Top, new(0, -232));
        picture = panel.AddIcon("repair", 84);
        reason = panel.AddLabel("Reason", "", Texts.Label with { Size = 34, Wraps = false });
        restart = panel.AddButton("Restart").AsMain();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = panel.Object.Rect! });
    }

    protected override void InitButtons() => Listen(restart.Clicks, EndRun);

    void EndRun()
    {
        if (isFuelEmpty) GameModeManager.Instance.SetGameState(GameModeState.FUEL_EMPTY);
        else GameModeManager.Instance.SetGameState(GameModeState.FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
    }
}
