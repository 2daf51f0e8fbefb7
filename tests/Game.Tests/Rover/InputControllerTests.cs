using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class InputControllerTests
{
    [Fact]
    public void The_axes_follow_the_buttons_at_their_own_pace_while_racing()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat");
        (RaceInput Buttons, float Seconds, float Pedals, float Boost)[] steps =
        [
            (RaceInput.Gas, 0.5f, 0.4f, 0),
            (RaceInput.Gas, 1, 1, 0),
            (RaceInput.Gas | RaceInput.Brake, 0.25f, 0.5f, 0),
            (RaceInput.Brake, 0.5f, -0.4f, 0),
            (RaceInput.Boost, 0.1f, -0.2f, 1),
            (RaceInput.None, 0.1f, 0, 0),
        ];
        foreach (var (buttons, seconds, pedals, boost) in steps)
        {
            race.Hold(buttons, seconds);
            Assert.Equal(pedals, InputController.Instance.HorizontalForce.Value, 0.03f);
            Assert.Equal(boost, InputController.Instance.BoostForce.Value, 0.01f);
        }

        TrackController.Instance.SetTrackMode(TrackMode.End);
        race.Hold(RaceInput.Gas | RaceInput.Boost, 0.5f);
        Assert.Equal((0f, 0f), (InputController.Instance.HorizontalForce.Value, InputController.Instance.BoostForce.Value));
    }
}
