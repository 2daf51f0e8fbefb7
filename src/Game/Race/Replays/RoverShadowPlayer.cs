namespace Dunetrekka.Game;

/// <summary>Moves a ghost through its records. Its time goes with the physics steps, and it is drawn between them as bodies are.</summary>
public sealed class RoverShadowPlayer : Component, IFixedUpdate, IBeforeDraw
{
    public const string CHECKPOINT_TAG = ReplayController.CHECKPOINT_RESET_TAG;

    RoverShadowBaseItem[] items = [];
    Queue<Checkpoint> checkpoints = [];
    double stepTimer;

    /// <summary>Seconds played, before and after the last physics step.</summary>
    double timeBefore, time;

    int completedRecords;
    bool isPlaying;

    /// <summary>Runs before all that is drawn between the ghost's pieces.</summary>
    public override int Order => -2;

    /// <summary>Whether it is ready to play.</summary>
    public bool IsInit { get; private set; }

    /// <summary>Throws if the replay is of no use.</summary>
    public void InitPlayer(List<RoverShadowBaseItem> shadowItems, ReplayStream rs)
    {
        var byName = new Dictionary<string, RoverShadowBaseItem>();
        foreach (var item in shadowItems) byName[item.ItemName] = item;
        if (!DeserializeStream(rs.Stream, byName))
        {
            App.Log.Warning("RoverShadowPlayer.InitPlayer: Deserialization has a problem");
            return;
        }
        items = [.. byName.Values.Where(item => item.RecordCount > 0)];
        checkpoints = new(rs.Checkpoints.OrderBy(checkpoint => checkpoint.DelayRecordNum));
        stepTimer = (double)rs.FixedDeltaTime / ReplayController.DELTA_TIME_ACCURACY;
        Object.GetBelow<PilotSkinner>()?.UpdateSkin(rs.PilotSkin.Values);
        IsInit = true;
    }

    /// <summary>Starts the ghost, or goes on after a pause.</summary>
    public void StartPlayer() => isPlaying = IsInit;

    public void PausePlayer() => isPlaying = false;

    /// <summary>Leaves the ghost as it stands, for good.</summary>
    public void StopPlayer()
    {
        items = [];
        checkpoints = [];
        isPlaying = IsInit = false;
    }

    public void FixedUpdate()
    {
        timeBefore = time;
        if (isPlaying) time += App.Time.FixedStep;
    }

    public void BeforeDraw()
    {
        if (time == 0) return;
        var records = double.Lerp(timeBefore, time, App.Time.StepFraction) / stepTimer;
        var completed = (int)records;
        while (checkpoints.TryPeek(out var due) && due.DelayRecordNum <= completed)
            Object.LocalPosition = FloatRounding.ToV3FromSubPosition(new() { x = due.PosX, y = checkpoints.Dequeue().PosY });
        foreach (var item in items)
        {
            if (completedRecords >= item.RecordCount) continue;
            for (var record = completedRecords + 1; record <= Math.Min(completed, item.RecordCount); record++) item.OnRecordComplete(record);
            if (completed < item.RecordCount) item.Show(completed + 1, (float)(records - completed));
            else
            {
                item.Show(item.RecordCount, 1);
                item.OnSequenceComplete();
            }
        }
        completedRecords = completed;
    }

    /// <summary>Whether every block had its item.</summary>
    static bool DeserializeStream(string stream, Dictionary<string, RoverShadowBaseItem> items)
    {
        var isCorrect = true;
        foreach (var (name, frames) in ShadowStream.Read(stream))
        {
            if (items.TryGetValue(name, out var item)) Array.ForEach(frames, item.MakeSequence);
            else
            {
                App.Log.Warning($"Absent shadow item: {name}");
                isCorrect = false;
            }
        }
        return isCorrect;
    }
}
