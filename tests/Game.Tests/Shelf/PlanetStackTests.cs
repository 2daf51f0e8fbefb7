using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Gallery;

namespace Dunetrekka.Game.Tests.Shelf;

public sealed class PlanetStackTests : IDisposable
{
    readonly TestRun run = new();
    readonly List<int> arrivals = [];

    public PlanetStackTests()
    {
        Winner.Begin();
        App.Screen.Resize(new(1920, 1280));
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        GameManager.Instance.MainCamera = run.Create("Camera").Add<Camera>();
    }

    static VerticalParallaxController Stack => VerticalParallaxController.Instance;

    static List<GameLocationDataItem> Planets => GameLocationsManager.Instance.GetAllSortedLocations();

    static List<VerticalParallaxLayer> Layers => Stack.Object.GetAllBelow<VerticalParallaxLayer>(includeInactive: true);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(2, -50, 2)]
    [InlineData(2, -100, 3)]
    [InlineData(2, 50, 2)]
    [InlineData(2, 100, 1)]
    [InlineData(5, -600, 6)]
    [InlineData(0, 600, 0)]
    [InlineData(6, -600, 6)]
    public void A_drag_snaps_to_a_planet_and_never_beyond_the_ends(int from, float upwards, int expected)
    {
        Load(from);
        run.Host.Drag(new(900, 640), new(900, 640 + upwards));
        run.Host.StepSeconds(1);
        AssertRestsOn(expected);
    }

    [Theory]
    [InlineData(0.25f)]
    [InlineData(1)]
    [InlineData(3)]
    public void A_move_takes_its_time_however_many_frames_that_is(float timeScale)
    {
        Load(1);
        App.Time.Scale = timeScale;
        Stack.MoveLayersByButton(-2);
        Stack.MoveLayersByButton(-1);
        run.Host.StepSeconds(0.2 / timeScale);
        Assert.Equal(0.6f, Layers[2].Object.LocalScale.X, 0.02f);
        run.Host.StepSeconds(0.7 / timeScale);
        AssertRestsOn(3);
    }

    [Fact]
    public void Wheel_and_keys_move_by_one_planet_and_rest_at_the_ends()
    {
        Load(0);
        foreach (var move in new Action[] { () => run.Host.Press(Key.Down), () => App.Input.AddScroll(new(0, 3)), () => run.Host.Press(Key.Up) })
        {
            move();
            run.Host.StepSeconds(1);
        }
        run.Host.Press(Key.Down);
        run.Host.Press(Key.Down);
        run.Host.StepSeconds(1);
        Assert.Equal([1, 2, 1], arrivals);
    }

    [Fact]
    public void A_hand_that_was_down_before_a_key_does_not_break_off_its_move()
    {
        Load(2);
        App.Input.SetPointer(Pointer.LeftButton, new(900, 640), true);
        run.Host.Step();
        run.Host.Press(Key.Up);
        run.Host.Drag(new(900, 640), new(900, 900));
        run.Host.StepSeconds(1);
        AssertRestsOn(3);
    }

    [Fact]
    public void The_commands_keep_one_stack_up_to_the_planet_under_construction_and_take_it_away_in_mid_move()
    {
        foreach (var id in new[] { "InDevelop", "Beyond" })
            GameLocationsManager.Instance.AddGameItem(new() { ID = id, Biome = BiomeType.InDevelop, SortPosition = 1000 * Planets.Count });
        Load(0);
        new LoadPlanetParallaxObject().Execute();
        run.Host.Drag(new(900, 640), new(900, 340));
        Assert.Equal((8, "Under construction"), (Layers.Count, Stack.InDevelopTextLink!.Text));
        Stack.UpdateCurrentLayer(toDevelopPlanet: true);
        run.Host.StepSeconds(1);
        AssertRestsOn(7);

        Stack.MoveLayersByButton(1);
        BaseCommand[] commands = [new MovePlanetParallaxToNextLocationCommand(), new DestroyPlanetParallaxObjectCommand()];
        foreach (var command in commands) command.Execute();
        run.Host.StepSeconds(1);
        Assert.All(commands, command => Assert.True(command.Complete));
        Assert.Empty(App.Scenes.FindAll<VerticalParallaxLayer>());
        Assert.Single(arrivals);
    }

    void Load(int planet)
    {
        var progress = CoreData.BasicUserProgress!;
        var mission = Planets[planet].CompanyMissions[0].ID;
        progress.CompanyMissions.Value[mission] = new(mission);
        progress.ActiveCompanyMissionID.Value = mission;
        new LoadPlanetParallaxObject().Execute();
        Stack.OnScrollEnd += arrived => arrivals.Add(Planets.IndexOf(arrived));
        Stack.UnlockScroll();
        run.Host.Step();
    }

    void AssertRestsOn(int planet)
    {
        Assert.Equal([planet], arrivals);
        Assert.Equal((Vector2.One, Vector2.Zero, false), (Layers[planet].Object.LocalScale, Layers[planet].Object.LocalPosition, Stack.IsLocked));
        Assert.Equal(3, Layers.Count(layer => layer.Object.Active));
    }
}
