using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Stands over a run that is halted.</summary>
public sealed class PauseWindow : BaseRaceWindow
{
    CustomButton toMenuButton = null!;
    (Label Text, SwitcherUI Switcher) effects, music;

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
        effects = AddSetting("Effects", "sound");
        music = AddSetting("Music", "music");
        column.AddSpace();
        ContinueButton = column.AddBigButton("Continue");
        toMenuButton = column.AddButton("ToMenu", ButtonColor.Neutral);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = Popup.Frame.Rect });

        (Label, SwitcherUI) AddSetting(string name, string icon)
        {
            var row = column.AddRow(name, 16, new(24, 0, 24, 0)).OnLightPanel().Sized(height: 104);
            row.AddIcon(icon);
            return (row.AddLabel("Text", "", Texts.Label with { Size = 34, Align = At.Left }).Grow(), row.AddSwitch("Switch"));
        }
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        Popup.Title = TextPresets.GetLocalization(InGameText.GAME_PAUSED);
        toMenuButton.Text = TextPresets.GetLocalization(InGameText.RESTART_MISSION);
        effects.Text.Text = TextPresets.GetLocalization(InGameText.SOUND);
        music.Text.Text = TextPresets.GetLocalization(InGameText.MUSIC);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        Connect(effects.Switcher, VolumeTypes.Effects, AudioManager.Instance.IsEffectsMute);
        Connect(music.Switcher, VolumeTypes.Music, AudioManager.Instance.IsMusicMute);
        toMenuButton.Clicks.Subscribe(_ =>
        {
            ResumeGame();
            GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        }).AddTo(WindowActiveSubscriber);
    }

    void Connect(SwitcherUI switcher, VolumeTypes type, bool isMute)
    {
        switcher.Initialize(!isMute);
        Observable.FromEvent<bool>(hear => switcher.ChangeStatusEvent += hear, hear => switcher.ChangeStatusEvent -= hear)
            .Subscribe(isOn => AudioManager.Instance.SwitchAudioTypeState(type, isMute: !isOn, withSave: true))
            .AddTo(WindowActiveSubscriber);
    }

    void ResumeGame()
    {
        GameModeManager.Instance.SetGameState(CONTINUE_GAME);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.PauseDisable);
        Close();
    }
}
