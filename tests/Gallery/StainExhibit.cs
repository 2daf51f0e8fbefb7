using System.Numerics;

namespace Dunetrekka.Gallery;

/// <summary>A part that comes out of a fluid stained: a camera on it draws the fluid into a mask, which the part's shader reads.</summary>
sealed class StainExhibit : Component, IUpdate
{
    const int FluidLayer = 4;

    readonly Shader stained = new("stained", """
        void main()
        {
            vec2 place = (uv - values[0].xy) / values[0].zw;
            vec4 color = picture() * tint;
            float stain = texture2D(texture1, vec2(place.x, 1.0 - place.y)).a;
            gl_FragColor = vec4(mix(color.rgb, color.a * vec3(0.33, 0.48, 0.02), stain * 0.7), color.a);
        }
        """, valueCount: 1, textureCount: 1);

    public static void Build()
    {
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#E8C48A"), Size = 3.2f });
        var fluid = App.Scenes.Active.Create("Fluid");
        (fluid.Layer, fluid.Position) = (FluidLayer, new(0, -1.5f));
        var shape = fluid.Add(new MeshRenderer { Color = Color.Hex("#A0D020") });
        shape.SetShape([new(-3, -1), new(-3, 1), new(3, 1), new(3, -1)], [], [0, 1, 2, 0, 2, 3]);
        App.Scenes.Active.Create("Part").Add<StainExhibit>();
    }

    public void Update()
    {
        var time = (float)App.Time.Now;
        (Object.Position, Object.Rotation) = (new(0, 0.5f + MathF.Cos(time * 2)), time * 40);
        var sprite = Get<SpriteRenderer>()!.Sprite!;
        var (corner, end) = (sprite.ToTexture(Vector2.Zero), sprite.ToTexture(Vector2.One));
        stained.Values[0] = new(corner, end.X - corner.X, end.Y - corner.Y);
    }

    protected override void OnCreated()
    {
        var sprite = App.Assets.Sprite("parts/cockpit_basic");
        Object.Add(new SpriteRenderer { Sprite = sprite, Shader = stained, SortingOrder = 1 });
        var mask = new Texture((int)sprite.Size.X, (int)sprite.Size.Y, isTarget: true);
        stained.Textures[0] = mask;
        Object.Add(new Camera
        {
            Target = mask, Background = null, Depth = -1,
            CullingMask = LayerMask.Of(FluidLayer), Size = sprite.Size.Y / 2 / Sprite.UnitsPerMetre,
        });
    }
}
