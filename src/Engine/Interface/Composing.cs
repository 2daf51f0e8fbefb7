using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// The words that windows are composed with: every Add… makes a named child of the piece it is called on and returns it.
/// Where it goes is said by <see cref="Placing"/>, or by the row, column or grid it was added to.
/// </summary>
public static class Composing
{
    /// <summary>A child with a rectangle and a component of any kind.</summary>
    public static T AddChild<T>(this Component parent, string name) where T : Component, new()
    {
        var child = new SceneObject(name, parent.Object);
        var rect = child.Add<Rect>();
        return rect as T ?? child.Add<T>();
    }

    public static Rect AddRect(this Component parent, string name) => parent.AddChild<Rect>(name);

    /// <summary>A sprite in its own size, which the pointer passes through.</summary>
    public static Image AddImage(this Component parent, string name, Sprite? sprite, SpriteFit fit = SpriteFit.Stretched)
    {
        var image = parent.AddChild<Image>(name);
        image.Sprite = sprite;
        image.Fit = fit;
        image.CatchesPointer = false;
        image.SetNativeSize();
        return image;
    }

    /// <summary>A plain area.</summary>
    public static Picture AddColor(this Component parent, string name, Color color) => parent.AddChild<Picture>(name).Colored(color);

    /// <summary>A text, which the pointer passes through.</summary>
    public static Label AddLabel(this Component parent, string name, string text, TextStyle? style = null)
    {
        var label = parent.AddChild<Label>(name);
        label.CatchesPointer = false;
        label.Text = text;
        label.Style = style ?? label.Style;
        return label;
    }

    /// <summary>Children stand side by side; the row is as large as they need, unless it is given a size.</summary>
    public static Stack AddRow(
        this Component parent, string name, float spacing = 0, Margins padding = default, Vector2? alignment = null,
        bool stretches = false) =>
        AddStack(parent, name, false, spacing, padding, alignment ?? At.Left, stretches);

    /// <summary>Children stand one below the other; the column is as large as they need, unless it is given a size.</summary>
    public static Stack AddColumn(
        this Component parent, string name, float spacing = 0, Margins padding = default, Vector2? alignment = null,
        bool stretches = false) =>
        AddStack(parent, name, true, spacing, padding, alignment ?? At.Top, stretches);

    /// <summary>Tiles of one size; without a number of columns as many as fit.</summary>
    public static Grid AddGrid(this Component parent, string name, Vector2 cellSize, float spacing = 0, int columns = 0)
    {
        var grid = parent.AddChild<Grid>(name);
        grid.CellSize = cellSize;
        grid.Spacing = new(spacing);
        grid.Columns = columns;
        grid.Alignment = At.TopLeft;
        return grid;
    }

    /// <summary>Pushes what follows in a row or column to its far end.</summary>
    public static Rect AddSpace(this Component parent) => parent.AddRect("Space").Sized(0, 0).Grow();

    /// <summary>Lays a sprite behind everything in the piece, with its edges unstretched.</summary>
    public static T WithBackground<T>(this T piece, Sprite? sprite) where T : Component
    {
        var image = piece.Object.Add<Image>();
        image.Sprite = sprite;
        image.Fit = SpriteFit.Sliced;
        return piece;
    }

    /// <summary>Makes a button of the piece.</summary>
    public static T OnClick<T>(this T piece, Action clicked) where T : Component
    {
        piece.Object.GetOrAdd<Button>().Clicked += clicked;
        return piece;
    }

    public static T Colored<T>(this T graphic, Color color) where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    static Stack AddStack(
        Component parent, string name, bool isColumn, float spacing, Margins padding, Vector2 alignment, bool stretches)
    {
        var stack = parent.AddChild<Stack>(name);
        stack.IsColumn = isColumn;
        stack.Spacing = spacing;
        stack.Padding = padding;
        stack.Alignment = alignment;
        stack.StretchesItems = stretches;
        return stack;
    }
}
