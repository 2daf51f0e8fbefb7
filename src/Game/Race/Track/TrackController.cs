using R3;

namespace Dunetrekka.Game;

/// <summary>Owns the track: wakes what stands there as the rover comes near, and counts what is picked up.</summary>
public sealed class TrackController : MBSingleton<TrackController>, IUpdate
{
    /// <summary>Metres ahead of the rover. Further than any view of it reaches.</summary>
    const float CullingOffset = 40;

    readonly Dictionary<CurrencyTypes, CurrencyItem> raceCurrencies = [];

    /// <summary>The track of the current mission.</summary>
    public TrackObjectsController? TrackObjectsController { get; private set; }

    /// <summary>The race buttons work only while racing.</summary>
    public TrackMode CurrentTrackMode { get; private set; }

    /// <summary>What was picked up in this race, one item a currency.</summary>
    public IReadOnlyCollection<CurrencyItem> RaceCurrencies => raceCurrencies.Values;

    /// <summary>Puts up a track, with the gravity of the current mission's planet.</summary>
    public void InitTrack(Template track)
    {
        TrackObjectsController = track.Instantiate<TrackObjectsController>(Object);
        TrackObjectsController.Bake();
        App.Physics.Gravity = new(0, CoreData.BasicUserProgress!.CurrentMission.Location.Gravity);
        foreach (var loot in TrackObjectsController.Currency) loot.Collected.Subscribe(OnCurrencyCollected);
    }

    public void SetTrackMode(TrackMode mode)
    {
        if (mode == TrackMode.Start) PrepareStart();
        else if (mode == TrackMode.Racing) CameraManager.Instance.SetCameraBounds();
        else if (mode == TrackMode.End) DisableCollectables();
        CurrentTrackMode = mode;
    }

    public void Update()
    {
        if (CurrentTrackMode == TrackMode.Racing) TrackObjectsCulling();
    }

    void PrepareStart()
    {
        foreach (var thing in TrackObjectsController?.Objects ?? []) thing.Active = false;
        raceCurrencies.Clear();
        foreach (var currency in CurrencyManager.MainCurrencies) raceCurrencies.Add(currency, new(0, currency));
        TrackObjectsCulling();
    }

    void TrackObjectsCulling()
    {
        if (TrackObjectsController is not { } track) return;
        var reach = CullingOffset + (RoverBlackBox.Instance?.CockpitPosition.Value.X ?? 0);
        for (var i = 0; i < track.Objects.Count; i++)
        {
            var thing = track.Objects[i];
            if (reach <= track.Positions[i] || thing.Active) continue;
            thing.Active = true;
            thing.Get<BaseObst>()!.SetDefaultState();
        }
    }

    void OnCurrencyCollected(CurrencyItem item) =>
        raceCurrencies[item.CurrencyType] = raceCurrencies.TryGetValue(item.CurrencyType, out var sum) ? sum + item : item;

    /// <summary>What is left must not be picked up by a rover that rolls out.</summary>
    void DisableCollectables()
    {
        foreach (var thing in TrackObjectsController?.Objects ?? [])
            if (thing.Get<LootObstGroup>() is not null || thing.Get<EnergyLootObst>() is not null) thing.Active = false;
    }
}
