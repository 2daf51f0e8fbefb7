namespace Dunetrekka.Game;

/// <summary>What leaves a pool's surface: bubbles, a glow, and drops where something falls in.</summary>
sealed class FluidSpray(Fluid fluid, float width) : Component
{
    const float SplashDelay = 0.3f, SplashTurn = 45, SeethingRate = 14;
    const int SplashDrops = 12;

    ParticleSystem drops = null!, bubbles = null!, glow = null!;

    /// <summary>Whether the pool is eating something.</summary>
    public bool IsSeething
    {
        set => (bubbles.Settings.RateMultiplier, glow.Settings.RateMultiplier) = value ? (SeethingRate, 1) : (1, 0);
    }

    /// <param name="place">Metres from the left shore.</param>
    public void Splash(float place, bool toTheLeft)
    {
        drops.Object.LocalPosition = new(place, FluidObject.Depth);
        drops.Object.LocalRotation = toTheLeft ? SplashTurn : -SplashTurn;
        this.After(SplashDelay, () => drops.Emit(SplashDrops));
    }

    protected override void OnCreated()
    {
        drops = Add("Drops", ParticleEffects.Splash(fluid.Tones.Light, fluid.Tones.Base));
        bubbles = Add("Bubbles", ParticleEffects.Bubbles(width * 0.8f, fluid.Tones.Light));
        glow = Add("Glow", ParticleEffects.AcidGlow(width * 0.8f, fluid.Tones.Light));
        IsSeething = false;
        bubbles.Play();
        glow.Play();
    }

    ParticleSystem Add(string name, ParticleSettings settings) =>
        new SceneObject(name, Object) { LocalPosition = new(width / 2, FluidObject.Depth) }.Add(new ParticleSystem(settings));
}
