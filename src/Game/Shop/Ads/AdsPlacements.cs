namespace Dunetrekka.Game;

/// <summary>What an ad is watched for. The network knows the places by these names.</summary>
public enum AdsPlacements
{
    dtk2_rewarded_2xcoins_levelend = 3,
}
