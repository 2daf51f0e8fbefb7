using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rover on hills, until there are tracks and garages.</summary>
public sealed class Playground(Camera camera) : Component
{
    const float Length = 600;

    /// <summary>Where the flag stands.</summary>
    public const float Finish = Length - 20;

    readonly List<LootObstGroup> coins = [];

    internal Dashboard Dashboard { get; private set; } = null!;

    public ToyDriver Rover { get; private set; } = null!;

    public static void Build()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Build(App.Scenes.Active.Create("Camera").Add<Camera>());
    }

    public static Playground Build(Camera camera) => App.Scenes.Active.Create("Playground").Add(new Playground(camera));

    public void PutRoverAtStart()
    {
        if (Rover.IsAlive()) Rover.Object.DestroyNow();
        foreach (var row in coins) row.SetDefaultState();
        Rover = ToyRover.Template.Instantiate<ToyDriver>(Object);
        Rover.Object.Position = new(2, 0.1f);
        Dashboard.Rover = Rover;
        camera.Object.GetOrAdd<CameraRig>().Show(new CameraView
        {
            Target = Rover.Object.Find(ToyRover.CockpitName), Size = 6.4f, Framing = new(0.36f, 0.45f), Damping = new(0.15f, 0.4f),
        });
    }

    protected override void OnCreated()
    {
        var planet = Planet.Load("terra");
        var ground = new SceneObject("Ground", Object).Add(new Ground(planet, BetweenWalls(Hills.Make(seed: 7, Length))));
        for (var x = 30f; x < Length - 40; x += 45) coins.Add(ground.AddCoins(x, 6));
        ground.AddFinish(Finish);
        ground.Decorate(seed: 7);
        new SceneObject("Backdrop", Object).Add(new Backdrop(planet, camera, ground.Surface));
        Dashboard = Dashboard.Make();
        PutRoverAtStart();
    }

    static Vector2[] BetweenWalls(Vector2[] hills)
    {
        var (way, up) = (new Vector2(15, 0), new Vector2(0, 15));
        return [hills[0] - way + up, hills[0] - way, .. hills, hills[^1] + way, hills[^1] + way + up];
    }
}
