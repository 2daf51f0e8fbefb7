namespace Dunetrekka.Engine;

/// <summary>What a scroll view's content does at the edges.</summary>
public enum MovementType
{
    Unrestricted,

    /// <summary>It may be pulled past them and springs back.</summary>
    Elastic,

    /// <summary>It stops there.</summary>
    Clamped,
}
