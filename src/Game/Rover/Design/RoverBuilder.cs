using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Turns a design into the rover that races, or into a ghost. All parts of the rover stand below the builder's object, with what
/// flies off them. It can be placed, and switched off to put the rover away until the next one is built.
/// </summary>
public sealed class RoverBuilder : MBSingleton<RoverBuilder>
{
    /// <summary>Newtons that a link holds for each point of its parts' durability.</summary>
    public const float DEFAULT_CONNECT_FORCE_COEFF = 610;

    const float Unbreakable = 9_999_999;

    readonly Template damageTextPrototype = new("Damage", thing => { thing.Add<DamageText>(); });
    readonly List<RoverPhysicsElement> physicsModel = [];

    /// <summary>The parts of the present rover in the order of its design, lost ones too.</summary>
    public IReadOnlyList<RoverPhysicsElement> RoverPhysicsModel => physicsModel;

    /// <summary>Where races begin: in place of the garage.</summary>
    public Vector2 StartPosition { get; set; }

    IEnumerable<RoverPhysicsElement> LivingParts => physicsModel.Where(part => part.IsAlive());

    IEnumerable<Body> Bodies => LivingParts.SelectMany(part => part.Object.GetAllBelow<Body>(includeInactive: true));

    /// <summary>Builds the player's rover.</summary>
    public RoverBlackBox BuildRealRover() => BuildRealRover(CoreData.BasicUserProfile!.RoverDataModel.Value ??=
        RoverDesigns.Open(DesignRepair.Mend(CoreData.BasicUserProgress!.ActiveRoverConstruction)));

    /// <summary>Builds a rover where the builder stands; it waits there until a race button is pressed.</summary>
    public RoverBlackBox BuildRealRover(IReadOnlyList<RoverDataModelElement> design)
    {
        InstancePhysicsElements(design);
        var cockpit = physicsModel.FindLast(part => RoverPartsManager.IsCockpit(part.PartDataItem))
            ?? throw new InvalidOperationException("A rover needs a cockpit.");
        var blackBox = cockpit.Object.Add<RoverBlackBox>();
        blackBox.AttachToCockpit(cockpit);
        blackBox.CollectPhysicsModels(physicsModel);
        foreach (var part in physicsModel) part.Initialize();
        ConnectPhysicsElements(design);
        blackBox.SetupProperties();
        blackBox.InitPhysicElements();
        return blackBox;
    }

    /// <summary>Puts the next rover at the start.</summary>
    public void SetSpawnPositionRealRover() => Object.Position = StartPosition;

    public void ClearPhysicsModel()
    {
        foreach (var thing in Object.Children.ToArray()) thing.DestroyNow();
        physicsModel.Clear();
    }

    /// <summary>Parks the rover where it is.</summary>
    public void DisablePhysics()
    {
        foreach (var body in Bodies)
        {
            body.Kind = BodyKind.Kinematic;
            body.Velocity = default;
            body.Simulated = false;
        }
    }

    public void EnablePhysics()
    {
        foreach (var body in Bodies)
        {
            body.Kind = BodyKind.Dynamic;
            body.Simulated = true;
        }
    }

    /// <param name="newPosition">Of the builder, which takes the rover along.</param>
    public void TeleportRover(Vector2 newPosition)
    {
        DisablePhysics();
        Object.Position = newPosition;
        EnablePhysics();
    }

    /// <summary>Hides the rover with its smoke and dust.</summary>
    public void TurnOffElements()
    {
        foreach (var thing in Object.Children) thing.Active = false;
    }

    public void TurnOnElements()
    {
        foreach (var thing in Object.Children) thing.Active = true;
    }

    /// <summary>Lets the parts only rise, fall and turn.</summary>
    public void FreezElements()
    {
        foreach (var part in LivingParts) part.Object.GetOrAdd<SidewaysLock>();
    }

    public void UnFreezElements()
    {
        foreach (var part in LivingParts) part.Get<SidewaysLock>()?.DestroyNow();
    }

    public IReadOnlyList<RoverPhysicsElement> GetPhysicsElements() => physicsModel;

    /// <summary>The middle of the parts, measured from the builder.</summary>
    public Vector2 GetCenterOfRealRover() =>
        physicsModel.Aggregate(Vector2.Zero, (sum, part) => sum + part.Object.LocalPosition / physicsModel.Count);

