using R3;

namespace Dunetrekka.Game;

partial class RoverBlackBox
{
    RoverPartRepairKitSpecialPhysics[] repairKits = [];

    /// <summary>The points that the kits had at the start.</summary>
    public int MaxRepairPoints { get; private set; }

    /// <summary>What is left in the kits that the rover still has.</summary>
    public ReactiveProperty<int> RepairPoints { get; } = new();

    public bool IsRepairAvailable => RepairPoints.Value > 0;

    IEnumerable<RoverPartRepairKitSpecialPhysics> UsableKits =>
        repairKits.Where(kit => kit.Part.ElementState == ElementStates.Enabled && kit.RemainderHP.CurrentValue > 0);

    /// <summary>Heals a part as far as the kits' points go. Each kit pays its share, and the first ones what rounding left.</summary>
    public void Repair(RoverPhysicsElement rpe)
    {
        var total = RepairPoints.Value;
        var need = Math.Min(rpe.MaxHealth - rpe.Health.CurrentValue, total);
        var left = need;
        foreach (var kit in UsableKits) left -= Pay(kit, (int)((float)kit.RemainderHP.CurrentValue / total * need));
        foreach (var kit in UsableKits) left -= Pay(kit, Math.Min(kit.RemainderHP.CurrentValue, left));

        int Pay(RoverPartRepairKitSpecialPhysics kit, int share)
        {
            if (share > 0) kit.Repair(rpe, share);
            return share;
        }
    }

    /// <summary>Spreads the points that are left over the damaged packages.</summary>
    public void RepairAllEvenly()
    {
        var damaged = Packages.Select(part => (Part: part, Missing: part.MaxHealth - part.Health.CurrentValue))
            .Where(package => package.Missing > 0).ToArray();
        var missing = (float)damaged.Sum(package => package.Missing);
        var total = (float)RepairPoints.Value;
        foreach (var kit in UsableKits)
        {
            var kitShare = kit.RemainderHP.CurrentValue / total;
            foreach (var (part, lost) in damaged)
            {
                var share = (int)(kitShare * (lost / missing) * kit.RemainderHP.CurrentValue);
                if (share > 0) kit.Repair(part, share);
            }
        }
    }

    void SetupRepairs()
    {
        foreach (var kit in repairKits)
        {
            kit.RemainderHP.Subscribe(_ => CountPoints()).EndWith(this);
            kit.Part.WhenLost(_ => CountPoints());
        }
        MaxRepairPoints = RepairPoints.Value;
    }

    void CountPoints() => RepairPoints.Value = UsableKits.Sum(kit => kit.RemainderHP.CurrentValue);
}
