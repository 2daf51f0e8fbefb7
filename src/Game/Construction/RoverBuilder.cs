using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Turns a design into the rover that races. All parts stand below the builder's object, with what flies off them. It can be placed,
/// and switched off to put the rover away until the next one is built.
/// </summary>
public sealed class RoverBuilder : MBSingleton<RoverBuilder>
{
    readonly List<RoverPhysicsElement> physicsModel = [];

    /// <summary>The parts of the present rover in the order of its design, lost ones too.</summary>
    public IReadOnlyList<RoverPhysicsElement> RoverPhysicsModel => physicsModel;

    /// <summary>Builds the player's rover.</summary>
    public RoverBlackBox BuildRealRover() => BuildRealRover(
        CoreData.BasicUserProfile!.RoverDataModel.Value ??= RoverDesigns.Open(CoreData.BasicUserProgress!.ActiveRoverConstruction));

    /// <summary>Builds a rover where the builder stands; it waits there until a race button is pressed.</summary>
    public RoverBlackBox BuildRealRover(IReadOnlyList<RoverDataModelElement> design)
    {
        ClearPhysicsModel();
        Object.Active = true;
        foreach (var element in design) physicsModel.Add(MakePart(element));

        var cockpit = physicsModel.FindLast(part => RoverPartsManager.IsCockpit(part.PartDataItem))
            ?? throw new InvalidOperationException("A rover needs a cockpit.");
        var blackBox = cockpit.Object.Add(new RoverBlackBox(cockpit, physicsModel));
        foreach (var part in physicsModel) part.Initialize();
        foreach (var (element, part) in design.Zip(physicsModel)) Connect(element, part);
        blackBox.InitPhysicElements();
        return blackBox;
    }

    /// <summary>Puts the next rover where the garage stands.</summary>
    public void SetSpawnPositionRealRover() => Object.Position = RoverConstructor.Instance.RoverConstructorContainerPosition;

    public void ClearPhysicsModel()
    {
        foreach (var thing in Object.Children.ToArray()) thing.DestroyNow();
        physicsModel.Clear();
    }

    protected override void OnCreated() => TouchingLayers.Set();

    RoverPhysicsElement MakePart(RoverDataModelElement element)
    {
        var part = RoverPartsManager.Instance.GetGameItemByID(element.ElementID).RoverPartPhysicsEl.Instantiate(Object, active: false);
        part.Name = element.ElementName;
        (part.LocalPosition, part.LocalRotation) = (element.Position, element.Rotation);
        part.Active = true;
        return part.Get<RoverPhysicsElement>()!;
    }

    void Connect(RoverDataModelElement element, RoverPhysicsElement part)
    {
        var links = element.NearElementsNames.Zip(element.NearElementsJointPoints).DistinctBy(link => link.Second);
        foreach (var (name, place) in links)
            part.Link(physicsModel.Find(other => other.Object.Name == name)!, part.Object.LocalToWorld(place));
    }
}
