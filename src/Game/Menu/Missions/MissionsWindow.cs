using R3;
using static Dunetrekka.Game.PlanetBookmarkUI;

namespace Dunetrekka.Game;

/// <summary>The map: a tab for each planet, its missions and parts below, and its endless race beside them.</summary>
public sealed class MissionsWindow : WindowUI, ILateUpdate
{
    const float AppearOverlap = 1.5f, ColumnWidth = 660, PanelTop = 318, PartsHeight = 216, CardWidth = 128, TabGap = 6;

    static readonly Color Dusk = Color.Hex("#4A5CA0");

    readonly SerialDisposable farmingRecords = new();
    ScrollList planetList = null!, missionList = null!, partList = null!;
    Rect shelf = null!;
    Image view = null!;
    Label locationNotAvailableText = null!;
    EndlessMissionUI endlessMission = null!;
    PlanetBookmarkUI[] planets = [];
    PlanetMissionUI[] missions = [];
    Sequence? appearPlanetSequence, appearMissionSequence;

    public override TopPanel.State TopPanelState => field ??=
        new() { ShowBackButton = true, ShowStarRoadButton = true, OnBackButtonClicked = Close };

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        UpdatePlanetsList();
    }

    public override void Maximize(bool withAnimation = false)
    {
        base.Maximize(withAnimation);
        UpdatePlanetsList();
    }

    public void UpdatePlanetsList()
    {
        var locations = GameLocationsManager.Instance.GetAllSortedLocations().Where(location => location.Biome != BiomeType.InDevelop);
        var appearing = Renew(ref appearPlanetSequence);
        planets = CollectionInstantiator.Update(planetList.Rows, locations, (PlanetBookmarkUI tab, GameLocationDataItem location) =>
        {
            tab.Init(location, Progress.BiomNotifiers.GetValueOrDefault(location.ID), SelectPlanet);
            appearing.ShiftAppend(tab.Appear(), AppearOverlap);
        });
        var current = Progress.CurrentMission.Location;
        SelectPlanet(current, StateOf(current));
    }

    public void SelectPlanet(GameLocationDataItem location, BookmarkStateType state)
    {
        // The tabs still hear clicks while the map fades.
        if (!IsActive) return;
        UIManager.Instance.CloseTooltip();
        foreach (var tab in planets) tab.SetSelectedState(location.ID);
        var isUnlocked = Progress.IsLocationUnlocked(location);
        missionList.Object.Active = isUnlocked;
        locationNotAvailableText.Object.Parent!.Active = !isUnlocked;
        if (isUnlocked) ShowMissions(location);
        else locationNotAvailableText.Text = state switch
        {
            BookmarkStateType.ComingSoon => TextPresets.GetLocalization(InGameText.LOCATION_NAME_INDEVELOP),
            BookmarkStateType.Locked => TextPresets.GetLocalization(InGameText.NEED_STARS_AND_UNLOCK_IN_PROGRESS, location.StarsForOpen),
            _ => "",
        };
        ShowParts(location, isUnlocked);
        farmingRecords.Disposable = Progress.FarmingMissions.Subscribe(_ => UpdateEndlessMission(location));
        view.Sprite = location.MissionSprite;
        view.Object.Parent!.Active = !isUnlocked || !shelf.Object.Active;

        App.Interface.LayOutNow();
        FitTabs();
        App.Interface.LayOutNow();
        planetList.Reveal(Array.Find(planets, tab => tab.GetSelectedState()));
        if (isUnlocked)
            missionList.Reveal(Array.Find(missions, tile => tile.GameMissionData.ID == Progress.CurrentMission.ID) ?? missions[0]);
        partList.Scroll.HorizontalNormalizedPosition = 0;
    }

    public void UpdateEndlessMission(GameLocationDataItem location)
    {
        var record = Progress.FarmingMissions.Value.Values.FirstOrDefault(record => record.Location == location);
        var notifier = record is null ? null : Progress.MissionsNotifiers.GetValueOrDefault(record.ID);
        endlessMission.Init(record, location, notifier, OnMissionButtonClicked);
    }

    void ILateUpdate.LateUpdate() => FitTabs();

    /// <summary>The garage of the current mission is right below.</summary>
    public void OnMissionButtonClicked(GameMissionDataItem mission, UserActivityGameState activity)
    {
        if (mission.ID == Progress.CurrentMission.ID)
        {
            Close();
            return;
        }
        foreach (var tile in missions) tile.SetActiveBorder(tile.GameMissionData == mission);
        GameModeManager.Instance.SetGameState(
            GameModeState.TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(mission.ID, activity));
    }

    protected internal override void Compose()
    {
        this.AddColor("Night", Colors.Sunk).Stretch();
        this.AddImage("Space", MapArt.Of("space")).Object.Add<ContentAspectRatioFitter>();
        var stage = this.AddChild<Stage>("Stage");
        var left = stage.AddRect("Planet").Stretch(new(24, 0, ColumnWidth + 64, 24));
        planetList = left.AddSidewaysList("Planets", TabGap, new(0, 0, 8, 0)).WithoutBar().Dock(Edge.Top, 184, new(24, PanelTop - 180, 16, 0));
        planetList.Rows.WithItems(PlanetBookmarkUI.AddTo);

        var panel = left.AddRect("Panel").InFrame().Stretch(new(0, PanelTop, 0, 0));
        view = panel.AddChild<ClipArea>("View").Stretch(new(26)).AddImage("Scenery", null).Colored(Dusk);
        view.Object.Add<ContentAspectRatioFitter>();
        var room = panel.AddRect("Room").Stretch(new(28, 32, 36, PartsHeight + 84));
        missionList = room.AddScrollGrid("Missions", PlanetMissionUI.Size, 20, new(12, 16, 12, 10)).Stretch();
        missionList.Rows.WithItems(PlanetMissionUI.AddTo).Alignment = At.Top;
        var closed = room.AddColumn("NotAvailable", 24, new(120, 0, 120, 0), At.Center).Stretch();
        closed.AddIcon("lock", 160);
        locationNotAvailableText = closed.AddLabel("Text", "", Texts.PopupTitle);

        shelf = panel.AddRect("Shelf").InWell().Dock(Edge.Bottom, PartsHeight + 40, new(44, 0, 44, 40));
        shelf.AddLabel("Title", "", Texts.Label.Quiet with { Align = At.Left }).Dock(Edge.Top, 40, new(24, 8, 24, 0))
            .Object.Add(new UITextLocalization { TextEnum = InGameText.OPEN_ON_THIS_PLANET });
        partList = shelf.AddSidewaysList("Parts", 16, new(16, 14, 16, 12)).Dock(Edge.Bottom, PartsHeight - 8, new(8, 0, 8, 8));
        ((Stack)partList.Rows).StretchesItems = false;
        partList.Rows.WithItems(row => BasePartCardUI.AddTo(row, "Part", CardWidth));

        endlessMission = EndlessMissionUI.AddTo(stage).Dock(Edge.Right, ColumnWidth, new(0, 200, 32, 24));
        Object.Add(new PlanetsWindowAnimation { ContainerToAnimate = stage.Object.Rect! });
    }

    protected override void InitButtons() => Disposable.Create(() => farmingRecords.Disposable = null).AddTo(WindowActiveSubscriber);

    static Sequence Renew(ref Sequence? sequence)
    {
        sequence?.Kill();
        return sequence = new Sequence().InRealTime();
    }

    void FitTabs()
    {
        var room = planetList.Scroll.ViewRect.Size.X;
        foreach (var tab in planets) room -= tab.FullWidth + TabGap;
        foreach (var tab in planets) tab.SetCrowded(room < 0);
    }

    void ShowMissions(GameLocationDataItem location)
    {
        var appearing = Renew(ref appearMissionSequence);
        var campaign = location.CompanyMissions;
        missions = CollectionInstantiator.Update(missionList.Rows, campaign, (PlanetMissionUI tile, GameMissionDataItem mission) =>
        {
            tile.Init(mission, Progress.MissionsNotifiers.GetValueOrDefault(mission.ID), OnMissionButtonClicked);
            appearing.ShiftAppend(tile.Appear(), AppearOverlap);
        });
    }

    void ShowParts(GameLocationDataItem location, bool isUnlocked)
    {
        var name = TextPresets.GetLocalization(location.LocalizationName);
        var parts = RoverPartsManager.Instance.GetAllPartsByBiome(location.Biome)
            .Where(part => part.Visibility == RoverPartVisibility.Visible && !RoverPartsManager.IsPackage(part));
        shelf.Object.Active = parts.Any();
        CollectionInstantiator.Update(partList.Rows, parts, (BasePartCardUI card, RoverPartDataItem part) =>
            card.Initialize(part, isUnlocked, name));
    }
}
