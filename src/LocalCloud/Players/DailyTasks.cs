namespace Dunetrekka.LocalCloud;

sealed class DailyTasks
{
    public List<DailyTask> Slots { get; } = [];

    /// <summary>Everything claimed on the present road of medals, in slots that may hold another task by now.</summary>
    public List<string> Claimed { get; } = [];

    public string Road { get; set; } = "";
    public List<int> Gifts { get; } = [];

    /// <summary>Makes the ids of tasks unique.</summary>
    public int Given { get; set; }
}

/// <summary>A task in its slot.</summary>
sealed class DailyTask
{
    public string Id { get; init; } = "";
    public bool Done { get; set; }

    /// <summary>When a claimed task makes room for the next; 0 before it is claimed.</summary>
    public long Renewal { get; set; }

    public string Task => TaskRules.TaskOf(Id);
}
