using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A picture of far country that repeats sideways and goes on below in the colours of its lower end.</summary>
sealed class BackdropLayer(Sprite sprite) : Renderer
{
    /// <summary>Units above the picture's lower end, where its upper end, which repeats below, doesn't bleed in yet.</summary>
    const float LastRow = 4;

    public Sprite Sprite => sprite;

    Bounds view;
    float ground;
    Vector2 way;

    public override Bounds WorldBounds => view;

    /// <param name="newGround">Below this height nothing shows.</param>
    /// <param name="newWay">How far the picture has moved, in metres at its own size.</param>
    public void Follow(Bounds newView, float newGround, Vector2 newWay) => (view, ground, way) = (newView, newGround, newWay);

    public override void Draw(DrawList list, in DrawState place)
    {
        var columns = sprite.Skyline.Length;
        if (columns == 0) return;

        var scale = MathF.Max(view.Height / sprite.Size.Y, view.Width / sprite.Size.X);
        var size = sprite.Size * scale;
        var corner = view.Center - size / 2 - way * Sprite.UnitsPerMetre * scale;
        var column = size.X / columns;
        var bottom = MathF.Max(view.Min.Y, ground);
        var foot = MathF.Max(bottom, corner.Y + LastRow * scale);
        var state = place with { Texture = sprite.Texture };
        for (var i = (int)MathF.Floor((view.Min.X - corner.X) / column); corner.X + i * column < view.Max.X; i++)
        {
            var inPicture = (i % columns + columns) % columns;
            var top = corner.Y + sprite.Skyline[inPicture] * size.Y;
            if (top <= bottom) continue;

            var (left, right) = (corner.X + i * column, corner.X + (i + 1) * column);
            var (textureLeft, textureRight) = ((float)inPicture / columns, (inPicture + 1f) / columns);
            var (textureTop, textureBottom) = (1 - sprite.Skyline[inPicture], 1 - (foot - corner.Y) / size.Y);
            Strip(top, foot, textureTop);
            if (foot > bottom) Strip(foot, bottom, textureBottom);

            void Strip(float upper, float lower, float textureUpper)
            {
                var quad = list.Quads(state);
                quad[0] = At(left, upper, textureLeft, textureUpper);
                quad[1] = At(right, upper, textureRight, textureUpper);
                quad[2] = At(right, lower, textureRight, textureBottom);
                quad[3] = At(left, lower, textureLeft, textureBottom);
            }
        }
    }

    Vertex At(float x, float y, float textureX, float textureY) =>
        new(new(x, y), sprite.ToTexture(new(textureX, 1 - textureY)), Vertex.Pack(Color), default);
}
