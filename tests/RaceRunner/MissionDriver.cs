namespace Dunetrekka.RaceRunner;

/// <summary>Presses the keys as somebody with a little practice would: not at once, and not always right.</summary>
/// <param name="holdsThrottle">Does nothing but hold the throttle.</param>
public sealed class MissionDriver(int seed, bool holdsThrottle = false)
{
    readonly Random random = new(seed);
    RaceInput input = RaceInput.Gas;
    float next, reverseUntil, slowSince;

    public RaceInput Decide(MissionRace race)
    {
        if (holdsThrottle) return RaceInput.Gas;
        if (race.Time < next) return input;
        next = race.Time + 0.1f + 0.15f * random.NextSingle();
        return input = Choose(race);
    }

    RaceInput Choose(MissionRace race)
    {
        const float HalfWheelbase = 2, Steep = 10, Climbing = 25, Standing = 4, Stuck = 2.5f, Reverse = 1.5f;
        const float MetresAheadPerSpeed = 0.15f, SecondsAhead = 0.15f;
        var (rover, ground) = (race.Rover, race.Ground);
        var (cockpit, speed) = (rover.BlackBoxRigidbody, rover.RealSpeedGlobal.Value);
        var (slope, ahead) = (SlopeAt(cockpit.Position.X), SlopeAt(cockpit.Position.X + Math.Max(speed, 0) * MetresAheadPerSpeed));

        if (speed > Standing || race.Time < Stuck) slowSince = race.Time;
        if (race.Time - slowSince > Stuck) reverseUntil = slowSince = race.Time + Reverse;
        if (race.Time < reverseUntil) return RaceInput.Brake;

        // The throttle lifts the nose and the brake lowers it, on the ground as in the air.
        var lift = Angle.Between(ahead, rover.Tilt.Value) + cockpit.AngularVelocity * SecondsAhead;
        if (lift > 30) return RaceInput.Brake;
        if (lift > 16) return RaceInput.None;
        return slope > Steep && speed < Climbing ? RaceInput.Gas | RaceInput.Boost : RaceInput.Gas;

        float SlopeAt(float x) => ground.SlopeBetween(x - HalfWheelbase, x + HalfWheelbase);
    }
}
