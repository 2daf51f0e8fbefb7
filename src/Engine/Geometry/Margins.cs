namespace Dunetrekka.Engine;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }

    public float this[Edge edge] => edge switch { Edge.Left => Left, Edge.Top => Top, Edge.Right => Right, _ => Bottom };

    public float Horizontal => Left + Right;

    public float Vertical => Top + Bottom;
}

public enum Edge { Left, Top, Right, Bottom }
