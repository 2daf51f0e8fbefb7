using System.Numerics;
using static Dunetrekka.Game.UITip;
using static Dunetrekka.Game.UITipEntity;
using static Dunetrekka.Game.UITipEntity.UITipEntityState;

namespace Dunetrekka.Game.Tests.UI;

public class TipTests
{
    static readonly Vector2 Middle = new(800, 500);
    static readonly TipOptions Plain = new() { BodyText = "Coins buy upgrades for the parts of your rover." };

    static UIManager MakeUI() => App.Scenes.Active.Create("UI").Add(new UIManager { WindowMaker = _ => new TestWindow { IsAnimated = true } });

    static Bubble[] Bubbles => [.. UIManager.Instance.OverlayCanvas.Object.GetAllBelow<UITip>()
        .Where(tip => tip.IsRunning).Select(tip => tip.Object.GetBelow<Bubble>()!)];

    /// <summary>A button in an open window, which shows and hides its tip.</summary>
    static (WindowUI Window, UITipAnchorComponent Anchor) AddInfo(UIManager ui)
    {
        var window = ui.OpenWindow(UiWindows.Shop, force: true)!;
        var piece = window.AddChild<Stage>("Stage").AddColor("Info", Color.White).Pin(At.TopRight, new(-40, -40), new(80, 80));
        var anchor = piece.AddTip(TipAnchor.UpRight);
        piece.OnClick(() => anchor.RotateStates(Plain.BodyText));
        return (window, anchor);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tip_goes_through_its_states_while_the_game_stands_still_and_leaves_its_bubble_to_the_next(bool skipsOpening)
    {
        using var run = new TestRun();
        var ui = MakeUI();
        App.Time.Scale = 0;
        List<UITipEntityState> states = [];
        var tip = ui.ShowTip(Middle, Plain with { SkipOpenAnimation = skipsOpening, TipStateChanged = it => states.Add(it.State) });
        tip.Close();
        Assert.Empty(states);
        run.Host.Step();
        var bubble = Assert.Single(Bubbles);
        ui.CloseTips();
        Assert.Equal([Opening, Opened], states);
        run.Host.StepSeconds(0.3);
        Assert.Equal([Opening, Opened, Closing, Closed], states);
        Assert.Empty(Bubbles);

        ui.ShowTip(Middle, Plain with { SkipOpenAnimation = true });
        ui.ShowTip(Middle, Plain);
        run.Host.Step();
        Assert.Equal((2, bubble, Vector2.One), (Bubbles.Length, Bubbles[0], bubble.Object.Parent!.LocalScale));
    }

    [Fact]
    public void On_every_side_the_bubble_grows_out_of_an_arrow_that_touches_the_point()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        Vector2[] sides = [new(1, -1), new(0, -1), new(-1, -1), new(-1, -1), new(-1, 0), new(-1, 1)];
        foreach (var (index, side) in sides.Concat(sides.Select(side => -side)).Index())
        {
            var tip = ui.ShowTip(Middle, Plain with { TipAnchor = (TipAnchor)index, HeaderText = "Coins", BodyWidth = 600 });
            run.Host.Step(2);
            var bubble = Assert.Single(Bubbles);
            var way = bubble.Object.Rect!.WorldCenter - Middle;
            Assert.Equal(side, new(Math.Sign(MathF.Round(way.X)), Math.Sign(MathF.Round(way.Y))));
            Assert.Equal(0, Vector2.Distance(Middle, bubble.Arrow.Object.Position), 0.1f);
            Assert.Equal(600, bubble.Label.Rect.Width);
            tip.Close(force: true);
        }
    }

