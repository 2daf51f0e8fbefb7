namespace Dunetrekka.Game;

/// <summary>What an ad is watched for. The network knows the places by these names.</summary>
public enum AdsPlacements
{
    None,
    dtk2_rewarded_refuel,
    dtk2_rewarded_restartchekpoint,
    dtk2_rewarded_2xcoins_levelend,
    dtk2_rewarded_other_fail,

    /// <summary>The ladder of chests in the shop.</summary>
    rewardedVideo,
    dtk2_rewarded_finish_extra_reward,
    bells_shop_rewarded_2022,
}
