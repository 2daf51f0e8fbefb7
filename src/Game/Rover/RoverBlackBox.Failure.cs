using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Remembers what harmed the rover last, and tells from it why a race was lost.</summary>
partial class RoverBlackBox
{
    /// <summary>Degrees from which on the rover has turned over.</summary>
    const float Upset = 80;

    /// <summary>Degrees up to which a lost wheel isn't the harm of a fall, but its cause.</summary>
    const float Steady = 40;

    /// <summary>How far down the normal of a touch from above points; the ends of rocks are steep.</summary>
    const float FromAbove = -0.2f;

    /// <summary>Degrees of a nose that is too low to land on the far side.</summary>
    const float SunkNose = 20;

    /// <summary>Metres a second with which something comes down, wherever it hits.</summary>
    const float FallSpeed = 3;

    /// <summary>Metres that a rover gets on while a harm still shows.</summary>
    const float HarmReach = 3;

    /// <summary>Kilometres an hour backwards, and the share of its power with which it is driven forwards meanwhile.</summary>
    const float SlideSpeed = 2, SlidePower = 0.5f;

    /// <summary>Metres that a slide counts for: it ends in the hollow below, and a new run-up may follow.</summary>
    const float SlideReach = 30;

    /// <summary>Metres in which a rover that a geyser threw comes down again.</summary>
    const float ThrowReach = 8;

    /// <summary>Metres that a rover gets on while it falls apart in acid.</summary>
    const float DissolvingReach = 10;

    /// <summary>Metres of a gap that nobody jumps: a rover rolls across, or sinks in with a wheel.</summary>
    const float WidestHole = 4;

    /// <summary>Kilometres an hour at which nobody is stuck.</summary>
    const float RollingSpeed = 15;

    FailCause harm;
    double harmTime;
    float harmedAt, harmedTilt;
    float? slidAt, thrownAt, groundLostAt, dissolvedAt;
    bool hasLostWheelBeforeFall, hasSpinningTop;

    /// <summary>What the first wheel broke on, if one did.</summary>
    FailCause? wheelBreaker;

    /// <summary>Below 0 once it went over the nose, above 0 for backwards; whoever rolls on doesn't change it.</summary>
    float fallSide;

    bool IsUpset => MathF.Abs(Angle.Between(0, Tilt.Value)) > Upset;

    bool IsThrown => IsNear(thrownAt, ThrowReach);

    bool IsHarmFresh => IsNear(harmedAt, HarmReach);

    bool HasLostRocket => HasLostOneOf(behaviours.OfType<Turbine>());

    /// <summary>What led to such an end of the race, as far as the rover can tell.</summary>
    public FailCause CauseOf(RaceEndReason reason)
    {
        if (reason == RaceEndReason.Finish) return FailCause.Unknown;
        var wasStruck = harm is FailCause.LowRock or FailCause.FallingThing or FailCause.Bomb;
        if (!wasStruck && IsNear(dissolvedAt, DissolvingReach))
            return reason == RaceEndReason.MissingCargoOrPackage ? FailCause.Acid : FailCause.Dissolved;
        if (reason == RaceEndReason.FuelEmpty) return HasLostOneOf(RoverBattery) ? LossOf(FailCause.BatteryTornOff) : FailCause.Unknown;

        var depth = DepthBelow(BlackBoxRigidbody.Position.X);
        if (!wasStruck && harm != FailCause.Acid && depth is not null && IsNear(groundLostAt, HarmReach)) return FailCause.Bridge;
        if (reason == RaceEndReason.PilotGaveUp) return CauseOfStanding(depth);
        if (harm == FailCause.Gap || MayBeFarWall(harm) && KindOf(depth) == FailCause.Gap) return CauseOfShortJump(depth);
        return harm;
    }

    internal void Suffer(FailCause cause)
    {
        if (!IsHarmFresh) harmedTilt = Angle.Between(0, Tilt.Value);
        harm = cause;
        harmTime = App.Time.Now;
        harmedAt = RealMileage.Value;
    }

    internal void Suffer(Contact contact) => Suffer(CauseOfHit(contact));

    /// <summary>Hears of a pool or a pit in which the pilot ends.</summary>
    internal void Suffer(Collider depth)
    {
        var cause = KindOf(depth);
        Suffer(cause != FailCause.Gap && IsUpset ? CauseOfFall() : cause);
    }

    /// <summary>A geyser has caught the rover.</summary>
    internal void BeThrown() => thrownAt = RealMileage.Value;

    /// <summary>The floor under a wheel has begun to fall.</summary>
    internal void LoseGround() => groundLostAt = RealMileage.Value;

    /// <summary>The cargo fell off whole. What has just broken the parts that held it counts more, unless it was a mere knock.</summary>
    internal void SufferLossOfCargo()
    {
        if (harm is FailCause.Unknown or FailCause.Obstacle or FailCause.OwnPart || !IsHarmFresh) Suffer(FailCause.CargoTornOff);
    }

    static FailCause KindOf(Collider? depth)
    {
        if (depth is null) return FailCause.Unknown;
        if (depth.Object.IsDeathTrigger()) return FailCause.Gap;
        return depth.Material?.Name is "mud" or "sand" ? FailCause.Mire : FailCause.DeepWater;
    }

    /// <summary>Whoever jumps too short hits it first.</summary>
    static bool MayBeFarWall(FailCause harm) => harm is FailCause.Obstacle or FailCause.OwnPart
        or FailCause.Nosedive or FailCause.Backflip or FailCause.Geyser or FailCause.WrongPedal;