    [Fact]
    public void A_request_that_is_closed_or_overtaken_by_a_window_never_opens()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        ui.ShowTip(Middle, Plain).Close(force: true);
        run.Host.Step();
        Assert.Empty(Bubbles);
        ui.ShowTip(Middle, Plain);
        ui.OpenWindow(UiWindows.Shop, force: true);
        run.Host.Step();
        Assert.Empty(Bubbles);
    }

    [Theory]
    [InlineData("window above")]
    [InlineData("window closes")]
    [InlineData("switched off")]
    [InlineData("destroyed")]
    [InlineData("click elsewhere")]
    public void The_tip_of_an_element_goes(string cause)
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var (window, anchor) = AddInfo(ui);
        anchor.Show("Once");
        anchor.Show("Twice");
        run.Host.StepSeconds(1);
        Assert.Equal("Once", Assert.Single(Bubbles).Text);

        if (cause == "window above") ui.OpenWindow(UiWindows.Settings);
        else if (cause == "window closes") window.Close();
        else if (cause == "switched off") anchor.Object.Active = false;
        else if (cause == "destroyed") anchor.Object.Destroy();
        else run.Host.Click(Middle);
        run.Host.StepSeconds(0.3);
        Assert.Empty(Bubbles);
        Assert.False(anchor.IsShowing);
    }

    [Fact]
    public void A_tip_without_an_element_goes_with_the_view_it_was_asked_for_in_or_with_its_parent()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var (window, anchor) = AddInfo(ui);
        var (free, held) = (ui.ShowTip(Middle, Plain), ui.ShowTip(default, Plain with { ParentTransform = anchor.Object }));
        run.Host.Step(2);
        anchor.Object.DestroyNow();
        Assert.Equal((Opened, Closed), (free.State, held.State));
        window.Close();
        Assert.Equal(Closed, free.State);
    }

    [Fact]
    public void The_press_that_closes_a_tip_does_not_open_it_again_however_long_it_lasts()
    {
        using var run = new TestRun();
        var (_, anchor) = AddInfo(MakeUI());
        run.Host.StepSeconds(0.5);
        var point = anchor.Object.Rect!.WorldCenter;
        foreach (var frames in new[] { 1, 60, 60, 1, 1 }.Index())
        {
            run.Host.Drag(point, point, frames.Item);
            run.Host.StepSeconds(0.5);
            Assert.Equal(frames.Index % 2 == 0, anchor.IsShowing);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bubble_lets_clicks_through_unless_it_blocks_them_and_closes(bool blocks)
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var clicksBelow = 0;
        ui.OpenWindow(UiWindows.Shop, force: true)!.AddColor("Ground", Color.Black).Stretch().OnClick(() => clicksBelow++);
        var tip = ui.ShowTip(Middle, Plain with { TipAnchor = TipAnchor.None, IsBlockingRaycast = blocks });
        run.Host.StepSeconds(0.5);
        run.Host.Click(Middle);
        run.Host.StepSeconds(0.5);
        Assert.Equal(blocks ? (0, Closed) : (1, Opened), (clicksBelow, tip.State));
    }

    [Fact]
    public void Bubbles_stay_on_the_screen_and_at_their_element_at_every_size()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var (_, anchor) = AddInfo(ui);
        var piece = anchor.Object.Rect!;
        run.Host.Step();
        anchor.Show(Plain.BodyText);
        ui.ShowTip(piece.WorldCenter, Plain);
        foreach (var size in new Vector2[] { new(1024, 768), new(3840, 1080), default, new(1280, 720) })
        {
            App.Screen.Resize(size);
            run.Host.StepSeconds(0.5);
            Vector2[] points = [piece.WorldCenter with { Y = piece.WorldArea.Min.Y }, piece.WorldCenter];
            Assert.Equal(2, Bubbles.Length);
            foreach (var (bubble, point) in Bubbles.Zip(points))
            {
                Assert.Equal(0, Vector2.Distance(point, bubble.Arrow.Object.Position), 0.5f);
                Assert.InRange(bubble.Object.Rect!.WorldArea.Max.X, 0, App.Screen.Size.X);
            }
        }
    }
}
