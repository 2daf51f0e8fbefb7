using System.Numerics;

namespace Dunetrekka.Game;

public static class HashcodeUtils
{
    /// <summary>Combines two or more hash codes as a balanced tree.</summary>
    public static int CombineHashCodes(params ReadOnlySpan<int> hashCodes)
    {
        if (hashCodes.Length < 2) return hashCodes[0];
        var half = (int)BitOperations.RoundUpToPowerOf2((uint)hashCodes.Length) / 2;
        return unchecked(CombineHashCodes(hashCodes[..half]) * 33 ^ CombineHashCodes(hashCodes[half..]));
    }
}
