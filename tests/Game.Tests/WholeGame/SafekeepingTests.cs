using System.Diagnostics;
using Dunetrekka.Game.Tests.Garage;
using Microsoft.Data.Sqlite;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>What the player has done is there at the next start, however the game ended.</summary>
public class SafekeepingTests
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    [Fact]
    public void A_part_that_still_flies_when_the_game_is_closed_is_gone_at_the_next_start()
    {
        using var run = Building.InGarage();
        var part = Building.Constructor.Elements.First(part => part.ID.Contains("wheel"));
        var parts = Building.Constructor.Elements.Count;
        var place = CameraManager.MainCamera.WorldToScreen(part.Object.Position);
        run.Host.Drag(place, place + new System.Numerics.Vector2(0, 700));
        Assert.True(Building.Constructor.IsSomePartsRotateOrMoving);
        run.Restart();
        run.EnterMenu();
        Assert.Equal(parts - 1, Progress.Garage_1.Count);
    }

    [Theory]
    [InlineData("before the first input", 0)]
    [InlineData("in the run", 1)]
    [InlineData("in the pause", 1)]
    [InlineData("after the end", 1)]
    public void A_run_that_ends_with_the_game_is_booked_once(string moment, int runs)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("PLAY");
        run.WaitFor(WAITING_RUN);
        run.Host.StepSeconds(1);
        if (runs > 0) run.Host.Press(Key.Right, frames: 600);
        if (moment == "in the pause") run.Host.Press(Key.Escape);
        if (moment == "after the end") GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        var mission = Progress.CurrentMission.ID;
        var (distance, coins) = (RoverBlackBox.Instance!.MaxPosition.X, CurrencyManager.BalanceOf(CurrencyTypes.COINS));

        run.Restart();
        run.EnterMenu();
        var ends = Progress.CompanyMissions.Value[mission].LastMileagePositions.Select(end => end.X).ToList();
        Assert.Equal(runs, ends.Count);
        if (runs > 0) Assert.Equal(distance, ends[0], 0.01);
        Assert.Equal(coins, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
    }

    [Fact]
    public void A_record_on_an_endless_track_stands_though_the_game_was_closed_in_the_run()
    {
        using var run = RunningGame.StartEndless();
        run.Host.Press(Key.Right, frames: 600);
        var (distance, coins) = (RoverBlackBox.Instance!.MaxPosition.X, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
        run.Restart();
        run.EnterMenu();
        var mission = Progress.FarmingMissions.Value["l1_el"];
        Assert.Equal(distance, mission.BestMileagePosition.X, 0.01);
        Assert.Equal(coins, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
    }

    [Fact]
    public void Damaged_preferences_cost_neither_the_garage_nor_the_consent_and_the_player_hears_of_it()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var player = Progress.UserID;
        run.Host.Dispose();
        File.WriteAllText(Path.Combine(run.DataFolder, "preferences.json"), "{ \"GDPRAcc");
        run.Restart();
        run.Press("OK");
        run.EnterMenu();
        Assert.Equal((player, IN_MAIN_MENU), (Progress.UserID, GameModeManager.Instance.State));
    }

    [Fact]
    public void Whoever_can_save_nothing_reads_where_and_goes_on_once_that_is_mended()
    {
        using var run = RunningGame.Start(() => Directory.CreateDirectory(Path.Combine(App.Setup.DataFolder, "profiles.db")));
        CustomButton? retry = null;
        Assert.True(run.Host.StepUntil(() => (retry = App.Scenes.FindAll<CustomButton>().FirstOrDefault(one => one.Text == "Retry")) != null));
        Assert.Contains(App.Scenes.FindAll<Label>(), label => label.Text.Contains(run.DataFolder));
        Directory.Delete(Path.Combine(run.DataFolder, "profiles.db"));
        run.Press("Retry");
        run.WaitFor(WAITING_RUN);
    }

    [Fact]
    public void Another_programs_lock_stops_no_picture_and_what_it_kept_from_the_disk_is_there_at_the_next_start()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        using var program = new SqliteConnection($"Data Source={Path.Combine(run.DataFolder, "profiles.db")};Pooling=False");
        program.Open();
        using (program.BeginTransaction())
        {
            Progress.OpenHint("hint_box");
            var longest = TimeSpan.Zero;
            for (var frame = 0; frame < 400; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                run.Host.Step();
                longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
            }
            Assert.InRange(longest.TotalSeconds, 0, 5);
            Assert.Contains(App.Scenes.FindAll<Label>(), label => label.Text.Contains(run.DataFolder));
        }
        // Nobody has pressed "Retry".
        run.Restart();
        run.EnterMenu();
        Assert.Contains("hint_box", Progress.OpenedHints.Value);
    }

    [Fact]
    public void An_endless_race_that_cannot_get_the_new_week_says_why_and_begins_once_it_can()
    {
        using var run = RunningGame.StartEndless();
        run.Host.Wind(TimeSpan.FromDays(7));
        using var program = new SqliteConnection($"Data Source={Path.Combine(run.DataFolder, "profiles.db")};Pooling=False");
        program.Open();
        using (program.BeginTransaction())
        {
            run.Host.Press(Key.Right, frames: 60);
            run.Host.StepSeconds(10);
            Assert.Contains(App.Scenes.FindAll<Label>(), label => label.Text.Contains(run.DataFolder));
        }
        run.Press("Retry");
        run.WaitFor(GAME_RUNING);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(60, false)]
    public void The_end_waits_for_another_programs_lock_but_ten_seconds_at_most_for_all_that_is_unsaved(int lockedSeconds, bool isSaved)
    {
        string[] hints = ["one", "two", "three"];
        using var run = RunningGame.Start().FinishFirstRace();
        using var program = new SqliteConnection($"Data Source={Path.Combine(run.DataFolder, "profiles.db")};Pooling=False");
        program.Open();
        var hold = program.BeginTransaction();
        foreach (var hint in hints) Progress.OpenHint(hint);
        using (new Timer(_ => hold.Dispose(), null, TimeSpan.FromSeconds(lockedSeconds), Timeout.InfiniteTimeSpan))
        {
            var start = Stopwatch.GetTimestamp();
            run.Host.Dispose();
            Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, Math.Min(lockedSeconds, 9), 15);
        }
        hold.Dispose();
        run.Restart();
        run.EnterMenu();
        Assert.Equal(isSaved, hints.All(Progress.OpenedHints.Value.Contains));
    }

    [Theory]
    [InlineData(2038)]
    [InlineData(2099)]
    public void A_clock_beyond_the_protocols_last_second_lets_the_player_in_and_sets_off_no_storm(int year)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Restart(new DateTime(year, 1, 19, 4, 0, 0, DateTimeKind.Utc) - App.Time.UtcNow);
        run.EnterMenu().Host.StepSeconds(5);
        var requests = 0;
        App.Log.Written += (_, text) => requests += text.StartsWith(">>> Request") ? 1 : 0;
        run.Host.StepSeconds(20);
        Assert.Equal(0, requests);
        run.Host.Wind(TimeSpan.FromDays(1));
        run.Host.StepSeconds(20);
        Assert.InRange(requests, 1, 5);
    }

    [Fact]
    public void Withdrawing_consent_deletes_what_was_recorded_and_keeps_the_garage_with_its_name()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        string[] recorded = [ServiceFiles.Crashes + "/1.txt", ServiceFiles.Support + "/1.json", ServiceFiles.Events];
        const string Paid = ServiceFiles.Purchases + "/1.json";
        foreach (var file in recorded[..2]) App.Files.Write(file, "{}");
        App.Files.Write(Paid, "{}");
        UIManager.Instance.OpenWindow(UiWindows.PilotStats);
        run.Host.StepSeconds(1);
        App.Scenes.FindAll<TextInput>().Single().EditEnded!("Zoe");
        Assert.Equal("Zoe", new Preferences(App.Files).GetText(PrefsPresets.ProfileName));

        GameModeManager.Instance.SetGameState(RELOAD_GAME);
        run.Host.StepSeconds(6);
        Assert.Equal((false, true), (recorded.Any(App.Files.Exists), App.Files.Exists(Paid)));
        App.Scenes.FindAll<GDPRWindow>().Single().OnPolicyAgree();
        run.FinishFirstRace();
        Assert.Equal("Player", Progress.PlayerName.Value);
        run.Press(TextPresets.GetLocalization(InGameText.UPLOAD_ACCOUNT));
        run.Press(TextPresets.GetLocalization(InGameText.OK));
        run.WaitFor(TO_MAIN_MENU_WITH_PROGRESS_RESET);
        run.WaitFor(IN_MAIN_MENU);
        Assert.Equal("Zoe", Progress.PlayerName.Value);
    }
}
