using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Data.Progress;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests;

/// <summary>The whole game with the services within it, and a player's hands.</summary>
static class RunningGame
{
    static GameModeState State => GameModeManager.Instance.State;

    /// <summary>Starts it for somebody who has agreed to the use of data before.</summary>
    /// <param name="prepare">Comes before everything else, at each start.</param>
    /// <param name="withTutorial">Its shadow lies in the way of a test that is about something else.</param>
    /// <param name="content">The folder of the content, when it isn't the game's own.</param>
    public static TestRun Start(Action? prepare = null, bool withTutorial = false, string? content = null) => new(() =>
    {
        TutorialManager.SkipTutorialsFromDebug = !withTutorial;
        App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
        prepare?.Invoke();
        GameScenes.Open();
    }, content);

    /// <summary>Starts it for a player who has got as far as a mission, and puts that mission's solution at the start.</summary>
    public static TestRun StartWithSolution(string mission)
    {
        var run = Start().FinishFirstRace();
        new Belongings(mission).HandOver(Path.Combine(run.DataFolder, "profiles.db"));
        run.Restart();
        run.EnterMenu().Host.StepSeconds(1);
        var game = GameModeManager.Instance;
        game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(mission, UserActivityGameState.Campaign));
        run.WaitFor(IN_MAIN_MENU);
        CoreData.BasicUserProgress!.SaveCompanyRoverToGarage(Solution.Load(mission).Design);
        RoverConstructor.Instance.InstanceRME();
        game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        run.WaitFor(WAITING_RUN);
        return run;
    }

    /// <summary>Starts it, and plays up to the start of the first endless race.</summary>
    public static TestRun StartEndless()
    {
        var run = Start().FinishFirstRace();
        run.Press("PLAY");
        run.DriveToFinish();
        run.Press("Garage");
        GameModeManager.Instance.SetGameState(
            TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_el", UserActivityGameState.Farming));
        run.WaitFor(IN_MAIN_MENU);
        run.Press("PLAY");
        run.WaitFor(WAITING_RUN);
        run.Host.StepSeconds(1);
        return run;
    }

    /// <summary>Waits for the menu, or the first race that new players get instead.</summary>
    public static TestRun EnterMenu(this TestRun run)
    {
        Assert.True(run.Host.StepUntil(() => State is IN_MAIN_MENU or WAITING_RUN), $"{State}");
        return run;
    }

    /// <summary>Drives through the first race, to the menu of the second mission.</summary>
    public static TestRun FinishFirstRace(this TestRun run)
    {
        run.WaitFor(WAITING_RUN);
        run.DriveToFinish();
        run.Press("Mission 2");
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(1);
        return run;
    }

    /// <summary>Starts the run, and puts the rover a little before the finish.</summary>
    public static void DriveToFinish(this TestRun run)
    {
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 30);
        Assert.Equal(GAME_RUNING, State);
        var track = TrackController.Instance.TrackObjectsController!;
        var rover = RoverBuilder.Instance.Object;
        var place = track.Finish!.Position.X - 5;
        rover.Position = new(place, track.Plan.Surface.HeightAt(place) + 2.7f);
        run.Host.Press(Key.Right, frames: 300);
        Assert.Equal(FINISH, State);
    }

    /// <summary>Tells the services of a finish, without a race.</summary>
    public static void WinNextMission(this TestRun run)
    {
        var progress = CoreData.BasicUserProgress!;
        var (id, mission) = progress.CompanyMissions.Value.First(open => open.Value.Stars == 0);
        var isThere = false;
        var finish = new Vector2(mission.DataItem.Length, 0);
        progress.ChangeCompanyMission(id, () => isThere = true);
        Assert.True(run.Host.StepUntil(() => isThere));
        EagerPlayer.BuildRoverWith(mission.DataItem.PartPackagesIDs);
        progress.FinishCompanyMission(id, [9000], new(0, CurrencyTypes.COINS), finish, finish, [.. mission.DataItem.PartPackagesIDs]);
        RoverBuilder.Instance.ClearPhysicsModel();
        run.Host.StepSeconds(1);
    }

    public static void WaitFor(this TestRun run, GameModeState state) =>
        Assert.True(run.Host.StepUntil(() => State == state), $"{State} instead of {state}");

    /// <summary>Clicks a button of that text, as soon as there is one.</summary>
    public static void Press(this TestRun run, string text)
    {
        CustomButton? button = null;
        Assert.True(run.Host.StepUntil(() => (button = App.Scenes.FindAll<CustomButton>().FirstOrDefault(one => one.Text == text)) != null), text);
        run.Host.StepSeconds(3);
        run.Host.Click(button!.Object.Rect!.WorldCenter);
    }
}
