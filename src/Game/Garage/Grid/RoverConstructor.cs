using System.Numerics;
using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>
/// The garage at the start of the track: the grid, and the parts that stand on it. Places are measured from the middle of the grid.
/// The design is saved whenever the grid has come to rest after a change.
/// </summary>
public sealed partial class RoverConstructor : MBSingleton<RoverConstructor>, ILateUpdate
{
    public const float GRID_STEP = 1;
    public const int ROTATION_STEP = Lattice.QuarterTurn;

    static readonly PerRun<MaterialHelper> materials = new(() => new());

    readonly List<RoverModelElement> parts = [];
    readonly ObservableMap<string, int> countOfElementPerID = new();
    readonly ReactiveProperty<Vector2> centerOfMass = new();
    ConstructorEffects effects = null!;
    int dndCounter, rotationCounter;
    bool isChanged;

    /// <summary>Leads to the garage that the design came from; none while no design is shown.</summary>
    Action<List<SubclassRoverModelElement>>? saveToGarage;

    /// <summary>A drop was accepted.</summary>
    public event Action? OnPutInPart;

    /// <summary>A part was refused, or dropped beside the grid.</summary>
    public event Action? OnPutOutPart;

    /// <summary>A turn ended without an overlap.</summary>
    public event Action? OnPartRotateComplete;

    /// <summary>Nothing is held or moves any more, and the design was saved.</summary>
    public event Action? CameToRest;

    public static MaterialHelper Materials => materials.Value;

    public Bounds GridBounds => Lattice.Area;

    public Bounds WorldGridBounds => GridBounds.Transform(Object.ToWorld);

    /// <summary>Where rovers begin their races.</summary>
    public Vector2 RoverConstructorContainerPosition => Object.Position;

    public ConstructorBackgroundWindow BackgroundGrid { get; private set; } = null!;

    /// <summary>The design, in the order in which its parts came.</summary>
    public IReadOnlyList<RoverModelElement> Elements => parts;

    /// <summary>Copies by the ids of their parts. One that is held or on its way home counts too.</summary>
    public ObservableMap<string, int> CountOfElementAsObservable => countOfElementPerID;

    /// <summary>Every change of the number of copies of a part.</summary>
    public Observable<(string Id, int Count)> CountChanges => Observable.Merge(
        countOfElementPerID.Added, countOfElementPerID.Replaced.Select(change => (change.Key, change.New)),
        countOfElementPerID.Removed.Select(change => (change.Key, 0)));

    /// <summary>The centre of mass of what hangs on to the cockpit, in the world.</summary>
    public ReadOnlyReactiveProperty<Vector2> CenterOfMass => centerOfMass;

    /// <summary>No part can be lifted meanwhile.</summary>
    public bool IsSomePartsRotateOrMoving => IsOutAnimationActive || IsRotateActive;

    /// <summary>Whether a part is being turned or mirrored.</summary>
    public bool IsRotateActive => parts.Exists(static part => part.IsTurning);

    bool IsOutAnimationActive => flight is not null;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <param name="pos">Where the track begins, at the lower right corner of the grid.</param>
    public void SetConstructorWorldPos(Vector2 pos) =>
        RoverBuilder.Instance.StartPosition = Object.Position = pos + new Vector2(-GridBounds.Max.X, GridBounds.Max.Y);

    public void ShowConstructor()
    {
        Object.Active = true;
        InstanceRME();
        dndCounter = rotationCounter = 0;
        ReplayController.Instance.StopPlayer();
        RoverBuilder.Instance.TurnOffElements();
        if (GameModeManager.Instance.State == TO_GAME_SCENE_ON_FIRST_MISSION) StartRoutine(DriveOff());
    }

    /// <summary>Puts the saved design on the grid.</summary>
    public void InstanceRME()
    {
        SceneClear();
        saveToGarage = GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming
            ? Progress.SaveFarmingRoverToGarage
            : Progress.SaveCompanyRoverToGarage;
        var design = RoverDesigns.Open(DesignRepair.Mend(Progress.ActiveRoverConstruction));
        CoreData.BasicUserProfile!.RoverDataModel.Value = design;
        foreach (var element in design) Add(RoverPartsManager.Instance.GetGameItemByID(element.ElementID)).PlaceAs(element);
        CalculateAllConnections();
        Refresh();
    }

    /// <summary>Leaves the garage for a race.</summary>
    /// <param name="trackRebuildRover">Whether the analytics hear of what was changed.</param>
    public void ExitWithSave(bool trackRebuildRover)
    {
        if (saveToGarage is null) return;
        if (trackRebuildRover && dndCounter + rotationCounter > 0)
            AnalyticsManager.TrackRebuildRover(Progress.CurrentMission.ID, dndCounter, rotationCounter);
        StopMotions();
        ApplyRoverDataModel();
        SceneClear();
        Object.Active = false;
    }

