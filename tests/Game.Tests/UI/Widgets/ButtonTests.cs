using System.Numerics;
using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.UI;

public class ButtonTests : WidgetTests
{
    void Hold(bool isDown, int frames = 1, Vector2? at = null)
    {
        App.Input.SetPointer(Pointer.LeftButton, at ?? App.Screen.Size / 2, isDown);
        Run.Host.Step(frames);
    }

    [Fact]
    public void A_press_at_the_rim_squashes_bounces_and_clicks_while_the_game_stands_still()
    {
        var downs = 0;
        var clicks = 0;
        var button = Stage.AddButton("Take", text: "Take").Pin(At.Center).OnClick(() => clicks++);
        button.OnPointerDownEvt += _ => downs++;
        App.Time.Scale = 0;
        Run.Host.Step();
        var rim = button.Object.Rect!.WorldArea.Min + Vector2.One;

        Hold(true, 20, rim);
        Assert.Equal((1, 0, 0.8f), (downs, clicks, button.Body.Object.LocalScale.X));
        Hold(false, 10, rim);
        Assert.Equal(1.2, button.Body.Object.LocalScale.X, 0.01);
        Assert.Equal(1, clicks);
        Assert.Equal([AudioClipsEnum.BaseClick], Heard);
    }

    [Theory]
    [InlineData("Button")]
    [InlineData("Tab")]
    [InlineData("Tile")]
    public void What_can_be_clicked_wears_a_ring_while_it_is_under_the_pointer(string name)
    {
        var row = Stage.AddRow("Row", 40).Pin(At.Center);
        row.AddButton("Button", text: "Take");
        row.AddRect("Tile").OnTile().Sized(200, 200).WithFocusRing();
        var tabs = row.AddTabs("Tabs");
        tabs.AddTab("Chosen", "One");
        tabs.AddTab("Tab", "Two");
        Run.Host.Step();

        Hold(false, 2, row.Object.GetAllBelow<Button>().Single(button => button.Object.Name == name).Object.Rect!.WorldCenter);
        Assert.Equal([name], Ringed());
        Hold(false, 2, Vector2.One);
        Assert.Empty(Ringed());

        IEnumerable<string> Ringed() => row.Object.GetAllBelow<Image>().Where(image => image is { IsRunning: true, Object.Name: "Focus" })
            .Select(ring => ring.Object.GetAbove<Button>()!.Object.Name);
    }

    [Fact]
    public void A_release_bounces_from_where_the_squash_is_and_a_press_ends_the_bounce()
    {
        var body = Stage.AddButton("Take", text: "Take").Pin(At.Center).Body.Object;
        Run.Host.Step();
        Hold(true, 5);
        var squashed = body.LocalScale.X;
        Assert.InRange(squashed, 0.81, 0.99);
        Hold(false);
        Assert.Equal(squashed, body.LocalScale.X);

        Run.Host.Step(8);
        Hold(true);
        Assert.Equal(1, body.LocalScale.X);
        Run.Host.Step(30);
        Assert.Equal(0.8f, body.LocalScale.X);
    }

    [Fact]
    public void A_button_that_turns_grey_or_goes_while_it_is_held_does_not_stay_squashed()
    {
        var button = Stage.AddButton("Take", text: "Take").Pin(At.Center);
        Run.Host.Step();
        Hold(true, 20);
        button.Object.Active = false;
        button.Object.Active = true;
        Assert.Equal(Vector2.One, button.Body.Object.LocalScale);

        Hold(false);
        Hold(true, 20);
        button.SetInteractableState(false);
        Hold(false);
        Assert.Equal(Vector2.One, button.Body.Object.LocalScale);
    }

    [Fact]
    public void A_locked_button_is_dull_unless_held_also_after_it_was_switched_off()
    {
        var button = Stage.AddLockableButton("Cell", Art.Kit("tile_gold"), Art.Kit("tile")).Pin(At.Center);
        var face = button.Body.Get<Image>()!;
        button.SetLocked(true);
        button.Object.Active = false;
        button.Object.Active = true;
        Assert.Equal((Art.Kit("tile"), button.Colors.Disabled), (face.Sprite, face.Tint));

        Run.Host.Step();
        Hold(true, 10);
        Assert.Equal(button.Colors.Pressed, face.Tint);
        Hold(false, 10);
        Assert.Equal(button.Colors.Disabled, face.Tint);
        button.SetLocked(false);
        Assert.Equal((Art.Kit("tile_gold"), Color.White), (face.Sprite, face.Tint));
    }

    [Fact]
    public void A_price_that_is_too_high_stays_red_on_a_grey_button_and_the_later_call_decides_on_the_squash()
    {
        var button = Stage.AddPriceButton("Buy", CurrencyTypes.CRYSTALS).Pin(At.Center);
        button.TextNeededCoins = "60";
        button.SetIsEnoughCoinsState(false);
        button.SetInteractableState(false);
        Run.Host.Step();
        Hold(false, 2);
        var price = button.Object.GetBelow<Label>()!;
        Assert.Equal(("60", Colors.Bad, 0f), (price.Text, price.Style.Color, price.Effects.Grey));

        button.SetIsEnoughCoinsState(true);
        Hold(true, 20);
        Assert.NotEqual(Colors.Bad, price.Style.Color);
        Assert.Equal(0.8f, button.Body.Object.LocalScale.X);
    }

    [Fact]
    public void A_switch_tells_of_every_change_before_it_stores_it_and_sounds_only_for_the_player()
    {
        var switcher = Stage.AddSwitch("Music").Pin(At.Center);
        List<(bool New, bool Stored)> changes = [];
        switcher.ChangeStatusEvent += status => changes.Add((status, switcher.IsOn));
        switcher.Initialize(false);
        switcher.Initialize(true);
        Assert.Equal([(true, false)], changes);
        Assert.Equal(("On", 68f), (Shown(switcher), switcher.Knob!.AnchoredPosition.X));
        Assert.Empty(Heard);

        App.Time.Scale = 0;
        Run.Host.Step();
        for (var i = 0; i < 3; i++) Run.Host.Click(App.Screen.Size / 2);
        Assert.Equal([true, false, true, false], changes.Select(change => change.New));
        Run.Host.Step(20);
        Assert.Equal(("Off", 0f), (Shown(switcher), switcher.Knob.AnchoredPosition.X));
        Assert.Equal([AudioClipsEnum.SwitchClick], Heard.Distinct());
    }
}
