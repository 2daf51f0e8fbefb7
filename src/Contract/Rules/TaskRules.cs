namespace Dunetrekka.Contract;

/// <summary>Daily tasks.</summary>
public static class TaskRules
{
    /// <summary>How many missions come before the first tasks.</summary>
    public const int MissionsBefore = 5;

    const string LastMissionBefore = "l1_m5";

    public static bool AreOpen(IReadOnlyCollection<string> completedMissions) =>
        completedMissions.Count >= MissionsBefore || completedMissions.Contains(LastMissionBefore);

    /// <summary>The task in a slot, whose id is the task's, a colon and a number.</summary>
    public static string TaskOf(string slot) => slot.Split(':')[0];
}
