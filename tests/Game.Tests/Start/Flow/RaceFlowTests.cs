using Newtonsoft.Json;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Start.Flow;

public class RaceFlowTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static RaceStatsWindow? Results => App.Scenes.FindAll<RaceStatsWindow>().FirstOrDefault(window => window.IsActive);

    [Theory]
    [InlineData(RaceEndReason.PilotDown, 0.3f, 1.7)]
    [InlineData(RaceEndReason.MissingCargoOrPackage, 0.6f, 1.7)]
    [InlineData(RaceEndReason.FuelEmpty, 0.6f, 1.7)]
    [InlineData(RaceEndReason.PilotGaveUp, 1, 0)]
    public void A_failure_slows_the_world_until_the_results_come(RaceEndReason reason, float scale, double realSeconds)
    {
        using var run = StartRun();
        if (reason == RaceEndReason.FuelEmpty) Game.SetGameState(FUEL_EMPTY);
        else Game.SetGameState(FAIL, new FailStateContext(reason));
        Assert.Equal(scale, App.Time.Scale);

        const double Moment = 0.1;
        if (realSeconds > 0)
        {
            run.Host.StepSeconds(realSeconds - Moment);
            Assert.Null(Results);
            Assert.Equal(scale, App.Time.Scale);
        }
        run.Host.StepSeconds(2 * Moment);
        Assert.NotNull(Results);
        Assert.Equal(1, App.Time.Scale);
    }

    [Fact]
    public void The_results_tell_what_helps_against_the_cause()
    {
        using var run = StartRun();
        run.Host.Press(Key.Right, frames: 10);
        foreach (var package in RoverBlackBox.Instance!.Packages.ToArray()) ((RoverPhysicsElement)package).BringAcidDamage(1000);
        run.Host.StepSeconds(3);
        var tip = TextPresets.GetEnumValueLocalization(FailCause.Acid);
        Assert.Contains(Results!.Object.GetAllBelow<Label>(), label => label.Text == tip);
    }

    [Fact]
    public void A_refuelled_run_waits_for_the_next_push_and_keeps_its_time()
    {
        using var run = StartRun();
        run.Host.Press(Key.Right, frames: 120);
        var rover = RoverBlackBox.Instance!;
        var time = TimeManager.Instance.RaceTime.Value;
        rover.RealEnergy.Value = 0;

        Game.SetGameState(CONTINUE_WITH_REFUEL);
        Assert.Equal((WAITING_RUN, rover.MaxEnergy.Value), (Game.State, rover.RealEnergy.Value));

        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 10);
        Assert.Equal(GAME_RUNING, Game.State);
        Assert.True(TimeManager.Instance.RaceTime.Value > time);
    }

    [Fact]
    public void A_declined_checkpoint_brings_the_results_at_once_but_not_those_of_the_next_run()
    {
        using var run = StartRun();
        ((GameModeRaceNormal)Game.ActiveGameMode).ProposeCheckpoint(RaceEndReason.PilotDown);
        Assert.Equal((WAITING_CHECKPOINT, false), (Game.State, TimeManager.Instance.IsRaceTimerActive));
        run.Host.StepSeconds(0.5);

        Game.SetGameState(CLOSE_CHECKPOINT);
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown, fromRejectedCheckpoint: true));
        run.Host.StepSeconds(0.5);
        Assert.NotNull(Results);

        run.Press("Try again");
        run.Host.StepSeconds(1);
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
        run.Host.StepSeconds(0.5);
        Assert.Null(Results);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_declined_checkpoint_sounds_like_a_failure_only_in_an_endless_race(bool isEndless)
    {
        using var run = StartRun();
        if (isEndless) MakeEndless();
        List<AudioClipsEnum> heard = [];
        AudioManager.Instance.Played += heard.Add;
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown, fromRejectedCheckpoint: true));
        Assert.Equal(isEndless, heard.Contains(AudioClipsEnum.LevelFail));
    }

    [Fact]
    public void Trying_again_without_cargo_fails_a_frame_later()
    {
        using var run = StartRun();
        var garage = JsonConvert.DeserializeObject<List<SubclassRoverModelElement>>(App.Assets.Text("designs/first.json"))!;
        CoreData.BasicUserProfile!.RoverDataModel.Value = RoverDesigns.Open(garage.FindAll(part => part.ID != "part_package_small"));

        Game.SetGameState(TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP);
        Assert.Equal(WAITING_RUN, Game.State);
        run.Host.Step();
        Assert.Equal(FAIL, Game.State);
    }

    [Fact]
    public void An_endless_race_has_no_next_mission()
    {
        using var run = StartRun();
        var track = TrackController.Instance;
        MakeEndless();

        Game.SetGameState(TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH);
        run.Host.StepSeconds(2);

        Assert.Equal((UserActivityGameState.Farming, true), (Game.CurrentUserActivityState, track.IsAlive()));
    }

    [Fact]
    public void A_hit_on_the_driver_counts_a_frame_later()
    {
        using var run = StartRun();
        RoverBlackBox.Instance!.RoverCockpitPE.BringDamageToPart(9999);
        Assert.Equal(GAME_RUNING, Game.State);
        run.Host.Step(2);
        Assert.Equal(FAIL, Game.State);
    }

    [Fact]
    public void An_empty_battery_offers_to_end_the_run()
    {
        using var run = StartRun();
        RoverBlackBox.Instance!.RealEnergy.Value = 0.01f;
        run.Host.Press(Key.Right, frames: 60);
        Assert.Equal(GAME_RUNING, Game.State);
        run.Press("OK");
        Assert.Equal(FUEL_EMPTY, Game.State);
        Assert.Contains(ConstructorHintsManager.HINT_ENERGY_CONTROL, CoreData.BasicUserProgress!.OpenedHints.Value);
    }

    [Fact]
    public void Trying_again_puts_a_whole_rover_back_to_the_start()
    {
        using var run = StartRun();
        var old = RoverBlackBox.Instance!;
        var start = RoverConstructor.Instance.RoverConstructorContainerPosition.X;
        run.Host.Press(Key.Right, frames: 120);
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
        run.Press("Try again");
        run.Host.Step(); // the ghost has a frame of its own
        Assert.Equal((WAITING_RUN, 1f, 0f), (Game.State, App.Time.Scale, TimeManager.Instance.RaceTime.Value));
        Assert.True(old.IsDestroyed);
        run.Host.StepSeconds(1);
        Assert.InRange(RoverBlackBox.Instance!.CockpitPosition.Value.X, start - 1, start + 1);

        run.Host.Press(Key.Right, frames: 60);
        Assert.Equal(GAME_RUNING, Game.State);
        Assert.InRange(TimeManager.Instance.RaceTime.Value, 0.8f, 1);
    }

    /// <summary>In the waiting room the clock stands, also after a pause.</summary>
    [Fact]
    public void A_pause_leads_back_to_where_it_began()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        Pause();
        Assert.Equal(WAITING_RUN, Game.State);
        run.Host.StepSeconds(1);
        Assert.Equal(0, TimeManager.Instance.RaceTime.Value);

        run.Host.Press(Key.Right, frames: 30);
        var time = TimeManager.Instance.RaceTime.Value;
        Pause();
        Assert.Equal(GAME_RUNING, Game.State);
        Assert.InRange(TimeManager.Instance.RaceTime.Value, time, time + 0.1f);

        void Pause()
        {
            run.Host.Press(Key.Escape);
            Assert.Equal((PAUSE, 0f), (Game.State, App.Time.Scale));
            run.Host.StepSeconds(2);
            run.Host.Press(Key.Escape);
        }
    }

    [Fact]
    public void Repairs_take_no_time_and_end_with_a_pedal()
    {
        using var run = StartRun();
        Game.SetGameState(REPAIRING);
        run.Host.StepSeconds(1);
        var time = TimeManager.Instance.RaceTime.Value;
        run.Host.Press(Key.Escape);
        Assert.Equal((GAME_RUNING, 1f), (Game.State, App.Time.Scale));

        Game.SetGameState(REPAIRING);
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right);
        Assert.Equal(GAME_RUNING, Game.State);
        Assert.InRange(TimeManager.Instance.RaceTime.Value, time, time + 0.1f);
    }

    [Fact]
    public void On_an_endless_track_a_run_that_gets_further_than_ever_is_a_record()
    {
        using var run = EnterEndlessGarage();
        Assert.Equal((int)UserActivityGameState.Farming, App.Preferences.GetInt(PrefsPresets.UserActivityGameState));

        run.Press("PLAY");
        Fail(after: 4);
        Assert.True(Shows("New record!"));
        run.Press("Try again");
        Fail(after: 1);
        Assert.True(Shows("Race over"));

        void Fail(double after)
        {
            run.Host.StepSeconds(1);
            run.Host.Press(Key.Right, frames: (int)(after * 60));
            Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
            run.Host.StepSeconds(3);
        }

        static bool Shows(string title) => Results!.Object.GetAllBelow<Label>().Any(label => label.Text == title);
    }

    /// <summary>The clock jumps as after a sleep.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_endless_run_counts_for_the_week_in_which_it_begins(bool waitsAtStart)
    {
        using var run = EnterEndlessGarage();
        var week = Mission().TournamentId;
        run.Press("PLAY");
        run.Host.StepSeconds(1);
        if (!waitsAtStart)
        {
            run.Host.Press(Key.Right, frames: 60);
            run.Host.Wind(TimeSpan.FromDays(7));
            run.Host.Press(Key.Escape);
            run.Host.StepSeconds(1);
            run.Host.Press(Key.Escape);
            run.Host.Press(Key.Right, frames: 180);
            Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
            run.Host.StepSeconds(3);
            Assert.Equal((week, true), (Mission().TournamentId, Mission().BestMileagePosition.X > 5));
            run.Press("Try again");
            run.Host.StepSeconds(1);
        }
        else run.Host.Wind(TimeSpan.FromDays(7));

        run.Host.Press(Key.Right, frames: 240);
        Assert.Equal((GAME_RUNING, 0f), (Game.State, Mission().BestMileagePosition.X));
        Assert.NotEqual(week, Mission().TournamentId);
        var track = TrackController.Instance;
        var order = new ChunkOrder(ChunkLibrary.Difficulties, track.TrackObjectsController!.GeneratorChunksList, Mission().Seed);
        Assert.All(track.Generator!.SpawnedChunks, chunk => Assert.Equal(order.Next(), chunk.Plan));

        run.Restart();
        run.EnterMenu();
        Assert.True(Mission().BestMileagePosition.X > 5);

        static FarmingUserMission Mission() => CoreData.BasicUserProgress!.FarmingMissions.Value["l1_el"];
    }

    [Fact]
    public void The_main_button_leads_on_after_an_endless_race_that_was_declared_finished()
    {
        using var run = EnterEndlessGarage();
        run.Press("PLAY");
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 60);
        Game.SetGameState(FINISH);
        run.Host.StepSeconds(10);

        run.Host.Press(Key.Enter);

        run.WaitFor(IN_MAIN_MENU);
    }

    [Fact]
    public void A_message_that_outlasts_the_slow_motion_does_not_bring_it_back()
    {
        using var run = StartRun();
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
        _ = Dunetrekka.Game.Backend.MockMessageBox("No answer");
        run.Host.StepSeconds(3);
        Assert.NotNull(Results);

        run.Host.Press(Key.Escape);

        Assert.Equal(1, App.Time.Scale);
    }

    [Fact]
    public void The_garage_can_be_put_before_a_rover_that_is_held()
    {
        using var run = StartRun();
        var place = RoverBlackBox.Instance!.Object.Position;

        Game.ActiveGameMode.StartConstructingRover();
        run.Host.StepSeconds(1);

        Assert.True(UIManager.Instance.IsScreenOpen(UiScreens.Constructor));
        Assert.Equal(place.X, RoverBlackBox.Instance!.Object.Position.X, 0.05);
    }

    static TestRun EnterEndlessGarage()
    {
        var run = RunningGame.Start().FinishFirstRace();
        run.Press("PLAY");
        run.DriveToFinish();
        run.Press("Garage");
        Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_el", UserActivityGameState.Farming));
        run.WaitFor(IN_MAIN_MENU);
        return run;
    }

    static void MakeEndless()
    {
        var progress = CoreData.BasicUserProgress!;
        progress.FarmingMissions.Value.Add("l1_el", new(new() { ID = "l1_el", last_positions = [], record_position = new() { x = 10000 } }));
        progress.ActiveFarmingMissionID.Value = "l1_el";
        Game.SetUserActivityState(UserActivityGameState.Farming);
    }

    static TestRun StartRun()
    {
        var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 10);
        Assert.Equal(GAME_RUNING, Game.State);
        return run;
    }
}
