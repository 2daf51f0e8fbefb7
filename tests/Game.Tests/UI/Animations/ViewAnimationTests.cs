using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class ViewAnimationTests
{
    static TestWindow AddView(UiViewAnimation animation)
    {
        var view = App.Scenes.Active.AddCanvas("Canvas").AddView("View", new TestWindow());
        view.Object.Add(animation);
        return view;
    }

    [Fact]
    public void An_opening_waits_for_its_delay_and_follows_its_curves_and_without_a_fade_the_view_goes_at_once()
    {
        using var run = new TestRun();
        var straight = Curve.Linear((0, 0), (1, 1));
        var view = AddView(new UiDefaultWindowAnimation
        {
            PrependOpenDelay = 0.5f, OpenCustomEaseCurve = straight, OpenCustomEaseCurveBackground = straight, UseFadeAnimation = false,
        });
        view.Open();
        run.Host.StepSeconds(0.45);
        Assert.Equal((0, 1.2f), (view.Get<Group>()!.Alpha, view.Object.LocalScale.X));
        run.Host.StepSeconds(0.2);
        Assert.Equal(0.75f, view.Get<Group>()!.Alpha, 0.02f);
        view.Close();
        Assert.False(view.Object.Active);
    }

    [Fact]
    public void A_planets_window_that_is_closed_before_it_shows_is_gone_for_good()
    {
        using var run = new TestRun();
        var view = AddView(new PlanetsWindowAnimation());
        view.Open();
        view.Close();
        Assert.False(view.Object.Active);
        run.Host.StepSeconds(0.5);
        Assert.Equal(0, view.Get<Group>()!.Alpha);
    }

    [Fact]
    public void The_boost_button_pulses_with_the_pedals_only_on_a_rover_that_has_boost()
    {
        using var run = RunningGame.Start();
        run.WaitFor(GameModeState.WAITING_RUN);
        var (pedal, boost) = (run.Create(), run.Create());
        var animation = run.Create().Add(new RaceScreenAnimation(pedal, run.Create(), boost));
        foreach (var hasBoost in new[] { false, true })
        {
            RoverBlackBox.Instance!.GuiRoverControllers.Value = hasBoost ? GUI_ROVER_CONTROLLERS.Boost : default;
            animation.StartIdleAnimation();
            run.Host.StepSeconds(1);
            Assert.Equal((true, hasBoost), (pedal.LocalScale.X > 1.1f, boost.LocalScale.X > 1.1f));
        }
        animation.StopIdleAnimation();
        run.Host.StepSeconds(0.6);
        Assert.Equal((1, 1), (pedal.LocalScale.X, boost.LocalScale.X));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bubble_keeps_the_point_it_grows_out_of_however_it_is_interrupted(bool isLocal)
    {
        using var run = new TestRun();
        var view = AddView(new UIBubbleWindowAnimation { IsLocalMove = isLocal, InitScale = new(0.2f) });
        var arrow = new Vector2(-200, 90);
        var point = view.Object.LocalToWorld(arrow);
        view.Get<UIBubbleWindowAnimation>()!.ScaleMoveCompensationVector = isLocal ? -arrow : view.Object.Position - point;
        foreach (var step in new[] { () => view.Open(), view.Close, () => view.Open() })
        {
            step();
            run.Host.StepSeconds(0.1);
            Assert.NotEqual(1, view.Object.LocalScale.X);
            Assert.Equal(0, Vector2.Distance(point, view.Object.LocalToWorld(arrow)), 0.01f);
        }
    }
}
