using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Stands over a run that is halted.</summary>
public sealed class PauseWindow : BaseRaceWindow
{
    CustomButton toMenuButton = null!;
    SoundSwitches sounds = null!;

    public override void Open(bool isForce = false)
    {
        UIFxManager.Instance.EffectsUnderGUI = true;
        base.Open(isForce);
    }

    public override void Close()
    {
        UIFxManager.Instance.EffectsUnderGUI = false;
        base.Close();
    }

    public override void OnBackButton() => ResumeGame();

    public override void OnContinueClick() => ResumeGame();

    protected internal override void Compose()
    {
        Popup = this.AddPopup("Popup", "", new(800, 720));
        var column = Popup.Body.AddColumn("Column", 16, stretches: true).Stretch(new(0, 12, 0, 0));
        sounds = new(column);
        column.AddSpace();
        ContinueButton = column.AddBigButton("Continue").AsMain();
        toMenuButton = column.AddButton("ToMenu", ButtonColor.Neutral);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = Popup.Frame.Rect });
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        Popup.Title = TextPresets.GetLocalization(InGameText.GAME_PAUSED);
        toMenuButton.Text = TextPresets.GetLocalization(InGameText.RESTART_MISSION);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        sounds.Connect().AddTo(WindowActiveSubscriber);
        Listen(toMenuButton.Clicks, () =>
        {
            ResumeGame();
            GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        });
    }

    void ResumeGame()
    {
        GameModeManager.Instance.SetGameState(CONTINUE_GAME);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.PauseDisable);
        Close();
    }
}
