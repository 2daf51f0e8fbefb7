using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A track file laid out and checked, from which missions and chunks are built. Making it touches no scene.</summary>
public sealed class TrackPlan
{
    /// <summary>The height at which every track begins, and chunks end: below the start platform's deck.</summary>
    public const float GroundLevel = -0.6f;

    /// <summary>Where the first stretch of a mission begins.</summary>
    public const float LevelStart = 14;

    /// <summary>Metres of level ground that may be left between the last stretch and the finish.</summary>
    const float ShortestApproach = 6, LongestApproach = 30;

    /// <summary>Metres of level ground at an end that meets a neighbour.</summary>
    const float ShortestJoint = 4;

    readonly bool hasStart;
    readonly float? finish;
    readonly GroundPicture picture;
    readonly TrackSpan[] spans;

    TrackPlan(TrackFile file, Planet planet, bool hasStart, float? finish)
    {
        File = file;
        this.hasStart = hasStart;
        this.finish = finish;
        var line = hasStart ? BeginBehindStart() : new(new(0, GroundLevel));
        var joints = new List<Vector2> { line.End };
        CheckEach((stretch, _) =>
        {
            stretch.Shape(line);
            joints.Add(line.End);
        });
        Length = finish ?? line.End.X;
        CheckEnds(line.End);
        if (finish is not null) RunOut(line);

        var (left, right) = (hasStart ? Surface.Margin : 0, finish is null ? 0 : Surface.Margin);
        Surface = new(line.Corners, left, right);
        Road = new(line.Road, left, right);
        spans = [.. joints.Zip(joints.Skip(1), (start, end) => new TrackSpan(start, end, Surface, Road))];
        CheckEach((stretch, index) => CheckThings(stretch, spans[index]));
        picture = new(planet, Surface, Patches());
    }

    public TrackFile File { get; }

    /// <summary>The metres up to the finish, or to where the next chunk begins.</summary>
    public float Length { get; }

    public Surface Surface { get; }

    /// <summary>The ground, but straight across gaps and pools.</summary>
    public Surface Road { get; }

    /// <summary>The undersides of the track's ceilings.</summary>
    public IReadOnlyList<Surface> Ceilings => field ??=
        [.. File.Stretches.Zip(spans).SelectMany(laid => laid.First.Things.OfType<CeilingThing>().Select(thing => thing.Underside(laid.Second)))];

    /// <summary>What follows the start track of an endless mission; other tracks have none.</summary>
    public ChunkLibrary? Library { get; private init; }

    public Template Template => field ??= new(File.Name, Build);

    /// <summary>Plans a track with the start platform and a finish.</summary>
    public static TrackPlan ForMission(TrackFile file, Planet planet, float length) => new(file, planet, hasStart: true, length);

    /// <summary>Plans the start of an endless track, with the start platform. It ends where the first chunk begins.</summary>
    public static TrackPlan ForEndless(TrackFile file, Planet planet, ChunkLibrary library)
    {
        var plan = new TrackPlan(file, planet, hasStart: true, finish: null) { Library = library };
        // The numbers of the pickups belong to the chunks.
        plan.CheckEach((stretch, _) => TrackMistake.Unless(
            !stretch.Things.Any(thing => thing is CoinsThing or CrateThing), "coins and crates can't lie on a start track"));
        return plan;
    }

    /// <summary>Begins at 0, and meets a neighbour at both ends.</summary>
    public static TrackPlan ForChunk(TrackFile file, Planet planet) => new(file, planet, hasStart: false, finish: null);

    /// <summary>Begins the line with a rise behind the start, so that nobody rolls back beyond it.</summary>
    static TrackLine BeginBehindStart()
    {
        const float Foot = -10.9f, Height = 2.6f, Lean = 0.4f, Top = 18.7f, TopRise = 1;
        var line = new TrackLine(new(Foot - Lean - Top, GroundLevel + Height + TopRise));
        line.Straight(Top, -TopRise);
        line.Straight(Lean, -Height);
        line.Straight(LevelStart - Foot);
        return line;
    }

