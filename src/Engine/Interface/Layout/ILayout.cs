namespace Dunetrekka.Engine;

/// <summary>
/// A component with a say in the layout. The steps run in this order, the first two for the width and then again for the
/// height, and only where something has changed (see <see cref="Rect.MarkLayoutChanged"/>). Axis 0 is x, 1 is y.
/// </summary>
public interface ILayout
{
    /// <summary>Finds out how much room is needed; children come before their parents.</summary>
    void Measure(int axis) { }

    /// <summary>Gives sizes and places; parents come before their children.</summary>
    void Arrange(int axis) { }

    void AfterLayout() { }
}
