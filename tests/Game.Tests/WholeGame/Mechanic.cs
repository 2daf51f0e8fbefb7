using System.Numerics;
using Dunetrekka.Game.Tests.Garage;
using static Dunetrekka.Game.Tests.WholeGame.Hands;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>Works in the garage with the pointer, while the part lists are open.</summary>
sealed class Mechanic(Hands hands)
{
    static RoverConstructor Garage => RoverConstructor.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>The parts of which a design takes more copies than the player has.</summary>
    public static List<string> Lacking(List<SubclassRoverModelElement> design) =>
    [
        .. from wanted in design.CountBy(part => part.ID)
           where !IsCargo(wanted.Key) && wanted.Value > (Progress.RoverParts.Value.GetValueOrDefault(wanted.Key)?.Count.Value ?? 0)
           select wanted.Key,
    ];

    public static bool IsCargo(string part) => RoverPartsManager.IsPackage(RoverPartsManager.Instance.GetGameItemByID(part));

    /// <summary>Clears the grid and builds anew. Parts with one screw come last, as they look for a hold by themselves.</summary>
    public void Build(List<SubclassRoverModelElement> design)
    {
        hands.Click("Delete");
        hands.WaitUntil(() => !Garage.IsSomePartsRotateOrMoving);
        var cockpit = Garage.Elements.Single();
        var plan = RoverDesigns.Open(design).OrderBy(part => part.ElementID != cockpit.ID)
            .ThenBy(part => PartBlueprints.All[part.ElementID].ConnectionPoints.Count() == 1).ToList();
        foreach (var part in plan)
        {
            var place = OnScreen(part.Pose.Position);
            hands.Drag(part.ElementID == cockpit.ID ? OnScreen(cockpit.Pose.Position) : MiddleOf(CardOf(part.ElementID)), place);
            hands.WaitUntil(() => !Garage.IsSomePartsRotateOrMoving && Garage.ElementAt(place)?.ID == part.ElementID, what: part.ElementID);
            hands.WaitUntil(() => Garage.ElementAt(place)!.Pose == part.Pose, () => hands.Click(place), what: $"the pose of {part.ElementID}");
        }
        Assert.Equal(plan.Select(part => (part.ElementID, part.Pose)), Garage.Elements.Select(part => (part.ID, part.Pose)));
    }

    public void AddAnywhere(string part)
    {
        var card = CardOf(part);
        hands.Drag(MiddleOf(card), OnScreen(Garage.FindPlaceFor(card.PartTemplate)!.Value));
    }

    static Vector2 OnScreen(Vector2 place) => Building.OnScreen(place.X, place.Y);

    /// <summary>Opens the part's list, and takes the "new" mark off it.</summary>
    BaseScrollPartMoverUI CardOf(string part)
    {
        if (IsCargo(part))
            return hands.Reach(() => Shown<TaskPartMoverUI>().Where(card => card.PartId == part && card.IsAvailable), part);

        var list = Shown<PartsCategorySelectUI>().Single(list => list.PartInCurrentCategory(part));
        if (!list.IsSelected) hands.Click(list.Header);
        var card = hands.Reach(UIManager.Instance.RoverConstructorScreen.GetPartMover(part)!);
        if (!card.IsPartShown) hands.Click(card);
        return card;
    }
}
