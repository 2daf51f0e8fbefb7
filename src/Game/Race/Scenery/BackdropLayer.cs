using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A picture of far country that repeats sideways and goes on below in the colours of its lower end.</summary>
/// <param name="hiddenBetween">The height below which it can't be seen between two places.</param>
sealed class BackdropLayer(Sprite sprite, Func<float, float, float> hiddenBetween) : Renderer
{
    /// <summary>Units above the picture's lower end, where its upper end, which repeats below, doesn't bleed in yet.</summary>
    const float LastRow = 4;

    public Sprite Sprite => sprite;

    Bounds view;
    Vector2 corner, size;
    float scale;
    bool liesOnPixels;

    public override Bounds WorldBounds => view;

    /// <param name="way">How far the picture has moved, in metres at its own size.</param>
    public void Follow(Bounds newView, Vector2 way)
    {
        view = newView;
        scale = MathF.Max(view.Height / sprite.Size.Y, view.Width / sprite.Size.X);
        size = sprite.Size * scale;
        corner = view.Center - size / 2 - way * Sprite.UnitsPerMetre * scale;
        liesOnPixels = false;
    }

    /// <summary>Stands still behind all others, without an end in view.</summary>
    /// <param name="aside">How far the view looks past its middle, in metres at its own size.</param>
    public void Fill(Bounds newView, float aside)
    {
        Follow(newView, default);
        var hidden = MathF.Max(0, (size.X - view.Width) / 2);
        corner.X -= Math.Clamp(aside * Sprite.UnitsPerMetre * scale, -hidden, hidden);
        liesOnPixels = TryLayOnPixels(aside);
    }

    /// <summary>The height below which nothing behind it can be seen between two places.</summary>
    public float HidesBetween(float left, float right)
    {
        var columns = sprite.SolidLine.Length;
        var hidden = hiddenBetween(left, right);
        if (columns == 0) return hidden;
        var column = size.X / columns;
        var solid = 1f;
        for (var i = (int)MathF.Floor((left - corner.X) / column); corner.X + i * column < right; i++)
            solid = MathF.Min(solid, sprite.SolidLine[(i % columns + columns) % columns]);
        return solid * sprite.Size.Y > LastRow ? MathF.Max(hidden, corner.Y + solid * size.Y) : hidden;
    }

    public override void Draw(DrawList list, in DrawState place)
    {
        var columns = sprite.Skyline.Length;
        if (columns == 0) return;

        var column = size.X / columns;
        var state = place with { Texture = sprite.Texture, IsUnfiltered = liesOnPixels };
        for (var i = (int)MathF.Floor((view.Min.X - corner.X) / column); corner.X + i * column < view.Max.X; i++)
        {
            var inPicture = (i % columns + columns) % columns;
            var top = corner.Y + sprite.Skyline[inPicture] * size.Y;
            var (left, right) = (corner.X + i * column, corner.X + (i + 1) * column);
            var bottom = MathF.Max(view.Min.Y, hiddenBetween(left, right));
            if (top <= bottom) continue;

            var foot = MathF.Max(bottom, corner.Y + LastRow * scale);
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

    /// <summary>A picture that stands still and was drawn for this screen needs no filter, unless the view is turned.</summary>
    bool TryLayOnPixels(float aside)
    {
        var screen = App.Screen.Size;
        var drawn = new Vector2(sprite.Texture!.Width, sprite.Texture.Height);
        var pixel = view.Size / screen;
        if (Vector2.Distance(size / pixel, drawn) > 1) return false;
        size = drawn * pixel;
        var place = Vector2.Truncate((screen - drawn) / 2);
        place.X -= Math.Clamp(MathF.Round(aside * Sprite.UnitsPerMetre * drawn.X / sprite.Size.X), place.X, -place.X);
        corner = view.Min + place * pixel;
        return true;
    }

    Vertex At(float x, float y, float textureX, float textureY) =>
        new(new(x, y), sprite.ToTexture(new(textureX, 1 - textureY)), Vertex.Pack(Color), default);
}
