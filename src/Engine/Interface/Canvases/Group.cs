namespace Dunetrekka.Engine;

/// <summary>Fades, disables or hides from the pointer everything below its object. At alpha 0 it still catches the pointer.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether controls below react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the pointer hits anything below, or passes through.</summary>
    public bool CatchesPointer { get; set; } = true;
}
