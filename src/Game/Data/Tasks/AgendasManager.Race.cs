namespace Dunetrekka.Game;

partial class AgendasManager
{
    readonly List<RaceAgendaTracker> currentMissionAgendas = [];

    /// <summary>The tasks that the player can do in the current race.</summary>
    public IReadOnlyList<RaceAgendaTracker> CurrentMissionAgendas => currentMissionAgendas;

    /// <summary>Whether a task that is still to be done asks for a mission's cargo.</summary>
    public bool NeedsCargo(string missionId) => ToDo(missionId).Any(agenda => agenda.DataItem.TaskType == TaskTypes.FullHealth);

    /// <summary>Begins to watch a race, once its rover stands.</summary>
    public void StartTrackAgendas(string missionId)
    {
        if (currentMissionAgendas.Count > 0)
            App.Log.Error("AgendasManager.StartTrackAgendas:: CurrentMissionAgendas wasn't cleared.");
        currentMissionAgendas.AddRange(ToDo(missionId).Select(agenda => new RaceAgendaTracker(agenda)));
    }

    /// <summary>Ends watching. When the mission was completed, so are the tasks that didn't fail.</summary>
    public void TerminateTracking(bool missionCompleted)
    {
        if (ToDo(userProgress.CurrentMission.ID).Count() < currentMissionAgendas.Count)
            App.Log.Error("AgendasManager.TerminateTracking:: CurrentMissionAgendas invalid trackers count.");
        foreach (var tracker in currentMissionAgendas)
        {
            if (missionCompleted && !tracker.Failed.Value) CompleteAgenda(tracker.Agenda.TimestampedID);
            tracker.Dispose();
        }
        currentMissionAgendas.Clear();
    }

    IEnumerable<Agenda> ToDo(string missionId) =>
        Agendas.Where(agenda => agenda.DataItem.MissionId == missionId && !agenda.Completed);
}
