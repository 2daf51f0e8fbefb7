using System.Text.Json.Nodes;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Menu;

public class SettingsTests
{
    const string Mark = "¤";

    static UIManager UI => UIManager.Instance;

    static WindowUI Settings => UI.GetWindowByType(UiWindows.Settings)!;

    [Fact]
    public void The_cog_opens_the_settings_and_much_closes_them()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Action[] ways =
        [
            () => Click(run, UI.TopPanel, "Settings"), () => run.Host.Press(Key.Escape), () => run.Host.Click(new(100, 500)),
            () => Click(run, Settings, "Choose"), () => Click(run, Settings, "WithdrawConsent"),
        ];
        foreach (var close in ways)
        {
            Click(run, UI.TopPanel, "Settings");
            run.Host.Click(Settings.Object.GetAllBelow<Label>().Last().Rect.WorldCenter);
            Assert.True(Settings.IsActive);
            close();
            run.Host.StepSeconds(1);
            Assert.False(Settings.Object.Active);
            UI.CloseAllWindows();
            run.Host.StepSeconds(1);
            Assert.True(UI.RoverConstructorScreen.IsActive);
        }
    }

    [Fact]
    public void The_switches_show_what_holds_and_what_they_change_is_on_the_disk_at_once()
    {
        using var run = RunningGame.Start(() => App.Preferences.Set(PrefsPresets.IsMusicMute, 1)).FinishFirstRace();
        var audio = AudioManager.Instance;
        var device = CoreData.BasicUserProfile!;
        Click(run, UI.TopPanel, "Settings");
        var switches = Settings.Object.GetAllBelow<SwitcherUI>().ToArray();
        Assert.Equal([true, false, true], switches.Select(one => one.IsOn));
        Assert.Equal((false, true, true), (audio.IsEffectsMute, audio.IsMusicMute, device.IsReplaysOn));

        string[] keys = [PrefsPresets.IsEffectsMute, PrefsPresets.IsMusicMute, PrefsPresets.IsReplaysOn];
        foreach (var (one, key, stored) in switches.Zip(keys, [1, 0, 0]))
        {
            run.Host.Click(one.Object.Rect!.WorldCenter);
            Assert.Equal(stored, new Preferences(App.Files).GetInt(key, -1));
        }
        Assert.Equal((true, false, false), (audio.IsEffectsMute, audio.IsMusicMute, device.IsReplaysOn));
    }

    [Theory]
    [InlineData("", "", "")]
    [InlineData("", "https://example.org/forum", "Community Forum")]
    [InlineData("https://example.org/chat", "https://example.org/forum", "Community Chat Forum")]
    public void The_community_shows_the_pages_that_there_are(string chat, string forum, string expected)
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(2);
        Addresses.Current = Addresses.Current with { Chat = chat, Forum = forum };
        UI.OpenWindow(UiWindows.Settings);
        run.Host.StepSeconds(1);

        Assert.Equal(expected, string.Join(' ', Shown(Settings).Intersect(["Community", "Chat", "Forum"])));
        foreach (var page in expected.Split(' ').Skip(1)) Click(run, Settings, page);
        Assert.Equal(new[] { chat, forum }.Except([""]), run.Host.OpenedLinks.Select(link => link.ToString()));
        Assert.EndsWith($"id: {CoreData.BasicUserProgress!.UserID}", Shown(Settings).Last());
    }

    [Fact]
    public void After_a_change_of_language_all_that_was_open_before_speaks_it()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var english = AddTestLanguage("Russian");
        CoreData.BasicUserProgress!.OpenHint(ConstructorHintsManager.HINT_BOX);
        var stars = CoreData.BasicUserProgress.CollectedStars.CurrentValue;
        Assert.Contains("Shop", ReadWindows(run));
        UI.GetWindowByType(UiWindows.Shop)!.AddLabel("SetOnce", TextPresets.GetLocalization(InGameText.CONTINUE));

        ChooseLanguage(run, "Russian");
        var texts = ReadWindows(run);
        run.Press(TextPresets.GetLocalization(InGameText.START_CAMPAIGN_BUTTON));
        run.WaitFor(WAITING_RUN);
        run.DriveToFinish();
        run.Host.StepSeconds(10);
        texts.AddRange(Shown(UI));

        Assert.Contains(Mark + "Shop", texts);
        Assert.Equal(["English"], texts.Intersect(english).Except([TextPresets.NEW, TextPresets.FREE]));
        Assert.True(CoreData.BasicUserProgress.CollectedStars.CurrentValue > stars);
    }

    [Theory]
    [InlineData("gERMAN", "German")]
    [InlineData("Latin", "English")]
    public void The_language_that_is_spoken_is_marked_and_choosing_it_loads_anew_too(string stored, string marked)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        AddTestLanguage("German");
        CoreData.BasicUserProfile!.UserLanguage = stored;
        run.Restart();
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(2);
        UI.CloseAllWindows();
        var popup = UI.OpenWindow(UiWindows.PopUpSelectLanguage, force: true)!;

        Assert.Equal(marked, popup.Object.GetAllBelow<LanguageCollectionItemUI>().Single(item => item.IsSelected).Object.Name);
        Assert.Equal((stored, marked == "German"), (CoreData.BasicUserProfile!.UserLanguage, Shown(popup).Contains(Mark + "Language")));
        popup.ForceClose();
        run.Host.StepSeconds(1);
        ChooseLanguage(run, marked);
        Assert.Equal(marked, CoreData.BasicUserProfile!.UserLanguage);
    }

    /// <summary>Puts English with a mark before every text among the downloaded texts.</summary>
    /// <returns>The English texts.</returns>
    static string[] AddTestLanguage(string name)
    {
        var bundle = JsonNode.Parse(App.Files.ReadText("localization")!)!;
        var english = bundle["English"]!.AsObject();
        bundle[name] = new JsonObject(english.Select(text => KeyValuePair.Create(text.Key, (JsonNode?)(Mark + text.Value))));
        App.Files.Write("localization", bundle.ToJsonString());
        return [.. english.Select(text => (string)text.Value!)];
    }

    static void ChooseLanguage(TestRun run, string language)
    {
        Click(run, UI.TopPanel, "Settings");
        Click(run, Settings, "Choose");
        Click(run, UI.GetWindowByType(UiWindows.PopUpSelectLanguage)!, language, seconds: 0);
        Assert.Equal(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE, GameModeManager.Instance.State);
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(2);
    }

    static List<string> ReadWindows(TestRun run)
    {
        UiWindows[] windows =
        [
            UiWindows.Shop, UiWindows.StarRoad, UiWindows.PilotInfo, UiWindows.PilotStats, UiWindows.Missions, UiWindows.Settings,
            UiWindows.PopUpSelectLanguage, UiWindows.WithdrawConsent, UiWindows.PopUpHint, UiWindows.OffersProposal, UiWindows.PopUpQuitGame,
            UiWindows.DailyActivities, UiWindows.Roulette,
        ];
        var texts = new List<string>();
        foreach (var window in windows)
        {
            UI.OpenWindow(window);
            run.Host.StepSeconds(0.5);
            texts.AddRange(Shown(UI));
            UI.CloseAllWindows();
            run.Host.StepSeconds(0.5);
        }
        return texts;
    }

    static IEnumerable<string> Shown(Component view) => from label in view.Object.GetAllBelow<Label>() where label.IsRunning select label.Text;

    static void Click(TestRun run, Component view, string name, double seconds = 1)
    {
        run.Host.Click(view.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == name).Object.Rect!.WorldCenter);
        run.Host.StepSeconds(seconds);
    }
}
