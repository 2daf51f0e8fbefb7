using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The height line of a track, put together from stretches that are typical of its planet.</summary>
public sealed class TrackLine
{
    /// <summary>Metres below the start platform's deck.</summary>
    const float GroundLevel = -0.6f;

    const float LevelStart = 14, LevelFinish = 16, ShortestWay = 5, Step = 0.5f;

    readonly List<Vector2> heights = [];
    readonly List<float> crests = [];
    readonly Random random;
    readonly float size;

    /// <param name="length">Metres from the start to the finish.</param>
    /// <param name="steepnessAt">The rise of a metre on the steepest slopes, by the share of the way.</param>
    /// <param name="size">How much longer than ordinary the hills are.</param>
    public TrackLine(int seed, float length, string planet, Func<float, float> steepnessAt, float size = 1)
    {
        random = new(seed);
        this.size = size;
        AddWall();
        Level(LevelStart);
        Action<float>[] stretches = planet switch
        {
            "sand" => [Dune, Dune, Jump, Hill, Ledge],
            "ice" => [Plateau, Ledge, Jump, Bowl, Humps],
            "cave" => [Terraces, Bowl, Bumps, Ledge, Hill],
            "acid" => [Humps, Jump, Bowl, Dune, Terraces],
            "xmas" => [Hill, Plateau, Jump, Humps],
            "halloween" => [Humps, Ledge, Bowl, Bumps, Jump],
            _ => [Hill, Humps, Plateau, Jump, Bumps],
        };
        for (var last = -1; ;)
        {
            var next = random.Next(stretches.Length);
            if (next == last) continue;
            last = next;
            var (start, crestsBefore) = (heights.Count, crests.Count);
            stretches[next](steepnessAt(End.X / length) * Between(0.8f, 1));
            if (End.X < length - LevelFinish) continue;
            heights.RemoveRange(start, heights.Count - start);
            crests.RemoveRange(crestsBefore, crests.Count - crestsBefore);
            break;
        }
        Finish(length);
    }

    /// <summary>The ground's corners from left to right.</summary>
    public Vector2[] Heights => [.. heights];

    /// <summary>Where the ground is highest round about.</summary>
    public IReadOnlyList<float> Crests => crests;

    Vector2 End => heights[^1];

    /// <summary>Nobody rolls back beyond the start.</summary>
    void AddWall()
    {
        const float Left = -30, Foot = -10.9f, Height = 2.6f;
        heights.AddRange([new(Left, GroundLevel + Height * 1.4f), new(Foot - 0.4f, GroundLevel + Height), new(Foot, GroundLevel)]);
        Level(-Foot);
    }

    /// <summary>Leads to the finish, and ends in a slope that stops whoever comes too fast.</summary>
    void Finish(float length)
    {
        const float RunOut = 14, Rise = 0.7f, Beyond = 20;
        var way = length - LevelFinish - End.X;
        if (way > ShortestWay) Slope(way, Math.Clamp((GroundLevel - End.Y) / way, -0.3f, 0.3f));
        Level(length + RunOut - End.X);
        Slope(Beyond, Rise);
        Slope(Beyond, Rise * 2);
    }

    void Hill(float steepness)
    {
        Slope(WayOf(8, 13), steepness);
        Crest();
        Slope(WayOf(8, 13), -steepness - Lean);
    }

    /// <summary>Rises long and falls short.</summary>
    void Dune(float steepness)
    {
        Slope(WayOf(16, 24), steepness * 0.7f);
        Crest();
        Slope(WayOf(7, 10), -steepness * 1.15f - Lean);
    }

    void Plateau(float steepness)
    {
        Slope(WayOf(7, 10), steepness);
        Crest();
        Level(Between(5, 9));
        Slope(WayOf(8, 12), -steepness - Lean);
    }

    /// <summary>A dip, down first.</summary>
    void Bowl(float steepness)
    {
        Slope(WayOf(9, 13), -steepness);
        Slope(WayOf(9, 13), steepness * 0.95f - Lean);
        Crest();
        Level(3);
    }

    void Terraces(float steepness)
    {
        for (var i = 0; i < 3; i++)
        {
            Slope(Between(3.5f, 5), steepness);
            Level(Between(2.5f, 4));
        }
        Crest();
        Slope(WayOf(12, 16), -steepness - Lean);
    }

    /// <summary>Short hills in a row, which throw up whoever is too fast.</summary>
    void Humps(float steepness)
    {
        for (var i = 0; i < 3; i++)
        {
            Slope(Between(4.5f, 6.5f), steepness * 0.9f);
            if (i == 1) Crest();
            Slope(Between(4.5f, 6.5f), -steepness * 0.9f - Lean);
        }
        Level(3);
    }

    void Bumps(float steepness)
    {
        Level(2);
        for (var i = random.Next(3, 6); i > 0; i--)
        {
            var way = Between(2.2f, 3.2f);
            Slope(way, steepness * 0.75f);
            Slope(way, -steepness * 0.75f);
        }
        Crest();
        Level(3);
    }

    /// <summary>Rises to an edge and falls off.</summary>
    void Ledge(float steepness)
    {
        Slope(WayOf(8, 11), steepness);
        Crest();
        Level(Between(3, 5));
        Drop(steepness * 3);
        Level(Between(5, 7));
        Slope(WayOf(7, 10), -steepness * 0.6f - Lean);
    }

    /// <summary>A ramp to take off from, with a slope to land on.</summary>
    void Jump(float steepness)
    {
        var (way, start) = (WayOf(9, 12), End);
        var rise = way * steepness * 2 / MathF.PI;
        var steps = (int)(way / Step);
        for (var i = 1; i <= steps; i++)
        {
            var share = (float)i / steps;
            heights.Add(start + new Vector2(way * share, rise * (1 - MathF.Cos(share * MathF.PI / 2))));
        }
        Crest();
        Drop(steepness * 2.6f);
        Slope(WayOf(12, 17), -steepness * 0.8f - Lean);
    }

    /// <summary>Leads back to the height of the start, little by little.</summary>
    float Lean => Math.Clamp((End.Y - GroundLevel) * 0.02f, -0.15f, 0.15f);

    void Crest() => crests.Add(End.X);

    void Drop(float depth) => heights.Add(End + new Vector2(depth * 0.5f, -depth));

    void Level(float way) => heights.Add(End + new Vector2(way, 0));

    /// <summary>Begins and ends level.</summary>
    /// <param name="steepness">In the middle; below 0 it goes down.</param>
    void Slope(float way, float steepness)
    {
        var (start, rise, steps) = (End, way * steepness * 2 / MathF.PI, (int)MathF.Ceiling(way / Step));
        for (var i = 1; i <= steps; i++)
        {
            var share = (float)i / steps;
            heights.Add(start + new Vector2(way * share, rise * (1 - MathF.Cos(share * MathF.PI)) / 2));
        }
    }

    float WayOf(float from, float to) => Between(from, to) * size;

    float Between(float from, float to) => float.Lerp(from, to, random.NextSingle());
}
