using R3;

namespace Dunetrekka.Game;

partial class RoverBlackBox
{
    public const float LowFuelAlarmPercent = 0.2f;

    /// <summary>Seconds in which a charge runs from part to part.</summary>
    const float ChargingDelay = 0.3f;

    static readonly PerRun<bool> endlessFuel = new(false);

    bool isOutOfEnergy;

    /// <summary>Lets driving cost nothing, to try things out.</summary>
    public static bool EndlessFuel { get => endlessFuel.Value; set => endlessFuel.Value = value; }

    /// <summary>True on every spending while there is nothing left, false when the rover was refuelled.</summary>
    public event Action<bool>? OnFuelEmpty;

    public ReactiveProperty<float> MaxEnergy { get; } = new();

    /// <summary>What is left; it may fall below 0.</summary>
    public ReactiveProperty<float> RealEnergy { get; } = new();

    public bool IsEnergyInRedZone => MaxEnergy.Value > 0 && RealEnergy.Value / MaxEnergy.Value < LowFuelAlarmPercent;

    /// <summary>Takes energy while the rover may drive.</summary>
    public void SpendEnergy(float countOfSpend)
    {
        if (EndlessFuel || GameModeManager.Instance.State is not (GameModeState.GAME_RUNING or GameModeState.WAITING_RUN)) return;
        RealEnergy.Value -= countOfSpend;
        var wasOut = isOutOfEnergy;
        isOutOfEnergy = RealEnergy.Value <= 0;
        if (!isOutOfEnergy) return;
        if (!wasOut)
        {
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.OutOfFuel);
            AudioManager.Instance.EngineAudioController.StopEngine(smooth: true);
            AudioManager.Instance.BackgroundController.EnableBackgroundPitchEffect();
        }
        OnFuelEmpty?.Invoke(true);
    }

    /// <summary>Fills the batteries; a spark runs through the rover from the part that an object belongs to.</summary>
    public void Refuel(SceneObject collector)
    {
        if (GameModeManager.Instance.State is not (GameModeState.GAME_RUNING or GameModeState.CONTINUE_WITH_REFUEL)) return;
        RealEnergy.Value = MaxEnergy.Value;
        if (RealEnergy.Value <= 0) return;
        isOutOfEnergy = false;
        OnFuelEmpty?.Invoke(false);
        AudioManager.Instance.EngineAudioController.StartEngine();
        AudioManager.Instance.BackgroundController.DisableBackgroundPitchEffect();
        if (collector.GetAbove<RoverPhysicsElement>() is { } origin) StartChargingFX(origin);
    }

    static void StartChargingFX(RoverPhysicsElement origin)
    {
        var hops = new Dictionary<RoverPhysicsElement, int> { [origin] = 0 };
        var open = new Queue<RoverPhysicsElement>([origin]);
        while (open.TryDequeue(out var part))
        {
            part.PlayChargingFX(hops[part] * ChargingDelay);
            foreach (var neighbour in part.NearElements.Values)
                if (hops.TryAdd(neighbour, hops[part] + 1)) open.Enqueue(neighbour);
        }
    }

    void SetupEnergy()
    {
        MaxEnergy.Value = RealEnergy.Value = SumOfCapacities();
        foreach (var battery in RoverBattery) battery.Capacity.Skip(1).Subscribe(_ => FollowCapacity()).EndWith(this);
    }

    /// <summary>What a battery takes or brings is its share of the energy left.</summary>
    void FollowCapacity()
    {
        var ratio = MaxEnergy.Value <= 0 ? 0 : SumOfCapacities() / MaxEnergy.Value;
        MaxEnergy.Value *= ratio;
        RealEnergy.Value *= ratio;
        SpendEnergy(0);
    }

    float SumOfCapacities() => RoverBattery.Sum(battery => battery.Capacity.Value);
}
