using System.Diagnostics;
using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>How well a rover holds together, left alone at the start and then driven hard.</summary>
/// <param name="Sway">Metres over which its most restless part moves in a second, when it has had ten to settle.</param>
/// <param name="SwaySpeed">Metres a second that a part reaches meanwhile.</param>
/// <param name="Strained">Seconds of the race in which some link was bent or open.</param>
/// <param name="FrameTime">Milliseconds that a middling frame of the race took.</param>
public sealed record Soundness(float Sway, float SwaySpeed, float Strained, double FrameTime)
{
    const float Settling = 10, MostBend = 10, MostGap = 0.1f;

    public bool IsRestless => Sway > 0.03f && SwaySpeed > 0.2f;

    public bool IsBent => Strained > 0.5f;

    public static Soundness Of(TestRace race, float seconds = 20)
    {
        var angles = race.Parts.SelectMany(part => part.NearElements.Keys).ToDictionary(link => link, AngleOf);
        var (sway, speed) = WatchAtRest(race.Hold(RaceInput.None, Settling));

        var strained = 0f;
        var frames = new List<double>();
        for (var time = 0f; time < seconds && race.End is null; time += HeadlessHost.FrameTime)
        {
            var start = Stopwatch.GetTimestamp();
            race.Hold(time % 6 < 4 ? RaceInput.Gas : RaceInput.Gas | RaceInput.Boost | RaceInput.Nitro, HeadlessHost.FrameTime);
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (race.Rover.GetRoverPhysicsModel.Any(part => part.NearElements.Keys.Any(IsStrained))) strained += HeadlessHost.FrameTime;
        }
        return new(sway, speed, strained, frames.Order().ElementAtOrDefault(frames.Count / 2));

        bool IsStrained(Joint link) => MathF.Abs(Angle.Between(angles[link], AngleOf(link))) > MostBend
            || Vector2.Distance(link.Object.LocalToWorld(link.Anchor), link.ConnectedBody!.Object.LocalToWorld(link.ConnectedAnchor)) > MostGap;
    }

    public override string ToString() => FormattableString.Invariant(
        $"sways {Sway * 100,5:0.0} cm at {SwaySpeed,4:0.00} m/s, strained for {Strained,4:0.0} s, {FrameTime:0.00} ms a frame");

    static (float Sway, float Speed) WatchAtRest(TestRace race)
    {
        var bodies = race.Rover.GetRoverPhysicsModel.Select(part => part.PartRigidbody2D).ToArray();
        var ranges = Array.ConvertAll(bodies, body => (Min: body.Position, Max: body.Position));
        var speed = 0f;
        for (var frame = 0; frame < Clock.FramesPerSecond; frame++)
        {
            race.Hold(RaceInput.None, HeadlessHost.FrameTime);
            foreach (var (i, body) in bodies.Index())
            {
                ranges[i] = (Vector2.Min(ranges[i].Min, body.Position), Vector2.Max(ranges[i].Max, body.Position));
                speed = MathF.Max(speed, body.Velocity.Length());
            }
        }
        return (ranges.Select(range => Vector2.Distance(range.Min, range.Max)).DefaultIfEmpty().Max(), speed);
    }

    static float AngleOf(Joint link) => Angle.Between(link.Body!.Rotation, link.ConnectedBody!.Rotation);
}
