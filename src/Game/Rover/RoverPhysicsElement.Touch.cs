namespace Dunetrekka.Game;

/// <summary>Lets developers take a rover apart by hand.</summary>
partial class RoverPhysicsElement
{
    const float DeadlyDamage = 9999;

    static readonly PerRun<bool> destructionMode = new(false), disconnectionMode = new(false);

    /// <summary>A touch destroys the part.</summary>
    public static bool DestructionMode { get => destructionMode.Value; set => destructionMode.Value = value; }

    /// <summary>A touch cuts the part off.</summary>
    public static bool DisconnectionMode { get => disconnectionMode.Value; set => disconnectionMode.Value = value; }

    internal void Touch()
    {
        if (DisconnectionMode) CutLinks();
        if (DestructionMode) BringDamageToPart(DeadlyDamage);
    }
}
