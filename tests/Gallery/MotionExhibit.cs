/*
 * Builds four views on one stage, three with a window animation bound to the element it moves and
 * one with an animation over the race controls. Build ends with the first call of Toggle, which
 * flips each view between open and closed. Toggle then books its own next run on the stage, so the
 * cycle goes on by itself.
 */
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Every way in which views come and go.</summary>
static class MotionExhibit
{
    sealed class Sample : ViewUI;

    public static void Build()
    {
        var stage = Stand.MakeLandscape().AddChild<Stage>("Stage");
        var window = Add("Window");
        var frame = window.AddRect("Content").InFrame().Pin(At.Center, new(0, 80), new(600, 400));
        window.Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = frame });

        var bubble = Add("Bubble");
        var tip = bubble.AddBubble("Content", "A tip grows out of its arrow", Edge.Left).Pin(At.Left, new(160, 0));
        bubble.Object.Add(new UIBubbleWindowAnimation { ContainerToAnimate = tip.Object.Rect! });

        var settings = Add("Settings");
        var panel = settings.AddRect("Content").OnPanel().Dock(Edge.Right, 460);
        settings.Object.Add(new UiSettingWindowAnimation { ContainerToAnimate = panel });

        var race = Add("Race");
        var brake = race.AddBrake("Brake").Pin(At.BottomLeft, new(40, 40));
        var throttle = race.AddThrottle("Throttle").Pin(At.Bottom, new(0, 40));
        var boost = race.AddBoostRing("Boost", "boost").Pin(At.Bottom, new(300, 40));
        var pedals = race.Object.Add(new RaceScreenAnimation(throttle.Object, brake.Object, boost.Object));

        Toggle();

        Sample Add(string name) => stage.AddView(name, new Sample());

        void Toggle()
        {
            foreach (var view in new[] { window, bubble, settings, race })
                if (view.IsActive) view.Close();
                else view.Open();
            // Checked after the flip, so the idle motion starts only in the half of the cycle that
            // has the race view active.
            if (race.IsActive) pedals.StartIdleAnimation();
            // Leaves 3 seconds to watch the open views and 0.6 for the closed ones.
            stage.After(race.IsActive ? 3 : 0.6f, Toggle);
        }
    }
}
