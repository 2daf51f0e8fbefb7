using R3;

namespace Dunetrekka.Game;

/// <summary>Owns the track, and counts what is picked up there.</summary>
public sealed class TrackController : MBSingleton<TrackController>
{
    readonly Dictionary<CurrencyTypes, CurrencyItem> raceCurrencies = [];

    /// <summary>The track of the current mission.</summary>
    public TrackObjectsController? TrackObjectsController { get; private set; }

    /// <summary>The race buttons work only while racing.</summary>
    public TrackMode CurrentTrackMode { get; private set; }

    public BiomeType Biome { get; set; } = BiomeType.Terra;

    /// <summary>What was picked up in this race, one item a currency.</summary>
    public IReadOnlyCollection<CurrencyItem> RaceCurrencies => raceCurrencies.Values;

    /// <summary>Puts up a track, with the gravity of the current mission's planet.</summary>
    public void InitTrack(Template track)
    {
        TrackObjectsController = track.Instantiate<TrackObjectsController>(Object);
        var planet = CoreData.BasicUserProgress!.CurrentMission.Location;
        (Biome, App.Physics.Gravity) = (planet.Biome, new(0, planet.Gravity));
        foreach (var loot in TrackObjectsController.Currency) loot.Collected.Subscribe(OnCurrencyCollected);
    }

    public void SetTrackMode(TrackMode mode)
    {
        if (mode == TrackMode.Start) PrepareStart();
        else if (mode == TrackMode.Racing) CameraManager.Instance.SetCameraBounds();
        else if (mode == TrackMode.End) DisableCollectables();
        CurrentTrackMode = mode;
    }

    /// <summary>All wakes up here and now, so that nothing has to be made ready while the rover drives.</summary>
    void PrepareStart()
    {
        raceCurrencies.Clear();
        foreach (var currency in CurrencyManager.MainCurrencies) raceCurrencies.Add(currency, new(0, currency));
        foreach (var thing in TrackObjectsController?.Objects ?? [])
        {
            thing.Object.Active = true;
            thing.SetDefaultState();
        }
    }

    void OnCurrencyCollected(CurrencyItem item) =>
        raceCurrencies[item.CurrencyType] = raceCurrencies.TryGetValue(item.CurrencyType, out var sum) ? sum + item : item;

    /// <summary>What is left must not be picked up by a rover that rolls out.</summary>
    void DisableCollectables()
    {
        foreach (var thing in TrackObjectsController?.Objects ?? [])
            if (thing is LootObstGroup or EnergyLootObst) thing.Object.Active = false;
    }
}
