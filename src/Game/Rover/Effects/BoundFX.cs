using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Shakes a part that was hit, the longer the healthier it is, and lets sparks fly.</summary>
public sealed class BoundFX : BasePartFX
{
    /// <summary>Physics steps at full health.</summary>
    const int LongestShake = 10;

    PictureMotion.Cause[] pictures = [];
    ParticleSystem? sparks;
    Routine? shake;
    int stepsLeft;

    /// <summary>A further hit makes the shake longer.</summary>
    protected override void OnCreated() => Part.Damaged += (_, _) =>
    {
        stepsLeft = Math.Max(stepsLeft, (int)(Part.HPPercent * LongestShake));
        if (shake is not { IsRunning: true }) shake = StartRoutine(Shake());
    };

    IEnumerator<Wait> Shake()
    {
        if (pictures.Length == 0) pictures = [.. Part.Figure.Pictures.Values.Select(PictureMotion.AddCause)];
        sparks ??= new SceneObject("Sparks", Object).Add(new ParticleSystem(ParticleEffects.HitSparks(Part.Blueprint.Cells)));
        for (var offset = Vector2.Zero; stepsLeft > 0; stepsLeft--)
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
        foreach (var picture in pictures) picture.Offset = offset;
    }
}
