using Dunetrekka.Contract;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.Tests.MapPlayer;

namespace Dunetrekka.Game.Tests;

public class TournamentTests
{
    static Tournament Board => Map.Object.GetBelow<Tournament>()!;

    static RoverConstructionPopup Popup => (RoverConstructionPopup)UIManager.Instance.GetWindowByType(UiWindows.RoverConstructionPopup)!;

    static TournamentMember[] Rows => [.. Board.Object.GetAllBelow<TournamentMember>()];

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    [Fact]
    public void Places_stand_under_the_prizes_of_the_planet_that_is_shown()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var record = Grant("l1", hasRaced: true);
        run.OpenMap();
        run.Click(ButtonOf(Board, "Head"));
        (int[] Tiers, int Players, string Lines)[] cases =
        [
            ([1, 3, 10], 5, "$1 1 $3 2 3 $10 4 5"),
            ([2, 4], 4, "$2 1 2 $4 3 4 No"),
            ([1, 3, 10], 3, "$1 1 $3 2 3"),
            ([2], 6, "$2 1 2 No"),
            ([1, 3], 0, "$1"),
        ];
        foreach (var (tiers, players, lines) in cases)
        {
            record.Location.FarmingRewards = new(tiers.ToDictionary(last => last, last => CompositeResource.Parse($"r_coins {last}")));
            Board.Setup([.. Enumerable.Range(0, players).Select(Rival)], record);
            var shown = Board.Object.GetBelow<ScrollList>()!.Rows.Object.Children.Where(line => line.Active);
            Assert.Equal(lines, string.Join(' ', shown.Select(Sign)));
        }

        Board.Setup([.. Enumerable.Range(0, 50).Select(Rival)], record);
        Assert.Equal((">50", "124 m"), (TextsOf(Rows[0])[0], TextsOf(Rows[0])[2]));
        Assert.True(Rows[1].Object.GetAllBelow<Label>().Single(label => label.Text == "<b>0").IsVerbatim);
        Board.Setup([Rival(0), Rival(1) with { UserID = Progress.UserID }], record);
        Assert.Equal(["2", "<b>1", "1 499 m"], TextsOf(Rows[0]));
        Assert.Equal([true, false, true], Rows.Select(row => row.Get<ListRow>()!.IsOwn));

        run.Click(ButtonOf(Board, "Head"));
        Assert.Equal((1, Tournament.CollapsedHeight), (Rows.Length, Board.Object.Rect!.Height));

