using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The map of a player who has finished the first planet and is on the second, and the tournament there.</summary>
static class MapExhibits
{
    static readonly string[] Names =
        ["Bolt Betty", "Grandpa Gear", "Miss Sprocket", "<b>Sir</b> Rattle", "Dusty Dan of the Long and Winding Road"];

    public static ExhibitGroup Group { get; } = new("Missions map",
    [
        new("map", () => Open(), 1.5f),
        new("map-raced", () => Select("l1"), 1.5f),
        new("map-board", () => Select("l1").Object.GetBelow<Tournament>()!.Expand(), 1.5f),
        new("map-no-endless", () => Select("l6"), 1.5f),
        new("map-locked", () => Select("l5"), 1.5f),
        new("rival-rover", () => ShowRival(), 1.5f),
        new("rival-no-parts", () => ShowRival().ConstructSame(), 1.5f),
    ]);

    static GameLocationDataItem Planet(string id) => GameLocationsManager.Instance.GetGameItemByID(id);

    static MissionsWindow Open()
    {
        var ui = WindowExhibits.Open();
        Stand.SilenceServices();
        PopupExhibits.Stock();
        var progress = CoreData.BasicUserProgress!;
        foreach (var (planet, stars) in new[] { ("l1", "33333333"), ("l2", "32310"), ("l6", "0") })
            foreach (var (i, won) in stars.Index())
                progress.CompanyMissions.Value[$"{planet}_m{i + 1}"] = new(new SubclassMissionProgress
                {
                    ID = $"{planet}_m{i + 1}", stars = won - '0', last_positions = won > '0' ? [new(), new()] : [],
                });
        progress.CompanyMissions.ForceNotify();
        progress.ActiveCompanyMissionID.Value = "l2_m4";
        var end = (int)new DateTimeOffset(App.Time.UtcNow).AddHours(28.5).ToUnixTimeSeconds();
        foreach (var (mission, runs) in new[] { ("l1_el", 1), ("l2_el", 0) })
            progress.FarmingMissions.Value[mission] = new(new()
            {
                ID = mission, tournament_id = "week", complete_time = end, record_position = new(),
                last_positions = [.. Enumerable.Repeat(new SubclassPosition(), runs + 1)],
            });
        CoreData.BasicTournaments = new();
        var board = CoreData.BasicTournaments.FarmingTournamentPlayers["week"] = [.. Enumerable.Range(0, 50).Select(Rival)];
        board[26] = board[26] with { UserID = progress.UserID, Nickname = "Captain Rusty" };
        return (MissionsWindow)ui.OpenWindow(UiWindows.Missions, force: true)!;
    }

    static MissionsWindow Select(string planet)
    {
        var map = Open();
        map.SelectPlanet(Planet(planet), PlanetBookmarkUI.StateOf(Planet(planet)));
        return map;
    }

    static FarmingTournamentPlayer Rival(int index) =>
        new($"rival{index}", Names[index % Names.Length], 1480 - 27.3f * index, null, null, "");

    /// <param name="name">A file of content/server/rovers.</param>
    public static RoverConstructionPopup ShowRival(string name = "terra_twin")
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var rover = RivalRover.All.First(rover => rover.Name == name);
        var rival = Rival(26) with { Garage = rover.Design, PilotSkin = ["cowboy_helm", "yeti_chest"] };
        Select("l1").Object.GetBelow<TournamentMember>()!.ShowPopup(rival);
        var popup = (RoverConstructionPopup)UIManager.Instance.GetWindowByType(UiWindows.RoverConstructionPopup)!;
        popup.Setup(rival, "week", Planet(rover.Mission.Split('_')[0]), "27");
        UIManager.Instance.LateUpdate();
        return popup;
    }
}
