namespace Dunetrekka.Game;

/// <summary>What wheels do to a ground.</summary>
/// <param name="Clip">How they sound on it.</param>
public sealed record WheelParticleFXValues(AudioClipsEnum Clip, params WheelParticleFXValue[] Emitters)
{
    /// <summary>Metres a second of the rim above which anything flies; nothing leaves slower.</summary>
    public float TargetVelocity { get; init; } = 1;

    /// <summary>Metres a second of the rim above which a wheel is heard.</summary>
    public float AudioFxTargetVelocity { get; init; } = 1.6f;

    /// <summary>A slower wheel is heard too if its rim is faster than itself by this share.</summary>
    public float AudioFxTargetSkidFactor { get; init; } = 1;

    /// <summary>Finds what wheels do to a ground by the name of its material.</summary>
    public static WheelParticleFXValues? On(PhysicsMaterial ground) => ground.Name switch
    {
        "grass" => new(AudioClipsEnum.TyresSkidGround,
            new(ParticleEffects.WheelDust("#F2DCC0"), 3.5f, 1.5f, 0.12f),
            new(ParticleEffects.Crumbs("#91594A", "#835045"), 6, 0.2f, 0.08f),
            new(ParticleEffects.Blades("#7CC644", "#BCE95A"), 5, 0.25f, 0.06f)),
        "sand" => new(AudioClipsEnum.TyresSkidSand,
            new(ParticleEffects.WheelDust("#FFDF9E", "#FFC877"), 4.5f, 1.5f, 0.18f),
            new(ParticleEffects.Crumbs("#FFC877", "#E0904E"), 6, 0.2f, 0.08f)),
        "snow" => new(AudioClipsEnum.TyresSkidSnow,
            new(ParticleEffects.WheelDust("#FFFFFF", "#DDF5F3"), 4, 1.5f, 0.14f),
            new(ParticleEffects.Crumbs("#FFFFFF"), 7, 0.2f, 0.16f)),
        "rock" => new(AudioClipsEnum.TyresSkidGround,
            new(ParticleEffects.WheelDust("#B9A6E0"), 3, 1.5f, 0.09f),
            new(ParticleEffects.Crumbs("#7C67A8", "#553F86", "#3FD4E6"), 7, 0.2f, 0.12f)),
        "slime" => new(AudioClipsEnum.TyresSkidAcid,
            new(ParticleEffects.Drops("#B9E836", "#D6F56A"), 7, 0.2f, 0.2f),
            new(ParticleEffects.Crumbs("#7F4772", "#5E2F5A"), 6, 0.2f, 0.06f)),
        "ice" or "floe" => new(AudioClipsEnum.TyresSkidSnow),
        "caps" or "slab" => new(AudioClipsEnum.TyresSkidGround),
        "water" => Splash(AudioClipsEnum.TyresSkidLiquid, "#5CC8F2", "#C6F0FF"),
        "acid" => Splash(AudioClipsEnum.TyresSkidAcid, "#B9E836", "#F0FF9E"),
        "mud" => Splash(AudioClipsEnum.TyresSkidLiquid, "#93803A", "#CDB95E"),
        _ => null,
    };

    static WheelParticleFXValues Splash(AudioClipsEnum clip, params string[] colors) =>
        new(clip, new WheelParticleFXValue(ParticleEffects.Drops(colors) with { SortingLayer = DrawOrder.Objects }, 9, 0.25f, 0.5f));
}

/// <summary>Something that wheels throw up from a ground.</summary>
/// <param name="TargetEmitMaxVelocity">Metres a second at which it leaves at most.</param>
/// <param name="TargetParticleCount">Particles in a physics step for each metre a second at which they leave.</param>
/// <param name="EmitProbability">The share of physics steps in which any fly.</param>
public sealed record WheelParticleFXValue(
    ParticleSettings TargetParticleSystem, float TargetEmitMaxVelocity, float TargetParticleCount, float EmitProbability);
