using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A thing on the track whose pictures stay bright at night.</summary>
public abstract class LightableObst : BaseObst
{
    const float Brightness = 0.7f, ReachPerSize = 2.2f;

    readonly List<Light> lights = [];

    public virtual void SwitchMainMaterialByLight()
    {
        foreach (var light in lights) light.Enabled = !LightController.IsDay;
    }

    protected override void OnEnabled() => SwitchMainMaterialByLight();

    /// <summary>Gives a picture a light of its own, so that it keeps its place behind the rover.</summary>
    protected SpriteRenderer KeepBright(SpriteRenderer picture)
    {
        var size = picture.Sprite!.Size / Sprite.UnitsPerMetre;
        lights.Add(new SceneObject("Light", picture.Object) { LocalPosition = (new Vector2(0.5f) - picture.Sprite.Pivot) * size }
            .Add(new Light { Enabled = false, Intensity = Brightness, Radius = MathF.Max(size.X, size.Y) * ReachPerSize }));
        return picture;
    }
}
