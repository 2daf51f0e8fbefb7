using R3;

namespace Dunetrekka.Game;

/// <summary>
/// Knows everything about the rover that is racing: its parts and what they can do, its energy, how it moves. It sits on the
/// cockpit and goes with it.
/// </summary>
public sealed partial class RoverBlackBox : Component, IRacingRover, IFixedUpdate, IUpdate
{
    readonly InputController input = InputController.Instance;
    readonly Dictionary<RoverPhysicsElement, RoverPartDirtFX> dirtEffects = [];
    List<RoverPhysicsElement> model = [];
    RoverPartBaseSpecialPhysics[] behaviours = [];
    RoverPartWheelSpecialPhysics[] wheels = [];
    RoverPartNitroSpecialPhysics[] nitros = [];

    /// <summary>The rover that is racing, if there is one.</summary>
    public static RoverBlackBox? Instance => (RoverBlackBox?)IRacingRover.Current;

    /// <summary>Runs before the parts, which read it.</summary>
    public override int Order => -10;

    public RoverPhysicsElement RoverCockpitPE { get; private set; } = null!;

    public PilotController PilotController { get; private set; } = null!;

    public Body BlackBoxRigidbody => RoverCockpitPE.PartRigidbody2D;

    public RoverAudioController AudioController { get; private set; } = null!;

    /// <summary>The parts that still hang on to the cockpit.</summary>
    public IReadOnlyList<RoverPhysicsElement> GetRoverPhysicsModel => model;

    public IEnumerable<RoverPhysicsElement> Packages => model.Where(part => RoverPartsManager.IsPackage(part.PartDataItem));

    IEnumerable<IPackage> IRacingRover.Packages => Packages;

    /// <summary>Those of its wheels and of its pilot too.</summary>
    IEnumerable<Body> Bodies => model.SelectMany(part => part.Object.GetAllBelow<Body>());

    /// <summary>All wheels of the start, lost ones too.</summary>
    public IReadOnlyList<RoverPartWheelSpecialPhysics> Wheels => wheels;

    /// <summary>All batteries of the start, lost ones too.</summary>
    public IReadOnlyList<RoverPartBatterySpecialPhysics> RoverBattery { get; private set; } = [];

    /// <summary>All bombs of the start, lost ones too.</summary>
    public IReadOnlyList<RoverPartCargoBombSpecialPhysics> CargoBombs { get; private set; } = [];

    /// <summary>All bottles of the start, lost ones too.</summary>
    public IReadOnlyList<RoverPartNitroSpecialPhysics> Nitros => nitros;

    /// <summary>The bottles of nitro that can fire.</summary>
    public IEnumerable<RoverPartNitroSpecialPhysics> AvailablesNitro => nitros.Where(nitro => nitro.IsAvailable);

    /// <summary>The stains of the parts that began the race, lost ones too.</summary>
    public IReadOnlyDictionary<RoverPhysicsElement, RoverPartDirtFX> RoverDirtFXModel => dirtEffects;

    /// <summary>The shares that the rover's parts add to a property of those in a category; None stands for all.</summary>
    public Dictionary<(RoverPartProperties, RoverPartCategories), float> RoverPropertyMultiplier { get; } = [];

    /// <summary>What the parts need buttons for.</summary>
    public ReactiveProperty<GUI_ROVER_CONTROLLERS> GuiRoverControllers { get; } = new();

    public RoverPhysicsElement? FindFirstPartByID(string partID) => model.Find(part => part.GetElementID() == partID && part.IsRunning);

    /// <summary>Whether the rover carries what the player's mission needs.</summary>
    public bool CheckRaceAvalibleByCurrentUserActivity()
    {
        var activity = GameModeManager.Instance.CurrentUserActivityState;
        if (activity == UserActivityGameState.Farming) return true;
        var cargo = activity == UserActivityGameState.Delivery ? RoverPartCategories.CargoBox : RoverPartCategories.Package;
        return CoreData.BasicUserProgress is { } progress
                && progress.CompanyMissions.Value.GetValueOrDefault(progress.ActiveCompanyMissionID.Value) is { Stars: >= 3 }
            || model.Exists(part => part.PartDataItem.PartCategory == cargo);
    }

    /// <summary>What the rover's parts make of a property of those in a category.</summary>
    public float GetPropertyMultiplier(RoverPartProperties property, RoverPartCategories category) =>
        1 + RoverPropertyMultiplier.GetValueOrDefault((property, RoverPartCategories.None))
        + RoverPropertyMultiplier.GetValueOrDefault((property, category));

    /// <summary>The part whose way is measured, and to which all others must hang on.</summary>
    public void AttachToCockpit(RoverPhysicsElement rpe) => RoverCockpitPE = rpe;

    /// <param name="parts">All parts of the rover, not yet initialized.</param>
    public void CollectPhysicsModels(IEnumerable<RoverPhysicsElement> parts)
    {
        model = [.. parts];
        CollectBehaviours();
        PilotController = Object.GetBelow<PilotController>()!;
        foreach (var part in model) CollectBonuses(part.GetElementID());
    }

