namespace Dunetrekka.Engine;

/// <summary>How long the program's end may take. Each limit catches what the one before it can't.</summary>
static class EndLimits
{
    /// <summary>Seconds for answers that don't come, as frames count them: one that a locked disk holds up is a short one.</summary>
    public const float Answers = 3;

    /// <summary>For all that a locked disk holds up, by the wall clock.</summary>
    public static readonly TimeSpan Disk = TimeSpan.FromSeconds(10);

    /// <summary>For the whole process, whose main thread a disk that doesn't answer any more would keep for ever.</summary>
    public static readonly TimeSpan Process = Disk + TimeSpan.FromSeconds(2);
}