    /// <summary>Links the saved design anew, without showing it.</summary>
    public void RecoveryConnectionPoints()
    {
        InstanceRME();
        ExitWithSave(trackRebuildRover: false);
    }

    /// <summary>Ends whatever is held or moves at once, and saves what has changed.</summary>
    public void ComeToRest()
    {
        StopMotions();
        LateUpdate();
    }

    /// <summary>Leaves only the cockpit.</summary>
    public void DeleteRoverConstruction()
    {
        foreach (var part in parts.FindAll(part => !IsCockpit(part)))
        {
            effects.DustUnderParts(part);
            DestroyRme(part);
        }
        CalculateAllConnections();
        CheckCrossingRME(parts.FirstOrDefault(), disableHighlight: false);
        Refresh();
        isChanged = true;
    }

    public PlayAvailableStatus IsRaceAvailable() =>
        IsRotateActive ? PlayAvailableStatus.IsRotated
        : IsOutAnimationActive ? PlayAvailableStatus.IsOutAnimation
        : !parts.Exists(part => HoldsEnergy(part) && !part.IsDisconnected) ? PlayAvailableStatus.MissingBattery
        : LacksPackage() ? PlayAvailableStatus.MissingPackage
        : parts.Exists(IsWheel) && !parts.Exists(part => IsWheel(part) && !part.IsDisconnected) ? PlayAvailableStatus.LooseWheels
        : PlayAvailableStatus.Available;

    public void LateUpdate()
    {
        if (!isChanged || DraggableElement is not null || IsSomePartsRotateOrMoving) return;
        ApplyRoverDataModel();
        CameToRest?.Invoke();
    }

    protected override void OnCreated()
    {
        BackgroundGrid = new SceneObject("Background", Object).Add<ConstructorBackgroundWindow>();
        effects = new SceneObject("Effects", Object).Add<ConstructorEffects>();
    }

    protected override void OnApplicationQuit() => ComeToRest();

    static bool IsCockpit(RoverModelElement part) => RoverPartsManager.IsCockpit(part.PartDataItem);

    static bool IsWheel(RoverModelElement part) => part.PartDataItem.PartCategory == RoverPartCategories.Wheel;

    static bool HoldsEnergy(RoverModelElement part) => part.PartDataItem.PartCategory == RoverPartCategories.Battery
        || (RoverPartsManager.Instance.IsExtraPropertyOwned(part.ID)
            && RoverPartsManager.Instance.HasExtraProperty(part.ID, RoverPartProperties.Capacity, out _));

    /// <summary>Loose cargo would be lost at the start, and the race with it. Whoever has all stars of a mission needs none.</summary>
    bool LacksPackage() => parts.Exists(part => part.IsDisconnected && RoverPartsManager.IsPackage(part.PartDataItem))
        || Progress.CurrentMission is CompanyUserMission { Stars: < 3 } mission
            && mission.DataItem.PartPackagesIDs.CountBy(id => id).Any(kind => parts.Count(part => part.ID == kind.Key) < kind.Value);

    void ApplyRoverDataModel()
    {
        isChanged = false;
        var design = parts.ConvertAll(part => part.ToData());
        CoreData.BasicUserProfile!.RoverDataModel.Value = design;
        saveToGarage?.Invoke(design.ConvertAll(element => element.ToSubclassRME()));
    }

    RoverModelElement Add(RoverPartDataItem data)
    {
        var part = data.RoverPartModelEl.Instantiate<RoverModelElement>(Object);
        parts.Add(part);
        countOfElementPerID[part.ID] = countOfElementPerID.GetValueOrDefault(part.ID) + 1;
        return part;
    }

    void DestroyRme(RoverModelElement part)
    {
        parts.Remove(part);
        if (part == DraggableElement) DraggableElement = null;
        part.Object.DestroyNow();
        countOfElementPerID[part.ID]--;
    }

    void SceneClear()
    {
        StopMotions();
        foreach (var part in parts) part.Object.DestroyNow();
        parts.Clear();
        saveToGarage = null;
        isChanged = false;
        foreach (var id in countOfElementPerID.Keys.ToArray()) countOfElementPerID[id] = 0;
        countOfElementPerID.Clear();
    }

    /// <summary>A new player begins with a race.</summary>
    static IEnumerator<Wait> DriveOff()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
    }
}

/// <summary>Whether the rover in the garage may race, or why not.</summary>
public enum PlayAvailableStatus
{
    Available = 0,
    IsRotated = 1,
    MissingCargo = 2,
    MissingPackage = 3,
    MissingBattery = 4,
    IsOutAnimation = 5,

    /// <summary>None of its wheels has a way to the cockpit. A rover may do without any.</summary>
    LooseWheels = 6,
}
