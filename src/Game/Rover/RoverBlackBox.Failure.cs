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

    /// <summary>Kilometres an hour at which nobody is stuck.</summary>
    const float RollingSpeed = 15;

    FailCause harm;
    float harmedAt, harmedTilt;
    float? slidAt, thrownAt, groundLostAt;
    bool hasLostWheelBeforeFall, hasSpinningTop;

    /// <summary>Below 0 once it went over the nose, above 0 for backwards; whoever rolls on doesn't change it.</summary>
    int fallSide;

    bool IsUpset => MathF.Abs(Angle.Between(0, Tilt.Value)) > Upset;

    FailCause Fall => hasLostWheelBeforeFall ? LossOfWheel
        : IsThrown ? FailCause.Geyser
        : hasSpinningTop ? FailCause.WrongPedal
        : (fallSide != 0 ? fallSide : Angle.Between(0, Tilt.Value)) < 0 ? FailCause.Nosedive
        : FailCause.Backflip;

    /// <summary>A wheel that is whole came off with the frame above it.</summary>
    FailCause LossOfWheel =>
        wheels.Any(wheel => wheel.Part.ElementState == ElementStates.Broken) ? FailCause.WheelTornOff : FailCause.Obstacle;

    bool HasLostGround => MathF.Abs(RealMileage.Value - groundLostAt ?? float.MaxValue) < HarmReach;

    bool HasLostRocket => HasLostOneOf(behaviours.OfType<Turbine>());

    bool IsDissolved => harm == FailCause.Acid && IsHarmFresh && HasLostOneOf(wheels);

    bool IsThrown => MathF.Abs(RealMileage.Value - thrownAt ?? float.MaxValue) < ThrowReach;

    bool IsHarmFresh => MathF.Abs(RealMileage.Value - harmedAt) < HarmReach;

    /// <summary>What led to such an end of the race, as far as the rover can tell.</summary>
    public FailCause CauseOf(RaceEndReason reason) => reason switch
    {
        RaceEndReason.Finish => FailCause.Unknown,
        RaceEndReason.FuelEmpty => HasLostOneOf(RoverBattery) ? FailCause.BatteryTornOff : FailCause.Unknown,
        _ when HasLostGround && harm is not (FailCause.LowRock or FailCause.FallingThing or FailCause.Bomb or FailCause.Acid)
            && DepthBelow() != FailCause.Unknown => FailCause.Bridge,
        RaceEndReason.PilotGaveUp => CauseOfStanding(),
        _ => harm == FailCause.Gap || MayBeFarWall(harm) && DepthBelow() == FailCause.Gap ? CauseOfShortJump() : harm,
    };

    internal void Suffer(FailCause cause)
    {
        if (!IsHarmFresh) harmedTilt = Angle.Between(0, Tilt.Value);
        harm = cause;
        harmedAt = RealMileage.Value;
    }

    internal void Suffer(Contact contact)
    {
        var isOwn = contact.OtherObject.GetAbove<RoverPhysicsElement>() is not null;
        var isFalling = contact.Other.Body is not null && contact.RelativeVelocity.Y > FallSpeed;
        var isFromAbove = (isFalling || contact[0].Normal.Y < FromAbove || IsFaceOfRoof(contact)) && !isOwn;
        Suffer(isFromAbove && contact.Other.Body is null ? IsThrown ? FailCause.Geyser : FailCause.LowRock
            : IsUpset ? Fall
            : isFromAbove ? FailCause.FallingThing
            : isOwn ? FailCause.OwnPart
            : contact.OtherObject.GetAbove<IObstacle>() is { IsWall: true } ? FailCause.Wall
            : FailCause.Obstacle);
    }

    /// <summary>Hears of a pool or a pit in which the pilot ends.</summary>
    internal void Suffer(Collider depth)
    {
        var cause = KindOf(depth);
        Suffer(cause == FailCause.Gap ? cause : IsDissolved ? FailCause.Dissolved : IsUpset ? Fall : cause);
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

    /// <summary>Whoever is too tall runs against it from the front.</summary>
    bool IsFaceOfRoof(Contact contact) =>
        contact.OtherObject.IsUnderside() && contact[0].Position.Y > BlackBoxRigidbody.Position.Y;

    void WatchForHarm(int wheelsLeft)
    {
        hasLostWheelBeforeFall |= wheelsLeft < wheels.Length && MathF.Abs(Angle.Between(0, Tilt.Value)) < Steady;
        fallSide = !IsUpset ? 0 : fallSide != 0 ? fallSide : MathF.Sign(Angle.Between(0, Tilt.Value));
        if (RealSpeedHorizontal.Value < -SlideSpeed && RealAccelerate.Value > SlidePower) slidAt = RealMileage.Value;
    }

    static FailCause KindOf(Collider depth) =>
        depth.Object.IsDeathTrigger() ? FailCause.Gap : depth.Material?.Name is "mud" or "sand" ? FailCause.Mire : FailCause.DeepWater;

    /// <summary>Whoever jumps too short hits it first.</summary>
    static bool MayBeFarWall(FailCause harm) => harm is FailCause.Obstacle or FailCause.OwnPart
        or FailCause.Nosedive or FailCause.Backflip or FailCause.Geyser or FailCause.WrongPedal;

    static bool HasLostOneOf(IEnumerable<RoverPartBaseSpecialPhysics> parts) =>
        parts.Any(part => part.Part.ElementState != ElementStates.Enabled);

    FailCause CauseOfStanding()
    {
        var depth = DepthBelow();
        return depth == FailCause.Gap ? CauseOfShortJump()
            : depth == FailCause.Mire ? depth
            : IsDissolved ? FailCause.Dissolved
            : IsUpset ? Fall
            : harm is FailCause.LowRock or FailCause.Acid or FailCause.Wall && IsHarmFresh ? harm
            : HasLostOneOf(wheels) ? LossOfWheel
            : MathF.Abs(RealMileage.Value - slidAt ?? float.MaxValue) < SlideReach ? HasLostRocket ? FailCause.RocketTornOff : FailCause.NoGrip
            : MaxMileage.Value < StuckFirstMileage || RealSpeedHorizontal.Value > RollingSpeed ? FailCause.Unknown
            : FailCause.Stuck;
    }

    FailCause CauseOfShortJump() =>
        HasLostRocket ? FailCause.RocketTornOff
        : (IsHarmFresh ? harmedTilt : Angle.Between(0, Tilt.Value)) > -SunkNose ? FailCause.Gap
        : hasSpinningTop ? FailCause.WrongPedal
        : FailCause.Nosedive;

    FailCause DepthBelow()
    {
        const float Deepest = 6;
        var depths = new List<Collider>();
        var middle = BlackBoxRigidbody.Position - new Vector2(0, Deepest / 2);
        App.Physics.FindInside(Bounds.Around(middle, new(0.1f, Deepest)), depths, LayerMask.Of(LayerPresets.DeathTrigger, LayerPresets.Water));
        return depths.Count == 0 ? FailCause.Unknown : KindOf(depths[0]);
    }
}
