using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What a wheel throws up: emitters for each ground that it has met.</summary>
public sealed class WheelParticleSystemHolder : Component
{
    readonly Dictionary<PhysicsMaterial, (WheelParticleFXValues? Values, ParticleSystem[] Emitters)> grounds = [];

    /// <param name="normal">From the ground to the wheel.</param>
    /// <param name="velocity">Of the wheel's rim in metres a second; positive drives to the right and throws to the left.</param>
    /// <param name="skidFactor">How much faster that is than the wheel itself, as a share.</param>
    public void Emit(PhysicsMaterial ground, Vector2 point, Vector2 normal, float velocity, float skidFactor)
    {
        if (!grounds.TryGetValue(ground, out var known)) grounds.Add(ground, known = Meet(ground));
        if (known.Values is not { } values) return;

        var speed = MathF.Abs(velocity);
        if (skidFactor > values.AudioFxTargetSkidFactor || speed > values.AudioFxTargetVelocity)
            RoverBlackBox.Instance?.AudioController.AddWheelSkidTime(values.Clip);
        if (speed <= values.TargetVelocity) return;
        for (var i = 0; i < known.Emitters.Length; i++)
        {
            var (value, emitter) = (values.Emitters[i], known.Emitters[i]);
            var start = Math.Clamp(speed * float.Lerp(0.9f, 1.1f, App.Random.NextSingle()), values.TargetVelocity, value.TargetEmitMaxVelocity);
            if (value.EmitProbability <= App.Random.NextSingle()) continue;

            (emitter.Object.Position, emitter.Object.Rotation) = (point, Angle.Of(normal));
            var (settings, shape) = (emitter.Settings, emitter.Settings.Shape);
            settings.Shape = shape with { Rotation = velocity > 0 ? 90 - shape.Arc : -90 };
            settings.Speed = start;
            emitter.Emit((int)(value.TargetParticleCount * start));
        }
    }

    (WheelParticleFXValues?, ParticleSystem[]) Meet(PhysicsMaterial ground)
    {
        var values = WheelParticleFXValues.On(ground);
        return (values, [.. from value in values?.Emitters ?? []
                            select new SceneObject(ground.Name, Object.Parent).Add(new ParticleSystem(value.TargetParticleSystem))]);
    }
}
