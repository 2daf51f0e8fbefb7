using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What a broken part bursts into: pieces of its own pictures.</summary>
static class Shards
{
    /// <summary>Kilograms.</summary>
    const float Mass = 1;

    /// <summary>Newton seconds.</summary>
    const float Push = 3;

    /// <summary>Metres that a piece is long, more or less, and by which the breaks miss a straight line.</summary>
    const float Length = 0.6f, Jag = 0.12f;

    /// <summary>Seconds for which the pieces fly free of the rover, or its other parts would wear them down at once.</summary>
    const double Respite = 0.5;

    /// <summary>Lets all that is drawn on one of a part's bodies fly in pieces; wheels and the like roll away whole.</summary>
    public static List<Collider> Scatter(RoverPhysicsElement part, string body = PartBlueprint.MainBody)
    {
        var pieces = new List<Collider>();
        foreach (var (name, picture) in part.Figure.Pictures)
        {
            if (part.Blueprint.Pictures[name].On != body || !picture.IsRunning) continue;
            Break(part, picture, pieces);
            picture.Enabled = false;
        }
        return pieces;
    }

    /// <summary>Throws a piece of a part, which has its shape and its picture already.</summary>
    public static void Release(RoverPhysicsElement part, SceneObject piece, Vector2 direction)
    {
        piece.Layer = LayerPresets.TransparentFX;
        piece.Add(new Body { Mass = Mass, Velocity = part.PartRigidbody2D.VelocityAt(piece.Position) }).AddImpulse(Push * direction);
        piece.Add(new BrokenPartDestroyer()).StartRoutine(BecomeSolid(piece));
    }

    /// <summary>Only outside the rover: a piece that has flown through the cockpit's floor must not hit the pilot from within.</summary>
    static IEnumerator<Wait> BecomeSolid(SceneObject piece)
    {
        const double Pause = 0.1;
        var shape = piece.Get<Collider>()!;
        var around = new List<Collider>();
        yield return Wait.Seconds(Respite - Pause);
        do
        {
            yield return Wait.Seconds(Pause);
            App.Physics.FindInside(shape.Bounds, around, LayerMask.Of(LayerPresets.RoverPhysicParts, LayerPresets.Hero));
        }
        while (around.Count > 0);
        piece.Layer = LayerPresets.BrokenRoverPhysicParts;
    }

    static void Break(RoverPhysicsElement part, SpriteRenderer picture, List<Collider> shards)
    {
        var size = picture.Size!.Value;
        var covered = picture.Sprite!.Covered;
        var pieces = covered.Size * size / Length;
        var (columns, rows) = ((int)MathF.Max(MathF.Round(pieces.X), 1), (int)MathF.Max(MathF.Round(pieces.Y), 1));
        var corners = new Vector2[columns + 1, rows + 1];
        for (var column = 0; column <= columns; column++)
            for (var row = 0; row <= rows; row++)
            {
                var miss = new Vector2(column % columns == 0 ? 0 : Chance(), row % rows == 0 ? 0 : Chance()) * Jag / size;
                corners[column, row] = covered.Min + covered.Size * new Vector2((float)column / columns, (float)row / rows) + miss;
            }
        for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
                if (Throw(part, picture, [corners[column, row], corners[column + 1, row], corners[column + 1, row + 1], corners[column, row + 1]])
                    is { } shard) shards.Add(shard);
    }

    /// <param name="corners">Shares of the picture.</param>
    static PolygonCollider? Throw(RoverPhysicsElement part, SpriteRenderer picture, Vector2[] corners)
    {
        var middle = corners.Aggregate((a, b) => a + b) / corners.Length;
        var place = picture.Object.LocalToWorld((middle - picture.Sprite!.Pivot) * picture.Size!.Value);
        var way = place - part.Object.Position;
        if (way == Vector2.Zero || IsUnderground(part.Object.Position, way)) return null;

        Vector2[] outline = [.. corners.Select(corner => (corner - middle) * picture.Size!.Value)];
        var piece = new SceneObject("Shard", part.Object) { Position = place, Rotation = picture.Object.Rotation };
        var collider = piece.Add(new PolygonCollider { Points = outline });
        piece.Add(new MeshRenderer { Sprite = picture.Sprite, SortingLayer = DrawOrder.Rover, SortingOrder = picture.SortingOrder })
            .SetShape(outline, corners, [0, 1, 2, 0, 2, 3]);
        Release(part, piece, Vector2.Normalize(way));
        return collider;
    }

    /// <summary>Cells may reach into the ground where a part itself doesn't.</summary>
    static bool IsUnderground(Vector2 from, Vector2 way)
    {
        var hits = new List<RayHit>();
        App.Physics.RayCast(from, way, hits, way.Length(), TouchingLayers.Ground);
        return hits.Exists(hit => !hit.Collider.IsTrigger);
    }

    static float Chance() => App.Random.NextSingle() * 2 - 1;
}
