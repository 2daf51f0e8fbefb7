using System.Text.RegularExpressions;

namespace Dunetrekka.Game;

/// <summary>Keeps out of the log what would let a reader act as the player, and replays, which would fill it.</summary>
static partial class Secrets
{
    public const string Hidden = "***";

    /// <summary>Hides identities, and the values of device, social id, attribution, replay and receipts, in a request or a reply.</summary>
    public static string Hide(string text) => Identity().Replace(PrivateValue().Replace(text, $"$1\"{Hidden}\""), ":" + Hidden);

    /// <summary>Enough of an identity to tell two apart.</summary>
    public static string HideId(string id) => Hidden + id[Math.Max(0, id.Length - 4)..];

    [GeneratedRegex("""\b((?:Device|social_id|data|replay|receipt\w*)"?\s*:\s*)(?:`[^`]*`|"(?:\\.|[^"\\])*")""")]
    private static partial Regex PrivateValue();

    [GeneratedRegex(":[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}")]
    private static partial Regex Identity();
}
