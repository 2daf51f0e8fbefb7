using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class InputControllerTests
{
    [Fact]
    public void Pedals_act_at_once_and_boost_within_a_moment_while_racing()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat");
        (RaceInput Buttons, float Seconds, float Pedals, float Boost)[] steps =
        [
            (RaceInput.Gas, HeadlessHost.FrameTime, 1, 0),
            (RaceInput.Gas | RaceInput.Brake, HeadlessHost.FrameTime, 0, 0),
            (RaceInput.Brake, HeadlessHost.FrameTime, -1, 0),
            (RaceInput.Boost, HeadlessHost.FrameTime, 0, 0.25f),
            (RaceInput.Boost, 0.1f, 0, 1),
            (RaceInput.None, 0.1f, 0, 0),
        ];
        foreach (var (buttons, seconds, pedals, boost) in steps)
        {
            race.Hold(buttons, seconds);
            Assert.Equal(pedals, InputController.Instance.HorizontalForce.Value);
            Assert.Equal(boost, InputController.Instance.BoostForce.Value, 0.01f);
        }

        TrackController.Instance.SetTrackMode(TrackMode.End);
        race.Hold(RaceInput.Gas | RaceInput.Boost, 0.5f);
        Assert.Equal((0f, 0f), (InputController.Instance.HorizontalForce.Value, InputController.Instance.BoostForce.Value));
    }
}
