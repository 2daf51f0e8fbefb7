using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Garage;

public class WardrobeTests
{
    [Fact]
    public void Only_owned_pieces_can_be_chosen_and_only_apply_keeps_them()
    {
        using var run = InGarage();
        Progress.AvailablePilotSkins.Value.Add("cowboy_helm");
        Progress.PilotSkin.Value = new Dictionary<SkinPartClothes, string> { [SkinPartClothes.Helm] = "starter_helm" };
        Open(run, UiWindows.PilotInfo);
        Choose(run, "cowboy_helm");
        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(1);
        Assert.Equal(["starter_helm"], Progress.PilotSkin.Value.Values);

        Open(run, UiWindows.PilotInfo);
        Assert.Equal(SkinPartSelectorUI.ClothesPartState.Available, Selector("cowboy_helm").SelectorState);
        Choose(run, "cowboy_helm");
        Choose(run, "cowboy_pants");
        BackendSettings.InitConfigUrl(GraphQL.CONNECTION_TIMEDOUT_IP);
        run.Press("Apply");
        Assert.Equal(["cowboy_helm"], Progress.PilotSkin.Value.Values);
    }

    [Fact]
    public void Nobody_is_seen_in_an_outfit_before_all_of_it_is_drawn()
    {
        using var run = InGarage();
        var window = UIManager.Instance.OpenWindow(UiWindows.PilotInfo)!;
        run.Host.Step();
        Assert.Contains(0, Alphas());
        run.Host.StepSeconds(2);
        Assert.DoesNotContain(0, Alphas());

        IEnumerable<float> Alphas() => window.Object.GetAllBelow<PilotSkinnerUI>().Select(pilot => pilot.Get<Group>()!.Alpha);
    }

    [Theory]
    [InlineData("  Rusty ", "Rusty")]
    [InlineData("   ", "Player")]
    public void A_name_is_trimmed_and_an_empty_one_keeps_the_old(string typed, string expected)
    {
        using var run = InGarage();
        var field = Open(run, UiWindows.PilotStats).Object.GetBelow<TextInput>()!;
        run.Host.Click(field.Object.Rect!.WorldCenter);
        field.Text = typed;
        run.Host.Press(Key.Enter);
        Assert.Equal((expected, expected), (Progress.PlayerName.Value, field.Text));
    }

    [Fact]
    public void A_typed_name_is_kept_however_quick_the_click_that_closes_the_profile()
    {
        using var run = InGarage();
        var field = Open(run, UiWindows.PilotStats).Object.GetBelow<TextInput>()!;
        run.Host.Click(field.Object.Rect!.WorldCenter);
        field.Text = "Ada";
        App.Input.SetPointer(Pointer.LeftButton, new(20), isDown: true);
        App.Input.SetPointer(Pointer.LeftButton, new(20), isDown: false);
        run.Host.StepSeconds(1);
        Assert.Equal(("Ada", false), (Progress.PlayerName.Value, UIManager.Instance.HasOpenWindow));
    }

    static WindowUI Open(TestRun run, UiWindows id)
    {
        var window = UIManager.Instance.OpenWindow(id)!;
        run.Host.StepSeconds(2);
        return window;
    }

    static SkinPartSelectorUI Selector(string skin) => App.Scenes.FindAll<SkinPartSelectorUI>().Single(one => one.SkinDataItem?.ID == skin);

    static void Choose(TestRun run, string skin) => run.Host.Click(Selector(skin).Object.Rect!.WorldCenter);
}