    /// <summary>What a recording of the rover follows: at least one item on every part.</summary>
    public List<RoverShadowBaseItem> GetRoverRealShadowItems() => [.. LivingParts.SelectMany(part =>
    {
        var items = part.Object.GetAllBelow<RoverShadowBaseItem>(includeInactive: true);
        foreach (var item in items) item.IsCockpit = RoverPartsManager.IsCockpit(part.PartDataItem);
        return items;
    })];

    /// <summary>Builds a ghost below an object and puts that where its run began. Parts that this game doesn't know are left out.</summary>
    /// <returns>What its recording moves.</returns>
    public List<RoverShadowBaseItem> BuildShadowRover(ReplayStream? replayStream, SceneObject parent, string nickName)
    {
        if (replayStream is null || !IsRunning) return [];
        var items = BuildShadowParts(replayStream.Rover, parent, nickName);
        parent.Position = FloatRounding.ToV3FromSubPosition(new() { x = replayStream.PosX, y = replayStream.PosY });
        return items;
    }

    internal static List<RoverShadowBaseItem> BuildShadowParts(List<SubclassRoverModelElement> design, SceneObject parent, string nickName)
    {
        List<RoverShadowBaseItem> items = [];
        foreach (var element in RoverPartsManager.Instance.Known(design, element => element.ID))
        {
            var data = RoverPartsManager.Instance.GetGameItemByID(element.ID);
            var part = Place(data.RoverPartShadowEl, new(element), parent);
            if (RoverPartsManager.IsCockpit(data)) ShadowForm.AddName(part, nickName);
            items.AddRange(part.GetAllBelow<RoverShadowBaseItem>(includeInactive: true));
        }
        return items;
    }

    protected override void OnCreated() => TouchingLayers.Set();

    static SceneObject Place(Template form, RoverDataModelElement element, SceneObject parent)
    {
        var part = form.Instantiate(parent, active: false);
        part.Name = element.ElementName;
        element.Pose.ApplyTo(part);
        part.Active = true;
        return part;
    }

    /// <summary>Lets a part hold on to a neighbour at a point of the world. The neighbour does the same, or the two aren't connected.</summary>
    static void Link(RoverPhysicsElement part, RoverPhysicsElement neighbour, Vector2 place)
    {
        var separate = part.SeparateJointBodies ? part.NearestSeparateJoint(place) : null;
        var body = separate?.Rb2d ?? part.PartRigidbody2D;
        var durability = (part.Durability * part.DurabilityBonus + neighbour.Durability * neighbour.DurabilityBonus) / 2;
        var joint = body.Object.Add(new FixedJoint
        {
            ConnectedBody = neighbour.SeparateJointBodies ? neighbour.NearestSeparateJoint(place).Rb2d : neighbour.PartRigidbody2D,
            Anchor = body.Object.WorldToLocal(place),
            BreakForce = durability * DEFAULT_CONNECT_FORCE_COEFF * (RoverPhysicsElement.IsIndestructible ? Unbreakable : 1),
        });
        separate?.AssignedJoint2D = joint;
        part.NearElements.Add(joint, neighbour);
    }

    void InstancePhysicsElements(IReadOnlyList<RoverDataModelElement> design)
    {
        ClearPhysicsModel();
        Object.Active = true;
        foreach (var element in design)
        {
            var data = RoverPartsManager.Instance.GetGameItemByID(element.ElementID);
            var part = Place(data.RoverPartPhysicsEl, element, Object);
            AbstractPartDamageSpawnerFX numbers = data.PartCategory == RoverPartCategories.Wheel
                ? part.Add<WheelPartDamageSpawnerFX>()
                : part.Add<DefaultPartDamageSpawnerFX>();
            numbers.Prototype = damageTextPrototype;
            physicsModel.Add(part.Get<RoverPhysicsElement>()!);
        }
    }

    void ConnectPhysicsElements(IReadOnlyList<RoverDataModelElement> design)
    {
        foreach (var (element, part) in design.Zip(physicsModel))
            foreach (var (place, neighbour) in GetNeighbourPhysicsElements(element))
                if (neighbour is not null) Link(part, neighbour, part.Object.LocalToWorld(place));
    }

    /// <summary>The part's neighbours, one for each screw, with the place of the screw on the part.</summary>
    IEnumerable<(Vector2 Place, RoverPhysicsElement? Neighbour)> GetNeighbourPhysicsElements(RoverDataModelElement element) =>
        element.NearElementsJointPoints
            .Zip(element.NearElementsNames, (place, name) => (place, physicsModel.Find(part => part.Object.Name == name)))
            .DistinctBy(link => link.place);
}
