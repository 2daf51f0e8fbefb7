using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

/// <summary>Writes down the rover's items in every tenth physics step of a running race.</summary>
public sealed class RoverShadowRecorder : Component, IFixedUpdate
{
    ReplayStream? replayStream;
    ShadowStream? stream;
    int frameCounter;

    [MemberNotNullWhen(true, nameof(replayStream), nameof(stream))]
    bool IsOpen => stream is not null;

    /// <summary>Opens a recording; one that is open goes on with a rover that was built anew.</summary>
    public void InitRecording(List<RoverShadowBaseItem> items)
    {
        var progress = CoreData.BasicUserProgress!;
        var place = RoverBuilder.Instance.StartPosition;
        var start = FloatRounding.ToSubclassPositionFromV3(place);
        if (IsOpen)
        {
            stream.Follow(items);
            replayStream.Checkpoints.Add(new(stream.RecordCount, start.x, start.y));
            return;
        }
        stream = new(items);
        replayStream = new()
        {
            Rover = [.. progress.ActiveRoverConstruction], FixedDeltaTime = ReplayController.RecordMilliseconds,
            Location = progress.CurrentMission.ID, Seed = progress.CurrentMission.Seed,
            PosX = start.x, PosY = start.y, PilotSkin = new(progress.PilotSkin.Value),
        };
    }

    /// <summary>The finished record, if one was open.</summary>
    public ReplayStream? StopRecording()
    {
        var finished = replayStream;
        if (IsOpen) replayStream.Stream = stream.ToString();
        ResetRecorder();
        return finished;
    }

    public void ResetRecorder()
    {
        replayStream = null;
        stream = null;
    }

    public void FixedUpdate()
    {
        if (stream is not { HasItems: true } || GameModeManager.Instance.State != GameModeState.GAME_RUNING) return;
        if (frameCounter >= ReplayController.REPLAY_STREM_FRAME)
        {
            stream.MakeRecord();
            frameCounter = 0;
        }
        frameCounter++;
    }
}
