using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests;

/// <summary>A player's hands and eyes on the map of the running game.</summary>
static class MapPlayer
{
    public static UserProgress Progress => CoreData.BasicUserProgress!;

    public static WindowUI Map => UIManager.Instance.GetWindowByType(UiWindows.Missions)!;

    public static string Tooltip => App.Scenes.FindAll<Bubble>().Single().Text;

    public static GameLocationDataItem Planet(string id) => GameLocationsManager.Instance.GetGameItemByID(id);

    public static PlanetBookmarkUI Tab(string planet) =>
        Map.Object.GetAllBelow<PlanetBookmarkUI>().Single(tab => tab.GetLocationID() == planet);

    public static string[] TextsOf(Component piece) => [.. piece.Object.GetAllBelow<Label>().Select(label => label.Text)];

    public static CustomButton ButtonOf(Component piece, string name) =>
        piece.Object.GetAllBelow<CustomButton>().First(button => button.Object.Name == name);

    /// <summary>Opens a planet and its endless race, without the services' knowledge.</summary>
    public static FarmingUserMission Grant(string planet, bool hasRaced)
    {
        Progress.CompanyMissions.Value.TryAdd($"{planet}_m1", new($"{planet}_m1"));
        return Progress.FarmingMissions.Value[$"{planet}_el"] = new(new()
        {
            ID = $"{planet}_el", tournament_id = $"2024-03-04T12:00:00Z|7dft|{planet}_el|local", complete_time = int.MaxValue,
            record_position = new() { x = 12301 }, last_positions = [.. Enumerable.Repeat(new SubclassPosition(), hasRaced ? 2 : 1)],
        });
    }

    extension(TestRun run)
    {
        public void OpenMap()
        {
            UIManager.Instance.CloseAllWindows();
            run.Host.StepSeconds(1);
            UIManager.Instance.OpenWindow(UiWindows.Missions);
            run.Host.StepSeconds(1);
        }

        public void Click(Component piece, double thenSeconds = 1)
        {
            run.Host.Click(piece.Object.Rect!.WorldCenter);
            run.Host.StepSeconds(thenSeconds);
        }
    }
}
