using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Chests that stay on the stage while their cards jump out. A click, and Escape too, first finishes what moves.</summary>
public sealed class UIChestWindow : RewardStageWindow
{
    static readonly Vector2 Ground = new(0, -550);

    ChestsRewardWindowConfig? config;
    UIChestController.UIChestControllerOptions options;
    UIChestController controller = null!;
    UIChestAllRewardController allRewards = null!;
    Rect ground = null!;
    Sign header = null!;

    public enum ChestWindowState
    {
        Chest = 0,
        AllRewards = 1,
    }

    public override TopPanel.State TopPanelState { get; } = new() { ShowBackground = false };

    /// <summary>The middle of a canvas's upper edge, on the screen.</summary>
    public static Vector2 GetCanvasUp(Canvas canvas) => canvas.Object.Rect!.WorldCenter with { Y = canvas.Object.Rect.WorldArea.Max.Y };

    public override void SetWindowConfig(BaseWindowConfig windowConfig) => config = (ChestsRewardWindowConfig)windowConfig;

    public override void Open(bool isForce = false)
    {
        if (config is null) throw new InvalidOperationException("No Chest Config");
        base.Open(isForce);
        var isFromRace = config.OpenedFromUIWindow == UiWindows.RaceStats;
        options = new(
            () => Continue.Object.Active = false, () => Continue.Object.Active = true,
            isFromRace ? config.StartPosition : GetCanvasUp(UIManager.Instance.OverlayCanvas), ground.Object.Position, isFromRace,
            FirstChest: true);
        controller.SetStartingCurrencyValues(config.InitCoinsValue);
        OpenNextChest();
    }

    public override void Close()
    {
        Continue.Object.Active = false;
        base.Close();
    }

    public override void OnBackButton() => OnContinueClick();

    public void OnContinueClick()
    {
        if (controller.TryPlayNext(options)) return;
        if (!options.OpenFromRaceStats && allRewards.TryPlayRewards())
        {
            SetWindowState(ChestWindowState.AllRewards);
            return;
        }
        options = options with
        {
            FirstChest = false,
            StartPosition = GetCanvasUp(UIManager.Instance.OverlayCanvas),
            FinishPosition = ground.Object.Position,
        };
        OpenNextChest();
    }

    public void SetNextChest(ChestRewardUIAdapter chest)
    {
        allRewards.SetRewardItems([chest]);
        controller.SetChest(chest);
        SetWindowState(ChestWindowState.Chest);
    }

    public void SetWindowState(ChestWindowState state)
    {
        allRewards.Object.Active = state == ChestWindowState.AllRewards;
        Backdrop.LightFor(null);
        if (state == ChestWindowState.Chest) controller.SetChestState(true);
        else controller.HideCard();
    }

    protected override void ComposeStage(Component stage)
    {
        ground = stage.AddRect("Ground").Pin(At.Center, Ground, default);
        var crate = ground.AddCrate("Crate", ChestType.Small, 1.35f);
        var counter = ground.AddSlotSign("Counter", "cards", "").Pin(At.Center, new(420, 70));
        controller = Object.Add(new UIChestController(
            crate, counter.Object.Add(new ChestCounterComponent(counter.Object.Add<Group>(), counter.Label)), ground.AddRewardCard("Card")));
        controller.RewardShown += Backdrop.LightFor;

        var list = stage.AddRect("AllRewards");
        header = list.AddRibbon("Header", "").Pin(At.Center, new(0, 450), new(800, 104));
        var cards = list.AddRect("Cards").Pin(At.Center, new(0, 40)).WithItems(at => at.AddRewardItem("Reward"));
        allRewards = list.Object.Add(new UIChestAllRewardController(header.Object.Add<FadeScaleAnimationUI>(), cards));
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        header.Text = TextPresets.GetLocalization(InGameText.YOUR_REWARDS);
    }

    protected override void OnContinue() => OnContinueClick();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        config = null;
    }

    void OpenNextChest()
    {
        if (config!.RewardedChests.TryDequeue(out var chest) && chest is not null)
        {
            Continue.Object.Active = true;
            SetNextChest(chest);
            OnContinueClick();
        }
        else if (options.OpenFromRaceStats) ForceClose();
        else Close();
    }
}

/// <summary>Rewards that come in chests.</summary>
public sealed class ChestsRewardWindowConfig : RewardWindowConfig
{
    public UiWindows OpenedFromUIWindow { get; init; }

    /// <summary>Where the first chest stood in the race results.</summary>
    public Vector2 StartPosition { get; init; }
}
