using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A run without physics: along the ground at a varying speed, over gaps and deep pools in arcs, to a stop at a mileage.</summary>
/// <param name="gravity">Below 0.</param>
sealed class RivalDrive(EndlessRoute route, float gravity, Random random)
{
    const float Step = Clock.DefaultFixedStep;

    /// <summary>Metres a second, and their change in a second.</summary>
    const float SlowestPace = 8, FastestPace = 12, Crawl = 0.3f, Braking = 3;

    /// <summary>Metres: between two heights that are looked up, the deepest hollow that is driven through, and the room below the belly.</summary>
    const float Grain = 0.25f, DeepestFord = 1.2f, Clearance = 0.3f;

    /// <summary>An arc's height for each metre of its length, and at most.</summary>
    const float ArcShare = 0.15f, HighestArc = 2.5f;

    const float SteepestLean = 40;

    readonly float pace = float.Lerp(SlowestPace, FastestPace, random.NextSingle()), mood = random.NextSingle() * MathF.Tau;
    readonly float acceleration = float.Lerp(3, 7, random.NextSingle());
    float[] heights = [], limits = [];
    float speed, rise;

    /// <summary>The rival's place: the point on the ground between its wheels.</summary>
    public required Vector2 Position { get; set; }

    public required float Wheelbase { get; init; }

    /// <summary>How high the rival reaches above <see cref="Position"/>.</summary>
    public required float Height { get; init; }

    /// <summary>Where the cockpit lies, from <see cref="Position"/>.</summary>
    public required Vector2 Cockpit { get; init; }

    /// <summary>Where the cockpit comes to rest.</summary>
    public required float Mileage { get; init; }

    /// <summary>Degrees.</summary>
    public float Lean { get; private set; }

    /// <summary>Whether the boosters burn, as they do on the way up.</summary>
    public bool IsBoosting => rise > 1;

    float WayLeft => Mileage - Position.X - Angle.Rotate(Cockpit, Lean).X;

    /// <summary>Moves on by a physics step for each that is taken, until it has stood for a while.</summary>
    public IEnumerable<float> Steps()
    {
        const float Settling = 2.5f;
        limits = LayLimits();
        heights = LayHeights();
        for (float time = 0, standing = 0; standing < Settling; time += Step)
        {
            if (standing > 0 || WayLeft <= 0) standing += Step;
            var wish = pace * (1 + 0.2f * MathF.Sin(0.45f * time + mood) + 0.1f * MathF.Sin(1.3f * time)) * (1 - Lean / (2 * SteepestLean));
            speed = standing > 0 ? 0 : Math.Min(speed + Math.Clamp(wish - speed, -Braking * Step, acceleration * Step),
                Crawl + MathF.Sqrt(2 * Braking * WayLeft));
            // While it settles the cockpit keeps its place.
            Move(Position.X + (standing > 0 ? WayLeft : speed * Step));
            yield return time;
        }
    }

    void Move(float x)
    {
        const float LeaningOnGround = 12, LeaningInAir = 1.5f, SteepestLaunch = 0.5f;
        var (back, front) = (HeightAt(x - Wheelbase / 2), HeightAt(x + Wheelbase / 2));
        var ground = Math.Max((back + front) / 2, HeightAt(x) - Clearance);
        var y = Position.Y + (rise += gravity * Step) * Step;
        if (limits[(int)PlaceOf(x)] is var limit && y > limit)
        {
            rise = Math.Min(rise, 0);
            y = limit;
        }
        var isOnGround = y <= ground;
        if (isOnGround)
        {
            rise = Math.Clamp((ground - Position.Y) / Step, -speed, speed * SteepestLaunch);
            y = ground;
        }
        var slope = Math.Clamp(Angle.Of(new(Wheelbase, front - back)), -SteepestLean, SteepestLean);
        Lean += (slope - Lean) * (isOnGround || y < ground + Clearance ? LeaningOnGround : LeaningInAir) * Step;
        Position = new(x, y);
    }

    float HeightAt(float x)
    {
        var place = PlaceOf(x);
        return float.Lerp(heights[(int)place], heights[(int)place + 1], place % 1);
    }

    float PlaceOf(float x) => Math.Clamp(x / Grain, 0, heights.Length - 2);

    /// <summary>How high it may fly: it ducks before a ceiling, and rises again behind it.</summary>
    float[] LayLimits()
    {
        const float Beyond = 12, Headroom = 0.3f, Ducking = 0.4f * Grain;
        var count = (int)((Math.Max(Mileage, 0) + Beyond) / Grain);
        var half = Wheelbase / 2 + 1;
        var line = new float[count];
        for (var i = 0; i < count; i++)
        {
            var x = i * Grain;
            line[i] = Math.Min(route.CeilingAt(x), Math.Min(route.CeilingAt(x - half), route.CeilingAt(x + half))) - Height - Headroom;
            if (i > 0) line[i] = Math.Min(line[i], line[i - 1] + Ducking);
        }
        for (var i = count - 2; i >= 0; i--) line[i] = Math.Min(line[i], line[i + 1] + Ducking);
        return line;
    }

    /// <summary>The heights of the way, from its start on. A run that ends over a gap ends in it.</summary>
    float[] LayHeights()
    {
        const float Unnoticed = 0.05f;
        var places = Enumerable.Range(0, limits.Length).Select(index => index * Grain).ToArray();
        var line = Array.ConvertAll(places, route.GroundAt);
        var road = Array.ConvertAll(places, route.RoadAt);
        for (int from = 0, to; from < line.Length; from = to + 1)
        {
            var deepest = 0f;
            for (to = from; to < line.Length && road[to] - line[to] > Unnoticed; to++) deepest = Math.Max(deepest, road[to] - line[to]);
            if (deepest <= DeepestFord || to * Grain > Mileage - Cockpit.X) continue;
            var height = Math.Min((to - from) * Grain * ArcShare, HighestArc);
            for (var i = from; i < to; i++)
                line[i] = road[i] + Math.Clamp(limits[i] - road[i], 0, height * MathF.Sin(MathF.PI * (i - from + 0.5f) / (to - from)));
        }
        // The start platform's deck and ramp.
        for (var i = 0; places[i] < StartObstacle.Right; i++) line[i] *= places[i] / StartObstacle.Right;
        return line;
    }
}
