namespace Dunetrekka.Engine;

/// <param name="Due">In UTC.</param>
public sealed record Reminder(string Title, string Text, DateTime Due);
