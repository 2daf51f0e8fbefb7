using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Shakes a part that was hit, the longer the healthier it is, and lets sparks fly.</summary>
public sealed class BoundFX : BasePartFX
{
    /// <summary>Physics steps at full health.</summary>
    const int LongestShake = 10;

    (SceneObject Picture, Vector2 Place)[] pictures = [];
    ParticleSystem? sparks;

    protected override void OnCreated()
    {
        pictures = [.. Part.Figure.Pictures.Values.Select(picture => (picture.Object, picture.Object.LocalPosition))];
        Part.Damaged += (_, _) => StartRoutine(Shake((int)(Part.HPPercent * LongestShake)));
    }

    IEnumerator<Wait> Shake(int steps)
    {
        sparks ??= new SceneObject("Sparks", Object).Add(new ParticleSystem(ParticleEffects.HitSparks(Part.Blueprint.Cells)));
        for (var offset = Vector2.Zero; steps > 0; steps--)
        {
            // It strays by up to a metre a second.
            Move(offset += App.Time.FixedStep * MathF.Sqrt(App.Random.NextSingle()) * Angle.Direction(App.Random.NextSingle() * 360));
            sparks.Emit(1);
            yield return Wait.PhysicsStep;
        }
        Move(default);
    }

    void Move(Vector2 offset)
    {
        foreach (var (picture, place) in pictures) picture.LocalPosition = place + offset;
    }
}
