namespace Dunetrekka.Game;

/// <summary>Says in a word how the race has ended, before the results come.</summary>
public sealed class PreFinishWindow : WindowUI
{
    const float ComeSeconds = 0.4f, ReadSeconds = 0.8f, Width = 1000;

    RaceStatsWindowConfig config = null!;
    Sign? banner;
    Tween? opening;

    /// <summary>Whether the player had time to read it.</summary>
    public bool IsOpenAnimationCompleted => opening is null or { IsPlaying: false };

    protected override bool IsTrackable => false;

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = (RaceStatsWindowConfig)config;

    protected internal override void Compose() => Object.Add<UiDefaultWindowAnimation>();

    protected override void InitTextFields()
    {
        banner?.Object.DestroyNow();
        var isGood = config.EndReason == RaceEndReason.Finish || config.IsWin;
        banner = this.AddRibbon("Banner", Message()).Pin(At.Center, new(0, 180)).Sized(Width);
        banner.Get<Image>()!.Effects = new(Grey: isGood ? 0 : 1);
        banner.Object.LocalScale = new(0);
        opening = new Sequence().Append(banner.Object.TweenScale(1.3f, ComeSeconds).Eased(Ease.OutBack)).AppendInterval(ReadSeconds)
            .InRealTime();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.OpenRaceEndWindow);
    }

    string Message()
    {
        if (config.EndReason != RaceEndReason.Finish)
            return config.IsWin
                ? TextPresets.GetLocalization(InGameText.FARMING_NEW_RECORD)
                : TextPresets.GetEnumValueLocalization(config.EndReason);
        var campaign = GameLocationsManager.Instance.GetLocationByMissionID(config.MissionID)!.CompanyMissions;
        return campaign[^1].ID == config.MissionID
            ? TextPresets.GetLocalization(InGameText.PLANET_COMPLETE)
            : TextPresets.GetEnumValueLocalization(RaceEndReason.Finish);
    }
}
