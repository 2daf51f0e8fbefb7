using Dunetrekka.Contract;
using Dunetrekka.Game;
using R3;

namespace Dunetrekka.Gallery;

/// <summary>The ways to show how far a player has come that no screen of the game uses.</summary>
public static class JourneyExhibits
{
    internal static ExhibitGroup Group { get; } = new("Journey",
    [
        new("campaign", Campaign, 1.5f),
        new("campaign:finish", Finish, 2.7f),
        new("profile-strip", ProfileStrip, 1.5f),
        new("planets", () => Planets(isTouring: false), 2),
        new("planets:tour", () => Planets(isTouring: true), 2.4f),
    ]);

    static GameLocationDataItem Terra => GameLocationsManager.Instance.GetGameItemByID("l1");

    /// <summary>Lets the player have completed so many missions of the first planet, with the next one open.</summary>
    public static void Complete(int count)
    {
        var records = CoreData.BasicUserProgress!.CompanyMissions.Value;
        records.Clear();
        foreach (var (i, mission) in Terra.CompanyMissions.Take(count + 1).Index())
            records[mission.ID] = new(mission.ID) { IsCompleted = i < count };
    }

    /// <summary>A planet's missions; a click on the one to drive completes it.</summary>
    static void Campaign()
    {
        var page = Begin().AddColumn("Page", 48).Pin(At.Center);
        var path = PlanetPathControllerUI.AddTo(page.AddRow("Plate", 0, new(24)).OnPanel(), 1780);
        var below = page.AddRow("Below", 80, alignment: At.Center);
        var block = CompanyMissionGroupUI.AddTo(below);
        var others = below.AddColumn("Others", 56, new(40)).OnPanel();
        var bar = PlanetProgressControllerUI.AddTo(others, 960);
        var optional = others.AddRow("Optional", 48);
        foreach (var (season, isLocked) in new[] { (InGameEvents.None, false), (InGameEvents.xmas_2020, true) })
        {
            var button = UIOptionalMission.AddTo(optional);
            button.SetButton(UserActivityGameState.Campaign, [], season);
            button.OnMissionClick += (mode, _) => UIManager.Instance.ShowTooltip(mode.ToString());
            if (isLocked) button.SetState(UIOptionalMission.State.Locked);
        }

        Show(3);
        block.SetBlinkAnimation(true);
        foreach (var (i, button) in path.MissionButtons.Index()) button.OnMissionClick.Subscribe(_ => Show(i + 1));

        void Show(int completed)
        {
            Complete(completed);
            path.Init(Terra.CompanyMissions);
            bar.SetProgress(Terra.CompanyMissions);
            block.Initialize(Terra);
        }
    }

    static void Finish()
    {
        var page = Begin().AddColumn("Page", 80).Pin(At.Center);
        var block = CompanyMissionGroupUI.AddTo(page);
        var bar = PlanetProgressControllerUI.AddTo(page.AddRow("Plate", 0, new(40)).OnPanel(), 960);
        Complete(Terra.CompanyMissions.Count);
        bar.SetProgress(Terra.CompanyMissions);
        Play();

        void Play()
        {
            bar.GetLastSegmentBlinkAnimation(Terra.CompanyMissions).Delayed(0.75f);
            block.ShowEndLocationAnimation(Terra, () => block.After(0.5f, Play));
        }
    }

    static void ProfileStrip()
    {
        var column = Begin().AddColumn("Page", 32).Pin(At.Center);
        var list = column.AddRect("Plate").OnPanel().Sized(1840, 660).AddSidewaysList("Strip").Stretch(new(24));
        var strip = ProfileProgressWindowGroup.AddTo(list.Rows, rewardCount: 6);
        strip.Open();
        foreach (var (i, reward) in strip.Rewards.Index())
        {
            reward.CurrencyContainer.SetCurrencyData(new(25 * (i + 1), CurrencyTypes.CRYSTALS), isSmallPack: i < 2);
            reward.IsReceived = i < 3;
            reward.IsAvailable = i < 4;
            reward.SetRewardState();
        }
        column.AddButton("Find", ButtonColor.Secondary, "To the first reward that waits").OnClick(() =>
        {
            strip.InstanceRewards();
            list.Scroll.Content!.TweenAnchoredX(-Math.Max(0, strip.AutoScrollPosition), 0.5f);
        });
    }

    /// <summary>The stack of planets, with one under construction after the seven.</summary>
    static void Planets(bool isTouring)
    {
        Winner.Begin();
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add(new Camera { Size = 6.2f });
        App.Scenes.Active.Create("Space").Add(new SpriteRenderer { Sprite = App.Assets.Sprite("ui/map/space") }).Object.LocalScale = new(1.3f);
        GameLocationsManager.Instance.AddGameItem(new() { ID = "InDevelop", Biome = BiomeType.InDevelop, SortPosition = float.MaxValue });
        new LoadPlanetParallaxObject().Execute();

        var stack = VerticalParallaxController.Instance;
        var stage = App.Scenes.Active.AddCanvas("Canvas").AddChild<Stage>("Stage");
        var name = stage.AddLabel("Name", "", Texts.Title).Pin(At.TopLeft, new(24, -24), new(560, 104));
        stage.AddLabel("Hint", "Drag, turn the wheel, or press up and down", Texts.Label).Pin(At.TopLeft, new(24, -128), new(560, 40));
        stack.OnScrollStart += () => name.Text = "";
        stack.OnScrollEnd += planet =>
        {
            name.Text = TextPresets.GetLocalization(planet.LocalizationName);
            if (isTouring) stack.After(0.4f, () => stack.MoveLayersByButton(planet.Biome == BiomeType.InDevelop ? 7 : -1));
        };
        stack.UpdateCurrentLayer(toDevelopPlanet: false);
    }

    static Stage Begin()
    {
        Winner.Begin();
        App.Scenes.Active.Create("UIManager").Add<UIManager>().OverlayCanvas.SortingOrder = 1;
        return Stand.MakeLandscape().AddChild<Stage>("Stage");
    }
}
