using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What a wheel throws up: emitters for each ground that it has met.</summary>
/// <param name="order">Is added to the sorting order of each.</param>
public sealed class WheelParticleSystemHolder(int order) : Component
{
    readonly Dictionary<PhysicsMaterial, (WheelParticleFXValues? Values, ParticleSystem[] Emitters)> grounds = [];

    public IEnumerable<ParticleSystem> AllParticleSystems => grounds.Values.SelectMany(ground => ground.Emitters);

    /// <param name="normal">From the ground to the wheel.</param>
    /// <param name="velocity">Counter-clockwise: below 0 the wheel drives to the right and throws to the left.</param>
    public void UpdateParticleSystemTransform(Vector2 point, Vector2 normal, float velocity, PhysicsMaterial? material) =>
        Aim(point, normal, throwsLeft: velocity < 0, material);

    /// <summary>A chain throws to the left whichever way it runs.</summary>
    public void UpdateChainFxParticleSystemTransform(Vector2 point, Vector2 normal, PhysicsMaterial? material) =>
        Aim(point, normal, throwsLeft: true, material);

    /// <param name="velocity">Of the wheel's rim in metres a second.</param>
    /// <param name="skidFactor">How much faster that is than the wheel itself, as a share.</param>
    public void Emit(PhysicsMaterial? material, float velocity, float skidFactor)
    {
        if (On(material) is not ({ } values, var emitters)) return;
        var speed = MathF.Abs(velocity);
        if (skidFactor > values.AudioFxTargetSkidFactor || speed > values.AudioFxTargetVelocity)
            RoverBlackBox.Instance?.AudioController.AddWheelSkidTime(values.Clip);
        if (speed <= values.TargetVelocity) return;
        for (var i = 0; i < emitters.Length; i++)
        {
            var value = values.Emitters[i];
            var start = Math.Clamp(speed * float.Lerp(0.9f, 1.1f, App.Random.NextSingle()), values.TargetVelocity, value.TargetEmitMaxVelocity);
            if (value.EmitProbability <= App.Random.NextSingle()) continue;
            emitters[i].Settings.Speed = start;
            emitters[i].Emit((int)(value.TargetParticleCount * start));
        }
    }

    void Aim(Vector2 point, Vector2 normal, bool throwsLeft, PhysicsMaterial? material)
    {
        var rotation = Angle.Of(normal);
        foreach (var emitter in On(material).Emitters)
        {
            var shape = emitter.Settings.Shape;
            emitter.Object.Position = point;
            emitter.Object.Rotation = rotation;
            emitter.Settings.Shape = shape with { Rotation = throwsLeft ? 90 - shape.Arc : -90 };
        }
    }

    (WheelParticleFXValues? Values, ParticleSystem[] Emitters) On(PhysicsMaterial? material)
    {
        if (material is null) return (null, []);
        if (!grounds.TryGetValue(material, out var known)) grounds.Add(material, known = Meet(material));
        return known;
    }

    (WheelParticleFXValues?, ParticleSystem[]) Meet(PhysicsMaterial ground)
    {
        var values = WheelParticleFXValues.On(ground);
        return (values, [.. from value in values?.Emitters ?? []
                            let settings = value.TargetParticleSystem with { SortingOrder = value.TargetParticleSystem.SortingOrder + order }
                            select new SceneObject(ground.Name, Object.Parent).Add(new ParticleSystem(settings))]);
    }
}
