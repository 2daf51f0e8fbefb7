using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>Three rivals on a week's track, by the replays that the services make up for them.</summary>
static class GhostExhibit
{
    const string Mission = "l1_el";

    public static void Build()
    {
        Workshop.StockMissions();
        AssetLoader.LoadDataItemAssets("catalogue/skins.json", SkinsManager.Instance);
        var track = ResourcesManager.Instance.LoadPlan(Mission)!;
        var camera = SceneryExhibits.PutUp(track, GameLocationsManager.Instance.GetLocationByMissionID(Mission)!);
        (string Name, string Rover, string Clothes, int Metres)[] rivals =
            [("Dusty Dot", "courier", "cowboy", 400), ("Yeti <b>Fan", "icebreaker", "yeti", 250), ("Milo", "crawler", "miner", 120)];
        foreach (var (name, rover, clothes, metres) in rivals)
        {
            var design = RoverDesigns.Load(rover).ConvertAll(part => part.ToSubclassRME());
            var run = new LocalCloud.RivalRun(Mission, 0, metres * 100, design, [$"{clothes}_helm", $"{clothes}_chest", $"{clothes}_pants"]);
            ReplayController.Instance.StartNewPlayer(RivalReplay.Make(run, track), name);
        }
        var ghosts = ReplayController.Instance.Object.GetAllBelow<RoverShadowPlayer>();
        ghosts.ForEach(ghost => ghost.StartPlayer());
        camera.Size = 7;
        camera.Object.Add(new TransformFollower(ghosts[0].Object.GetBelow<WorldText>()!.Object.Parent!));
    }
}
