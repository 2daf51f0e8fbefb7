using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The garage's screen, parts as it shows them, and ghosts.</summary>
static class GarageExhibits
{
    /// <summary>The garage of a player who has Terra's parts, the rare ones new, and cards for some.</summary>
    public static void Menu(string mission, bool isEndless = false)
    {
        Workshop.StockMissions();
        SceneryExhibits.PutUp(ResourcesManager.Instance.LoadPlan(mission)!, GameLocationsManager.Instance.GetLocationByMissionID(mission)!);
        Stand.SilenceServices();
        App.Drawing.SortingLayers.OverInterface = DrawOrder.ConstructorDnD;
        RewardRoadManager.Instance.StarRoadResources.TryAdd(10, new() { CurrencyItems = new() { [CurrencyTypes.COINS] = 100 } });
        var parts = RoverPartsManager.Instance.GetAllItemsID().Select(RoverPartsManager.Instance.GetGameItemByID)
            .Where(part => part.Biome == BiomeType.Terra && !RoverPartsManager.IsPackage(part)).ToList();
        CoreData.BasicUserProfile = new();
        CoreData.BasicUserProgress = new(new()
        {
            company_missions = [new() { ID = "l1_m2", stars = 3 }, new() { ID = mission, stars = 2 }],
            garage_1 = RoverDesigns.Load("first").ConvertAll(part => part.ToSubclassRME()),
            rover_parts = parts.ConvertAll(part => new SubclassPartInfo { ID = part.ID, count = part.FirstAmount }),
            part_cards = [new() { ID = "part_terra_frame_1x1", count = 50 }],
            seemed_parts = [.. parts.Where(part => part.Rarity == RarityType.Common).Select(part => part.ID)],
            opened_hints = [ConstructorHintsManager.HINT_BOX],
        });
        if (isEndless) ChooseEndless(CoreData.BasicUserProgress);
        App.Scenes.Active.Create("UIManager").Add<UIManager>().TopPanel.Object.Active = true;

        var garage = RoverConstructor.Instance;
        garage.SetConstructorWorldPos(default);
        CameraManager.Instance.SetCameraTarget(GameCameras.RoverConstructor, garage.Object);
        CameraManager.Instance.SelectCamera(GameCameras.RoverConstructor);
        garage.ShowConstructor();
        UIManager.Instance.SetScreen(UiScreens.Constructor);
    }

    public static void Lists(string mission)
    {
        Menu(mission);
        UIManager.Instance.RoverConstructorScreen.SetConstructorScreenState(ConstructorScreenStateType.Parts);
    }

    /// <summary>A part that is held over a place of the grid.</summary>
    public static void Hold(string part, float x, float y)
    {
        Lists("l1_m3");
        var garage = RoverConstructor.Instance;
        garage.After(0.5, () =>
        {
            garage.StartDnD(RoverPartsManager.Instance.GetGameItemByID(part).ModelElement);
            garage.SetPositionTemporaryElement(CameraManager.Instance.EngineCamera.WorldToScreen(garage.Object.LocalToWorld(new(x, y))));
        });
    }

    /// <summary>Every part as it is, overlapping, cut off and as a hologram.</summary>
    public static void Looks()
    {
        const float Width = 42, Gap = 0.3f, RowHeight = 2.3f;
        Prepare(new(Width / 2, -11.4f), 13);
        Action<RoverModelElement>[] looks =
        [
            _ => { }, part => part.MakeElementCrossing(disableHighlight: false), part => part.MakeElementDisconnected(true),
            part => part.EnableHintMode(),
        ];
        var place = Vector2.Zero;
        foreach (var (id, blueprint) in PartBlueprints.All)
        {
            if (place.X + looks.Length * (blueprint.Cells.Width + Gap) > Width) place = new(0, place.Y - RowHeight);
            foreach (var look in looks)
            {
                var part = RoverPartsManager.Instance.GetGameItemByID(id).RoverPartModelEl.Instantiate<RoverModelElement>();
                part.Object.Position = place + new Vector2(blueprint.Cells.Width / 2f, 0);
                look(part);
                place.X += blueprint.Cells.Width + Gap;
            }
        }
    }

    public static void Ghost()
    {
        Prepare(default, 4);
        var replay = new ReplayStream { Rover = RoverDesigns.Load("courier").ConvertAll(part => part.ToSubclassRME()) };
        RoverBuilder.Instance.BuildShadowRover(replay, App.Scenes.Active.Create("Ghost"), "Captain <s>Rusty");
    }

    static void ChooseEndless(UserProgress progress)
    {
        const string Mission = "l1_el";
        progress.FarmingMissions.Value[Mission] = new(new() { ID = Mission, last_positions = [], record_position = new() { x = 123340 } });
        progress.ActiveFarmingMissionID.Value = Mission;
        progress.SaveFarmingRoverToGarage(RoverDesigns.Load("crawler").ConvertAll(part => part.ToSubclassRME()));
        GameModeManager.Instance.SetUserActivityState(UserActivityGameState.Farming);
    }

    static void Prepare(Vector2 middle, float size)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Workshop.Stock();
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#4F8FA8"), Size = size }).Object.Position = middle;
    }
}
