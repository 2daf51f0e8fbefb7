using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Tells why a race was lost: by the first trouble since the rover last drove well. What came later mostly came of it, such as the
/// fall after a lost wheel, or the shard that hit the pilot.
/// </summary>
partial class RoverBlackBox
{
    /// <summary>Degrees up to which a rover is level, up to which it can drive, and from which on it has turned over.</summary>
    const float Level = 20, Steady = 40, Upset = 70;

    /// <summary>Degrees of a climb for which wheels need grip; the first ones manage 9 even on ice.</summary>
    const float Climb = 10;

    /// <summary>Metres of new ground after which a rover is out of trouble.</summary>
    const float Recovery = 8;

    /// <summary>Metres from the middle of a cockpit to its ends.</summary>
    const float HalfLength = 1;

    /// <summary>Metres from the cockpit in which a rover touches things.</summary>
    const float Reach = 3;

    /// <summary>Metres of a gap that nobody jumps: a rover rolls across, or sinks in with a wheel.</summary>
    const float WidestHole = 4;

    /// <summary>Metres of a pool that no rover can wade through.</summary>
    const float DeepestFord = 3;

    /// <summary>Kilometres an hour at which nobody is stuck.</summary>
    const float RollingSpeed = 15;

    /// <summary>Metres a second downwards of a hard landing.</summary>
    const float LandingSpeed = 3;

    /// <summary>How far down the normal of a touch from above points; the ends of rocks are steep.</summary>
    const float FromAbove = -0.2f;

    FailCause? trouble;

    /// <summary>Where it began, and the metres of new ground since then.</summary>
    float troubleAt, wayOut;

    /// <summary>What hurt the rover last, and when.</summary>
    FailCause hit;
    double hitTime;

    /// <summary>What broke the last part, and what took the first wheel.</summary>
    FailCause breaker, wheelBreaker;

    /// <summary>Where the rover last touched such things, or lost its first rocket.</summary>
    float? roofAt, loadAt, slabAt, rocketLostAt;

    /// <summary>How the rover lay where it got farthest, and how hard the wheels were driven while it was last level.</summary>
    float farthestTilt, pedal;

    bool hasSpinningTop, isUpset, isEaten;

    /// <summary>What led to such an end of the race, as far as the rover can tell.</summary>
    public FailCause CauseOf(RaceEndReason reason)
    {
        if (reason == RaceEndReason.Finish) return FailCause.Unknown;
        if (reason == RaceEndReason.FuelEmpty && HasLostOneOf(RoverBattery))
            return isEaten ? FailCause.Dissolved : FailCause.BatteryTornOff;

        var isStanding = reason == RaceEndReason.PilotGaveUp && RealSpeedHorizontal.Value < RollingSpeed;
        var cause = trouble ?? (isStanding ? CauseOfStanding() : FailCause.Unknown);
        // Whoever jumps too short breaks or turns over on the far wall first.
        var mayBeShortJump = cause is not (FailCause.Unknown or FailCause.FallingThing or FailCause.Bomb);
        if (mayBeShortJump && FindAbyss() is { } abyss && IsAt(abyss, troubleAt)) return CauseOfDepth(abyss);
        return cause == FailCause.Acid && isEaten && reason != RaceEndReason.MissingCargoOrPackage ? FailCause.Dissolved : cause;
    }

    internal void Suffer(FailCause cause)
    {
        if (trouble is not null && !IsWorse(cause)) return;
        (trouble, troubleAt) = (cause, RealMileage.Value);
        wayOut = 0;
    }

    /// <summary>Something has touched the pilot.</summary>
    internal void Suffer(Contact contact)
    {
        Notice(contact);
        Suffer(hit);
    }

    /// <summary>Hears of a pool or a pit in which the pilot ends.</summary>
    internal void Suffer(Collider depth) => Suffer(CauseOfDepth(depth));

    /// <summary>Hears of whatever may break a part just now.</summary>
    internal void Notice(FailCause cause)
    {
        (hit, hitTime) = (cause, App.Time.Now);
        if (cause == FailCause.LowRock) roofAt = RealMileage.Value;
        if (cause == FailCause.Wall) Suffer(cause);
    }

    internal void Notice(Contact contact)
    {
        Notice(CauseOfHit(contact));
        if (hit == FailCause.Obstacle && contact.Other.Body is not null) loadAt = RealMileage.Value;
    }

    /// <summary>The floor under a wheel has begun to fall.</summary>
    internal void LoseGround() => slabAt = RealMileage.Value;

