using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class SecondRaceTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static TrackObjectsController Track => TrackController.Instance.TrackObjectsController!;

    /// <param name="share">Of the track, after which the race ends; all of it is a win.</param>
    [Theory]
    [InlineData("l1_m8", 0.5f, RaceEndReason.PilotGaveUp, false)]
    [InlineData("l2_m8", 0.5f, RaceEndReason.PilotDown, true)]
    [InlineData("l3_m4", 1, RaceEndReason.Finish, true)]
    [InlineData("l3_m5", 0.5f, RaceEndReason.PilotDown, false)]
    [InlineData("l7_m2", 0.6f, RaceEndReason.PilotGaveUp, true)]
    public void A_second_race_finds_the_track_as_the_first_did(string mission, float share, RaceEndReason end, bool byGarage)
    {
        using var run = RunningGame.StartWithSolution(mission);
        var untouched = Inventory(run);
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        var driver = run.Create("Driver").Add(new MissionDriver(Solution.Load(mission).Attempt().Plan, seed: 0));
        run.Host.StepUntil(
            () => Game.State is not (WAITING_RUN or GAME_RUNING) || RoverBlackBox.Instance!.MaxPosition.X > Track.Plan.Length * share, 100);
        driver.Object.Destroy();
        foreach (var key in Enum.GetValues<Key>()) App.Input.SetKey(key, false);
        if (end != RaceEndReason.Finish) Game.SetGameState(FAIL, new FailStateContext(end));
        Assert.Equal(end == RaceEndReason.Finish ? FINISH : FAIL, Game.State);

        run.Host.StepSeconds(5);
        (byGarage ? RaceStatsFinalAction.Restart() : RaceStatsFinalAction.FastRestart()).Invoke();
        if (byGarage)
        {
            run.WaitFor(IN_MAIN_MENU);
            run.Host.StepSeconds(1);
            Game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        }
        run.WaitFor(WAITING_RUN);
        Assert.Equal(untouched, Inventory(run));
    }

    /// <summary>Lists the track with everything awake, and all bodies, so that nothing may be left of the last rover either.</summary>
    static List<string> Inventory(TestRun run)
    {
        TrackController.Instance.CullingBakedObjects(float.MaxValue, Track);
        var shapes = Track.Object.GetAllBelow<Collider>().ConvertAll(Describe);
        // Lamps fade out.
        run.Host.StepSeconds(0.5);
        var pictures = Track.Object.GetAllBelow<SpriteRenderer>().Select(picture => $"{picture.Object.Name} {picture.Color}");
        return [.. shapes, .. pictures, .. App.Scenes.FindAll<Body>().Select(body => body.Object.Name).Order()];
    }

    static string Describe(Collider shape) => $"{shape.Object.Name} {shape.Object.Position:0.00} {shape.Object.Rotation:0.0} {shape.Enabled} "
        + $"{shape.Body?.Kind} {shape.Body?.Velocity} {shape.Body?.GravityScale} {shape.Get<BaseObst>()?.IsActive} "
        + $"{shape.Get<RoverTrackObstacle>()?.Health}{shape.Get<PumpkinTrackObstacle>()?.Health}";
}
