namespace Dunetrekka.Engine;

public enum BodyKind
{
    /// <summary>Moved by forces, impacts and joints.</summary>
    Dynamic,

    /// <summary>Moves by its velocity alone and pushes others without being pushed.</summary>
    Kinematic,

    /// <summary>Stands still until it is placed elsewhere.</summary>
    Static,
}