    static FailCause KindOf(Collider? depth)
    {
        if (depth is null) return FailCause.Unknown;
        if (depth.Object.IsDeathTrigger()) return FailCause.Gap;
        return depth.Material?.Name is "mud" or "sand" ? FailCause.Mire : FailCause.DeepWater;
    }

    static bool HasLostOneOf(IEnumerable<RoverPartBaseSpecialPhysics> parts) =>
        parts.Any(part => part.Part.ElementState != ElementStates.Enabled);

    static bool IsAt(Collider depth, float? mileage) =>
        mileage > depth.Bounds.Min.X - HalfLength && mileage < depth.Bounds.Max.X + HalfLength;

    void WatchForHarm(bool isOnWheels)
    {
        if (GameModeManager.Instance.State != GameModeState.GAME_RUNING) return;
        var tilt = Angle.Between(0, Tilt.Value);
        if (MathF.Abs(tilt) < Level) pedal = RealAccelerate.Value;
        WatchTurningOver(tilt);

        var isSteady = isOnWheels && MathF.Abs(tilt) < Steady;
        if (RealMileage.Value >= MaxMileage.Value)
        {
            farthestTilt = tilt;
            if (isSteady) wayOut += BlackBoxRigidbody.Velocity.X * App.Time.FixedStep;
            if (wayOut > Recovery) trouble = null;
        }
        else if (isSteady && RealMileage.Value < MaxMileage.Value - Reach) BeStuck();
    }

    void WatchTurningOver(float tilt)
    {
        if (MathF.Abs(tilt) < Steady) isUpset = false;
        if (isUpset || MathF.Abs(tilt) < Upset) return;
        isUpset = true;
        if (hasSpinningTop && pedal * tilt > 0) Suffer(FailCause.WrongPedal);
        else Suffer(tilt < 0 ? FailCause.Nosedive : FailCause.Backflip);
    }

    /// <summary>A part that nothing hits just now is worn out, as a wheel by its landings.</summary>
    void WatchBreaking(RoverPhysicsElement part)
    {
        breaker = hitTime == App.Time.Now ? hit : FailCause.Unknown;
        isEaten |= breaker == FailCause.Acid;
        if (part == RoverCockpitPE || RoverPartsManager.IsPackage(part.PartDataItem)) Suffer(breaker);
        WatchLoss(part);
    }

    /// <summary>What comes off whole was held by what broke last.</summary>
    void WatchLoss(RoverPhysicsElement part)
    {
        if (part.PartDataItem.PartCategory == RoverPartCategories.Wheel)
        {
            if (wheelBreaker == FailCause.Unknown) wheelBreaker = CauseOfLostWheel();
            Suffer(wheelBreaker);
        }
        if (part.Object.Get<Turbine>() is not null) rocketLostAt ??= RealMileage.Value;
        if (!RoverPartsManager.IsPackage(part.PartDataItem)) return;
        Suffer(breaker is FailCause.Unknown or FailCause.Obstacle or FailCause.OwnPart ? FailCause.CargoTornOff : breaker);
    }

    FailCause CauseOfLostWheel()
    {
        var hasLanded = breaker is FailCause.Obstacle or FailCause.Bridge && BlackBoxRigidbody.Velocity.Y < -LandingSpeed;
        return breaker == FailCause.Unknown || hasLanded ? FailCause.WheelTornOff : breaker;
    }

    /// <summary>A rover that slid back may meet worse, one that fell over may have been thrown, and one that was only lifted may drown.</summary>
    bool IsWorse(FailCause cause) => trouble switch
    {
        FailCause.Unknown or FailCause.Stuck or FailCause.NoGrip or FailCause.RocketTornOff => !isUpset,
        FailCause.Nosedive or FailCause.Backflip or FailCause.WrongPedal =>
            cause == FailCause.Geyser && MathF.Abs(RealMileage.Value - troubleAt) < Reach,
        FailCause.Geyser => cause == FailCause.DeepWater && !isUpset,
        _ => false,
    };

    void BeStuck()
    {
        if (trouble is not null) return;
        Suffer(CauseOfStanding());
        troubleAt = MaxMileage.Value;
    }

