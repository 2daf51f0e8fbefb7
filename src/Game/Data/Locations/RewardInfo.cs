namespace Dunetrekka.Game;

/// <summary>What a mission gives once.</summary>
/// <param name="ExtraAd">The extra for watching an ad.</param>
/// <param name="Title">What it is for.</param>
public sealed record RewardInfo(CompositeResource Guaranteed, CompositeResource ExtraAd, ExtraAdRewardType AdType, InGameText Title);
