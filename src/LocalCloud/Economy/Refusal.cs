namespace Dunetrekka.LocalCloud;

/// <summary>A rule that says no: the player keeps everything as it was, and the reason is logged.</summary>
sealed class Refusal(string reason) : Exception(reason);
