using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class SecondRaceTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static TrackObjectsController Track => TrackController.Instance.TrackObjectsController!;

    /// <param name="share">Of the track, after which the race ends; all of it is a win.</param>
    [Theory]
    [InlineData("l1_m8", 0.5f, RaceEndReason.PilotGaveUp, "Try again")]
    [InlineData("l1_m6", 0.6f, RaceEndReason.PilotDown, "Try again")]
    [InlineData("l2_m8", 0.5f, RaceEndReason.PilotDown, "Garage")]
    [InlineData("l3_m4", 1, RaceEndReason.Finish, "Garage")]
    [InlineData("l3_m5", 1, RaceEndReason.Finish, "Garage")]
    [InlineData("l3_m3", 0.7f, RaceEndReason.PilotGaveUp, "Garage")]
    [InlineData("l5_m2", 0.5f, RaceEndReason.PilotGaveUp, "Try again")]
    [InlineData("l5_m7", 0.5f, RaceEndReason.PilotDown, "Try again")]
    public void A_second_race_finds_the_track_as_the_first_did(string mission, float share, RaceEndReason end, string button)
    {
        using var run = RunningGame.StartWithSolution(mission);
        var untouched = Inventory();
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        var driver = run.Create("Driver").Add(new MissionDriver(Solution.Load(mission).Attempt().Plan, seed: 0));
        run.Host.StepUntil(
            () => Game.State is not (WAITING_RUN or GAME_RUNING) || RoverBlackBox.Instance!.MaxPosition.X > Track.Plan.Length * share, 100);
        driver.Object.Destroy();
        TestRace.Press(RaceInput.None);
        if (end != RaceEndReason.Finish) Game.SetGameState(FAIL, new FailStateContext(end));
        Assert.Equal(end == RaceEndReason.Finish ? FINISH : FAIL, Game.State);

        run.Press(button);
        if (button == "Garage")
        {
            run.WaitFor(IN_MAIN_MENU);
            run.Host.StepSeconds(1);
            Game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        }
        run.WaitFor(WAITING_RUN);
        var again = Inventory();
        Assert.Empty(again.Except(untouched).Concat(untouched.Except(again)).Take(20).Select(l => { Console.WriteLine(mission + " " + l); return l; }).ToList());
        Assert.Equal(1, App.Time.Scale);

        // Everything is woken, and gets the time to put its lamps out.
        List<string> Inventory()
        {
            run.Host.Step(2);
            Assert.False(Track.Finish!.Active);
            TrackController.Instance.CullingBakedObjects(float.MaxValue, Track);
            var things = Track.Object.GetAllBelow<Collider>().Select(Describe).ToList();
            run.Host.StepSeconds(0.5);
            return
            [
                .. things, .. Track.Object.GetAllBelow<SpriteRenderer>().CountBy(picture => $"{picture.Object.Name} {picture.Color}").Select(count => $"{count}"),
                .. App.Scenes.FindAll<Body>().CountBy(body => body.Object.Name).Select(count => $"{count}"),
            ];
        }
    }

    static string Describe(Collider shape) => $"{shape.Object.Name} {shape.Object.Position:0.00} {shape.Object.Rotation:0.0} {shape.Enabled} "
        + $"{shape.Body?.Kind} {shape.Body?.Velocity} {shape.Body?.GravityScale} {shape.Get<BaseObst>()?.IsActive} "
        + $"{shape.Get<RoverTrackObstacle>()?.Health}{shape.Get<PumpkinTrackObstacle>()?.Health}";
}
