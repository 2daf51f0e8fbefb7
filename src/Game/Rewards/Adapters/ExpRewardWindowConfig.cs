namespace Dunetrekka.Game;

public sealed class ExpRewardWindowConfig(BaseRewardUIAdapter baseRewards) : BaseWindowConfig
{
    public BaseRewardUIAdapter BaseRewards => baseRewards;
}
