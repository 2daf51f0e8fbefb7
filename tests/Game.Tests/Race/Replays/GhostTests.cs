using System.Net;
using System.Numerics;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;
using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class GhostTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static List<RoverShadowPlayer> Ghosts => [.. App.Scenes.FindAll<RoverShadowPlayer>()];

    static IEnumerable<string> Names => Ghosts.Select(ghost => ghost.Object.GetBelow<WorldText>()!.Text).Order();

    [Fact]
    public void In_the_campaign_the_best_run_drives_along_unless_ghosts_are_switched_off()
    {
        using var run = RunningGame.Start().EnterMenu();
        var (place, turn) = Drive(run, seconds: 4);
        run.Host.Press(Key.Right, frames: 60);
        Retry(run);
        Drive(run, seconds: 1);
        Retry(run);

        run.Host.Press(Key.Left, frames: 120);
        var cockpit = CockpitOf(Assert.Single(Ghosts));
        Game.SetGameState(PAUSE);
        var paused = cockpit.Position;
        run.Host.StepSeconds(2);
        Assert.Equal(paused, cockpit.Position);
        Game.SetGameState(CONTINUE_GAME);
        run.Host.Step(120);
        Assert.InRange(Vector2.Distance(place, cockpit.Position), 0, 0.4f);
        Assert.Equal(0, Angle.Between(turn, cockpit.Rotation), 3f);

        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        Game.SetGameState(TO_MAIN_MENU_FROM_FAIL);
        CoreData.BasicUserProfile!.IsReplaysOn = false;
        run.Restart();
        run.EnterMenu();
        Assert.Empty(Ghosts);
        var kept = File.ReadAllText(ReplayController.LocalReplayPath);
        Drive(run, seconds: 7);
        Retry(run);
        Assert.True(File.ReadAllText(ReplayController.LocalReplayPath).Length > kept.Length);
    }

    [Fact]
    public void A_replay_that_is_of_no_use_leaves_nothing_but_a_line_in_the_log_and_the_race_starts()
    {
        using var run = RunningGame.Start().EnterMenu();
        Drive(run, seconds: 3);
        Retry(run);
        var good = File.ReadAllText(ReplayController.LocalReplayPath);
        var warnings = 0;
        App.Log.Written += (level, _) => warnings += level == LogLevel.Warning ? 1 : 0;
        string[] damaged =
        [
            good[..^40], "no replay", ZipBase64Utils.ZipAndCodeString("null"), good + new string(' ', 1 << 20),
            With(replay => replay.Stream += new string('#', 16 << 20)), With(replay => replay.FixedDeltaTime = 0),
            With(replay => replay.Rover.AddRange(Enumerable.Repeat(replay.Rover[0], 200))),
            With(replay => replay.Stream += "Stranger=x1;|#"), With(replay => replay.Stream = replay.Stream.Replace("s0", "sx")),
            With(replay => replay.Stream = replay.Stream.Replace("|x", "|xNaN;x")), With(replay => replay.PilotSkin[SkinPartClothes.Helm] = "no_helm"),
            With(replay => replay.Seed = 5), With(replay => replay.Location = "l1_m2"),
        ];
        foreach (var text in damaged.Append(good))
        {
            File.WriteAllText(ReplayController.LocalReplayPath, text);
            warnings = 0;
            Drive(run, seconds: 0.1);
            Retry(run);
            var ghosts = ReplayController.Instance.Object.GetAllBelow<SortingGroup>(includeInactive: true);
            Assert.Equal((text == good, text != good), (ghosts.Count > 0, warnings > 0));
        }

        string With(Action<ReplayStream> damage)
        {
            var replay = ReplayStream.Unpack(good);
            damage(replay);
            return replay.Pack();
        }
    }

    [Fact]
    public void In_the_endless_race_the_neighbours_on_the_board_drive_as_far_as_their_rows_say()
    {
        using var run = EnterEndless();
        var board = BookRun(run);
        var own = board.FindIndex(row => row.UserID == CoreData.BasicUserProgress!.UserID);
        FarmingTournamentPlayer[] neighbours = [board[own - 2], board[own - 1], board[own + 1]];
        var faults = run.Host.ResultOf(LocalServices.Instance.Cloud).Faults;

        faults.Add(Fault.Http(HttpStatusCode.NotFound), "/replays/");
        faults.Add(Fault.LostRequest, "/replays/");
        Retry(run);
        Assert.Single(Ghosts);
        Retry(run);
        Assert.Equal(neighbours.Select(row => row.Nickname).Order(), Names);
        faults.Add(Fault.LostRequest, "/replays/");
        Retry(run);
        Assert.Equal(3, Ghosts.Count);

        ReplayController.Instance.StartAppPlayers();
        run.Host.StepSeconds(neighbours[0].Mileage / 3 + 10);
        foreach (var row in neighbours)
        {
            var ghost = Ghosts.Single(one => one.Object.GetBelow<WorldText>()!.Text == row.Nickname);
            var rover = CoreData.BasicTournaments!.PlayersData[row.UserID].Values.Single().Garage!;
            Assert.Equal(rover.Select(part => part.name), ghost.Object.Children.Select(part => part.Name));
            Assert.Equal(row.Mileage, CockpitOf(ghost).Position.X, 0.1f);
        }
    }

    [Fact]
    public void Whatever_becomes_of_the_requests_for_the_board_the_endless_race_starts()
    {
        const string Board = "tournament_players_short", Row = "profile_get_farming_tournament_player";
        using var run = EnterEndless();
        BookRun(run);
        var faults = run.Host.ResultOf(LocalServices.Instance.Cloud).Faults;
        (Action Trouble, int Ghosts)[] cases =
        [
            (() => faults.Add(Fault.Http(HttpStatusCode.InternalServerError), Board), 0),
            (() => faults.Add(Fault.Error("Unauthorized", ""), Row), 2),
            (() => faults.Add(Fault.LostReply, Board), 3),
            (() => faults.Outage = true, 0),
            (() => faults.Delay = TimeSpan.FromSeconds(12), 0),
        ];
        foreach (var (trouble, ghosts) in cases)
        {
            Retry(run, trouble);
            faults.Outage = false;
            faults.Delay = TimeSpan.Zero;
            run.Host.StepSeconds(15);
            Assert.Equal((ghosts, false), (Ghosts.Count, UIManager.Instance.HasOpenWindow));
        }
    }

    [Fact]
    public void A_download_ends_after_ten_seconds_at_the_latest()
    {
        using var run = new TestRun(() => Web.AnswerWith(_ => Task.FromResult(new HttpResponseMessage { Content = new StringContent("?") })));
        var ended = 0;
        foreach (var url in new[] { GraphQL.CONNECTION_TIMEDOUT_IP, "no address", "", "https://replays.localhost/odd" })
            ReplayController.Instance.DownloadReplay(url, _ => Assert.Fail(), () => ended++);
        run.Host.StepSeconds(9.5);
        Assert.Equal(3, ended);
        run.Host.StepSeconds(1);
        Assert.Equal(4, ended);
        Assert.Equal(["Replay url is empty!", "Unnable to parse replay from: https://replays.localhost/odd"],
            run.TakeErrors().Select(error => error.Split('\n')[0]));
    }

    [Fact]
    public void A_rival_keeps_to_the_ground_leans_with_it_and_flies_over_gaps_but_not_through_ceilings()
    {
        using var run = new TestRun(TrackTests.Begin);
        const string Chunk = """
            { "kind": "level", "length": 5 }, { "kind": "hill", "length": 30, "height": 3 }, { "kind": "level", "length": 5 },
            { "kind": "gap", "length": 8 }, { "kind": "level", "length": 12 },
            { "kind": "gap", "length": 12, "things": [{ "kind": "ceiling", "at": 0, "length": 12, "height": 4.5 }] }, { "kind": "level", "length": 8 }
            """;
        var track = EndlessTests.TrackOf(Chunk);
        var design = RoverDesigns.Load("courier").ConvertAll(part => part.ToSubclassRME());
        var replay = ReplayStream.Unpack(RivalReplay.Make(new("l1_el", 0, 110_00, design, []), track).Pack());
        ReplayController.Instance.StartNewPlayer(replay, "Ada");
        var ghost = Assert.Single(Ghosts);
        var wheel = ghost.Object.Find("terra_wheel_basic_1")!;
        ghost.StartPlayer();
        var way = new List<(Vector2 Place, float Lean)>();
        for (var frame = 0; frame < 1800; frame++)
        {
            run.Host.Step();
            way.Add((wheel.Position, Angle.Between(0, wheel.Rotation)));
        }

        var route = new EndlessRoute(track, 0, 130);
        Assert.Equal(0.45f, Height(25), 0.1f);
        Assert.Equal(0.45f, Height(46), 0.2f);
        Assert.InRange(At(46.5f).Lean, 10, 20);
        Assert.InRange(Height(78), 1, 3);
        Assert.All([92, 94, 96, 98], x => Assert.InRange(Height(x), 0.3f, 1));
        Assert.Equal(0.45f, way[^1].Place.Y - TrackPlan.GroundLevel, 0.1f);

        (Vector2 Place, float Lean) At(float x) => way.First(step => step.Place.X >= x);

        float Height(float x) => At(x).Place.Y - route.RoadAt(x);
    }

    static SceneObject CockpitOf(RoverShadowPlayer ghost) => ghost.Object.GetBelow<WorldText>()!.Object.Parent!;

    static (Vector2 Place, float Turn) Drive(TestRun run, double seconds)
    {
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: (int)(seconds * 60));
        return (RoverBlackBox.Instance!.Object.Position, RoverBlackBox.Instance.Object.Rotation);
    }

    /// <param name="meanwhile">Comes when the run is booked.</param>
    static void Retry(TestRun run, Action? meanwhile = null)
    {
        if (Game.State == WAITING_RUN) run.Host.Press(Key.Right, frames: 5);
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Host.StepSeconds(1);
        meanwhile?.Invoke();
        run.Press("Try again");
        run.WaitFor(WAITING_RUN);
        run.Host.StepSeconds(1);
    }

    /// <summary>Up to the start of the first run, which has no ghosts.</summary>
    static TestRun EnterEndless()
    {
        var run = RunningGame.StartEndless();
        Assert.Empty(Ghosts);
        return run;
    }

    /// <summary>Tells the services of a run that ends between the last rivals, and gives the board.</summary>
    static List<FarmingTournamentPlayer> BookRun(TestRun run)
    {
        var tournament = ((FarmingUserMission)CoreData.BasicUserProgress!.CurrentMission).TournamentId;
        var rivals = Board();
        CoreData.BasicUserProgress.ExitFromFarmingMission("l1_el", [900], [], new((rivals[^3].Mileage + rivals[^2].Mileage) / 2, 0), "FuelEmpty");
        run.Host.StepSeconds(1);
        return Board();

        List<FarmingTournamentPlayer> Board()
        {
            CoreData.BasicTournaments!.SetBoardForUpdating(tournament);
            run.Host.ResultOf(CoreData.BasicTournaments.GetWeeklyFarmingTournamentPlayers(tournament)!.LastAsync());
            return CoreData.BasicTournaments.FarmingTournamentPlayers[tournament];
        }
    }
}
