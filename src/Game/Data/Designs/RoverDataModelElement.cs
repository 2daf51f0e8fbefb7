using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A part of a design: where it stands on the construction grid, and the neighbours it holds on to.</summary>
public sealed class RoverDataModelElement
{
    readonly List<string> nearElementsNames = [];
    readonly List<Vector2> nearElementsJointPoints = [];

    public RoverDataModelElement() => ElementID = ElementName = "";

    /// <summary>A part as a garage keeps it, without its neighbours.</summary>
    public RoverDataModelElement(SubclassRoverModelElement element)
    {
        ElementID = element.ID;
        ElementName = ElementNames.Clean(element.name);
        Position = FloatRounding.ToV3FromSubPosition(element.position);
        Rotation = element.rotation;
    }

    /// <summary>A part as it stands on the grid, with its neighbours.</summary>
    /// <param name="neighbours">Each screw that it shares: with whom, and where it is.</param>
    public RoverDataModelElement(string id, string name, PartPose pose, IEnumerable<(string Name, Vector2 Point)> neighbours)
    {
        ElementID = id;
        ElementName = name;
        Position = pose.Position;
        Rotation = pose.Rotation;
        foreach (var (neighbour, point) in neighbours) AddNeighbour(neighbour, point);
    }

    public string ElementID { get; }

    /// <summary>Unique within the design.</summary>
    public string ElementName { get; }

    public Vector2 Position { get; }

    /// <summary>Degrees.</summary>
    public int Rotation { get; }

    public PartPose Pose => new(Position, Rotation, ElementNames.IsMirrored(ElementName));

    /// <summary>A neighbour for each screw that it shares with one.</summary>
    public IReadOnlyList<string> NearElementsNames => nearElementsNames;

    /// <summary>Where the screws to neighbours are, measured from the part's middle before it is mirrored and turned.</summary>
    public IReadOnlyList<Vector2> NearElementsJointPoints => nearElementsJointPoints;

    /// <summary>The cells that it takes.</summary>
    public Bounds Area => Lattice.AreaOf(Position, Lattice.Turned(PartBlueprints.All[ElementID].Cells, Rotation));

    IReadOnlyList<ConnectionPoint> Screws => PartBlueprints.All[ElementID].ConnectionPoints;

    public SubclassRoverModelElement ToSubclassRME() =>
        new() { ID = ElementID, name = ElementName, position = FloatRounding.ToSubclassPositionFromV3(Position), rotation = Rotation };

    /// <summary>Joins the two parts wherever their screws meet.</summary>
    public void Link(RoverDataModelElement other)
    {
        foreach (var meeting in ScrewMeeting.Between(Screws, Pose, other.Screws, other.Pose))
        {
            AddNeighbour(other.ElementName, meeting.OnFirst);
            other.AddNeighbour(ElementName, meeting.OnSecond);
        }
    }

    void AddNeighbour(string name, Vector2 point)
    {
        nearElementsNames.Add(name);
        nearElementsJointPoints.Add(point);
    }
}
