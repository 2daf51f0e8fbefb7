using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A picture of far country that repeats sideways and goes on below in the colours of its lower end.</summary>
sealed class BackdropLayer(Sprite sprite) : Renderer
{
    const int Columns = 64;

    /// <summary>How high the pixels of each column reach, as a share of the picture's height.</summary>
    readonly float[] tops = new float[Columns];
    Texture? measured;
    Bounds view;
    float ground;
    Vector2 way;

    public override Bounds WorldBounds => view;

    /// <param name="newGround">Below this height nothing shows.</param>
    /// <param name="newWay">How far the picture has moved, in metres at its own size.</param>
    public void Follow(Bounds newView, float newGround, Vector2 newWay) => (view, ground, way) = (newView, newGround, newWay);

    public override void Draw(DrawList list, in DrawState place)
    {
        if (measured != sprite.Texture) Measure(sprite.Texture!);

        var scale = MathF.Max(view.Height / sprite.Size.Y, view.Width / sprite.Size.X);
        var size = sprite.Size * scale;
        var corner = view.Center - size / 2 - way * Sprite.UnitsPerMetre * scale;
        var column = size.X / Columns;
        var bottom = MathF.Max(view.Min.Y, ground);
        var state = place with { Texture = sprite.Texture };
        for (var i = (int)MathF.Floor((view.Min.X - corner.X) / column); corner.X + i * column < view.Max.X; i++)
        {
            var inPicture = (i % Columns + Columns) % Columns;
            var top = corner.Y + tops[inPicture] * size.Y;
            if (top <= bottom) continue;

            var (left, right) = (corner.X + i * column, corner.X + (i + 1) * column);
            var (textureLeft, textureRight) = ((float)inPicture / Columns, (inPicture + 1f) / Columns);
            var (textureTop, textureBottom) = (1 - tops[inPicture], 1 - (bottom - corner.Y) / size.Y);
            var quad = list.Quads(state);
            quad[0] = At(left, top, textureLeft, textureTop);
            quad[1] = At(right, top, textureRight, textureTop);
            quad[2] = At(right, bottom, textureRight, textureBottom);
            quad[3] = At(left, bottom, textureLeft, textureBottom);
        }
    }

    Vertex At(float x, float y, float textureX, float textureY) =>
        new(new(x, y), sprite.ToTexture(new(textureX, 1 - textureY)), Vertex.Pack(Color), default);

    /// <summary>Finds the first pixels from above, so that the clear part over them needn't be drawn.</summary>
    void Measure(Texture texture)
    {
        const int BytesPerPixel = 4;
        measured = texture;
        Array.Clear(tops);
        var size = new Vector2(texture.Width, texture.Height);
        var (first, end) = (sprite.Area.TopLeft * size, sprite.Area.BottomRight * size);
        for (var i = 0; i < Columns; i++)
        {
            var (left, right) = ((int)float.Lerp(first.X, end.X, (float)i / Columns), (int)float.Lerp(first.X, end.X, (i + 1f) / Columns));
            for (var y = (int)first.Y; y < (int)end.Y && tops[i] == 0; y++)
                if (texture.Pixels.AsSpan((y * texture.Width + left) * BytesPerPixel, (right - left) * BytesPerPixel).ContainsAnyExcept((byte)0))
                    tops[i] = 1 - MathF.Max(y - first.Y - 1, 0) / (end.Y - first.Y);
        }
    }
}
