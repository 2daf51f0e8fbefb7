namespace Dunetrekka.Game;

/// <summary>A hollow with a fluid in it. Values that are left out are the fluid's own.</summary>
public class PoolStretch : Stretch
{
    readonly float? bank;

    public required float Length { get; init; }

    /// <summary>From the fluid's surface to the floor.</summary>
    public required float Depth { get; init; }

    public required FluidKind Fluid { get; init; }

    /// <summary>How long each of its slopes is: 0 for upright walls, half its length when left out, unless it has a bridge.</summary>
    public float? Shore { get; init; }

    /// <summary>How far the surface lies below the rims. When it is left out, slabs hang clear of it, and floes swim.</summary>
    public float Bank
    {
        get => bank ?? (Things.Any(thing => thing is BridgeThing { Slabs: not SlabKind.Floe }) ? 0.9f : 0.25f);
        init => bank = value;
    }

    public float? Density { get; init; }

    public float? Drag { get; init; }

    public float? WaveSpeed { get; init; }

    public float? GoUnderSpeed { get; init; }

    public float? GoUnderMax { get; init; }

    public float? SinkSpeed { get; init; }

    public float? Damage { get; init; }

    public float? DamageTimeout { get; init; }

    public override void Shape(TrackLine line)
    {
        const float Shallowest = 0.1f, LowestBank = 0.1f;
        var shore = Shore ?? (IsBridged ? 0 : Length / 2);
        TrackMistake.Unless(Depth is >= Shallowest and <= FluidObject.Depth, $"it must be {Shallowest} to {FluidObject.Depth} m deep");
        TrackMistake.Unless(Bank >= LowestBank, $"it runs over with a bank of less than {LowestBank} m");
        TrackMistake.Unless(Length >= 2 && shore >= 0 && shore <= Length / 2, "it needs 2 m, and room for both shores");
        line.Hollow(() =>
        {
            Side(-Depth - Bank);
            if (shore < Length / 2) line.Straight(Length - shore * 2);
            Side(Depth + Bank);
        });

        void Side(float rise)
        {
            if (shore > 0) line.Slope(shore, rise);
            else line.Wall(rise, IsBridged);
        }
    }

    public override void Build(TrackSite site)
    {
        var own = Game.Fluid.Of(Fluid);
        site.Ground.AddPool(new(site.Start.X + Length / 2, site.Start.Y - Bank), own with
        {
            Density = Density ?? own.Density,
            Drag = Drag ?? own.Drag,
            WaveSpeed = WaveSpeed ?? own.WaveSpeed,
            GoUnderSpeed = GoUnderSpeed ?? own.GoUnderSpeed,
            GoUnderMax = GoUnderMax ?? own.GoUnderMax,
            SinkSpeed = SinkSpeed ?? own.SinkSpeed,
            DamageValue = Damage ?? own.DamageValue,
            DamageTimeout = DamageTimeout ?? own.DamageTimeout,
        });
    }
}
