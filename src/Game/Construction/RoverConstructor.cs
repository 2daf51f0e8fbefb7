using System.Numerics;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>The garage at the start of the track. So far it only shows the player's rover and loads the cargo; players can't change anything.</summary>
public sealed partial class RoverConstructor : MBSingleton<RoverConstructor>
{
    /// <summary>The middle of the grid, which stands on the start platform.</summary>
    static readonly Vector2 middle = new(-5, 2.5f);

    readonly List<SceneObject> parts = [];

    /// <summary>Where rovers begin their races.</summary>
    public Vector2 RoverConstructorContainerPosition => Object.Position;

    /// <summary>Whether all the cargo is aboard. Whoever has all stars of a mission needs none.</summary>
    public bool IsRaceAvailable => CoreData.BasicUserProgress!.CurrentMission is not CompanyUserMission { Stars: < 3 } mission
        || mission.DataItem.PartPackagesIDs.CountBy(id => id)
            .All(kind => CoreData.BasicUserProfile!.RoverDataModel.Value!.Count(part => part.ElementID == kind.Key) >= kind.Value);

    /// <param name="pos">Where the track begins, at the right end of the grid.</param>
    public void SetConstructorWorldPos(Vector2 pos) => Object.Position = pos + middle;

    public void ShowConstructor()
    {
        Clear();
        var design = RoverDesigns.Open(LoadedRover(CoreData.BasicUserProgress!));
        CoreData.BasicUserProfile!.RoverDataModel.Value = design;
        foreach (var element in design) parts.Add(Show(element));
        if (GameModeManager.Instance.State == TO_GAME_SCENE_ON_FIRST_MISSION) StartRoutine(DriveOff());
    }

    /// <summary>Leaves the garage for a race.</summary>
    /// <param name="trackRebuildRover">Whether the analytics hear of what was changed.</param>
    public void ExitWithSave(bool trackRebuildRover) => Clear();

    static List<SubclassRoverModelElement> LoadedRover(UserProgress progress) => progress.CurrentMission is CompanyUserMission mission
        ? CargoLoading.Load(progress.ActiveRoverConstruction, mission.DataItem.PartPackagesIDs)
        : progress.ActiveRoverConstruction;

    SceneObject Show(RoverDataModelElement element)
    {
        var blueprint = PartBlueprints.All[element.ElementID];
        var part = new SceneObject(element.ElementName, Object) { LocalPosition = element.Position, LocalRotation = element.Rotation };
        part.Add(new SortingGroup { SortingLayer = DrawOrder.Rover, SortingOrder = blueprint.Order });
        _ = new Figure(blueprint, part, DrawOrder.Rover);
        return part;
    }

    void Clear()
    {
        foreach (var part in parts) part.DestroyNow();
        parts.Clear();
    }

    /// <summary>A new player begins with a race.</summary>
    static IEnumerator<Wait> DriveOff()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
    }
}
