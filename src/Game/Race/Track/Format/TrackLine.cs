using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The height line of a track, as stretches lead it on from left to right.</summary>
public sealed class TrackLine(Vector2 start)
{
    const float Step = 0.5f, SharpEdge = 0.06f;

    readonly List<Vector2> corners = [start], road = [start];

    public Vector2 End => corners[^1];

    /// <summary>The corners of the ground.</summary>
    public Vector2[] Corners => [.. corners];

    /// <summary>The corners of the ground without its hollows.</summary>
    public Vector2[] Road => [.. road];

    public void Straight(float length, float rise = 0)
    {
        TrackMistake.Unless(length > 0 || length == 0 && rise != 0, "it must lead on to the right");
        Add(End + new Vector2(length, rise));
    }

    /// <param name="isSharp">Keeps both its corners from being rounded.</param>
    public void Wall(float rise, bool isSharp)
    {
        // A corner is rounded only as far as its edges reach.
        var edge = MathF.CopySign(MathF.Min(SharpEdge, MathF.Abs(rise) / 3), rise);
        foreach (var piece in isSharp ? [edge, rise - edge * 2, edge] : new[] { rise }) Straight(0, piece);
    }

    /// <summary>Adds a slope that begins and ends level.</summary>
    public void Slope(float length, float rise) => Bend(length, share => rise * (1 - MathF.Cos(share * MathF.PI)) / 2);

    /// <param name="riseAt">By the share of the length.</param>
    public void Bend(float length, Func<float, float> riseAt)
    {
        TrackMistake.Unless(length > 0, "it must lead on to the right");
        var from = End;
        var steps = (int)MathF.Ceiling(length / Step);
        for (var i = 1; i <= steps; i++) Add(from + new Vector2(length * i / steps, riseAt((float)i / steps)));
    }

    /// <summary>Lets the ground take a way of its own, while the road goes straight to where that ends.</summary>
    public void Hollow(Action shape)
    {
        var before = road.Count;
        shape();
        road.RemoveRange(before, road.Count - before - 1);
    }

    void Add(Vector2 corner)
    {
        corners.Add(corner);
        road.Add(corner);
    }
}
