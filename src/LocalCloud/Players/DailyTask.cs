namespace Dunetrekka.LocalCloud;

/// <summary>A task in its slot. The id is that of the configuration's task, a colon and a number.</summary>
sealed class DailyTask
{
    public string Id { get; init; } = "";
    public bool Done { get; set; }

    /// <summary>When a claimed task makes room for the next; 0 before it is claimed.</summary>
    public int Renewal { get; set; }

    public string Task => TaskOf(Id);

    public static string TaskOf(string id) => id[..id.IndexOf(':')];
}
