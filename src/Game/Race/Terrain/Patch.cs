namespace Dunetrekka.Game;

/// <summary>Ground of another material than its planet's, between two places.</summary>
public sealed record Patch(PatchMaterial Material, float From, float To)
{
    public PhysicsMaterial Feel => Material switch
    {
        PatchMaterial.Ice => new("ice", friction: 0.01f),
        PatchMaterial.Sand => new("sand", friction: 0.08f),
        PatchMaterial.Thorns => new("rock"),
        _ => new("caps", bounce: SpringyCaps.Bounce),
    };

    public string Edge => $"world/patches/{Material.ToString().ToLowerInvariant()}";
}

public enum PatchMaterial
{
    Ice,
    Sand,

    /// <summary>The caps of mushrooms, which are springy.</summary>
    Caps,

    /// <summary>Thorns, which are only a look.</summary>
    Thorns,
}
