using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>In the middle of a head that was hit: stars that circle around it, as fast in slow motion.</summary>
public sealed class HeadbangFX : Component, IBeforeDraw
{
    const int Count = 4, InFront = 50;
    const float Fade = 0.25f, TurnsPerSecond = 0.7f;

    /// <summary>Metres.</summary>
    const float Height = 0.36f;

    static readonly Vector2 orbit = new(0.52f, 0.15f);

    readonly SpriteRenderer[] stars = new SpriteRenderer[Count];
    float age, end = float.PositiveInfinity;

    /// <summary>Lets a flash swell and vanish.</summary>
    public static SceneObject AddFlash(SceneObject parent)
    {
        var flash = Add(parent, "bonk").Object;
        flash.LocalScale = new(0.3f);
        new Sequence().Append(flash.TweenScale(1.1f, 0.12f)).Append(flash.TweenScale(0, 0.14f));
        return flash;
    }

    public void Hide() => end = age + Fade;

    public void BeforeDraw()
    {
        age += App.Time.RealDelta;
        var size = Math.Clamp(MathF.Min(age, end - age) / Fade, 0, 1);
        var middle = Object.Position + new Vector2(0, Height);
        for (var i = 0; i < Count; i++)
        {
            var way = Angle.Direction((age * TurnsPerSecond + (float)i / Count) * 360);
            var star = stars[i];
            star.Object.Position = middle + way * orbit;
            star.Object.Rotation = way.X * 25;
            // Those behind the head are smaller.
            star.Object.LocalScale = new(size * (0.85f - way.Y * 0.2f));
            star.SortingOrder = way.Y > 0 ? -1 : InFront;
        }
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < Count; i++) stars[i] = Add(Object, "star");
        new SceneObject("Bits", Object) { Rotation = 0 }.Add(new ParticleSystem(ParticleEffects.Knock())).Play();
    }

    static SpriteRenderer Add(SceneObject parent, string picture) => new SceneObject(picture, parent).Add(new SpriteRenderer
    {
        Sprite = App.Assets.Sprite("effects/" + picture), SortingLayer = DrawOrder.Rover, SortingOrder = InFront,
    });
}
