using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A screw of a part on the grid, and what it holds. It is marked while it is free.</summary>
public sealed class ConnectionNode(SpriteRenderer nodeMark)
{
    public ConnectionNode? NearPoint { get; private set; }

    /// <summary>The part that the screw holds; none while it is free.</summary>
    public RoverModelElement? NearElement { get; private set; }

    /// <summary>Where the neighbour's screw lies, as a point of this part.</summary>
    public Vector2 JoinPoint { get; private set; }

    /// <summary>Whether its mark is to be seen.</summary>
    public bool IsMarked => nodeMark.Enabled;

    /// <summary>Lights the mark up: the held part would be screwed on here, perhaps in place of what the screw still holds.</summary>
    public bool IsMeeting
    {
        get;
        set
        {
            field = value;
            nodeMark.Enabled = value || NearElement is null;
            nodeMark.Color = Color.White.WithAlpha(value ? 1 : 0.5f);
            nodeMark.Object.LocalScale = new(value ? 1.6f : 1);
        }
    }

    public void Bind(RoverModelElement nearElement, ConnectionNode nearPoint, Vector2 joinPoint)
    {
        NearElement = nearElement;
        NearPoint = nearPoint;
        JoinPoint = joinPoint;
        nodeMark.Enabled = false;
    }

    public void MakeFree()
    {
        NearElement = null;
        NearPoint = null;
        JoinPoint = default;
        IsMeeting = false;
    }
}
