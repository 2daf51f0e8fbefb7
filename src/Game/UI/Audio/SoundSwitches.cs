using R3;

namespace Dunetrekka.Game;

/// <summary>The rows for sounds and music.</summary>
sealed class SoundSwitches(Component column)
{
    readonly SwitcherUI effects = column.AddSetting("Effects", "sound", InGameText.SOUND).AddSwitch("Switch");
    readonly SwitcherUI music = column.AddSetting("Music", "music", InGameText.MUSIC).AddSwitch("Switch");

    /// <summary>Shows what is heard now, and lets the player change it.</summary>
    public IDisposable Connect() => Disposable.Combine(
        Connect(effects, VolumeTypes.Effects, AudioManager.Instance.IsEffectsMute),
        Connect(music, VolumeTypes.Music, AudioManager.Instance.IsMusicMute));

    static IDisposable Connect(SwitcherUI switcher, VolumeTypes type, bool isMute) =>
        switcher.Connect(!isMute, isOn => AudioManager.Instance.SwitchAudioTypeState(type, isMute: !isOn, withSave: true));
}
