using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rover-like heap of joined bodies: one body a part, welded where parts touch, wheels on springs.</summary>
static class ToyRover
{
    public const string CockpitName = "cockpit_basic";

    const int PartLayer = 22, WheelLayer = 23;
    const float KilogramsPerCell = 6;

    static readonly ToyPart[] Parts =
    [
        new("wheel_big", 0, 0, 2, 2), new("wheel_basic", 3, 0), new("wheel_basic", 5, 0),
        new("battery_basic", 2, 1), new("frame_2x1", 3, 1, 2), new("frame_1x1", 5, 1),
        new("turbine_basic", 0, 2), new("gyroscope", 1, 2), new("frame_1x1", 2, 2), new(CockpitName, 3, 2, 2, 2),
        new("package_big", 1, 3, 2),
    ];

    public static readonly Template Template = new("Rover", Build);

    static void Build(SceneObject rover)
    {
        App.Physics.SetLayersTouch(PartLayer, PartLayer, false);
        App.Physics.SetLayersTouch(PartLayer, WheelLayer, false);
        App.Physics.SetLayersTouch(WheelLayer, WheelLayer, false);

        var bodies = Parts.Select(part => BuildPart(rover, part)).ToArray();
        for (var i = 0; i < Parts.Length; i++)
            for (var j = 0; j < i; j++)
                if (Parts[i].Touches(Parts[j]))
                    bodies[i].Object.Add(new FixedJoint { ConnectedBody = bodies[j], Anchor = (Parts[j].Center - Parts[i].Center) / 2 });
        rover.Add<ToyDriver>();
    }

    static Body BuildPart(SceneObject rover, ToyPart part)
    {
        var item = new SceneObject(part.Art, rover) { LocalPosition = part.Center, Layer = PartLayer };
        var size = new Vector2(part.Width, part.Height);
        var body = item.Add(new Body { Mass = KilogramsPerCell * size.X * size.Y });

        if (part.Art.StartsWith("wheel")) AddWheel(body, part);
        else item.Add(new BoxCollider { Size = size * 0.96f });

        if (part.Art == CockpitName) AddCockpit(item);
        else if (part.Art == "turbine_basic") AddTurbine(item);
        else if (!part.Art.StartsWith("wheel")) Draw(item, part.Art, 0);
        return body;
    }

    static void AddWheel(Body mount, ToyPart part)
    {
        var radius = part.Width == 2 ? 0.97f : 0.48f;
        var wheel = new SceneObject("Wheel", mount.Object) { Layer = WheelLayer };
        wheel.Add(new CircleCollider { Radius = radius });
        var body = wheel.Add(new Body
        {
            Mass = KilogramsPerCell * part.Width * part.Width, NeverSleeps = true, Material = new("rubber", friction: 1.2f),
        });
        mount.Object.Add(new WheelJoint { ConnectedBody = body, Frequency = 4.5f, DampingRatio = 0.8f });
        var dust = new SceneObject("Dust", mount.Object) { LocalPosition = new(0, -radius) };
        dust.Add(new ParticleSystem(ParticleEffects.WheelDust() with { SortingLayer = DrawOrder.Objects }));

        Draw(wheel, part.Art + "#wheel", -2);
        Draw(new SceneObject("Shine", wheel), part.Art + "#shine", -1).Object.Add<KeepsUpright>();
        Draw(mount.Object, part.Art + "#mount", -1);
    }

    static void AddCockpit(SceneObject cockpit)
    {
        Draw(new SceneObject("Back", cockpit), "cockpit_basic#back", 1);
        Draw(new SceneObject("Pilot", cockpit), "pilot_seated", 2);
        Draw(new SceneObject("Front", cockpit), "cockpit_basic#front", 3);
    }

    static void AddTurbine(SceneObject turbine)
    {
        var flame = new SceneObject("Flame", turbine) { LocalPosition = new(-0.26f, 0), LocalScale = Vector2.Zero };
        Draw(new SceneObject("Picture", flame) { LocalPosition = new(-1, 0) }, "turbine_flame", -3);
        foreach (var piece in new[] { "pylons", "nozzle", "rocket", "stubs" })
            Draw(new SceneObject(piece, turbine), "turbine_basic#" + piece, 0);
    }

    /// <summary>Pictures are a little larger than their cells, or hairlines would show between the parts of a tilted rover.</summary>
    static SpriteRenderer Draw(SceneObject on, string art, int order)
    {
        const float Overlap = 1.01f;
        var sprite = App.Assets.Sprite("parts/" + art);
        return on.Add(new SpriteRenderer
        {
            Sprite = sprite, Size = sprite.Size / Sprite.UnitsPerMetre * Overlap, SortingLayer = DrawOrder.Rover, SortingOrder = order,
        });
    }
}
