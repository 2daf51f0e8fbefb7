using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using R3;

namespace Dunetrekka.Gallery;

/// <summary>A rover drives by itself through everything that can be picked up, again and again.</summary>
sealed class PickupExhibit : Component, IUpdate
{
    const float Length = 75;

    static readonly CurrencyItem[] treasure =
        [new(5, 40, CurrencyTypes.COINS), new(3, 3, CurrencyTypes.CRYSTALS), new(2, 2, CurrencyTypes.KEYCARDS)];

    readonly List<BaseObst> things = [];
    Ground land = null!;
    TestDrive drive = null!;

    public static void Build()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Scenes.Active.Create("Pickups").Add<PickupExhibit>();
    }

    public void Update()
    {
        App.Input.SetKey(Key.Right, drive.End is null && drive.Rover.RealSpeedGlobal.Value < 40);
        if (drive.End is null) return;
        drive.Restart();
        CameraManager.Instance.Race.Target = drive.Rover.Object;
        foreach (var thing in things) thing.SetDefaultState();
    }

    protected override void OnCreated()
    {
        var look = Planet.Load("terra");
        var track = TestGround.Find("gentle");
        land = new SceneObject("Ground", Object).Add(new Ground(look, track.Heights));
        for (var x = 18f; x < Length; x += 24)
        {
            land.Reserve(x + 5, x + 15);
            new CoinsThing { At = x }.Build(new(new(default, default, land.Surface, land.Surface), land));
            var row = land.Things[^1].Object.Get<LootObstGroup>()!;
            things.Add(row);
            foreach (var coin in row.Obst.OfType<CurrencyLootObst>()) Book(coin);
            Add(new LootObst("fossil_gear"), x + 4.5f, 1.4f);
            Add(new EnergyLootObst(), x + 7, 1.4f);
            Add(new FarmingBoxObst(), x + 13, 0).CurrenciesToGive = treasure;
        }
        foreach (var thing in things) thing.SetDefaultState();
        land.Decorate(seed: 3);

        var camera = new SceneObject("Camera", Object).Add<Camera>();
        GameManager.Instance.MainCamera = camera;
        new SceneObject("Backdrop", Object).Add(new BackgroundContainer(look, camera, land.Surface));
        ShowCounters();

        drive = new SceneObject("Race", Object).Add(new TestDrive(RoverDesigns.Load("first"), Length));
        var view = CameraManager.Instance.Race;
        view.Size = 5;
        view.Framing = new(0.36f, 0.4f);
        view.Damping = new(0.15f, 0.4f);
        view.Target = drive.Rover.Object;
        camera.Object.Add<CameraRig>().Show(view);
    }

    static void ShowCounters()
    {
        var bar = UIManager.Instance.TopPanel;
        bar.Object.Active = true;
        bar.SetState(new() { ShowBackground = false, ShiftCurrencies = false });
    }

    T Add<T>(T thing, float x, float height) where T : BaseObst
    {
        new SceneObject(typeof(T).Name, land.Object) { LocalPosition = new(x, land.Surface.HeightAt(x) + height) }.Add(thing);
        if (thing is CurrencyLootObst loot) Book(loot);
        things.Add(thing);
        return thing;
    }

    void Book(CurrencyLootObst loot) =>
        loot.Collected.Subscribe(item => CurrencyManager.AddCurrency(item, updateBar: false)).EndWith(this);
}
