using R3;

namespace Dunetrekka.Game;

/// <summary>Owns the track: wakes its objects before the rover, counts what is picked up, and sets the markers down.</summary>
public sealed partial class TrackController : MBSingleton<TrackController>, ITrack, IUpdate
{
    /// <summary>Metres before the rover at which objects wake up.</summary>
    const float CullingOffset = 40;

    readonly Dictionary<CurrencyTypes, CurrencyItem> raceCurrencies = [];
    LightController? lightController;
    Routine? firstCulling;
    Action<TrackObjectsController>? cullChunk;
    float cullingX;

    /// <summary>The track of the current mission.</summary>
    public TrackObjectsController? TrackObjectsController { get; private set; }

    /// <summary>Lays the chunks of an endless track.</summary>
    public EndlessMissionGenerator? Generator { get; private set; }

    public TrackMode CurrentTrackMode { get; private set; }

    /// <summary>The planet of the track, once there is one.</summary>
    public GameLocationDataItem? Location { get; private set; }

    public BiomeType Biome { get; set; } = BiomeType.Terra;

    public int? BombTimer => TrackObjectsController is null ? null : Mission.DataItem.BombTimer;

    /// <summary>What was picked up in this race, one item a currency.</summary>
    public IReadOnlyCollection<CurrencyItem> RaceCurrencies => raceCurrencies.Values;

    static BaseUserMission Mission => CoreData.BasicUserProgress!.CurrentMission;

    static bool IsFarming => GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming;

    /// <summary>Where objects wake up: before the rover, or before the garage while there is none.</summary>
    static float ReferenceX => CullingOffset + (RoverBlackBox.Instance?.CockpitPosition.Value ?? RoverBuilder.Instance.StartPosition).X;

    /// <summary>Puts up a track, with the gravity of the current mission's planet.</summary>
    public void InitTrack(Template prototype)
    {
        Location = Mission.Location;
        Biome = Location.Biome;
        App.Physics.Gravity = new(0, Location.Gravity);
        (lightController ??= Object.Add<LightController>()).Init();
        TrackObjectsController = prototype.Instantiate<TrackObjectsController>(Object);
        SubscribeCurrencyCollect(TrackObjectsController).EndWith(this);
        if (!IsFarming || TrackObjectsController.GeneratorChunksList.Count == 0) return;
        Generator = new(ChunkLibrary.Difficulties, TrackObjectsController, SubscribeCurrencyCollect);
        Generator.EndWith(this);
    }

    /// <summary>The height below which there is soil all the way between two places; far below where none has been laid.</summary>
    public float SolidBetween(float left, float right) =>
        Generator?.SolidBetween(left, right) ?? TrackObjectsController?.Plan.Surface.SolidBetween(left, right) ?? float.MinValue;

    /// <summary>Counts what is picked up on a track or a chunk, until that is ended.</summary>
    public IDisposable SubscribeCurrencyCollect(TrackObjectsController piece) =>
        Disposable.Combine([.. piece.Currency.Select(loot => loot.Collected.Subscribe(item => OnCurrencyCollected(loot.Index, item)))]);

    public void SetTrackMode(TrackMode mode)
    {
        if (mode == TrackMode.Start) PrepareStart();
        else if (mode == TrackMode.Racing) BeginRacing();
        else if (mode == TrackMode.End) EndRacing();
        CurrentTrackMode = mode;
    }

    public void Update()
    {
        if (CurrentTrackMode == TrackMode.Racing) TrackObjectsCulling();
        // A rover that rolls on behind the results still needs ground.
        else if (CurrentTrackMode == TrackMode.End && Generator is not null) Generator.CullingChunks(ReferenceX);
    }

    /// <summary>Wakes what begins before a place, as it was before any race. What was collected for good stays away.</summary>
    public void CullingBakedObjects(float x, TrackObjectsController piece)
    {
        while (piece.TakeReached(x) is { } thing)
        {
            thing.Active = thing.Get<FarmingBoxObst>() is not { } crate || IsLeft(crate);
            if (thing.Get<LootObstGroup>() is { } group)
                foreach (var loot in group.Obst) loot.Object.Active = loot is not CurrencyLootObst currency || IsLeft(currency);
            if (thing.Active) thing.Get<BaseObst>()?.SetDefaultState();
        }
    }

    protected override void OnCreated() => ITrack.Current = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ITrack.Current == this) ITrack.Current = null;
        if (App.Scenes.FindAll<BackgroundParallax>().FirstOrDefault() is { IsActive: true } parallax) parallax.Clear();
    }

    /// <summary>What is left must not be picked up by a rover that rolls out.</summary>
    static void DisableCollectables(TrackObjectsController piece)
    {
        foreach (var thing in piece.Objects ?? [])
            if (thing.Get<BaseObst>() is LootObstGroup or EnergyLootObst) thing.Active = false;
    }

    void PrepareStart()
    {
        TrackObjectsController?.DeactivateObjects();
        Generator?.ResetChunks();
        raceCurrencies.Clear();
        foreach (var currency in CurrencyManager.MainCurrencies) raceCurrencies.Add(currency, new(0, currency));
        if (TrackObjectsController is null) return;
        OpenLootRecord();
        PreparePointers();
        firstCulling?.Stop();
        firstCulling = StartRoutine(CullInNextFrame());
    }

    /// <summary>Prepares the run. It comes again after every pause, when a record that was passed must stay so.</summary>
    void BeginRacing()
    {
        CameraManager.Instance.SetCameraBounds(TrackObjectsController?.Finish?.Position.X);
        if (CurrentTrackMode == TrackMode.Start && TrackObjectsController is not null) CheckPointerShouldEnable(TrackPointers.BestMileage);
    }

    void EndRacing()
    {
        if (TrackObjectsController is { } track) DisableCollectables(track);
        Generator?.DisableCollectables(DisableCollectables);
        SaveLootRecord();
    }

    /// <summary>Shows what stands near the garage or the waiting rover.</summary>
    IEnumerator<Wait> CullInNextFrame()
    {
        yield return Wait.NextFrame;
        if (CurrentTrackMode != TrackMode.End) TrackObjectsCulling();
    }

    void TrackObjectsCulling()
    {
        if (TrackObjectsController is not { } track) return;
        if (track.Objects is null)
        {
            App.Log.Error("Track Baked error!");
            return;
        }
        var x = ReferenceX;
        CullingBakedObjects(x, track);
        CullingTrackPointers(x);
        if (Generator is null) return;
        cullingX = x;
        Generator.CullingChunks(x);
        Generator.CullingBakedObjects(cullChunk ??= chunk => CullingBakedObjects(cullingX, chunk));
        Generator.SleepBehind(x - CullingOffset);
    }

    void OnCurrencyCollected(int index, CurrencyItem item)
    {
        raceCurrencies[item.CurrencyType] = raceCurrencies.TryGetValue(item.CurrencyType, out var sum) ? sum + item : item;
        if (IsFarming) collectedCurrencies.Collected.Add(index);
    }
}