    /// <summary>Once the parts are initialized: counts their energy and their repair points.</summary>
    public void SetupProperties()
    {
        SetupEnergy();
        SetupRepairs();
    }

    /// <summary>Once the parts are linked: follows them, and holds them still until a race button is pressed.</summary>
    public void InitPhysicElements()
    {
        foreach (var behaviour in behaviours) behaviour.DisablePartPhysicsUntilInput();
        RemoveNotConnectedElements(needEffect: false);
        // What hung loose in the garage can't be lost on the way.
        CollectBehaviours();
        foreach (var part in model)
        {
            if (part.Get<RoverPartDirtFX>() is { } dirt) dirtEffects[part] = dirt;
            part.PartWasBroken += OnPartBroken;
            part.OnJointBreak += _ => RemoveNotConnectedElements(needEffect: true);
            part.TriggerEntered += OnTriggerEntered;
        }
        input.OnInputPressed += Release;
    }

    public void StartBombTimerIfExists()
    {
        foreach (var bomb in CargoBombs) bomb.StartTimer();
    }

    public void StopBombTimerIfExists()
    {
        foreach (var bomb in CargoBombs) bomb.StopTimer();
    }

    /// <summary>Tears the pilot from his seat and throws him out.</summary>
    public void CatapultPilot()
    {
        PilotController.BreakJoints();
        PilotController.CatapultPilot();
    }

    /// <summary>Drops the parts that no longer hang on to the cockpit.</summary>
    public void RemoveNotConnectedElements(bool needEffect)
    {
        var connected = LinkedParts.Of(RoverCockpitPE, static part => part.NearElements.Values);
        var lost = model.FindAll(part => !connected.Contains(part));
        if (lost.Count > 0)
        {
            model = model.FindAll(connected.Contains);
            foreach (var part in lost)
            {
                if (needEffect) WatchLoss(part);
                part.MakePartDisabled(withEffects: true);
            }
            if (needEffect) CameraManager.Instance.ExplosionCamera();
        }
        ShowControllers();
    }

    public void Update() => CheckStuck();

    public void FixedUpdate()
    {
        PublishTelemetry();
        if (CurrentAutopilotMode == RoverAutopilotMode.OnFinishBraking) RollOut();
    }

    protected override void OnCreated()
    {
        IRacingRover.Current = this;
        AudioController = Object.Add(new RoverAudioController(this));
    }

    protected override void OnDisabled() => input.OnInputPressed -= Release;

    protected override void OnDestroyed()
    {
        if (Instance == this) IRacingRover.Current = null;
    }

    void CollectBehaviours()
    {
        behaviours = [.. model.SelectMany(part => part.Object.GetAll<RoverPartBaseSpecialPhysics>())];
        wheels = [.. behaviours.OfType<RoverPartWheelSpecialPhysics>()];
        hasSpinningTop = behaviours.OfType<RoverPartGyroSpecialPhysics>().Any();
        RoverBattery = [.. behaviours.OfType<RoverPartBatterySpecialPhysics>()];
        CargoBombs = [.. behaviours.OfType<RoverPartCargoBombSpecialPhysics>()];
        nitros = [.. behaviours.OfType<RoverPartNitroSpecialPhysics>()];
        repairKits = [.. behaviours.OfType<RoverPartRepairKitSpecialPhysics>()];
    }

    /// <summary>Lets all parts go at once. Those lost before stay frozen for good.</summary>
    void Release()
    {
        input.OnInputPressed -= Release;
        foreach (var behaviour in behaviours)
            if (model.Contains(behaviour.Part)) behaviour.EnablePartPhysicsOnInput();
    }

    void OnPartBroken(RoverPhysicsElement part)
    {
        // Debris goes on breaking, which is no news.
        if (model.Remove(part)) WatchBreaking(part);
        ShowControllers();
        CameraManager.Instance.ExplosionCamera();
        if (part != RoverCockpitPE) return;
        CatapultPilot();
        GameModeManager.Instance.SetGameState(GameModeState.FAIL_NEXT_FRAME, new FailStateContext(RaceEndReason.PilotDown));
    }

    void OnTriggerEntered(Collider other)
    {
        if (other.Object.IsFluid())
            AudioController.PlayPartHitEffect(SpecialAudioFX.PartGroundHit, other, BlackBoxRigidbody.Velocity, BlackBoxRigidbody.Position);
    }

    void ShowControllers() => GuiRoverControllers.Value =
        model.Aggregate(GUI_ROVER_CONTROLLERS.None, (needed, part) => needed | part.PartDataItem.NeededGuiController);

    void CollectBonuses(string partId)
    {
        foreach (var property in EnumHelper.Enumerate<RoverPartProperties>())
        {
            var bonus = RoverPartsManager.Instance.GetCurrentPropertyMultiplierValue(partId, property, out var category);
            if (bonus == 0) continue;
            RoverPropertyMultiplier[(property, category)] = RoverPropertyMultiplier.GetValueOrDefault((property, category)) + bonus;
        }
    }
}
