namespace Dunetrekka.Contract;

/// <summary>Which of a mission's one-time extras an ad is watched for.</summary>
[Flags]
public enum ExtraAdRewardType
{
    None = 0,
    FirstWinReward = 1,
    ThreeStarsReward = 2,
}
