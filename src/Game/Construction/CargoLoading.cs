using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Ties a mission's packages to the rover, until players can do so themselves.</summary>
public static class CargoLoading
{
    static readonly Bounds grid = Bounds.Around(default, new(10, 5));

    /// <summary>The rover with every package that it lacked and that finds a place.</summary>
    public static List<SubclassRoverModelElement> Load(List<SubclassRoverModelElement> rover, IEnumerable<string> packages)
    {
        var loaded = rover.ToList();
        foreach (var kind in packages.CountBy(id => id))
            for (var count = loaded.Count(part => part.ID == kind.Key); count < kind.Value; count++)
                if (PlaceFor(kind.Key, loaded) is { } package) loaded.Add(package);
        return loaded;
    }

    /// <summary>Where the package holds on best, best of all from below, and near the middle of the rover.</summary>
    static SubclassRoverModelElement? PlaceFor(string id, List<SubclassRoverModelElement> rover)
    {
        var parts = rover.ConvertAll(part => new RoverDataModelElement(part));
        var middle = parts.Average(part => part.Position.X);
        return (from place in Places(PartBlueprints.All[id].Cells)
                let package = new SubclassRoverModelElement
                {
                    ID = id, name = NameFor(id, rover), position = FloatRounding.ToSubclassPositionFromV3(place),
                }
                let links = LinksOf(package, parts)
                where links.Count > 0
                orderby links.Count(link => link.Y < 0) descending, links.Count descending, Math.Abs(place.X - middle)
                select package).FirstOrDefault();
    }

    static IEnumerable<Vector2> Places((int Width, int Height) cells)
    {
        var size = new Vector2(cells.Width, cells.Height);
        for (var y = grid.Min.Y; y + size.Y <= grid.Max.Y; y++)
            for (var x = grid.Min.X; x + size.X <= grid.Max.X; x++) yield return new Vector2(x, y) + size / 2;
    }

    /// <summary>Where it would be tied to the others, from its middle; nowhere when it doesn't fit between them.</summary>
    static IReadOnlyList<Vector2> LinksOf(SubclassRoverModelElement package, List<RoverDataModelElement> parts)
    {
        var element = new RoverDataModelElement(package);
        if (parts.Exists(part => part.Area.Overlaps(element.Area))) return [];
        foreach (var part in parts) element.Link(part);
        return element.NearElementsJointPoints;
    }

    static string NameFor(string id, List<SubclassRoverModelElement> rover)
    {
        var kind = id["part_".Length..];
        return Enumerable.Range(1, rover.Count + 1).Select(number => $"{kind}_{number}").First(name => !rover.Exists(part => part.name == name));
    }
}
