using Dunetrekka.Game.Tests.Data;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Start.Debug;

public class DebugOptionsTests
{
    static DebugOptions Options => DebugOptions.Current;

    [Fact]
    public void Missions_are_chosen_in_a_circle_that_begins_at_the_players_own()
    {
        using var run = new TestRun();
        Options.NextMission();
        Assert.Equal("None", Options.CurrentMission);

        SmallGame.Begin();
        CoreData.BasicUserProgress!.ActiveCompanyMissionID.Value = "l1_m2";
        var chosen = new List<string> { Options.CurrentMission };
        Options.PropertyChanged += (_, _) => chosen.Add(Options.CurrentMission);
        for (var i = 0; i < 5; i++) Options.NextMission();
        Options.PreviousMission();
        Assert.Equal(["l1_m2", "l1_el", "l2_m2", "l2_m1", "l2_el", "l1_m1", "l2_el"], chosen);
    }

    [Fact]
    public void Nothing_is_asked_of_the_services_before_the_login()
    {
        using var run = new TestRun();

        foreach (var entry in DebugEntry.Of(Options).Where(entry => entry.Member.StartsWith("Get") || entry.Member == "AddWatchedTime")) entry.Run();
        run.Host.StepSeconds(1);

        Assert.Empty(run.TakeErrors());
    }

    [Fact]
    public void A_date_written_into_the_console_opens_the_season()
    {
        using var run = new TestRun();
        DebugEntry.Of(Options).Single(entry => entry.Member == nameof(Options.SeasonEnd)).Text = "2999-01-11";
        Assert.True(Season.IsOpen);
    }

    [Fact]
    public void The_free_bells_can_be_brought_back()
    {
        using var run = new TestRun();
        var bells = new AdBellsOfferManager();
        bells.WriteFreePrefs();
        Options.RefreshAdBells();
        Assert.True(bells.HasAdBellsOffer(AdBellsOfferManager.FreePrefix));
    }

    [Fact]
    public void Only_a_race_has_a_tank_to_fill_and_a_finish_to_reach()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "gentle");
        var rover = RoverBlackBox.Instance!;
        Options.FuelTank = 0.5f;
        Options.FinishCurrentMission();
        Assert.Equal((0, rover.MaxEnergy.Value), (Options.FuelTank, rover.RealEnergy.Value));

        race.Hold(RaceInput.Gas, 1);
        Options.FuelTank = 0.5f;
        Assert.Equal(rover.MaxEnergy.Value / 2, rover.RealEnergy.Value);
        Options.FinishCurrentMission();
        Assert.Equal(GameModeState.FINISH, GameModeManager.Instance.State);
    }

    [Fact]
    public void A_tournament_with_players_gets_fifty_of_them()
    {
        using var run = new TestRun(() => CoreData.BasicTournaments = new());
        var boards = CoreData.BasicTournaments!.FarmingTournamentPlayers;
        foreach (var count in new[] { 0, 3, 51 })
            boards[$"{count}"] = [.. Enumerable.Range(1, count).Select(place => new FarmingTournamentPlayer($"{place}", "", 0, null, null, ""))];
        Options.FillLadderFakeUsers();
        Assert.Equal([0, 50, 51], boards.Values.Select(board => board.Count));
        Assert.Equal(["1", "2", "3", "1", "1"], boards["3"].Take(5).Select(player => player.UserID));
    }

    [Theory]
    [InlineData(true, ElementStates.Broken)]
    [InlineData(false, ElementStates.Disabled)]
    public void A_click_takes_a_part_off_the_rover(bool destroys, ElementStates expected)
    {
        using var run = new TestRun();
        var part = new TestRace(run.Host, "first", "gentle").Hold(RaceInput.Gas, 0.1f).Part("terra_battery_basic_1");
        var camera = GameManager.Instance.MainCamera = run.Create("Camera").Add<Camera>();
        camera.Object.Position = part.Object.Position;
        run.Create("Toucher").Add<PartToucher>();
        run.Host.Click(App.Screen.Size / 2);
        Assert.Equal(ElementStates.Enabled, part.ElementState);

        Options.DestructionMode = destroys;
        Options.DisconnectionMode = !destroys;
        run.Host.Click(App.Screen.Size / 2);
        run.Host.Step(3);
        Assert.Equal(expected, part.ElementState);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_button_that_means_no_harm_works_in_the_menu_and_before_the_consent(bool isInMenu)
    {
        string[] harmful = ["ClearPlayerPrefsDeleteProfile", "DO_NOT_PRESS", "FailAlertShow"];
        using var run = isInMenu ? RunningGame.Start().FinishFirstRace() : new TestRun(GameScenes.Open);
        run.Host.Step(5);
        var buttons = DebugEntry.Of(Options).Where(entry => entry.Type is null && entry.Category != "Faults").ToArray();
        foreach (var button in buttons.ExceptBy(harmful, button => button.Member))
        {
            button.Run();
            run.Host.Step(5);
        }
        run.Host.StepSeconds(1);
    }
}