    static bool HasLostOneOf(IEnumerable<RoverPartBaseSpecialPhysics> parts) =>
        parts.Any(part => part.Part.ElementState != ElementStates.Enabled);

    void WatchForHarm(int wheelsLeft)
    {
        var tilt = Angle.Between(0, Tilt.Value);
        hasLostWheelBeforeFall |= wheelsLeft < wheels.Length && MathF.Abs(tilt) < Steady;
        if (!IsUpset) fallSide = 0;
        else if (fallSide == 0) fallSide = tilt;
        if (RealSpeedHorizontal.Value < -SlideSpeed && RealAccelerate.Value > SlidePower) slidAt = RealMileage.Value;
    }

    /// <summary>A part that nothing hits just now is worn out, as a wheel by its landings.</summary>
    void WatchBreaking(RoverPhysicsElement part)
    {
        var breaker = harmTime == App.Time.Now ? harm : FailCause.Unknown;
        if (breaker == FailCause.Acid && !IsUpset) dissolvedAt = RealMileage.Value;
        if (Array.Exists(wheels, wheel => wheel.Part == part)) wheelBreaker ??= breaker;
    }

    bool IsNear(float? mileage, float reach) => MathF.Abs(RealMileage.Value - mileage ?? float.MaxValue) < reach;

    FailCause CauseOfHit(Contact contact)
    {
        var isOwn = contact.OtherObject.GetAbove<RoverPhysicsElement>() is not null;
        var isFalling = contact.Other.Body is not null && contact.RelativeVelocity.Y > FallSpeed;
        var isFromAbove = (isFalling || contact[0].Normal.Y < FromAbove || IsFaceOfRoof(contact)) && !isOwn;
        if (isFromAbove && contact.Other.Body is null) return IsThrown ? FailCause.Geyser : FailCause.LowRock;
        if (IsUpset) return CauseOfFall();
        if (isFromAbove) return FailCause.FallingThing;
        if (isOwn) return FailCause.OwnPart;
        return contact.OtherObject.GetAbove<IObstacle>() is { IsWall: true } ? FailCause.Wall : FailCause.Obstacle;
    }

    /// <summary>Whoever is too tall runs against it from the front.</summary>
    bool IsFaceOfRoof(Contact contact) =>
        contact.OtherObject.IsUnderside() && contact[0].Position.Y > BlackBoxRigidbody.Position.Y;

    FailCause CauseOfFall()
    {
        if (hasLostWheelBeforeFall) return CauseOfLostWheel();
        if (IsThrown) return FailCause.Geyser;
        if (hasSpinningTop) return FailCause.WrongPedal;
        var side = fallSide == 0 ? Angle.Between(0, Tilt.Value) : fallSide;
        return side < 0 ? FailCause.Nosedive : FailCause.Backflip;
    }

    FailCause CauseOfLostWheel()
    {
        if (wheelBreaker == FailCause.Wall) return FailCause.Wall;
        // Those that are whole came off with the frame above them.
        return LossOf(wheelBreaker is null ? FailCause.Obstacle : FailCause.WheelTornOff);
    }

    /// <summary>Once acid has eaten parts, it is to blame for whatever is missing.</summary>
    FailCause LossOf(FailCause part) => dissolvedAt is null ? part : FailCause.Dissolved;

    FailCause CauseOfStanding(Collider? depth)
    {
        if (KindOf(depth) == FailCause.Gap) return CauseOfShortJump(depth);
        if (KindOf(depth) == FailCause.Mire) return FailCause.Mire;
        if (IsUpset) return CauseOfFall();
        if (wheelBreaker == FailCause.Wall) return FailCause.Wall;
        var hasPassedHarm = !IsHarmFresh && MaxMileage.Value > harmedAt + HarmReach;
        if (!hasPassedHarm && harm is FailCause.LowRock or FailCause.Acid or FailCause.Wall) return harm;
        if (HasLostOneOf(wheels)) return CauseOfLostWheel();
        if (IsNear(slidAt, SlideReach)) return HasLostRocket ? LossOf(FailCause.RocketTornOff) : FailCause.NoGrip;
        if (MaxMileage.Value < StuckFirstMileage || RealSpeedHorizontal.Value > RollingSpeed) return FailCause.Unknown;
        var hasWheelInHole = Array.Exists(wheels, wheel => KindOf(DepthBelow(wheel.Part.Object.Position.X)) == FailCause.Gap);
        return hasWheelInHole ? FailCause.FarRim : FailCause.Stuck;
    }

    FailCause CauseOfShortJump(Collider? gap)
    {
        if (gap?.Bounds.Size.X < WidestHole) return FailCause.FarRim;
        if (HasLostRocket) return LossOf(FailCause.RocketTornOff);
        var tilt = IsHarmFresh ? harmedTilt : Angle.Between(0, Tilt.Value);
        if (tilt < -SunkNose) return hasSpinningTop ? FailCause.WrongPedal : FailCause.Nosedive;
        return MaxMileage.Value > gap?.Bounds.Max.X ? FailCause.FarRim : FailCause.Gap;
    }

    Collider? DepthBelow(float x)
    {
        const float Width = 1, Deepest = 6;
        var depths = new List<Collider>();
        var place = Bounds.Around(new(x, BlackBoxRigidbody.Position.Y - Deepest / 2), new(Width, Deepest));
        App.Physics.FindInside(place, depths, LayerMask.Of(LayerPresets.DeathTrigger, LayerPresets.Water));
        return depths.FirstOrDefault();
    }
}
