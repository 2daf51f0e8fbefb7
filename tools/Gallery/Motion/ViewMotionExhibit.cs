using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Every way in which views come and go.</summary>
static class ViewMotionExhibit
{
    sealed class Sample : ViewUI;

    public static void Build()
    {
        var cases = new Showcases(3, new(610, 600));
        Add(view => new UiDefaultWindowAnimation { ContainerToAnimate = AddFrame(view) });
        Add(view => new PlanetsWindowAnimation { ContainerToAnimate = AddFrame(view), PrependOpenDelay = 0.2f });
        Add(view => new UiInitializeFreeAnimation { ContainerToAnimate = AddFrame(view) });
        Add(view => new UiSettingWindowAnimation { ContainerToAnimate = view.AddRect("Panel").InFrame().Dock(Edge.Right, 300) });
        Add(view =>
        {
            var bubble = view.AddBubble("Bubble", "It grows out of its arrow", Edge.Left).Pin(At.Center);
            var motion = new UIBubbleWindowAnimation { ContainerToAnimate = bubble.Object.Rect!, IsLocalMove = true };
            motion.OnFinishOpen += () =>
            {
                App.Interface.LayOutNow(bubble.Object.Rect!);
                motion.ScaleMoveCompensationVector = -bubble.Arrow.Object.LocalPosition;
            };
            return motion;
        });
        Add(view =>
        {
            var motion = new RaceScreenAnimation(
                view.AddThrottle("Throttle").Pin(At.BottomRight).Object, view.AddBrake("Brake").Pin(At.BottomLeft).Object,
                view.AddBoostButton("Boost").Pin(At.TopLeft).Object);
            motion.OnFinishOpen += motion.StartIdleAnimation;
            return motion;
        });

        void Add<T>(Func<ViewUI, T> compose) where T : UiViewAnimation => cases.Add<T>(box =>
        {
            var view = box.AddView("View", new Sample());
            view.Object.Add(compose(view));
            return () =>
            {
                if (view.IsActive) view.Close();
                else view.Open();
            };
        });
    }

    static Rect AddFrame(Component view)
    {
        var frame = view.AddRect("Frame").InFrame().Pin(At.Center, default, new(440, 340));
        frame.AddIcon("planets", 160).Pin(At.Center);
        return frame;
    }
}
