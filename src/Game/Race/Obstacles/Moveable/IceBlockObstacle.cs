namespace Dunetrekka.Game;

/// <summary>The picture of a block of ice. A camera of its own shows what lies behind it, as long as it is in view.</summary>
public sealed class IceBlockObstacle : BaseObst, IBeforeDraw
{
    const int Pixels = 512, SpriteUV = 0, Area = 1, Sight = 2, Flip = 3;

    /// <summary>Metres by which the ice shifts what is seen through it.</summary>
    const float VerticalOffset = 0.05f;

    /// <summary>Backdrop, decorations and ground; blocks don't see each other.</summary>
    static readonly uint scenery = TouchingLayers.Ground | LayerMask.Of(LayerPresets.Default, LayerPresets.TrackDecor);

    internal static readonly Shader Ice = new("ice", Shader.Noise + """
        void main()
        {
            vec4 color = picture();
            vec2 place = values[1].xy + (uv - values[0].xw) / (values[0].yz - values[0].xw) * values[1].zw;
            vec2 bent = place * values[3].xy * 0.85 + (vec2(noise(place * 2.5), noise(place * 2.5 + 9.0)) - 0.5) * 0.16 + vec2(0.0, values[2].y);
            vec3 behind = texture2D(texture1, vec2(bent.x, -bent.y) * values[2].x + 0.5).rgb;
            // What is drawn half clear is ice; outline and shine are solid.
            float cover = smoothstep(0.05, 0.3, color.a);
            gl_FragColor = vec4(color.rgb + behind * max(cover - color.a, 0.0), max(cover, color.a)) * tint;
        }
        """, valueCount: 4, textureCount: 1);

    SpriteRenderer picture = null!;
    Camera camera = null!;

    public void BeforeDraw()
    {
        const float Margin = 1;
        if (!CameraManager.Instance.EngineCamera.View.Overlaps(picture.WorldBounds.Grow(Margin)))
        {
            Rest();
            return;
        }
        camera.Enabled = true;
        picture.Shader!.Textures[0] = camera.Target ??= new(Pixels, Pixels, isTarget: true);
        picture.Shader.Values[SpriteUV] = picture.Sprite!.GetAtlasedUV();
        picture.Shader.Values[Flip] = new(picture.IsFlippedX ? -1 : 1, picture.IsFlippedY ? -1 : 1, 0, 0);
    }

    protected override void OnCreated()
    {
        picture = Object.AddWorldPicture("ice_block", DrawOrder.Objects);
        picture.Object.Layer = LayerPresets.TransparentFX;
        picture.Shader = Ice.Copy();
        var width = picture.Sprite!.Size.X / Sprite.UnitsPerMetre;
        var scale = Object.Scale.X;
        picture.Shader.Values[Area] = picture.Sprite.GetArea();
        picture.Shader.Values[Sight] = new(1 / width, VerticalOffset / scale, 0, 0);
        camera = Object.Add(new Camera { Enabled = false, Size = width * scale / 2, CullingMask = scenery, Depth = -1 });
    }

    protected override void OnDisabled() => Rest();

    void Rest()
    {
        camera.Enabled = false;
        camera.Target?.Dispose();
        picture.Shader!.Textures[0] = camera.Target = null;
    }
}