    static void CheckThings(Stretch stretch, TrackSpan span)
    {
        const float Rounding = 0.01f;
        foreach (var thing in stretch.Things)
        {
            TrackMistake.Unless(thing.At >= 0 && thing.At <= span.Length + Rounding,
                $"nothing can stand at {thing.At} m of {span.Length:0.##} m");
            thing.Check(span);
        }
    }

    /// <summary>Ends in a slope that stops whoever comes too fast.</summary>
    void RunOut(TrackLine line)
    {
        const float Level = 14, Climb = 50, Rise = 27;
        line.Straight(Length + Level - line.End.X);
        line.Slope(Climb, Rise);
    }

    void CheckEach(Action<Stretch, int> check)
    {
        foreach (var (index, stretch) in File.Stretches.Index())
        {
            try { check(stretch, index); }
            catch (TrackMistake mistake) { throw TrackFile.Mistake(File.Name, index, mistake.Message); }
        }
    }

    void CheckEnds(Vector2 end)
    {
        const float Unnoticed = 0.005f;
        if (File.Idea.Length == 0 || File.Stretches.Length == 0) throw TrackFile.Mistake(File.Name, null, "it needs an idea and stretches");
        var last = File.Stretches.Length - 1;
        var joint = $"it meets a neighbour, so it must be level for {ShortestJoint} m";
        Needs(hasStart || IsJoint(0), 0, joint);
        if (finish is null)
        {
            Needs(IsJoint(last), last, joint);
            Needs(MathF.Abs(end.Y - GroundLevel) < Unnoticed, last, $"it ends {end.Y - GroundLevel:0.###} m above where the track began");
        }
        else Needs(Length - end.X is >= ShortestApproach and <= LongestApproach, last,
            $"it ends at {end.X:0.#} m, not between {Length - LongestApproach} and {Length - ShortestApproach} m as the finish needs");

        bool IsJoint(int index) => File.Stretches[index] is LevelStretch { Length: >= ShortestJoint };

        void Needs(bool holds, int index, string message)
        {
            if (!holds) throw TrackFile.Mistake(File.Name, index, message);
        }
    }

    List<Patch> Patches()
    {
        var patches = new List<Patch>();
        foreach (var (stretch, span) in File.Stretches.Zip(spans))
        {
            if (stretch.Patch is not { } material) continue;
            if (patches is [.., var last] && last.Material == material && last.To == span.Start.X) patches[^1] = last with { To = span.End.X };
            else patches.Add(new(material, span.Start.X, span.End.X));
        }
        return patches;
    }

    void Build(SceneObject root)
    {
        var ground = new SceneObject("Ground", root).Add(new Ground(picture));
        if (hasStart) ground.AddStart();
        foreach (var (stretch, span) in File.Stretches.Zip(spans))
        {
            var site = new TrackSite(span, ground);
            stretch.Build(site);
            foreach (var thing in stretch.Things) thing.Build(site);
        }
        var gate = finish is null ? null : ground.AddFinish(Length);
        // What grows at the end of the chunk before needs its room.
        if (!hasStart) ground.Reserve(0, ShortestJoint / 2);
        ground.Decorate(seed: File.Name.Aggregate(17, (seed, letter) => seed * 31 + letter));

        var things = ground.Things.OrderBy(thing => thing.Left).ToList();
        root.Add(new TrackObjectsController(this) { Finish = gate }).Bake(
            [.. things.Select(thing => thing.Object)], [.. things.Select(thing => thing.Left)],
            [.. root.GetAllBelow<CurrencyLootObst>(includeInactive: true).Where(loot => loot is not HalloweenCandyLootObst)],
            root.GetAllBelow<EnergyLootObst>(includeInactive: true), Length);
    }
}
