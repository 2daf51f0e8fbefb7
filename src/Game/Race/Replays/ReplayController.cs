using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Records races, and lets earlier ones run along as ghosts: the player's best, or those of the neighbours on the board.</summary>
public sealed partial class ReplayController : MBSingleton<ReplayController>
{
    /// <summary>Physics steps from one record to the next.</summary>
    public const int REPLAY_STREM_FRAME = 10;

    public const int DELTA_TIME_ACCURACY = 1000;

    public const string CHECKPOINT_RESET_TAG = "checkpoint";

    /// <summary>The time from one record to the next. Slow motion shortens the physics step, but not this time.</summary>
    public const int RecordMilliseconds = (int)(Clock.DefaultFixedStep * DELTA_TIME_ACCURACY + 0.5f) * REPLAY_STREM_FRAME;

    const int AboveRover = 100000;

    /// <summary>Metres that each name stands higher than the one before, as all ghosts start in one place.</summary>
    const float NameLine = 0.5f;

    readonly List<RoverShadowPlayer> players = [];
    RoverShadowRecorder? recorder;

    /// <summary>Tells what arrives for an earlier race from what belongs to this one.</summary>
    int race;

    /// <summary>Whether ghosts are shown. Runs are recorded in any case.</summary>
    public static bool UseReplaySystem => CoreData.BasicUserProfile?.IsReplaysOn ?? false;

    public static string LocalReplayPath => App.Files.PathOf(LocalReplayName);

    static string LocalReplayName => "LocalReplay_" + Mission.ID;

    static BaseUserMission Mission => CoreData.BasicUserProgress!.CurrentMission;

    /// <summary>Brings the ghosts of the current mission to the start. The callback comes whatever fails, unless the scene goes first.</summary>
    public async void InitNewPlayers(Action onShadowsReady)
    {
        StopPlayer();
        recorder?.ResetRecorder();
        var activity = UseReplaySystem ? GameModeManager.Instance.CurrentUserActivityState : (UserActivityGameState?)null;
        try
        {
            if (activity == UserActivityGameState.Campaign) StartLocalPlayer();
            else if (activity == UserActivityGameState.Farming) await LoadScope.Scene.Within(StartNeighbours());
        }
        catch (Exception error) { App.Log.Warning($"ReplayController: no ghost: {error.Message}"); }
        // Building the rover as well would stop the picture.
        if (players.Count > 0) await LoadScope.Scene.Within(App.Work.NextFrame());
        onShadowsReady();
    }

    public void StartNewRecord(List<RoverShadowBaseItem> items) =>
        (recorder ??= new SceneObject("ShadowRecorder", Object).Add<RoverShadowRecorder>()).InitRecording(items);

    public void StartAppPlayers() => ForEachPlayer(player => player.StartPlayer());

    public void PausePlayers() => ForEachPlayer(player => player.PausePlayer());

    /// <summary>Takes the ghosts away.</summary>
    public void StopPlayer()
    {
        race++;
        if (!UseReplaySystem) return;
        foreach (var player in players)
        {
            player.StopPlayer();
            player.Object.Destroy();
        }
        players.Clear();
    }

    /// <summary>Ends the recording. One that is kept replaces the mission's file and is returned as its text.</summary>
    public string? StopRecording(bool sendRecord)
    {
        if (!sendRecord) recorder?.ResetRecorder();
        if (recorder?.StopRecording()?.Pack() is not { } text) return null;
        try { App.Files.Write(LocalReplayName, text); }
        catch (Exception error) when (DataFiles.IsTrouble(error))
        {
            App.Log.Warning($"ReplayController: the run could not be kept: {error.Message}");
        }
        return text;
    }

    /// <summary>Puts a ghost at its start. It throws if the replay is of no use, and leaves nothing of a ghost that can't play.</summary>
    public void StartNewPlayer(ReplayStream rs, string nickName)
    {
        var root = new SceneObject("ShadowPlayer", Object);
        root.Add(new SortingGroup { SortingLayer = DrawOrder.Rover, SortingOrder = AboveRover });
        var player = root.Add<RoverShadowPlayer>();
        try
        {
            if (RoverBuilder.Instance.BuildShadowRover(rs, root, nickName) is { Count: > 0 } items) player.InitPlayer(items, rs);
            root.GetBelow<WorldText>()?.Object.LocalPosition += new Vector2(0, players.Count * NameLine);
        }
        finally
        {
            if (player.IsInit) players.Add(player);
            else root.DestroyNow();
        }
    }

    void ForEachPlayer(Action<RoverShadowPlayer> action)
    {
        if (UseReplaySystem) players.ForEach(action);
    }

    void StartLocalPlayer()
    {
        if (App.Files.ReadText(LocalReplayName) is { } text) StartOnThisTrack(ReplayStream.Unpack(text), "");
    }

    void StartOnThisTrack(ReplayStream rs, string nickName)
    {
        if (rs.Location == Mission.ID && rs.Seed == Mission.Seed) StartNewPlayer(rs, nickName);
        else App.Log.Warning("ReplayController: no ghost: the run was driven on another track");
    }
}
