using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Leaves on a part what it has been through: the fluids that it dipped into, splashes of acid, and on ice the frost that creeps over
/// it during a race.
/// </summary>
public sealed class RoverPartDirtFX : BasePartFX, IBeforeDraw
{
    /// <summary>Seconds until a part is frozen all over.</summary>
    const float FreezingTime = 180;

    /// <summary>Metres a second at which acid covers a part at one go.</summary>
    const float AcidSpeed = 15;

    /// <summary>Pixels of the mask in a metre.</summary>
    const int Detail = 48;

    readonly List<(SpriteRenderer Picture, Shader Shader)> stained = [];
    readonly BiomeType biome = TrackController.Instance.Biome;
    Camera? fluidCamera;
    int fluids;
    float time, acidPower;
    Vector2 hitPosition;

    public void BeforeDraw()
    {
        if (biome == BiomeType.Ice)
        {
            time += App.Time.Delta;
            Stain();
        }
        foreach (var (picture, shader) in stained)
        {
            // Pictures move within their texture when the window changes.
            var (corner, end) = (picture.Sprite!.ToTexture(Vector2.Zero), picture.Sprite.ToTexture(Vector2.One));
            shader.Values[0] = new(corner, end.X - corner.X, end.Y - corner.Y);
            shader.Values[3] = new(MathF.Min(time / FreezingTime, 1), acidPower, hitPosition.X, hitPosition.Y);
        }
    }

    /// <summary>Lets the part be stained as long as it's in a fluid.</summary>
    public void SetRenderEnabled(bool isEnabled)
    {
        if (isEnabled) Stain();
        fluidCamera?.Enabled = isEnabled;
    }

    /// <summary>Splashes acid on the part.</summary>
    /// <param name="position">In the world.</param>
    public void AcidPart(Vector2 position, float velocity)
    {
        Stain();
        acidPower = Math.Clamp(acidPower + velocity / AcidSpeed, 0, 1);
        hitPosition = Object.WorldToLocal(position) / Size + new Vector2(0.5f);
    }

    protected override void OnCreated()
    {
        Part.TriggerEntered += other => Follow(other, 1);
        Part.TriggerExited += other => Follow(other, -1);
    }

    // The masks would pile up on the graphics card from race to race.
    protected override void OnDestroyed() => fluidCamera?.Target?.Dispose();

    Vector2 Size => new(Part.Blueprint.Cells.Width, Part.Blueprint.Cells.Height);

    void Follow(Collider other, int change)
    {
        if (!other.Object.IsFluid()) return;
        fluids += change;
        SetRenderEnabled(fluids > 0);
    }

    /// <summary>Clean parts are drawn like everything else; the first stain changes that.</summary>
    void Stain()
    {
        if (fluidCamera is not null) return;
        var mask = new Texture((int)Size.X * Detail, (int)Size.Y * Detail, isTarget: true);
        fluidCamera = new SceneObject("Fluid", Object).Add(new Camera
        {
            Target = mask, Background = null, Depth = -1, CullingMask = LayerMask.Of(LayerPresets.Water), Size = Size.Y / 2, Enabled = false,
        });

        var (color, outline) = biome switch
        {
            BiomeType.Sand => ("#B9803A", "#8A5520"),
            BiomeType.Acid => ("#A3D145", "#5F8A22"),
            _ => ("#7A5A34", "#54391C"),
        };
        var (fluid, rim, kind) = (Color.Hex(color), Color.Hex(outline), App.Random.NextSingle() * 100);
        foreach (var (name, picture) in Part.Figure.Pictures)
        {
            if (Part.Blueprint.Pictures[name].On != PartBlueprint.MainBody) continue;
            var shader = DirtShader.Make();
            shader.Values[1] = new(fluid.R, fluid.G, fluid.B, kind);
            shader.Values[2] = new(rim.R, rim.G, rim.B, 1);
            shader.Values[4] = new(Size, 0, 0);
            shader.Textures[0] = mask;
            picture.Shader = shader;
            stained.Add((picture, shader));
        }
    }
}
