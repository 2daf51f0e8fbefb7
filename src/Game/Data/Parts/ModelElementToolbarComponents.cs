namespace Dunetrekka.Game;

/// <summary>What the player can do with a part while building.</summary>
[Flags]
public enum ModelElementToolbarComponents
{
    None = 0,
    Delete = 2,
    Rotate = 4,
    HorizontalFlip = 8,
    D_n_D = 16,
}
