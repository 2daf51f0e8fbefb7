namespace Dunetrekka.LocalCloud;

/// <summary>A task in its slot.</summary>
sealed class DailyTask
{
    public string Id { get; init; } = "";
    public bool Done { get; set; }

    /// <summary>When a claimed task makes room for the next; 0 before it is claimed.</summary>
    public int Renewal { get; set; }

    public string Task => TaskRules.TaskOf(Id);
}
