using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class ViewTests
{
    static TestWindow AddView(bool isAnimated) =>
        App.Scenes.Active.AddCanvas("Canvas").AddView("View", new TestWindow { IsAnimated = isAnimated });

    [Fact]
    public void A_view_without_animation_closes_at_once()
    {
        using var run = new TestRun();
        var view = AddView(isAnimated: false);
        view.Open();
        view.Close();
        view.Close();
        Assert.Equal(["open", "closing", "closed"], view.Events);
    }

    [Fact]
    public void A_view_comes_and_goes_in_real_time()
    {
        using var run = new TestRun();
        App.Time.Scale = 0;
        var view = AddView(isAnimated: true);
        view.UiAnimation!.OnFinishOpen += () => view.Events.Add("has come");
        view.Open();
        run.Host.StepSeconds(0.4);
        view.Close();
        view.Close();
        Assert.Equal(["open", "has come", "closing"], view.Events);
        run.Host.StepSeconds(0.3);
        Assert.Equal(["open", "has come", "closing", "closed"], view.Events);
    }

    [Theory]
    [InlineData(typeof(UiViewAnimation))]
    [InlineData(typeof(UiDefaultWindowAnimation))]
    [InlineData(typeof(PlanetsWindowAnimation))]
    [InlineData(typeof(UiInitializeFreeAnimation))]
    [InlineData(typeof(UiSettingWindowAnimation))]
    [InlineData(typeof(UIBubbleWindowAnimation))]
    public void Every_motion_ends_at_rest_and_is_the_same_the_next_time(Type kind)
    {
        using var run = new TestRun();
        var view = AddView(isAnimated: false);
        view.Object.Add((UiViewAnimation)Activator.CreateInstance(kind)!);
        var rect = view.Object.Rect!;
        foreach (var isForce in new[] { false, true, false })
        {
            view.Open(isForce);
            run.Host.StepSeconds(isForce ? 0 : 0.5);
            Assert.Equal((Vector2.Zero, Vector2.One, 1), (rect.AnchoredPosition, view.Object.LocalScale, view.Get<Group>()?.Alpha ?? 1));
            view.Close();
            run.Host.StepSeconds(0.4);
            Assert.False(view.Object.Active);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_view_that_is_opened_again_while_it_closes_stays(bool atOnce)
    {
        using var run = new TestRun();
        var view = AddView(isAnimated: true);
        view.Open();
        run.Host.StepSeconds(0.1);
        view.Close();
        run.Host.StepSeconds(0.1);
        view.Open(isForce: atOnce);
        run.Host.StepSeconds(atOnce ? 0 : 0.4);
        Assert.Equal((1, 1), (view.Get<Group>()!.Alpha, view.Object.LocalScale.X));
        run.Host.StepSeconds(1);
        Assert.True(view.IsActive && view.Object.Active);
    }
}
