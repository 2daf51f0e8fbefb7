using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Stands over a run that is halted.</summary>
public sealed class PauseWindow : WindowUI
{
    Popup popup = null!;
    CustomButton continueButton = null!, toMenuButton = null!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        UIFxManager.Instance.EffectsUnderGUI = true;
    }

    public override void Close()
    {
        UIFxManager.Instance.EffectsUnderGUI = false;
        base.Close();
    }

    public override void OnBackButton() => ResumeGame();

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(800, 500));
        var buttons = popup.Body.AddColumn("Buttons", 40, stretches: true).Pin(At.Center);
        continueButton = buttons.AddBigButton("Continue");
        toMenuButton = buttons.AddButton("ToMenu", ButtonColor.Neutral);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
    }

    protected override void InitTextFields()
    {
        popup.Title = TextPresets.GetLocalization(InGameText.GAME_PAUSED);
        continueButton.Text = TextPresets.GetLocalization(InGameText.CONTINUE);
        toMenuButton.Text = TextPresets.GetLocalization(InGameText.RESTART_MISSION);
    }

    protected override void InitButtons()
    {
        continueButton.Clicks.Subscribe(_ => ResumeGame()).AddTo(WindowActiveSubscriber);
        toMenuButton.Clicks.Subscribe(_ =>
        {
            ResumeGame();
            GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        }).AddTo(WindowActiveSubscriber);
    }

    /// <summary>The race closes all windows when it goes on.</summary>
    static void ResumeGame()
    {
        GameModeManager.Instance.SetGameState(CONTINUE_GAME);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.PauseDisable);
    }
}
