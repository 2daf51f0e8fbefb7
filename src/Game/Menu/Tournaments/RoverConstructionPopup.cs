using R3;

namespace Dunetrekka.Game;

/// <summary>The rover with which somebody stands on the board. The player may copy it, or is told that parts are missing.</summary>
public sealed class RoverConstructionPopup : WindowUI
{
    Popup popup = null!;
    Component noParts = null!;
    Image locationBackground = null!, light = null!;
    TournamentMember member = null!;
    RoverConstruction construction = null!;
    Label noPartsText = null!;
    AnimatedButtonWithGrayscale ok = null!;
    List<SubclassRoverModelElement> lastConstruction = [];
    bool isFirstScreen;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>Sets what the window shows, before it opens.</summary>
    public void Setup(FarmingTournamentPlayer player, string tournamentId, GameLocationDataItem location, string position)
    {
        member.Setup(player, tournamentId, location, position, enableBackground: true);
        lastConstruction = player.Garage ?? [];
        construction.Setup(player.PilotSkin ?? [], [.. lastConstruction.Select(element => new RoverDataModelElement(element))]);
        locationBackground.Sprite = location.EndlessRoverConstructionBackground;
        light.Object.Active = Progress.CurrentMission.Location.Biome == BiomeType.Cave;
        ActivateScreen(first: true);
    }

    /// <param name="first">The rover; otherwise the word that parts are missing.</param>
    public void ActivateScreen(bool first)
    {
        isFirstScreen = first;
        locationBackground.Object.Active = first;
        noParts.Object.Active = !first;
        ok.Text = TextPresets.GetLocalization(first ? InGameText.COPY_ROVER : InGameText.TO_SHOP);
    }

    /// <summary>An empty layout can't be copied: it would wipe the player's rover.</summary>
    public void ConstructSame()
    {
        var needed = lastConstruction.CountBy(element => element.ID);
        if (lastConstruction.Count == 0 || needed.Any(part => (Progress.GetRoverPartProgressByID(part.Key)?.Count.Value ?? 0) < part.Value))
        {
            TurnTo(first: false);
            return;
        }
        Progress.SaveFarmingRoverToGarage([.. lastConstruction]);
        GameModeManager.Instance.SetGameState(GameModeState.TO_MAIN_MENU_FROM_MISSION_SELECT,
            new ToMainMenuFromMissionSelectContext(Progress.ActiveFarmingMissionID.Value, UserActivityGameState.Farming));
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(1280, 990), () => { });
        popup.CloseButton!.AsMain();
        member = TournamentMember.AddTo(popup.Body, hasButton: false).Dock(Edge.Top, TournamentMember.Height);
        locationBackground = popup.Body.AddImage("Rover", null).Pin(At.Top, new(0, -88), new(1120, 560));
        light = locationBackground.AddHalo("Light", Colors.Reward.WithAlpha(0.45f)).Stretch(new(200, 60, 200, 0));
        construction = RoverConstruction.AddTo(popup.Body, locationBackground);
        noParts = popup.Body.AddColumn("NoParts", 32, new(120, 0, 120, 0), At.Center).InWell().Pin(At.Top, new(0, -88), new(1120, 560));
        noParts.AddIcon("parts", 200);
        noPartsText = noParts.AddLabel("Text", "", Texts.Label with { Size = 44 });
        ok = popup.Body.AddBigButton("Ok").AsWary().Wide().Pin(At.Bottom);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
    }

    protected override void InitTextFields()
    {
        popup.Title = TextPresets.GetLocalization(InGameText.LADDER_LEADERBOARD);
        ok.Text = TextPresets.GetLocalization(InGameText.COPY_ROVER);
        noPartsText.Text = TextPresets.GetLocalization(InGameText.COPY_ROVER_NO_PARTS);
    }

    protected override void InitButtons()
    {
        Listen(popup.CloseButton!.Clicks, () =>
        {
            if (isFirstScreen) Close();
            else TurnTo(first: true);
        });
        Listen(ok.Clicks, () =>
        {
            if (isFirstScreen) ConstructSame();
            else GoToShop();
        });
    }

    void TurnTo(bool first)
    {
        App.Interface.MarkScreenChanged();
        ActivateScreen(first);
        UiAnimation!.StartOpenAnimation();
    }

    void GoToShop()
    {
        Close();
        UIManager.Instance.OpenWindow(UiWindows.Shop);
    }
}
