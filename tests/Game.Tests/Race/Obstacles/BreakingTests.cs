using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.AudioClipsEnum;

namespace Dunetrekka.Game.Tests.Race;

public class BreakingTests
{
    [Theory]
    [InlineData("terra_frame_1x1", 15)]
    [InlineData("terra_battery_basic", 10)]
    [InlineData("package_small", 0)]
    public void A_wall_loses_by_the_speed_before_the_impact_and_by_what_hits_it(string nose, float lossPerSpeed)
    {
        using var course = new Course(Level("""{ "kind": "iceWall", "at": 2, "health": 400 }"""), () => WithNose(nose));
        var wall = course.All<RoverTrackObstacle>()[0];
        var speed = 0f;
        wall.Get<Collider>()!.ContactBegan += contact => speed = contact.RelativeVelocity.Length();
        Assert.True(course.Drive(7, () => speed > 0));

        Assert.InRange(speed, 6, 8);
        Assert.Equal(400 - speed * lossPerSpeed, wall.Health, 0.01f);
        Assert.Equal(lossPerSpeed > 0, course.Heard.Contains(IceWallObstacleHit));
        course.Host.Step(2);
        Assert.Contains(wall.Object.GetAllBelow<ParticleSystem>(), shards => shards.Particles.Length > 0);
    }

    [Theory]
    [InlineData(false, 60, true)]
    [InlineData(false, 400, false)]
    [InlineData(true, 400, true)]
    public void A_wall_is_rammed_or_sawn_through_and_stands_again_in_the_next_race(bool hasSaw, int health, bool passes)
    {
        using var course = new Course(Level($$"""{ "kind": "iceWall", "at": 2, "health": {{health}} }"""),
            () => hasSaw ? RoverDesigns.Load("icebreaker") : WithNose("terra_frame_1x1"));
        var wall = course.All<RoverTrackObstacle>()[0];
        for (var race = 0; race < 2; race++)
        {
            course.RaceAgain();
            Assert.Equal((health, Color.White), (wall.Health, wall.Object.GetBelow<SpriteRenderer>()!.Color));
            Assert.Equal(passes, course.Drive(6, seconds: 14));
            Assert.Equal(passes ? 1 : 0, course.Heard.Count(clip => clip == IceWallObstacleDestroy));
        }
    }

    [Theory]
    [InlineData(20, "happy", false)]
    [InlineData(8, "sad", false)]
    [InlineData(3, "happy", true)]
    public void A_knock_saddens_or_bursts_a_pumpkin_until_the_next_race(int health, string face, bool bursts)
    {
        using var course = new Course(Level($$"""{ "kind": "pumpkins", "at": 2, "health": {{health}} }"""));
        var pumpkin = course.All<PumpkinTrackObstacle>()[0];
        var place = pumpkin.Object.Position;
        Assert.True(course.Drive(5.5f, () => pumpkin.Health < health));
        Assert.Equal((face, bursts, !bursts), (Face(), course.Heard.Contains(PumpkingSmash), pumpkin.Body.Simulated));
        course.Drive(5.5f, seconds: 1);

        course.RaceAgain();
        Assert.Equal(("happy", health, true), (Face(), pumpkin.Health, pumpkin.Get<Light>()!.Enabled));
        Assert.All(pumpkin.Object.GetAllBelow<SpriteRenderer>(), picture => Assert.Equal(Color.White, picture.Color));
        Assert.InRange(Vector2.Distance(place, pumpkin.Object.Position), 0, 0.05f);

        string Face() => pumpkin.Object.GetAllBelow<SpriteRenderer>()[^1].Object.Name.Split('#')[1];
    }

    [Fact]
    public void Balls_on_a_slope_wait_for_the_rover_and_begin_the_next_race_at_rest()
    {
        using var course = new Course("""
            { "kind": "slope", "length": 20, "rise": 5, "things": [{ "kind": "pushable", "what": "log", "at": 10, "release": 20 }] }
            """);
        var log = course.All<MoveableObst>()[0];
        var place = log.Object.Position;
        for (var race = 0; race < 2; race++)
        {
            course.RaceAgain();
            course.Drive(4, () => course.Place > Course.Start - 10.5f);
            Assert.Equal(place, log.Object.Position);
            Assert.True(course.Drive(4, () => log.Body.Velocity.X < -2, seconds: 2));
        }
    }

