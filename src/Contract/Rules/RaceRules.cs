namespace Dunetrekka.Contract;

/// <summary>What the cargo's health is worth, and what help on the way costs.</summary>
public static class RaceRules
{
    /// <summary>The most that a mission gives.</summary>
    public const int MostStars = 3;

    /// <summary>Crystals for going on from a checkpoint.</summary>
    public const int CheckpointPrice = 3;

    /// <summary>The stars for a finish, by what is left of the packages' health.</summary>
    public static int Stars(int healthLeft, int full)
    {
        var share = full == 0 ? 1 : (double)healthLeft / full;
        return share >= 0.9 ? MostStars : share >= 0.5 ? 2 : 1;
    }

    /// <summary>What the packages' health has lost in percent, rounded up so that a scratch shows.</summary>
    public static int Damage(int healthLeft, int full) => full > 0 ? Math.Max(((full - healthLeft) * 100 + full - 1) / full, 0) : 0;
}
