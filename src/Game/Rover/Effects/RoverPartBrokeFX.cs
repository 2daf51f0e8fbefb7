using R3;

namespace Dunetrekka.Game;

/// <summary>A worn part smokes, then crackles, and goes up in a bang when it breaks. Acid lets it fume, and lost batteries burn.</summary>
public sealed class RoverPartBrokeFX : BasePartFX
{
    const float SmokeHealth = 0.75f, LightningHealth = 0.5f;

    ParticleSystem? smoke, lightning, bigSmoke, acidSmoke;
    SceneObject? effects;
    float health = 1;

    /// <summary>They stand beside the part, or its neighbours would cover them.</summary>
    SceneObject Effects => effects ??= new SceneObject("Effects", Object.Parent).Add(new TransformFollower(Object)).Object;

    bool IsBroken => Part.ElementState == ElementStates.Broken;

    protected override void OnCreated()
    {
        Part.Health.Subscribe(_ => Follow()).EndWith(this);
        Part.PartWasBroken += _ => Explode();
        Part.PartWasDisabled += _ =>
        {
            if (Part.PartDataItem.PartCategory == RoverPartCategories.Battery) (bigSmoke = Add(ParticleEffects.BatteryFire())).Play();
        };
        Part.PartWasAcidEnter += _ =>
        {
            if (!IsBroken) (acidSmoke ??= Add(ParticleEffects.AcidSmoke(Part.Blueprint.Cells))).Play();
        };
        Part.PartWasAcidExit += _ => acidSmoke?.Stop();
    }

    protected override void OnDestroyed() => effects?.Destroy();

    void Follow()
    {
        // Health is 0 before the race too.
        if (IsBroken || Part.HPPercent == 0) return;
        var before = health;
        health = Part.HPPercent;
        Toggle(ref smoke, SmokeHealth, ParticleEffects.DamageSmoke);
        Toggle(ref lightning, LightningHealth, ParticleEffects.Lightning);
        smoke?.Settings.RateMultiplier = 1 - health;

        void Toggle(ref ParticleSystem? system, float threshold, Func<(int, int), ParticleSettings> look)
        {
            if (health <= threshold && threshold < before) (system ??= Add(look(Part.Blueprint.Cells))).Play();
            else if (health >= threshold && health > before) system?.Stop();
        }
    }

    void Explode()
    {
        foreach (var system in new[] { smoke, lightning, bigSmoke, acidSmoke }) system?.Stop();
        var size = MathF.Sqrt(Part.Blueprint.Cells.Width * Part.Blueprint.Cells.Height);
        Add(ParticleEffects.ExplosionSmoke(size)).Play();
        Add(ParticleEffects.ExplosionFire(size)).Play();
        Add(ParticleEffects.ExplosionFlash(size)).Play();
    }

    ParticleSystem Add(ParticleSettings settings) => new SceneObject("Effect", Effects).Add(new ParticleSystem(settings));
}
