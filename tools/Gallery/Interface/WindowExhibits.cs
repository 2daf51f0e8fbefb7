using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using R3;

namespace Dunetrekka.Gallery;

/// <summary>What comes and goes through the window manager.</summary>
static class WindowExhibits
{
    public static void TopBar()
    {
        var bar = Open().TopPanel;
        FillStarRoad();
        CoreData.BasicUserProgress = new(new()
        {
            wallet =
            [
                new() { ID = "coins", count = 24_850 }, new() { ID = "crystals", count = 365 }, new() { ID = "keycards", count = 12 },
                new() { ID = "xmas_bell", count = 45 },
            ],
        });
        CoreData.BasicUserProgress.PlayerName.Value = "Captain Rusty";
        CurrencyManager.SetCurrency(new(148, CurrencyTypes.STARS), updateBar: true);

        var states = bar.AddColumn("States", 24, stretches: true).Pin(At.Center);
        AddState("Garage", new()
        {
            ShowBackButton = true, ShowPilotSkinsButton = true, ShowStarRoadButton = true, ShowSettingsButton = true,
        });
        AddState("Shop", new() { ShowBackButton = true, WindowTitle = InGameText.WINDOW_SHOP_HEADER });
        AddState("Race", new() { ShowBackground = false, ShiftCurrencies = false });
        AddState("Results", new() { ShowBackground = false, ShiftCurrencies = false, ShowStarRoadProgressOnly = true });
        AddState("Xmas", new() { ShowSettingsButton = true, CurrenciesToShow = [CurrencyTypes.XMAS_BELL] });
        states.AddButton("Win", ButtonColor.Primary, "Win 250 coins")
            .OnClick(() => CurrencyManager.AddCurrency(new(250, CurrencyTypes.COINS), updateBar: true));
        states.AddButton("Stars", ButtonColor.Primary, "Win 5 stars").OnClick(WinStars).After(0.3, WinStars);
        states.Object.Children[0].Get<CustomButton>()!.Clicked!();

        static void WinStars() => CurrencyManager.AddCurrency(new(5, CurrencyTypes.STARS), updateBar: true);

        void AddState(string name, TopPanel.State state) =>
            states.AddButton(name, ButtonColor.Secondary, name).OnClick(() => bar.SetState(state));
    }

    public static void Tooltip()
    {
        var ui = Open();
        var column = ui.TopPanel.AddColumn("Buttons", 200).Pin(At.Center);
        var locked = column.AddButton("Locked", ButtonColor.Primary, "Race");
        locked.SetInteractableState(false);
        locked.OnClick(() => ui.ShowTooltip("Win 20 more stars first", locked.Object.Rect!.WorldArea.Max - new Vector2(locked.Object.Rect.WorldArea.Width / 2, 0)));
        column.AddButton("Saved", ButtonColor.Secondary, "Save").OnClick(() => ui.ShowTooltip("Your rover is safe in the garage"));
        App.Interface.LayOutNow();
        locked.Clicked!();
    }

    public static void Busy() => Open().BlockScreen();

    public static void QuitPrompt() => Open().OpenWindow(UiWindows.PopUpQuitGame);

    public static void Pause() => Open().OpenWindow(UiWindows.Pause);

    public static void OtherProfile()
    {
        Open();
        FillStarRoad();
        CoreData.BasicUserProgress = new(new());
        DebugOptions.Current.OpenRestoreProfileWindow();
    }

    public static void RestartProposal()
    {
        var ui = Open();
        var stuck = ui.OverlayCanvas.AddView("Stuck", new RestartProposalUI());
        var isFuelEmpty = false;
        ui.TopPanel.AddButton("Other", ButtonColor.Secondary, "The other one").Pin(At.Center).OnClick(Next);
        Next();

        void Next()
        {
            stuck.SetProposalState(isFuelEmpty);
            stuck.Open();
            isFuelEmpty = !isFuelEmpty;
        }
    }

    public static void Debug()
    {
        Stand.MakeLandscape();
        var console = DebugConsole.Make(DebugOptions.Current);
        console.Toggle();
        console.Object.GetAllBelow<Accordion>().Single(category => category.Object.Name == "Gameplay").Get<CustomButton>()!.Clicked!();
    }

    public static void Stack()
    {
        Stand.MakeLandscape();
        var ui = App.Scenes.Active.Create("UIManager").Add(new UIManager { WindowMaker = id => new SampleWindow(id + 1) });
        ui.TopPanel.Object.Active = true;
        var begin = ui.OverlayCanvas.AddButton("Begin", ButtonColor.Primary, "Open a window").Pin(At.Center);
        begin.OnClick(() => ui.OpenWindow(0)).Object.SiblingIndex = 0;
        ui.OpenWindow(0);
    }

    public static void FillStarRoad()
    {
        foreach (var stars in new[] { 0, 120, 160 })
            RewardRoadManager.Instance.StarRoadResources.TryAdd(stars, new() { CurrencyItems = new() { [CurrencyTypes.COINS] = 500 } });
    }

    public static UIManager Open()
    {
        Stand.MakeLandscape();
        var ui = App.Scenes.Active.Create("UIManager").Add<UIManager>();
        ui.TopPanel.Object.Active = true;
        return ui;
    }
}
