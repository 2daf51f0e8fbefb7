namespace Dunetrekka.Contract;

public sealed class ProfileAndReward
{
    public Profile profile = new();

    /// <summary>What was granted, in the order of the services.</summary>
    public List<Reward> rewards = [];
}

public sealed class ProfileAndRewardResponse
{
    public ProfileAndReward profileAndRewardResponse = new();
}