    [Fact]
    public void A_thing_that_was_pushed_is_put_back_without_its_speed()
    {
        using var course = new Course(Level("""{ "kind": "pushable", "what": "cart", "at": 2 }"""));
        var cart = course.All<MoveableObst>()[0];
        var place = cart.Object.Position;
        Assert.True(course.Drive(5, () => cart.Body.Velocity.X > 2 && cart.Object.Position.X > place.X + 3));
        course.RaceAgain();
        Assert.InRange(Vector2.Distance(place, cart.Object.Position), 0, 0.05f);
    }

    [Fact]
    public void A_cart_pushed_over_the_finish_spares_the_resting_rover_and_rolls_again_in_the_next_race()
    {
        using var course = new Course(Level("""{ "kind": "pushable", "what": "cart", "at": 2 }"""));
        var cart = course.All<MoveableObst>()[0];
        for (var race = 0; race < 2; race++)
        {
            course.RaceAgain();
            course.Drive(14, () => course.Result is not null);
            Assert.True(course.Host.StepUntil(() => course.Rover.CurrentAutopilotMode == RoverAutopilotMode.None, 10));
            var rest = course.Place;
            Assert.True(cart.Object.Position.X > rest + 8);
            course.Host.StepSeconds(12);
            Assert.Equal(rest, course.Place, 0.3f);
        }
    }

    [Fact]
    public void Shoved_gifts_spare_the_wheels_fall_to_scraps_and_are_whole_in_the_next_race()
    {
        using var course = new Course(Level("""{ "kind": "pushable", "what": "gift", "at": 2, "rows": [2] }"""));
        var gifts = course.All<MoveableObst>();
        for (var race = 0; race < 2; race++)
        {
            course.RaceAgain();
            course.Drive(5, () => course.Place > Course.Start - 4);
            Assert.All(gifts, gift => Assert.True(gift.Body.Simulated && gift.Object.GetBelow<SpriteRenderer>() is not null));
            Assert.True(course.Drive(5, () => gifts.All(gift => !gift.Body.Simulated), seconds: 3));
            Assert.All(gifts, gift => Assert.Null(gift.Object.GetBelow<SpriteRenderer>()));
            Assert.All(RoverBlackBox.Instance!.GetRoverPhysicsModel, part => Assert.Equal(part.MaxHealth, part.Health.CurrentValue));
        }
    }

    [Theory]
    [InlineData("""{ "kind": "pushable", "what": "iceBlock", "at": 4 }""", true)]
    [InlineData("", false)]
    public void A_block_fills_a_trench_that_stops_the_rover(string block, bool passes)
    {
        using var course = new Course(Level(block) + """, { "kind": "trench", "length": 3.5, "depth": 1.2 }""", () => WithNose("terra_frame_1x1"));
        Assert.Equal(passes, course.Drive(3));
    }

    [Fact]
    public void The_camera_of_an_ice_block_runs_only_while_it_is_in_view()
    {
        using var course = new Course(Level("""{ "kind": "pushable", "what": "iceBlock" }"""));
        var ice = course.All<IceBlockObstacle>()[0];
        var view = CameraManager.Instance.EngineCamera.Object;
        course.Drive(8, () => course.Place > Course.Start - 35);
        view.Get<CameraRig>()?.DestroyNow();
        foreach (var distance in new[] { 30, 5, -30 })
        {
            view.Position = ice.Object.Position - new Vector2(distance, 0);
            course.Host.Step();
            Assert.Equal(distance == 5, ice.Get<Camera>() is { IsRunning: true, Target: not null });
        }
    }

    static string Level(string things) => $$"""{ "kind": "level", "length": 10, "things": [{{things}}] }""";

    static List<RoverDataModelElement> WithNose(string nose) => TestDesign.Of(
        ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("terra_frame_2x1", -1, -1), ("terra_frame_2x1", 1, -1),
        ("terra_battery_basic", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), (nose, 2.5f, -1));
}
