using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The race's particle effects, each where it belongs.</summary>
static class ParticleExhibits
{
    public static void All()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var camera = App.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Background = Color.Hex("#8FCFD8");
        camera.Size = 4;
        for (var x = -7; x <= 7; x++) Show("Ground", "world/terra/ground_edge", new(x * 1.99f, -2.8f), -1);

        var wheel = Show("Wheel", "parts/wheel_big", new(-8, -1.53f));
        var behind = EmitterShape.Cone(direction: 155, angle: 40);
        Add("Dust", ParticleEffects.WheelDust("#F2DCC0") with { Rate = 24, Shape = behind, Speed = (1, 3.5f) }, new(-8.4f, -2.4f), wheel).Play();
        ParticleSettings[] thrown = [ParticleEffects.Crumbs("#91594A"), ParticleEffects.Blades("#7CC644"), ParticleEffects.Drops("#5CC8F2")];
        foreach (var bits in thrown) Add("Bits", bits with { Rate = 8, Shape = behind, Speed = (4, 6) }, new(-8.4f, -2.4f), wheel).Play();
        Tween.Value(-8f, 8f, 4, x => wheel.Position = wheel.Position with { X = x }).Eased(Ease.Linear).Looped();

        Repeat(Add("Landing", ParticleEffects.LandingDust(), new(4, -2.4f)), 1.1f);
        Show("Exhaust", "parts/exhaust", new(-5.2f, 0.5f));
        Add("Smoke", ParticleEffects.Smoke(), new(-5.5f, 1)).Play();
        Show("Coin", "world/objects/coin", new(-2, 1));
        Add("Twinkle", ParticleEffects.Twinkle(), new(-2, 1)).Play();
        Add("Sparks", ParticleEffects.Sparks() with { Rate = 60 }, new(1, 0.5f)).Play();
        Repeat(Add("Confetti", ParticleEffects.Confetti(), new(4.5f, 0)), 3);
    }

    /// <summary>What comes out of parts that push the rover, and of some others.</summary>
    public static void Jets()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var camera = App.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Background = Color.Hex("#8FCFD8");
        camera.Size = 3;

        Show("Turbine", "parts/turbine_basic", new(-2.5f, 1.8f));
        App.Scenes.Active.Create("Fire").Add<Feeder>().Object.Position = new(-2.8f, 1.8f);
        Show("Broom", "parts/halloween_turbo_broom", new(-1.5f, 0));
        Add("Magic", ParticleEffects.Magic(), new(-2.9f, 0)).Play();
        Add("Stars", ParticleEffects.Stars(), new(-2.9f, 0)).Play();
        Show("Propeller", "parts/propeller", new(-2.5f, -1.8f));
        Add("Wind", ParticleEffects.Wind() with { Speed = (6, 11) }, new(-2.9f, -1.8f)).Play();

        Show("Nitro", "parts/nitro_broken", new(1.5f, 1.8f));
        Add("Gas", ParticleEffects.Gas(), new(1.5f, 2.2f)).Play();
        Show("Exhaust", "parts/exhaust", new(1.5f, 0));
        Add("Smoke", ParticleEffects.ExhaustSmoke(), new(1.2f, 0.4f)).Play();
        Show("Idle exhaust", "parts/exhaust", new(3.5f, 0));
        Add("Idle smoke", ParticleEffects.IdleSmoke(), new(3.2f, 0.4f)).Play();
        Show("Board", "parts/speedpack_platform", new(2, -1.8f));
        Add("Ripples", ParticleEffects.Ripples(2), new(2, -1.9f)).Play();
        Show("Bomb", "parts/cargo_bomb", new(4, -1.8f));
        Add("Fuse", ParticleEffects.Fuse(), new(4.32f, -1.46f)).Play();
    }

    /// <summary>The same effects in the interface, where a hundred units are what a metre is in the world.</summary>
    public static void OnCanvas()
    {
        var canvas = Stand.MakeCanvas(Colors.DarkText);
        var prize = canvas.AddImage("Prize", Art.Icon("coin")).Pin(At.Center, default, new(400, 400));
        Add("Twinkle", ParticleEffects.Twinkle(), prize, At.Center, scale: 400).Play();
        AddConfetti(canvas);
    }

    public static void AddConfetti(Component canvas)
    {
        Repeat(Add("Left", ParticleEffects.Confetti(), canvas, At.BottomLeft, scale: 200), 3);
        Repeat(Add("Right", ParticleEffects.Confetti(), canvas, At.BottomRight, scale: 200), 3);
    }

    static ParticleSystem Add(string name, ParticleSettings settings, Component parent, Vector2 point, float scale)
    {
        var thing = new SceneObject(name, parent.Object) { LocalScale = new(scale) };
        thing.Add<Rect>().Pin(point, default, default);
        return thing.Add(new ParticleSystem(settings));
    }

    static ParticleSystem Add(string name, ParticleSettings settings, Vector2 position, SceneObject? parent = null)
    {
        var thing = App.Scenes.Active.Create(name);
        thing.Position = position;
        thing.SetParent(parent);
        return thing.Add(new ParticleSystem(settings));
    }

    static void Repeat(ParticleSystem particles, float seconds) => particles.StartRoutine(PlayAgain(particles, seconds));

    static IEnumerator<Wait> PlayAgain(ParticleSystem particles, float seconds)
    {
        while (true)
        {
            particles.Play();
            yield return Wait.Seconds(seconds);
        }
    }

    sealed class Feeder : Component, IFixedUpdate
    {
        Flame flame = null!;

        public void FixedUpdate() => flame.Burn();

        protected override void OnCreated() => flame = Object.Add(new Flame(emberRate: 50));
    }

    static SceneObject Show(string name, string picture, Vector2 position, int order = 0)
    {
        var thing = App.Scenes.Active.Create(name);
        thing.Position = position;
        var renderer = thing.Add<SpriteRenderer>();
        renderer.Sprite = App.Assets.Sprite(picture);
        renderer.SortingOrder = order;
        return thing;
    }
}
