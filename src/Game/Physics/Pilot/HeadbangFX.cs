/*
 * Adds a flash, four stars and a burst of particles to the head in OnCreated, then moves the stars
 * in BeforeDraw. Their place, tilt, size and sorting all follow from age, so no star keeps state
 * of its own. OnCreated has to fill the array before BeforeDraw reads it.
 */
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>On a head that was hit: a flash, and stars that circle around it for a while, also in slow motion.</summary>
public sealed class HeadbangFX : Component, IBeforeDraw
{
    const int Count = 4, InFront = 50;
    const float Duration = 2.4f, Fade = 0.25f, TurnsPerSecond = 0.7f;

    /// <summary>Metres, about the middle of the head.</summary>
    const float Height = 0.36f, HeadMiddle = 0.32f;

    static readonly Vector2 orbit = new(0.52f, 0.15f);

    readonly SpriteRenderer[] stars = new SpriteRenderer[Count];
    float age;

    public void BeforeDraw()
    {
        age += App.Time.RealDelta;
        // Grows over the first 0.25 s and shrinks over the last: 0.4 at age 0.1. Past 2.4 s the
        // minimum is negative and the clamp holds it at 0.
        var size = Math.Clamp(MathF.Min(age, Duration - age) / Fade, 0, 1);
        // Height is added in world axes, so the ring stays above a head that leans.
        var middle = Object.LocalToWorld(new(0, HeadMiddle)) + new Vector2(0, Height);
        for (var i = 0; i < Count; i++)
        {
            var way = Angle.Direction((age * TurnsPerSecond + (float)i / Count) * 360);
            var star = stars[i];
            star.Object.Position = middle + way * orbit;
            star.Object.Rotation = way.X * 25;
            // Those behind the head are smaller.
            star.Object.LocalScale = new(size * (0.85f - way.Y * 0.2f));
            // The upper half of the ellipse counts as behind; sizes run from 0.65 at its top to
            // 1.05 at its bottom.
            star.SortingOrder = way.Y > 0 ? -1 : InFront;
        }
    }

    protected override void OnCreated()
    {
        var flash = Add("bonk", InFront);
        flash.Object.Position = Object.LocalToWorld(new(0, HeadMiddle));
        flash.Object.LocalScale = new(0.3f);
        new Sequence().Append(flash.Object.TweenScale(1.1f, 0.12f)).Append(flash.Object.TweenScale(0, 0.14f));
        for (var i = 0; i < Count; i++) stars[i] = Add("star", InFront);

        var burst = new SceneObject("Bits", Object) { LocalPosition = new(0, HeadMiddle) };
        burst.Rotation = 0;
        burst.Add(new ParticleSystem(ParticleEffects.Knock())).Play();
    }

    SpriteRenderer Add(string picture, int order) => new SceneObject(picture, Object).Add(new SpriteRenderer
    {
        Sprite = App.Assets.Sprite("effects/" + picture), SortingLayer = DrawOrder.Rover, SortingOrder = order,
    });
}
