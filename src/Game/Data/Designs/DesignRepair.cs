namespace Dunetrekka.Game;

/// <summary>Makes a stored design one that can be built on and raced with, whatever has happened to it.</summary>
public static class DesignRepair
{
    static RoverPartsManager Parts => RoverPartsManager.Instance;

    /// <summary>Only known parts, each within the grid and under a name of its own, and a cockpit among them.</summary>
    public static List<SubclassRoverModelElement> Mend(List<SubclassRoverModelElement> stored)
    {
        List<SubclassRoverModelElement> design = [.. Parts.Known(stored, element => element.ID).Select(OnLattice)];
        HashSet<string> names = [""];
        foreach (var element in design)
        {
            if (names.Add(ElementNames.Mirrored(element.name, false))) continue;
            var name = ElementNames.New(element.ID, design.Select(other => other.name));
            element.name = ElementNames.Mirrored(name, ElementNames.IsMirrored(element.name));
        }
        if (!design.Exists(element => RoverPartsManager.IsCockpit(Parts.GetGameItemByID(element.ID)))) design.Add(CockpitFor(design));
        return design;
    }

    static SubclassRoverModelElement OnLattice(SubclassRoverModelElement element)
    {
        const int Step = Lattice.QuarterTurn;
        var rotation = (int)MathF.Round(Angle.Positive(element.rotation) / Step) * Step % 360;
        var cells = Lattice.Turned(PartBlueprints.All[element.ID].Cells, rotation);
        var place = Lattice.Snap(FloatRounding.ToV3FromSubPosition(element.position), cells);
        return new()
        {
            ID = element.ID, name = ElementNames.Clean(element.name ?? ""), rotation = rotation,
            position = FloatRounding.ToSubclassPositionFromV3(place),
        };
    }

    /// <summary>A cockpit as near to the middle as there is room, or else over what stands there.</summary>
    static SubclassRoverModelElement CockpitFor(List<SubclassRoverModelElement> design)
    {
        var owned = CoreData.BasicUserProgress!.RoverParts.Value.Values.Select(part => part.RPDI);
        var id = owned.Concat(Parts.GetAllPartsByCategories(RoverPartCategories.Cockpit)).First(RoverPartsManager.IsCockpit).ID;
        var cells = PartBlueprints.All[id].Cells;
        var taken = design.ConvertAll(element => new RoverDataModelElement(element).Area);
        var place = Lattice.PlacesFor(cells).MinBy(place => (taken.Exists(Lattice.AreaOf(place, cells).Overlaps), place.Length()));
        return new()
        {
            ID = id, name = ElementNames.New(id, design.Select(element => element.name)),
            position = FloatRounding.ToSubclassPositionFromV3(place),
        };
    }
}