        static string Sign(SceneObject line) => (line.Get<TournamentReward>() is null ? "" : "$") + TextsOf(line.Rect!)[0].Split('<', ' ')[0];
    }

    [Fact]
    public void A_late_board_is_dropped_when_another_planet_was_chosen()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var (terra, sand) = (Grant("l1", hasRaced: true), Grant("l2", hasRaced: true));
        var boards = CoreData.BasicTournaments!;
        boards.SetBoardForUpdating(terra.TournamentId);
        boards.FarmingTournamentPlayers[sand.TournamentId] = [Rival(0) with { UserID = Progress.UserID }];
        Faults.Delay = TimeSpan.FromSeconds(3);
        run.OpenMap();
        Assert.Equal("…", TextsOf(Rows[0])[0]);

        run.Click(Tab("l2"), 4);

        Assert.NotEmpty(boards.FarmingTournamentPlayers[terra.TournamentId]);
        Assert.Equal(["1", "<b>0", "1 500 m"], TextsOf(Rows[0]));
    }

    [Fact]
    public void Rovers_are_asked_for_one_at_a_time_and_an_answer_for_a_row_that_has_gone_opens_nothing()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        CoreData.BasicTournaments!.SetBoardForUpdating(Grant("l1", hasRaced: true).TournamentId);
        run.OpenMap();
        run.Click(ButtonOf(Board, "Head"));
        run.Click(ButtonOf(Rows[0], "ShowRover"));
        Assert.False(Popup.IsActive, "The services know no run of the player.");

        Faults.Delay = TimeSpan.FromSeconds(2);
        run.Click(ButtonOf(Rows[3], "ShowRover"), 0.1);
        run.Click(ButtonOf(Board, "Head"), 3);
        Assert.False(Popup.IsActive);

        run.Click(ButtonOf(Board, "Head"));
        run.Click(ButtonOf(Rows[1], "ShowRover"), 0.1);
        run.Click(ButtonOf(Rows[2], "ShowRover"), 5);
        Assert.Equal(TextsOf(Rows[1]), TextsOf(Popup.Object.GetBelow<TournamentMember>()!));
        Assert.Equal(2, CoreData.BasicTournaments.PlayersData.Count);
    }

    [Fact]
    public void The_own_row_shows_the_best_run_also_below_the_last_prize()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Host.Wind(TimeSpan.FromDays(5));
        run.WinNextMission();
        run.Host.StepSeconds(1);
        foreach (var metres in new[] { 8, 20 })
        {
            Progress.ExitFromFarmingMission("l1_el", [1000], [], new(metres, 0), "fail");
            run.OpenMap();
            run.Click(ButtonOf(Rows[0], "ShowRover"));
            var shown = TextsOf(Popup.Object.GetBelow<TournamentMember>()!);
            Assert.Equal((">50", $"{metres} m"), (shown[0], shown[2]));
        }
    }

    [Fact]
    public void A_rover_wears_its_driver_s_outfit_and_its_parts_serve_the_next_one()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Grant("l1", hasRaced: true);
        run.OpenMap();
        var first = Show("cowboy_helm");
        Assert.Contains(Pictures(), name => name.StartsWith("skins/cowboy"));
        Popup.Close();
        run.Host.StepSeconds(1);
        Assert.DoesNotContain(App.Scenes.FindAll<Camera>(), camera => camera.Target?.Width == 1400);

        Assert.Equal(first.ToHashSet(), Show("yeti_chest").ToHashSet());
        Assert.Contains(Pictures(), name => name.StartsWith("skins/yeti"));
        Assert.DoesNotContain(Pictures(), name => name.StartsWith("skins/cowboy"));

        List<RoverModelElement> Show(string skin)
        {
            Rows[0].ShowPopup(Rival(0) with { Garage = Design("first"), PilotSkin = [skin] });
            run.Host.StepSeconds(1);
            return [.. Parts()];
        }

        static IEnumerable<RoverModelElement> Parts() => Popup.Object.GetBelow<RoverConstruction>()!.Parts;

        static IEnumerable<string> Pictures() => Parts().SelectMany(part => part.ModelSprites).Select(picture => picture.Sprite!.Name);
    }

    [Fact]
    public void Only_a_rover_whose_parts_are_all_owned_is_copied_and_otherwise_the_shop_is_offered()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("PLAY");
        run.DriveToFinish();
        run.Press("Garage");
        run.OpenMap();
        run.Click(ButtonOf(Map, "Drive"), 0);
        run.WaitFor(GameModeState.IN_MAIN_MENU);
        Assert.Equal(("l1_el", true), (Progress.CurrentMission.ID, EndlessMissionUI.FarmingMissionHasOpened()));
        Progress.ExitFromFarmingMission("l1_el", [1000], [], new(80, 0), "fail");
        run.OpenMap();
        var own = Progress.Garage_2;
        var wheel = own.First(part => part.ID.Contains("wheel"));
        List<SubclassRoverModelElement> tooManyWheels = [.. Enumerable.Repeat(wheel, Progress.RoverParts.Value[wheel.ID].Count.Value + 1)];

        foreach (var refused in new[] { [], Design("icebreaker"), tooManyWheels })
        {
            Copy(refused);
            Assert.Equal(("To the shop", own), (ButtonOf(Popup, "Ok").Text, Progress.Garage_2));
            run.Click(ButtonOf(Popup, "Close"));
            Assert.Equal("Copy rover", ButtonOf(Popup, "Ok").Text);
            Assert.Equal(refused.Count, Popup.Object.GetBelow<RoverConstruction>()!.Parts.Count());
            run.Click(ButtonOf(Popup, "Close"));
        }
        Rows[0].ShowPopup(Rival(0) with { Garage = [wheel] });
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Enter);
        run.Host.StepSeconds(1);
        Assert.Equal((false, own), (Popup.IsActive, Progress.Garage_2));

        Copy([], thenSeconds: 0.15);
        run.Click(ButtonOf(Popup, "Ok"));
        Assert.True(Popup.IsActive, "A double click leaves time to read.");
        run.Click(ButtonOf(Popup, "Ok"));
        Assert.Equal((false, true), (Popup.IsActive, UIManager.Instance.GetWindowByType(UiWindows.Shop)!.IsActive));

        run.OpenMap();
        Copy([.. own.Where(part => part != wheel)]);
        run.WaitFor(GameModeState.IN_MAIN_MENU);
        run.Host.StepSeconds(2);
        run.Restart();
        run.EnterMenu();
        Assert.Equal(own.Where(part => part != wheel).Select(part => part.ID).Order(), Progress.Garage_2.Select(part => part.ID).Order());

        void Copy(List<SubclassRoverModelElement> rover, double thenSeconds = 1)
        {
            Rows[0].ShowPopup(Rival(0) with { Garage = rover });
            run.Host.StepSeconds(1);
            run.Click(ButtonOf(Popup, "Ok"), thenSeconds);
        }
    }

    static FarmingTournamentPlayer Rival(int index) => new($"rival{index}", $"<b>{index}", 1500 - index, null, null, "");

    static List<SubclassRoverModelElement> Design(string name) => [.. RoverDesigns.Load(name).Select(element => element.ToSubclassRME())];
}
