using System.Numerics;
using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Rover;

public class RoverBuilderTests
{
    static RoverBuilder Builder => RoverBuilder.Instance;

    [Fact]
    public void A_ghost_stands_where_its_run_began_and_leaves_out_unknown_parts()
    {
        using var run = RunningGame.Start().EnterMenu();
        var replay = new ReplayStream
        {
            Rover = [Part("gone", 3, 0), Part(Cockpit, 0, 0.5f, name: "seat"), Part(Lamp, -1.5f, 0, name: "lamp~m")], PosX = 1250, PosY = -300,
        };
        var ghost = run.Create();
        var items = Builder.BuildShadowRover(replay, ghost, "<br>Ada");

        Assert.Equal(["seat", "lamp~m"], items.Select(item => item.ItemName));
        Assert.Equal((new Vector2(11, -3), -1), (items[1].Object.Position, items[1].Object.Scale.X));
        var name = ghost.GetBelow<WorldText>()!;
        Assert.Equal(0, Vector2.Distance(new(12.5f, -0.8f), name.Object.Position), 3);
        Assert.True(name.WorldBounds.Width > name.WorldBounds.Height * 1.5f, "The name is one line.");
        Assert.Empty(ghost.GetAllBelow<Body>());
    }

    [Fact]
    public void The_rover_can_be_parked_moved_and_held_back()
    {
        using var run = RunningGame.Start().EnterMenu();
        var items = Builder.GetRoverRealShadowItems();
        Assert.Equal((Builder.RoverPhysicsModel.Count, 1), (items.Count, items.Count(item => item.IsCockpit)));
        var cockpit = RoverBlackBox.Instance!.Object;

        Builder.TeleportRover(Builder.Object.Position + new Vector2(0, 1));
        Builder.DisablePhysics();
        var parked = cockpit.Position;
        run.Host.StepSeconds(1);
        Assert.Equal(parked, cockpit.Position);

        Builder.EnablePhysics();
        Builder.FreezElements();
        run.Host.Press(Key.Right, frames: 120);
        Assert.Equal(parked.X, cockpit.Position.X, 0.1);
        Assert.True(cockpit.Position.Y < parked.Y - 0.5f);

        Builder.UnFreezElements();
        run.Host.Press(Key.Right, frames: 120);
        Assert.True(cockpit.Position.X > parked.X + 2);
    }
}
