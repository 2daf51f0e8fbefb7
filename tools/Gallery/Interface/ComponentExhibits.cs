using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Stones that float out of step, things along a path, and the frame rate.</summary>
static class ComponentExhibits
{
    public static void All()
    {
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#E8C48A") });
        for (var i = 0; i < 5; i++) AddStone(new(i * 2 - 4, 1));
        AddPath(-1.5f, ObjectsAllocationType.Uniform);
        AddPath(-3.5f, ObjectsAllocationType.InOrder);

        var label = App.Scenes.Active.AddCanvas("Canvas").AddLabel("FPS", "", Texts.Caption).Pin(At.TopLeft, new(40, -40));
        var counter = label.Object.Add(new FPSCounter { TextField = label });
        counter.After(0.1, () => counter.Enabled = true);
    }

    static void AddStone(Vector2 place)
    {
        var stone = Add("world/objects/falling_rock", place).Object;
        var animator = stone.Add<Animator>().Add(new("LevitationStone", 2, share =>
            stone.Position = place + new Vector2(0, 0.3f * MathF.Sin(share * MathF.Tau)))
        { Loops = true });
        stone.Add(new LevitationStoneController { Animator = animator });
    }

    static void AddPath(float height, ObjectsAllocationType allocation)
    {
        var path = new Spline([new(-7, height), new(-3, height + 1), new(2, height - 1), new(7, height)]);
        var line = App.Scenes.Active.Create("Path").Add(new LineRenderer { Width = 0.05f, Color = Color.Hex("#1B2033") });
        line.SetPoints([.. Enumerable.Range(0, 60).Select(i => path.At(path.Length * i / 59))]);
        line.Object.Add(new ObjectInSplineSetter
        {
            Spline = path, ObjectsAllocationType = allocation,
            ObjectForMoving = [.. Enumerable.Range(0, 8).Select(i => Add(i % 2 == 0 ? "world/objects/crate" : "world/objects/coin", default).Object)],
        });
    }

    static SpriteRenderer Add(string sprite, Vector2 place)
    {
        var renderer = App.Scenes.Active.Create(sprite).Add(new SpriteRenderer { Sprite = App.Assets.Sprite(sprite) });
        renderer.Object.Position = place;
        return renderer;
    }
}
