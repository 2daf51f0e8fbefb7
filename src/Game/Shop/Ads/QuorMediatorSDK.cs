namespace Dunetrekka.Game;

/// <summary>Shows ads. There are none yet.</summary>
public sealed class QuorMediatorSDK : Component
{
    /// <param name="onReward">Called when the player has earned what the video was for.</param>
    /// <param name="onFinish">Called when the video has closed.</param>
    public void ShowRewardedVideo(AdsPlacements adsPlacement, Action? onReward = null, Action? onFinish = null) { }
}
