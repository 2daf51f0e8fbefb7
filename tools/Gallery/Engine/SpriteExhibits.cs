using System.Numerics;

namespace Dunetrekka.Gallery;

/// <summary>What sprites can do in the world.</summary>
static class SpriteExhibits
{
    public static void Effects()
    {
        Camera().Background = Color.Hex("#E8C48A");
        for (var i = 0; i < 5; i++)
        {
            var share = i / 4f;
            Effects[] rows = [new(Flash: share), new(Grey: share), new(Dissolve: share), new(Glow: share)];
            for (var row = 0; row < rows.Length; row++)
                Add<SpriteRenderer>(i * 3 - 6, 3 - row * 2, "parts/cockpit_basic").Effects = rows[row];
        }
    }

    /// <summary>Lines, meshes, lights, a shape mask, sorting groups and a camera's picture inside the picture.</summary>
    public static void World()
    {
        App.Drawing.SortingLayers.Set("Default", "Signs");
        App.Drawing.SortingLayers.LastLit = "Default";
        Camera().Background = Color.Hex("#E8C48A");
        AddLights();
        AddGround();
        AddLines();
        AddMask();
        AddGroups();
        AddScreen();
    }

    static Camera Camera() => App.Scenes.Active.Create("Camera").Add<Camera>();

    static T Add<T>(float x, float y, string? sprite = null) where T : Component, new()
    {
        var thing = App.Scenes.Active.Create(typeof(T).Name);
        thing.Position = new(x, y);
        var added = thing.Add<T>();
        if (added is SpriteRenderer renderer && sprite is not null) renderer.Sprite = App.Assets.Sprite(sprite);
        return added;
    }

    static void AddLights()
    {
        Add<Light>(0, 0).Color = Color.Hex("#7080C0");
        var lamp = Add<Light>(-5, 2);
        lamp.Radius = 3;
        lamp.Intensity = 1.5f;
        lamp.Color = Color.Hex("#FFD080");
        var head = Add<Light>(-1, -2.5f);
        head.Radius = 6;
        head.Spread = 50;
        head.Intensity = 2;
    }

    static void AddGround()
    {
        var ground = Add<MeshRenderer>(-9, -5);
        ground.Sprite = App.Assets.Pattern("world/terra/ground_fill");
        ground.SortingOrder = -10;
        var points = new List<Vector2>();
        var triangles = new List<ushort>();
        for (var i = 0; i <= 36; i++)
        {
            points.AddRange([new(i / 2f, 0), new(i / 2f, 1.5f + MathF.Sin(i / 4f) / 2)]);
            if (i > 0) triangles.AddRange(new[] { -2, -1, 1, -2, 1, 0 }.Select(corner => (ushort)(i * 2 + corner)));
        }
        var size = ground.Sprite.Size / Sprite.UnitsPerMetre;
        ground.SetShape(points.ToArray(), points.Select(point => point / size).ToArray(), triangles.ToArray());

        var edge = Add<LineRenderer>(0, 0);
        edge.Sprite = App.Assets.Pattern("world/terra/ground_edge");
        edge.Width = edge.Sprite.Size.Y / Sprite.UnitsPerMetre;
        edge.SetPoints(points.Where((_, i) => i % 2 == 1).Select(point => point + new Vector2(-9, -5.1f)).ToArray());
    }

    static void AddLines()
    {
        var band = Add<LineRenderer>(0, 0);
        band.IsClosed = true;
        band.Width = 0.2f;
        band.Color = Color.Hex("#1B2033");
        band.SetPoints(Enumerable.Range(0, 24).Select(i => new Vector2(3, 3) + Angle.Direction(i * 15) * new Vector2(1.5f, 0.7f)).ToArray());
        var star = Add<LineRenderer>(0, 0);
        star.Width = 0.15f;
        star.Color = Color.Hex("#FF4020");
        star.EndColor = Color.Hex("#FFE02000");
        star.SetPoints([new(-1, 2), new(0, 4), new(1, 2), new(-1.2f, 3.3f), new(1.2f, 3.3f)]);
    }

    static void AddMask()
    {
        var shape = Add<SpriteRenderer>(6, 3, "parts/wheel_big");
        shape.Stencil = StencilUse.Write;
        shape.Mask = 1;
        var stripe = Add<SpriteRenderer>(6, 3.3f, "parts/frame_2x2");
        stripe.Stencil = StencilUse.Test;
        stripe.Mask = 1;
        stripe.SortingOrder = 1;
        stripe.Color = new(1, 1, 1, 0.7f);
    }

    static void AddGroups()
    {
        for (var i = 0; i < 3; i++)
        {
            var group = Add<SortingGroup>(-6.5f + i * 0.7f, -1.5f + i * 0.3f);
            group.SortingOrder = -i;
            foreach (var (part, order, y) in new[] { ("parts/wheel_basic", 5, -0.6f), ("parts/cockpit_basic", 0, 0) })
            {
                var renderer = Add<SpriteRenderer>(0, 0, part);
                renderer.SortingOrder = order;
                renderer.Object.SetParent(group.Object, keepPlace: false);
                renderer.Object.LocalPosition = new(0, y);
            }
        }
    }

    static void AddScreen()
    {
        var camera = Camera();
        camera.Object.Position = new(-6, -1.5f);
        camera.Target = new(300, 200, isTarget: true);
        camera.Size = 1.5f;
        camera.Depth = -1;
        camera.Background = Color.Hex("#40A0A0");
        var screen = Add<SpriteRenderer>(5, 0);
        screen.Sprite = Sprite.Of(camera.Target);
        screen.SortingLayer = "Signs";
        var frame = Add<LineRenderer>(0, 0);
        frame.IsClosed = true;
        frame.Width = 0.1f;
        frame.SortingLayer = "Signs";
        frame.SetPoints([new(3.5f, -1), new(3.5f, 1), new(6.5f, 1), new(6.5f, -1)]);
    }
}
