namespace Dunetrekka.Game;

/// <summary>The shape of a week's track, without building it.</summary>
public sealed class EndlessRoute
{
    readonly List<(float Left, TrackPlan Plan)> pieces;

    /// <param name="length">Metres that it reaches at least.</param>
    public EndlessRoute(TrackPlan start, int seed, float length)
    {
        pieces = [(0, start)];
        var order = new ChunkOrder(ChunkLibrary.Difficulties, start.Library!.Groups, seed);
        for (var right = start.Length; right < length; right += pieces[^1].Plan.Length) pieces.Add((right -= ChunkOrder.Overlap, order.Next()));
    }

    /// <summary>The height of the ground, but straight across gaps and pools.</summary>
    public float RoadAt(float x)
    {
        var (left, plan) = PieceAt(x);
        return plan.Road.HeightAt(x - left);
    }

    public float GroundAt(float x)
    {
        var (left, plan) = PieceAt(x);
        return plan.Surface.HeightAt(x - left);
    }

    /// <summary>The height of the ceiling over a place; infinite under the open sky.</summary>
    public float CeilingAt(float x)
    {
        var (left, plan) = PieceAt(x);
        var place = x - left;
        var lowest = float.PositiveInfinity;
        foreach (var ceiling in plan.Ceilings)
            if (place >= ceiling.Points[0].X && place <= ceiling.Points[^1].X) lowest = Math.Min(lowest, ceiling.HeightAt(place));
        return lowest;
    }

    (float Left, TrackPlan Plan) PieceAt(float x)
    {
        var index = pieces.Count - 1;
        while (index > 0 && pieces[index].Left > x) index--;
        return pieces[index];
    }
}
