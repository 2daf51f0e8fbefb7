using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What a broken part bursts into: pieces of its own picture.</summary>
static class Shards
{
    /// <summary>Kilograms.</summary>
    const float Mass = 1;

    /// <summary>Newton seconds.</summary>
    const float Push = 3;

    /// <summary>The share of a piece that others touch, or it would knock against the neighbours at once.</summary>
    const float Core = 0.7f;

    /// <summary>Metres by which the breaks miss a straight line.</summary>
    const float Jag = 0.14f;

    /// <summary>Hides what stands still on a part's main body and lets its pieces fly. Wheels and the like roll away whole.</summary>
    public static void Scatter(RoverPhysicsElement part)
    {
        foreach (var (name, picture) in part.Figure.Pictures)
            if (part.Blueprint.Pictures[name].On == PartBlueprint.MainBody) picture.Enabled = false;

        var (width, height) = part.Blueprint.Cells;
        var (columns, rows) = (Math.Max(width, 2), Math.Max(height, 2));
        var corners = Break(part.Picture.Covered, new Vector2(Jag) / new Vector2(width, height), columns, rows);
        for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
                Throw(part, [corners[column, row], corners[column + 1, row], corners[column + 1, row + 1], corners[column, row + 1]]);
    }

    /// <summary>Corners of the pieces, as shares of the picture.</summary>
    static Vector2[,] Break(Bounds covered, Vector2 jag, int columns, int rows)
    {
        var corners = new Vector2[columns + 1, rows + 1];
        for (var column = 0; column <= columns; column++)
            for (var row = 0; row <= rows; row++)
            {
                var miss = new Vector2(column % columns == 0 ? 0 : Chance(), row % rows == 0 ? 0 : Chance()) * jag;
                corners[column, row] = covered.Min + covered.Size * new Vector2((float)column / columns, (float)row / rows) + miss;
            }
        return corners;

        static float Chance() => App.Random.NextSingle() * 2 - 1;
    }

    static void Throw(RoverPhysicsElement part, Vector2[] corners)
    {
        var size = new Vector2(part.Blueprint.Cells.Width, part.Blueprint.Cells.Height);
        var middle = corners.Aggregate((a, b) => a + b) / corners.Length;
        Vector2[] outline = [.. corners.Select(corner => (corner - middle) * size)];

        var piece = new SceneObject("Shard", part.Object)
        {
            LocalPosition = (middle - new Vector2(0.5f)) * size, Layer = LayerPresets.BrokenRoverPhysicParts,
        };
        piece.Add(new PolygonCollider { Points = [.. outline.Select(corner => corner * Core)] });
        var picture = piece.Add(new MeshRenderer { Sprite = part.Picture, SortingLayer = DrawOrder.Rover, SortingOrder = 100 });
        picture.SetShape(outline, corners, [0, 1, 2, 0, 2, 3]);
        var body = piece.Add(new Body { Mass = Mass, Velocity = part.PartRigidbody2D.VelocityAt(piece.Position) });
        body.AddImpulse(Push * Vector2.Normalize(piece.Position - part.Object.Position));
        piece.Add(new BrokenPartDestroyer());
    }
}
