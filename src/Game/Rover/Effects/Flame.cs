using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Fire that shoots to the object's left while it is fed in every physics step, and goes out quickly.</summary>
/// <param name="emberRate">Embers a second.</param>
public sealed class Flame(float emberRate) : Component, IBeforeDraw
{
    /// <summary>Shares of its length a second, and changes a second.</summary>
    const float Growth = 12, Decay = 7, Flickers = 24;

    /// <summary>Seconds that it burns on; a little longer than a step.</summary>
    const float Afterburn = 0.05f;

    readonly SceneObject tongue = new("Tongue");
    SpriteRenderer picture = null!;
    ParticleSystem embers = null!;
    float length, burnsFor, untilFlicker;
    Vector2 flicker = Vector2.One;

    /// <summary>Adds fire that stands still.</summary>
    public static SpriteRenderer AddPicture(SceneObject nozzle)
    {
        var sprite = App.Assets.Sprite("parts/turbine_flame");
        return new SceneObject("Picture", nozzle) { LocalPosition = new(sprite.Size.X / Sprite.UnitsPerMetre / -2, 0) }
            .Add(new SpriteRenderer { Sprite = sprite, SortingLayer = DrawOrder.Rover, SortingOrder = -1 });
    }

    public void Burn() => burnsFor = Afterburn;

    public void BeforeDraw()
    {
        embers.Settings.RateMultiplier = burnsFor > 0 ? 1 : 0;
        length = Math.Clamp(length + (burnsFor > 0 ? Growth : -Decay) * App.Time.Delta, 0, 1);
        burnsFor -= App.Time.Delta;
        picture.Enabled = length > 0;
        if (length == 0) return;
        if ((untilFlicker -= App.Time.Delta) < 0)
        {
            untilFlicker = 1 / Flickers;
            flicker = new(Shorten(0.25f), Shorten(0.15f));
            picture.IsFlippedY = !picture.IsFlippedY;
        }
        tongue.LocalScale = new Vector2(length, (1 + length) / 2) * flicker;
    }

    protected override void OnCreated()
    {
        tongue.SetParent(Object, keepPlace: false);
        picture = AddPicture(tongue);
        embers = Object.Add(new ParticleSystem(ParticleEffects.Embers() with { Rate = emberRate }));
        embers.Play();
    }

    static float Shorten(float most) => 1 - most * App.Random.NextSingle();
}
