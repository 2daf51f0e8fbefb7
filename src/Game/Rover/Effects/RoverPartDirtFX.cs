using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Leaves on a part what it has been through: the fluids that it dipped into, splashes of acid, and on ice the frost that creeps over
/// it during a race. Clean parts are drawn like everything else; the first stain changes that.
/// </summary>
public sealed class RoverPartDirtFX : BasePartFX, IBeforeDraw
{
    /// <summary>Seconds until a part is frozen all over.</summary>
    const float FreezingTime = 180;

    /// <summary>Metres a second at which acid covers a part at one go.</summary>
    const float AcidSpeed = 15;

    readonly BiomeType biome = ITrack.Current?.Biome ?? BiomeType.Terra;
    DirtOverlay[] overlays = [];
    SpriteRenderer[] stained = [];
    int fluids;
    float time;
    Vector2 hitPosition;

    /// <summary>How much frost lies on the part, from 0 to 1.</summary>
    public float FrozenPower => MathF.Min(time / FreezingTime, 1);

    /// <summary>How much acid is on the part, from 0 to 1.</summary>
    public float AcidPower { get; private set; }

    /// <summary>The colour of stains on this planet, and that of their rims.</summary>
    (Color Fluid, Color Outline) Stain => biome switch
    {
        BiomeType.Terra => (Color.Hex("#403818"), Color.Hex("#28280F")),
        BiomeType.Sand => (Color.Hex("#432E08"), Color.Hex("#65420A")),
        BiomeType.Acid => (Color.Hex("#537B06"), Color.Hex("#293C00")),
        _ => (Color.Hex("#28486B"), Color.Hex("#3F7099")),
    };

    public void BeforeDraw()
    {
        if (biome == BiomeType.Ice) time += App.Time.Delta;
        foreach (var overlay in overlays) overlay.Show(FrozenPower, AcidPower, hitPosition);
        // Pictures move within their texture when the window changes.
        foreach (var picture in stained) UpdateSpriteUV(picture.Sprite);
    }

    /// <summary>Fits the stains of the pictures that show a sprite to where that lies in its texture.</summary>
    public void UpdateSpriteUV(Sprite? sprite)
    {
        if (sprite is null) return;
        foreach (var picture in stained)
            if (picture.Sprite == sprite) picture.Shader?.Values[DirtShader.SpriteUV] = sprite.GetAtlasedUV();
    }

    /// <summary>Lets the part be stained as long as it's in a fluid.</summary>
    public void SetRenderEnabled(bool isEnabled)
    {
        AddOverlays();
        foreach (var overlay in overlays) overlay.SetRenderEnabled(isEnabled);
    }

    /// <summary>Splashes acid on the part.</summary>
    /// <param name="position">In the world.</param>
    public void AcidPart(Vector2 position, float velocity)
    {
        AddOverlays();
        AcidPower = Math.Clamp(AcidPower + velocity / AcidSpeed, 0, 1);
        hitPosition = Object.WorldToLocal(position);
    }

    protected override void OnCreated()
    {
        foreach (var collider in Part.Figure.Bodies.Values.SelectMany(body => body.GetAll<Collider>()))
        {
            collider.TriggerEntered += other => Follow(other, 1);
            collider.TriggerExited += other => Follow(other, -1);
        }
        if (biome == BiomeType.Ice) AddOverlays();
    }

    void Follow(Collider other, int change)
    {
        if (!other.Object.IsFluid()) return;
        fluids += change;
        SetRenderEnabled(fluids > 0);
    }

    /// <summary>Adds an overlay for each solid body with pictures, so that stains turn with a wheel.</summary>
    void AddOverlays()
    {
        if (overlays.Length > 0) return;
        var plan = Part.Blueprint;
        var figure = Part.Figure;
        overlays =
        [
            .. from picture in figure.Pictures
               group picture.Value by plan.Pictures[picture.Key].On into pictures
               let body = plan.Bodies[pictures.Key]
               where body.Shapes.Length > 0
               select new SceneObject("Dirt", figure.Bodies[pictures.Key]) { LocalPosition = -body.At }
                   .Add(new DirtOverlay([.. pictures], new(plan.Cells.Width, plan.Cells.Height), Stain)),
        ];
        stained = [.. overlays.SelectMany(overlay => overlay.Pictures)];
    }
}
