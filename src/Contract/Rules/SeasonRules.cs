namespace Dunetrekka.Contract;

/// <summary>The festive roulette, and the bells that turn it.</summary>
public static class SeasonRules
{
    /// <summary>What a spin costs, in bells or in crystals.</summary>
    public const int SpinBells = 30, SpinCrystals = 15;

    /// <summary>How many prizes the wheel has.</summary>
    public const int Sectors = 8;

    /// <summary>How many bells the shop gives at a time.</summary>
    public const int BellsOfOffer = 45;
}
