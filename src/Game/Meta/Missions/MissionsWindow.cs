using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>All missions by planets. A click on an open one goes there.</summary>
public sealed class MissionsWindow : WindowUI
{
    const float PartsHeight = 216, CardWidth = 136;

    static readonly Vector2 TileSize = new(500, 208);

    Stage stage = null!;
    Rect? content;
    GameLocationDataItem planet = null!;

    public override TopPanel.State TopPanelState =>
        new() { ShowBackButton = true, OnBackButtonClicked = Close, WindowTitle = InGameText.SELECT_MISSION };

    static UserProgress Progress => CoreData.BasicUserProgress!;

    protected internal override void Compose()
    {
        this.AddColor("Sky", Colors.Sunk).Stretch();
        stage = this.AddChild<Stage>("Stage");
        Object.Add<UiDefaultWindowAnimation>();
    }

    protected override void InitTextFields() => Show(Progress.CurrentMission.Location);

    void Show(GameLocationDataItem newPlanet)
    {
        planet = newPlanet;
        content?.Object.DestroyNow();
        content = stage.AddRect("Content").Stretch(new(24, 180, 24, 24));
        var planets = GameLocationsManager.Instance.GetAllSortedLocations();
        var tabs = content.AddTabs("Planets").Dock(Edge.Top, 100, new(30, 0, 30, 0));
        foreach (var location in planets)
            tabs.AddTab(location.ID, TextPresets.GetLocalization(location.LocalizationName), location.BiomeSprite);
        tabs.Chosen = planets.IndexOf(planet);
        tabs.Changed = index => Show(planets[index]);

        var panel = content.AddRect("Panel").InFrame().Stretch(new(0, 96, 0, 0));
        var tiles = panel.AddScrollGrid("Missions", TileSize, 24, new(8)).Stretch(new(40, 40, 40, PartsHeight + 32)).Rows;
        foreach (var mission in planet.CompanyMissions)
        {
            var record = Progress.CompanyMissions.Value.GetValueOrDefault(mission.ID);
            var number = GameLocationsManager.Instance.GetPositionInLocation(mission.ID).ToString();
            var tile = AddTile(tiles, mission, number, UserActivityGameState.Campaign, isOpen: record != null);
            if (record != null) tile.AddStars("Stars", record.Stars, 62).Pin(At.Bottom, new(0, 16));
        }
        AddTile(tiles, planet.FarmingMission, TextPresets.GetLocalization(InGameText.ENDLESS), UserActivityGameState.Farming,
            isOpen: Progress.FarmingMissions.Value.ContainsKey(planet.FarmingMission.ID));
        AddParts(panel.AddSidewaysList("Parts", 16, new(16, 22, 16, 21)).Dock(Edge.Bottom, PartsHeight, new(40, 0, 40, 32)).Rows);
    }

    void AddParts(Component row)
    {
        var (isOpen, name) = (Progress.IsLocationUnlocked(planet), TextPresets.GetLocalization(planet.LocalizationName));
        foreach (var part in RoverPartsManager.Instance.GetAllPartsByBiome(planet.Biome))
            if (part.Visibility == RoverPartVisibility.Visible && !RoverPartsManager.IsPackage(part))
                BasePartCardUI.AddTo(row, part.ID, CardWidth).Initialize(part, isOpen, name);
    }

    Component AddTile(Component tiles, GameMissionDataItem mission, string title, UserActivityGameState activity, bool isOpen)
    {
        var tile = tiles.AddRect(mission.ID).OnTile().WithFocusRing();
        tile.AddLabel("Number", title, Texts.Title).Dock(Edge.Top, 76, new(20, 4, 20, 0));
        tile.AddLabel("Name", TextPresets.GetLocalization(mission.LocalizationName), Texts.Label with { Size = 34 })
            .Dock(Edge.Top, 46, new(20, 78, 20, 0));
        if (isOpen) tile.OnClick(() => Go(mission, activity));
        else
        {
            tile.AddIcon("lock", 68).Pin(At.Bottom, new(0, 12));
            tile.Object.Add<Group>().Alpha = 0.6f;
            tile.OnClick(() => UIManager.Instance.ShowTooltip(WayToOpen(activity), tile.Object.Rect!.WorldCenter));
        }
        return tile;
    }

    string WayToOpen(UserActivityGameState activity)
    {
        if (activity == UserActivityGameState.Farming)
            return TextPresets.GetLocalization(InGameText.NOT_ENOUGH_STARS, planet.OpenFarmingStars);
        return Progress.IsLocationUnlocked(planet)
            ? TextPresets.GetLocalization(InGameText.COMPLETE_PREV_MISSIONS_PLANET)
            : TextPresets.GetLocalization(InGameText.NEED_STARS_AND_UNLOCK_IN_PROGRESS, planet.StarsForOpen);
    }

    /// <summary>The garage of the current mission is right below.</summary>
    void Go(GameMissionDataItem mission, UserActivityGameState activity)
    {
        if (mission.ID == Progress.CurrentMission.ID) Close();
        else
            GameModeManager.Instance.SetGameState(
                GameModeState.TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(mission.ID, activity));
    }
}
