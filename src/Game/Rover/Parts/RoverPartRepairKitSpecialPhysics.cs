using R3;

namespace Dunetrekka.Game;

/// <summary>Holds points that become health of other parts.</summary>
public sealed class RoverPartRepairKitSpecialPhysics : RoverPartFrameSpecialPhysics
{
    readonly ReactiveProperty<int> repairHp = new();

    public ReadOnlyReactiveProperty<int> RemainderHP => repairHp;

    /// <summary>The points at the start of the race.</summary>
    public int MaxHP { get; private set; }

    /// <summary>Pays what the part can really use.</summary>
    public void Repair(RoverPhysicsElement rpe, int value) => repairHp.Value -= rpe.Heal(value);

    /// <summary>Heals a part as far as the points go.</summary>
    public void Repair(RoverPhysicsElement rpe) => Repair(rpe, Math.Min(rpe.MaxHealth - rpe.Health.CurrentValue, repairHp.Value));

    protected override void SetupProperties() => MaxHP = repairHp.Value = (int)Part.GetProperty(RoverPartProperties.Power);
}
