using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A part of a design: where it stands on the construction grid, and the neighbours it holds on to.</summary>
public sealed class RoverDataModelElement(SubclassRoverModelElement element)
{
    readonly List<string> nearElementsNames = [];
    readonly List<Vector2> nearElementsJointPoints = [];

    public string ElementID { get; } = element.ID;

    /// <summary>Unique within the design.</summary>
    public string ElementName { get; } = element.name.Replace("(Clone)", "");

    public Vector2 Position { get; } = FloatRounding.ToV3FromSubPosition(element.position);

    /// <summary>Degrees.</summary>
    public int Rotation { get; } = element.rotation;

    /// <summary>A neighbour for each screw that it shares with one.</summary>
    public IReadOnlyList<string> NearElementsNames => nearElementsNames;

    /// <summary>Where those screws are, measured from the part's middle.</summary>
    public IReadOnlyList<Vector2> NearElementsJointPoints => nearElementsJointPoints;

    /// <summary>The cells that it takes.</summary>
    public Bounds Area
    {
        get
        {
            var (width, height) = PartBlueprints.All[ElementID].Cells;
            return Bounds.Around(Position, Rotation % 180 == 0 ? new(width, height) : new(height, width));
        }
    }

    /// <summary>Joins the two parts wherever their screws meet.</summary>
    public void Link(RoverDataModelElement other)
    {
        foreach (var own in Screws)
            foreach (var near in other.Screws)
            {
                if (Vector2.Distance(own, near) >= 2 * ConnectionPoint.Radius) continue;
                AddNeighbour(other, near);
                other.AddNeighbour(this, own);
            }
    }

    IEnumerable<Vector2> Screws =>
        PartBlueprints.All[ElementID].ConnectionPoints.Select(screw => Position + Angle.Rotate(screw.Place, Rotation));

    void AddNeighbour(RoverDataModelElement neighbour, Vector2 place)
    {
        nearElementsNames.Add(neighbour.ElementName);
        nearElementsJointPoints.Add(Angle.Rotate(place - Position, -Rotation));
    }
}
