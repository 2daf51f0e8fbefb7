namespace Dunetrekka.Game;

public enum PatchMaterial
{
    Ice,
    Sand,

    /// <summary>Of mushrooms; they are springy.</summary>
    Caps,

    /// <summary>Only a look.</summary>
    Thorns,
}
