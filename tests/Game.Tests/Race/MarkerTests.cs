using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class MarkerTests
{
    /// <summary>Level to 24 m with a boulder at 20, a slope of 45° to 34, a ceiling from 44 to 54, a pool from 64 to 74, the finish at 90.</summary>
    const string Course = """
        { "kind": "level", "length": 10, "things": [{ "kind": "pushable", "what": "boulder", "at": 6 }] },
        { "kind": "points", "points": [[10, 10]] },
        { "kind": "level", "length": 30, "things": [{ "kind": "ceiling", "at": 10, "length": 10, "height": 3.5 }] },
        { "kind": "pool", "length": 10, "depth": 3, "bank": 0.4, "fluid": "water" }
        """;

    static TrackController Track => TrackController.Instance;

    static CompanyUserMission Mission => (CompanyUserMission)CoreData.BasicUserProgress!.CurrentMission;

    [Theory]
    [InlineData(20, 30, false, true, true)]
    [InlineData(20, 30, true, true, false)]
    [InlineData(28, 30, false, false, true)]
    [InlineData(-3, 4, false, false, false)]
    [InlineData(250, 30, true, false, false)]
    public void Markers_stand_where_runs_ended_unless_that_tells_nothing(float last, float best, bool isWon, bool showsLast, bool showsBest)
    {
        using var run = new TestRun(Begin);
        Mission.LastMileagePositions = [new(10, 1), new(last, 1), default];
        Mission.BestMileagePosition = new(best, 1);
        Mission.IsCompleted = isWon;
        Race();
        Track.CullingTrackPointers(1000);
        Assert.Equal((showsLast, showsBest), (Track.LastFailPointer.ShowOnMinimap, Track.BestMileagePointer.ShowOnMinimap));
        Assert.Equal((showsLast, showsBest), (Track.LastFailPointer.IsRunning, Track.BestMileagePointer.IsRunning));
    }

    [Theory]
    [InlineData(20, 2, 20, -0.44f, 0)]
    [InlineData(29, 6, 28.887f, 4.513f, 45)]
    [InlineData(49, 12.5f, 49, 9.56f, 0)]
    [InlineData(69, 9.5f, 69, 8.67f, 0)]
    public void A_marker_leans_with_the_slope_keeps_to_the_floor_under_a_ceiling_and_lies_lower_on_water(
        float x, float y, float groundX, float groundY, float turn)
    {
        using var run = new TestRun(Begin);
        Mission.LastMileagePositions = [new(x, y)];
        Race();
        Track.CullingBakedObjects(x, Track.TrackObjectsController!);
        Track.CullingTrackPointers(x);
        Assert.False(Track.LastFailPointer.IsRunning);

        Track.CullingTrackPointers(x + 1);
        Assert.InRange(Vector2.Distance(new(groundX, groundY), Track.LastFailPointer.GroundPosition), 0, 0.01f);
        Assert.Equal(0, Angle.Between(turn, Track.LastFailPointer.Object.Rotation), 0.1f);
    }

    [Fact]
    public void A_record_is_celebrated_once_in_a_race_also_after_a_pause_and_is_back_for_the_next()
    {
        using var run = RunningGame.Start().EnterMenu();
        var game = GameModeManager.Instance;
        var heard = new List<AudioClipsEnum>();
        var marker = Track.BestMileagePointer;
        AudioManager.Instance.Played += heard.Add;
        Mission.BestMileagePosition = new(8.7f, 1);
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 20);
        Assert.Contains(marker.Object.GetAllBelow<WorldText>(), text => text.Text == "8m");
        Assert.NotEmpty(Seen());

        run.Host.Press(Key.Right, frames: 360);
        game.SetGameState(PAUSE);
        game.SetGameState(CONTINUE_GAME);
        run.Host.StepSeconds(0.5);
        Assert.Equal(GAME_RUNING, game.State);
        Assert.Single(heard, AudioClipsEnum.NewRecord);
        Assert.Empty(Seen());
        Assert.InRange(marker.GroundPosition.Y, 4.5f, 5.1f);

        game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Host.StepSeconds(3);
        game.SetGameState(TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP);
        run.Host.StepSeconds(1);
        Assert.False(marker.IsRunning);
        App.Input.SetKey(Key.Right, true);
        Assert.True(run.Host.StepUntil(() => marker.IsRunning));
        Assert.Equal(Mission.BestMileagePosition.X, marker.GroundPosition.X);
        Assert.NotEmpty(Seen());

        List<Renderer> Seen() => marker.Object.GetAllBelow<Renderer>().FindAll(picture => picture.IsRunning && picture.Color.A > 0);
    }

    static void Begin()
    {
        TrackTests.Begin();
        Track.InitTrack(TrackPlan.ForMission(TrackFormatTests.FileOf(Course), Planet.Load("terra"), 90).Template);
    }

    static void Race()
    {
        Track.SetTrackMode(TrackMode.Start);
        Track.SetTrackMode(TrackMode.Racing);
    }
}
