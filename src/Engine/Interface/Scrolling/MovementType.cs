namespace Dunetrekka.Engine;

/// <summary>What a scroll view's content does at the edges.</summary>
public enum MovementType
{
    Unrestricted,

    /// <summary>The content may be pulled past the edges, and springs back.</summary>
    Elastic,

    /// <summary>The content stops at the edges.</summary>
    Clamped,
}
