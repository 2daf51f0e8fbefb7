namespace Dunetrekka.Game;

/// <summary>The keys of the preferences.</summary>
public static class PrefsPresets
{
    public const string IsFirstLaunch = "IsFirstLaunch";
    public const string IsFirstSession = "IsFirstSession";
    public const string IsFirstMenuAudioPlayed = "IsFirstMenuAudioPlayed";
    public const string IsMusicMute = "MusicMute";
    public const string IsEffectsMute = "EffectsMute";
    public const string IsVibrationActive = "IsVibrationActive";
    public const string IsReplaysOn = "IsReplaysOn";
    public const string LocalizationHash = "LocalizationHash";
    public const string GameConfigHash = "GameConfigHash";
    public const string PrefLanguage = "PrefLanguage";
    public const string GameConfigJson = "GameConfigJson";
    public const string InstallDataTime = "InstallDataTime";
    public const string GDPRAccepted = "GDPRAccepted";
    public const string FirstDeliveryComplete = "FirstDeliveryComplete";
    public const string SecondMissionFirstFail = "SecondMissionFirstFail";
    public const string ProfileName = "ProfileName";
    public const string RateMeLastTimestamp = "RateMeLastTimestamp";
    public const string RateMeAccepted = "RateMeAgreed";
    public const string Rating = "Rating";
    public const string NextInterstitialTime = "NextInterstitialTime";
    public const string MissionVisited = "MissionVisited";
    public const string NotifiedOffers = "NotifiedOffers";
    public const string LastSeenAgendas = "LastActiveAgendas";
    public const string StarPassAnimationIsPlayed = "StarPassAnimationIsPlayed";
    public const string UserActivityGameState = "UserActivityGameState";
    public const string OpenFirstFarmingMission = "OpenFirstFarmingMission";
    public const string WithoutCargoBallonShown = "WithoutCargoBallonShown";
    public const string IsShownXmasRouletteBanner2022 = "IsShownXmasRouletteBanner2022";
    public const string SeasonEnd = "SeasonEnd";
    public const string IsBuyXmasRoulette2022 = "IsBuyXmasRoulette2022";
}
