using static Dunetrekka.Game.PlanetBookmarkUI.BookmarkStateType;
using static Dunetrekka.Game.Tests.MapPlayer;

namespace Dunetrekka.Game.Tests;

public class MissionsWindowTests
{
    [Fact]
    public void Whatever_is_locked_tells_what_opens_it()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("Mission 2 · Toadstool Lane");
        run.Host.StepSeconds(1);
        run.Click(Tile("l1_m3"), 0);
        Assert.Equal("Finish the mission before this one first", Tooltip);
        run.Click(ButtonOf(Map, "Drive"), 0);
        Assert.StartsWith($"Opens at {Planet("l1").OpenFarmingStars}<sprite", Tooltip);
        Planet("l1").OpenFarmingStars = RewardRoadManager.Instance.MaxStars + 1;
        run.Click(ButtonOf(Map, "Drive"), 0);
        Assert.Equal("Under construction", Tooltip);

        run.Click(Tab("l2"));
        Assert.Contains($"Collect this planet on the star road at {Planet("l2").StarsForOpen} stars", TextsOf(Map));
        Assert.Empty(Map.Object.GetAllBelow<PlanetMissionUI>());
        Assert.Equal(
            ["Sand", "Still locked", TextPresets.GetLocalization(InGameText.ENDLESS_DESCRIPTION), "Endless"],
            TextsOf(Map.Object.GetBelow<EndlessMissionUI>()!));
    }

    [Fact]
    public void Tabs_show_how_far_each_planet_is_and_every_return_starts_at_the_current_one()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        foreach (var mission in Planet("l6").CompanyMissions) Progress.CompanyMissions.Value[mission.ID] = new(mission.ID) { Stars = 3 };
        Grant("l2", hasRaced: false);
        Planet("l5").Biome = BiomeType.InDevelop;
        run.OpenMap();

        Assert.Equal(["l1", "l2", "l6", "l7", "l3", "l4"], Map.Object.GetAllBelow<PlanetBookmarkUI>().Select(tab => tab.GetLocationID()));
        Assert.Equal((InProgress, Complete, Locked), (Tab("l2").State, Tab("l6").State, Tab("l7").State));
        Assert.Equal(["Sand", "0/24", "NEW!"], TextsOf(Tab("l2")));
        Assert.Equal(["Xmas", "12/12"], TextsOf(Tab("l6")));
        Assert.Equal(["Halloween", $"{Planet("l7").StarsForOpen}"], TextsOf(Tab("l7")));

        run.Click(Tab("l6"));
        Assert.Equal(4, Map.Object.GetAllBelow<PlanetMissionUI>().Count());
        Planet("l5").Biome = BiomeType.Acid;
        var road = UIManager.Instance.OpenWindow(UiWindows.StarRoad)!;
        run.Host.StepSeconds(1);
        Grant("l7", hasRaced: false);
        road.Close();
        run.Host.StepSeconds(1);
        Assert.Equal((true, InProgress), (Tab("l1").GetSelectedState(), Tab("l7").State));
    }

    [Fact]
    public void The_current_mission_only_closes_the_map_and_another_one_is_loaded()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.OpenMap();
        Assert.True(UIManager.Instance.RoverConstructorScreen!.IsMinimize);
        run.Click(Tile("l1_m2"), 0);
        Assert.Equal((false, GameModeState.IN_MAIN_MENU), (Map.IsActive, GameModeManager.Instance.State));

        run.OpenMap();
        run.Click(Tile("l1_m1"), 0);
        Assert.Equal(GameModeState.TO_MAIN_MENU_FROM_MISSION_SELECT, GameModeManager.Instance.State);
        run.WaitFor(GameModeState.IN_MAIN_MENU);
        Assert.Equal(("l1_m1", false), (Progress.CurrentMission.ID, Map.IsActive));
    }

    [Fact]
    public void The_first_endless_race_is_pointed_out_by_a_tip_and_later_ones_by_a_badge()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Grant("l1", hasRaced: false);
        run.OpenMap();
        var column = Map.Object.GetBelow<EndlessMissionUI>()!;
        Assert.Equal("Drive as far as you can and climb the board", Tooltip);
        Assert.Contains("Drive once to join the board", TextsOf(column));
        Assert.DoesNotContain("NEW!", TextsOf(column));

        run.Click(Tab("l2"));
        run.Click(Tab("l1"), 0.1);
        run.Click(Tab("l2"));
        Assert.Empty(App.Scenes.FindAll<Bubble>());

        EndlessMissionUI.MarkFarmingMissionAsOpened();
        run.Click(Tab("l1"));
        Assert.Empty(App.Scenes.FindAll<Bubble>());
        Assert.Contains("NEW!", TextsOf(column));
    }

    [Fact]
    public void A_tab_that_is_clicked_while_the_map_fades_leaves_nothing_listening()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Grant("l2", hasRaced: false);
        run.OpenMap();
        Map.Close();
        run.Click(Tab("l2"));
        Progress.FarmingMissions.ForceNotify();
        Assert.Empty(run.TakeErrors());
    }

    [Fact]
    public void In_a_narrow_window_every_tab_is_in_view_and_the_names_come_back_in_a_wide_one()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.OpenMap();
        App.Screen.Resize(new(1024, 768));
        run.Host.Step(3);
        run.Click(Tab("l7"));
        var view = Tab("l1").Object.GetAbove<ScrollList>()!.Object.Rect!.WorldArea;
        Assert.All(Map.Object.GetAllBelow<PlanetBookmarkUI>().Select(tab => tab.Object.Rect!.WorldArea),
            tab => Assert.InRange(tab.Min.X, view.Min.X - 1, view.Max.X - tab.Size.X));
        Assert.Contains("Halloween", TextsOf(Tab("l7")));

        App.Screen.Resize(new(1280, 720));
        run.Host.Step(3);
        Assert.Contains("Acid", TextsOf(Tab("l5")));
    }

    static PlanetMissionUI Tile(string mission) =>
        Map.Object.GetAllBelow<PlanetMissionUI>().Single(tile => tile.GameMissionData.ID == mission);
}
