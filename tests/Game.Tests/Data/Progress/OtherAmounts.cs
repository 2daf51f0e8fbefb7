using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests.Data.Progress;

/// <summary>Content with other prices and rewards, so that no number in the code can stand in for one of them.</summary>
sealed partial class OtherAmounts() : ChangedContent(
    (_, text) => Amount.Replace(text, amount => $"{int.Parse(amount.Value) * 2 + 1}"))
{
    [GeneratedRegex("""(?<=\b(r_\w+|c_\w+|cards) |"(coins|crystals|keycards|coinscompensation|medals)": )\d+""")]
    private static partial Regex Amount { get; }
}
