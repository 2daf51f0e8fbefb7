namespace Dunetrekka.Game;

public enum PatchMaterial
{
    Ice,
    Sand,

    /// <summary>The caps of mushrooms, which are springy.</summary>
    Caps,

    /// <summary>Thorns, which are only a look.</summary>
    Thorns,
}
