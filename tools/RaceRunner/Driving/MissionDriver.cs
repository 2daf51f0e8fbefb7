using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>Follows a plan with the keys as somebody with a little practice would: not at once, and not always right.</summary>
/// <param name="plan">From left to right. Before the first order he drives as fast as he can keep the nose down.</param>
public sealed class MissionDriver(IReadOnlyList<Order> plan, int seed) : Component, IUpdate
{
    /// <summary>Kilometres an hour.</summary>
    const float Standing = 4, TooFast = 2;

    const float KilometresAnHour = 3.6f;

    readonly Random random = new(seed);
    readonly List<RayHit> hits = [];
    Order order = new(float.MinValue);
    int taken;
    bool isStopping;
    float time, next, waitUntil, reverseUntil, slowSince;

    /// <summary>The plan of somebody who does nothing but hold the throttle.</summary>
    public static Order[] ThrottleAlone => [new(float.MinValue) { Pedals = RaceInput.Gas }];

    /// <summary>Before whatever reads the keys.</summary>
    public override int Order => int.MinValue;

    public RaceInput Input { get; private set; }

    /// <summary>Whether he stands or backs up because the plan says so.</summary>
    public bool IsWaiting => time < waitUntil + order.Back;

    static RoverBlackBox Rover => RoverBlackBox.Instance!;

    public void Update()
    {
        if ((time += App.Time.Delta) >= next) Decide();
        // In each frame, as a window lets go of keys that no finger holds.
        TestRace.Press(Input);
    }

    void Decide()
    {
        next = time + 0.1f + 0.15f * random.NextSingle();
        var state = GameModeManager.Instance.State;
        // The first press begins the run, and has to be a new one.
        Input = state == GameModeState.GAME_RUNING ? Choose()
            : state == GameModeState.WAITING_RUN && Input == RaceInput.None ? RaceInput.Gas
            : RaceInput.None;
    }

    RaceInput Choose()
    {
        var speed = Rover.RealSpeedGlobal.Value;
        while (!isStopping && taken < plan.Count && Rover.CockpitPosition.Value.X >= plan[taken].From)
        {
            order = plan[taken++];
            isStopping = order.Wait > 0 || order.Back > 0 || order.Repairs;
        }
        // Whom a geyser lifts stands still all the same.
        var ahead = Rover.BlackBoxRigidbody.Velocity.X * KilometresAnHour;
        if (isStopping && ahead > Standing) return RaceInput.Brake;
        if (isStopping) Stop();
        if (IsWaiting)
        {
            slowSince = time;
            return time >= waitUntil || ahead > Standing ? RaceInput.Brake : ahead < -Standing ? RaceInput.Gas : RaceInput.None;
        }
        return (order.Pedals ?? Pedals(speed)) | (speed < order.Speed && time >= reverseUntil ? order.Extras : RaceInput.None);
    }

    /// <summary>Repairs the cargo and what is hurt most. What is left in the kits mends the cargo at the finish.</summary>
    void Stop()
    {
        isStopping = false;
        waitUntil = time + order.Wait;
        if (!order.Repairs) return;
        foreach (var package in Rover.Packages) Rover.Repair(package);
        Rover.Repair(Rover.GetRoverPhysicsModel.MinBy(part => part.HPPercent)!);
    }

    RaceInput Pedals(float speed)
    {
        const float Stuck = 2.5f, Reverse = 1.5f, MetresAheadPerSpeed = 0.15f, SecondsAhead = 0.15f;
        if (speed > Standing) slowSince = time;
        if (time - slowSince > Stuck) reverseUntil = slowSince = time + Reverse;
        if (time < reverseUntil) return RaceInput.Brake;

        var cockpit = Rover.BlackBoxRigidbody;
        var ahead = cockpit.Position + new Vector2(Math.Max(speed, 0) * MetresAheadPerSpeed, 0);
        var wanted = order.Tilt ?? MathF.Max(SlopeBelow(cockpit.Position), SlopeBelow(ahead));

        // The throttle lifts the nose and the brake lowers it, on the ground as in the air.
        var lift = Angle.Between(wanted, Rover.Tilt.Value) + cockpit.AngularVelocity * SecondsAhead;
        if (lift > 30) return RaceInput.Brake;
        if (lift > 16) return RaceInput.None;
        if (lift < -25) return RaceInput.Gas;
        return speed > order.Speed + TooFast ? RaceInput.Brake : speed > order.Speed ? RaceInput.None : RaceInput.Gas;
    }

    float SlopeBelow(Vector2 place)
    {
        var wheel = new Vector2(2, 0);
        return Angle.Of(new(wheel.X * 2, GroundBelow(place + wheel) - GroundBelow(place - wheel)));
    }

    /// <summary>An island or a ford's floor where there is one, and else the road, which leads across what is deep.</summary>
    float GroundBelow(Vector2 place)
    {
        const float DeepestFord = 2;
        var road = TrackController.Instance.TrackObjectsController!.Plan.Road.HeightAt(place.X);
        if (place.Y < road) return road;
        App.Physics.RayCast(place, -Vector2.UnitY, hits, place.Y - road + DeepestFord, TrackController.TerrainMaskLayer);
        return hits is [{ Normal.Y: > 0 } hit, ..] ? hit.Point.Y : road;
    }
}
