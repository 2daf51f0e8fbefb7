namespace Dunetrekka.Contract;

public sealed class ProfileAndRewardResponse
{
    public ProfileAndReward profileAndRewardResponse = new();
}
