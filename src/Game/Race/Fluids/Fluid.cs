namespace Dunetrekka.Game;

/// <summary>What a pool is filled with.</summary>
/// <param name="Material">Tells wheels what to throw up.</param>
/// <param name="Tones">As "#RRGGBB".</param>
public sealed record Fluid(PhysicsMaterial Material, (string Light, string Base, string Dark) Tones)
{
    public static Fluid Water => new(new("water"), ("#C6F0FF", "#5CC8F2", "#2F94CC")) { Density = 3, Drag = 9 };

    public static Fluid Swamp => new(new("mud"), ("#CDB95E", "#93803A", "#6B5B28"))
    {
        Drag = 16, WaveSpeed = 0.5f, GoUnderSpeed = 2, GoUnderMax = 30,
    };

    public static Fluid Quicksand => new(new("sand"), ("#E5A263", "#B9803A", "#8A5520"))
    {
        Drag = 22, WaveSpeed = 0.35f, GoUnderSpeed = 4, GoUnderMax = 60,
    };

    public static Fluid Acid => new(new("acid"), ("#F0FF9E", "#A3D145", "#5F8A22")) { Drag = 9, DamageValue = 1, IsAcid = true };

    /// <summary>Kilograms in a square metre; a frame has five.</summary>
    public float Density { get; init; } = 2;

    /// <summary>Newtons against each metre a second, for each square metre that is under.</summary>
    public float Drag { get; init; }

    /// <summary>Metres a second.</summary>
    public float WaveSpeed { get; init; } = 0.8f;

    /// <summary>How quickly it begins to suck at what is heavy and slow; 0 if it doesn't.</summary>
    public float GoUnderSpeed { get; init; }

    /// <summary>Newtons on a square metre with which it sucks at most.</summary>
    public float GoUnderMax { get; init; }

    /// <summary>Metres a second at which a part is carried fully.</summary>
    public float SinkSpeed { get; init; } = 3;

    /// <summary>What each part in it loses at each hit.</summary>
    public float DamageValue { get; init; }

    /// <summary>Seconds between two hits.</summary>
    public float DamageTimeout { get; init; } = 0.5f;

    public bool IsAcid { get; init; }

    public static Fluid Of(FluidKind kind) => kind switch
    {
        FluidKind.Swamp => Swamp,
        FluidKind.Quicksand => Quicksand,
        FluidKind.Acid => Acid,
        _ => Water,
    };

    public static Fluid Of(BiomeType planet) => planet switch
    {
        BiomeType.Terra => Swamp,
        BiomeType.Sand => Quicksand,
        BiomeType.Acid => Acid,
        _ => Water,
    };
}

public enum FluidKind
{
    Water,
    Swamp,
    Quicksand,
    Acid,
}