    /// <summary>What keeps a rover from getting past its farthest point.</summary>
    FailCause CauseOfStanding()
    {
        if (RealEnergy.Value <= 0) return FailCause.Unknown;
        var depth = FindDepth(MaxMileage.Value);
        if (KindOf(depth) == FailCause.Gap) return CauseOfDepth(depth!);
        if (depth?.Material?.Name == "acid") return FailCause.Acid;
        if (IsHeldBy(loadAt)) return FailCause.Obstacle;
        if (wheelBreaker != FailCause.Unknown) return wheelBreaker;
        if (KindOf(depth) == FailCause.Mire) return FailCause.Mire;
        if (IsHeldBy(roofAt)) return FailCause.LowRock;
        if (MaxMileage.Value < StuckFirstMileage) return FailCause.Unknown;
        if (farthestTilt < Climb || SlopeAt(MaxMileage.Value) < Climb) return FailCause.Stuck;
        return rocketLostAt is null ? FailCause.NoGrip : FailCause.RocketTornOff;
    }

    /// <summary>Degrees that the ground rises there, whatever bumps it has.</summary>
    float SlopeAt(float mileage)
    {
        const float Half = 5;
        return Angle.Of(new(2 * Half, GroundAt(mileage + Half) - GroundAt(mileage - Half)));
    }

    float GroundAt(float mileage)
    {
        const float Highest = 15, Deepest = 30;
        var hits = new List<RayHit>();
        var above = new Vector2(mileage, BlackBoxRigidbody.Position.Y + Highest);
        App.Physics.RayCast(above, -Vector2.UnitY, hits, Highest + Deepest, TouchingLayers.Ground);
        // There may be rock above the road.
        return hits.FindLast(hit => !hit.Collider.IsTrigger).Point.Y;
    }

    bool IsHeldBy(float? mileage) => mileage > MaxMileage.Value - Reach;

    FailCause CauseOfDepth(Collider depth)
    {
        if (IsAt(depth, slabAt)) return FailCause.Bridge;
        if (IsAt(depth, roofAt)) return FailCause.LowRock;
        return KindOf(depth) == FailCause.Gap ? CauseOfShortJump(depth.Bounds) : KindOf(depth);
    }

    FailCause CauseOfShortJump(Bounds gap)
    {
        if (gap.Size.X < WidestHole) return wheels.Length > 2 ? FailCause.Gap : FailCause.FarRim;
        if (rocketLostAt < gap.Min.X) return FailCause.RocketTornOff;
        return MaxMileage.Value > gap.Max.X ? FailCause.FarRim : FailCause.Gap;
    }

    FailCause CauseOfHit(Contact contact)
    {
        var other = contact.OtherObject;
        var isLoose = contact.Other.Body is not null;
        // A shard counts as what it was broken by.
        if (other.GetAbove<RoverPhysicsElement>() is not null) return breaker == FailCause.Unknown ? FailCause.OwnPart : breaker;
        var cause = other.GetAbove<IObstacle>()?.Harm ?? FailCause.Obstacle;
        if (cause != FailCause.Obstacle) return cause;
        if (isLoose) return IsComingDown(contact.RelativeVelocity) ? FailCause.FallingThing : cause;
        return !isUpset && IsFromAbove(contact) ? FailCause.LowRock : cause;
    }

    /// <summary>A cart that rolls downhill comes from the front.</summary>
    static bool IsComingDown(Vector2 velocity) => velocity.Y > MathF.Abs(velocity.X) / 2;

    /// <summary>Whoever is too tall runs against a roof from the front.</summary>
    bool IsFromAbove(Contact contact) => contact[0].Normal.Y < FromAbove
        || contact.OtherObject.IsUnderside() && contact[0].Position.Y > BlackBoxRigidbody.Position.Y;

    /// <summary>A pit, or a lake that nobody can drive through, as its banks are upright.</summary>
    Collider? FindAbyss() => FindDepth(RealMileage.Value) is { } depth && (KindOf(depth) == FailCause.Gap || IsDeep(depth)) ? depth : null;

    static bool IsDeep(Collider pool)
    {
        var hits = new List<RayHit>();
        App.Physics.RayCast(new(pool.Bounds.Min.X + 1, pool.Bounds.Max.Y), -Vector2.UnitY, hits, DeepestFord, TouchingLayers.Ground);
        return hits.TrueForAll(hit => hit.Collider.IsTrigger);
    }

    Collider? FindDepth(float mileage)
    {
        const float Deepest = 15;
        var depths = new List<Collider>();
        var below = Bounds.Around(new(mileage, BlackBoxRigidbody.Position.Y - Deepest / 2), new(2 * HalfLength, Deepest));
        App.Physics.FindInside(below, depths, LayerMask.Of(LayerPresets.DeathTrigger, LayerPresets.Water));
        return depths.FirstOrDefault();
    }
}
