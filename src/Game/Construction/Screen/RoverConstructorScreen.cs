using R3;

namespace Dunetrekka.Game;

/// <summary>The menu: the rover in its garage, the mission that it is for, and the way to the start.</summary>
public sealed class RoverConstructorScreen : ViewUI
{
    const int StarSize = 84;

    CustomButton play = null!, planets = null!;
    Stage stage = null!;
    Rect? mission;

    public override TopPanel.State TopPanelState =>
        new() { ShowBackground = false, ShiftCurrencies = false, ShowStarRoadProgressOnly = true };

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        SocialManager.Instance.TrySendSocialDataFromMenu();
    }

    public override void OnBackButton() => UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);

    protected internal override void Compose()
    {
        stage = this.AddChild<Stage>("Stage");
        play = stage.AddHeroButton("Play", "play", "").Pin(At.BottomRight, new(-24, 24));
        planets = stage.AddButton("Planets", ButtonColor.Neutral).WithIcon("planets", 90).Sized(height: 128)
            .Pin(At.BottomLeft, new(24, 24));
        Object.Add<UiDefaultWindowAnimation>();
    }

    protected override void InitTextFields()
    {
        play.Text = TextPresets.GetLocalization(InGameText.START_CAMPAIGN_BUTTON);
        planets.Text = TextPresets.GetLocalization(InGameText.SELECT_MISSION);
        mission?.Object.DestroyNow();
        mission = stage.AddRect("Mission").Dock(Edge.Top, 300, new(0, 150, 0, 0));
        mission.Object.SiblingIndex = 0;
        Describe(CoreData.BasicUserProgress!.CurrentMission);
    }

    protected override void InitButtons()
    {
        play.IsGrey = RoverConstructor.Instance.IsRaceAvailable() != PlayAvailableStatus.Available;
        play.Clicks.Subscribe(_ => Play()).AddTo(WindowActiveSubscriber);
        planets.Clicks.Subscribe(_ => UIManager.Instance.OpenWindow(UiWindows.Missions)).AddTo(WindowActiveSubscriber);
    }

    void Play()
    {
        if (!play.IsGrey) GameModeManager.Instance.SetGameState(GameModeState.TO_GAME_SCENE_FROM_CONSTRUCTOR);
        else
        {
            var place = play.Object.Rect!.WorldArea;
            UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.MISSING_CARGO), new(place.Center.X, place.Max.Y));
        }
    }

    void Describe(BaseUserMission current)
    {
        const float BelowName = -112;
        var name = TextPresets.GetLocalization(current.DataItem.LocalizationName);
        var number = GameLocationsManager.Instance.GetPositionInLocation(current.ID);
        mission!.AddRibbon("Name", number > 0 ? $"{TextPresets.GetLocalization(InGameText.MISSION_N, number)} · {name}" : name).Pin(At.Top);
        if (current is CompanyUserMission campaign) mission!.AddStars("Stars", campaign.Stars, StarSize).Pin(At.Top, new(0, BelowName));
        else
        {
            var record = TextPresets.GetLocalization(InGameText.RECORD_MILEAGE_FORMAT, MathF.Ceiling(current.BestMileagePosition.X));
            mission!.AddLabel("Record", record, Texts.Button with { Wraps = false, Shrinks = false }).Pin(At.Top, new(0, BelowName));
        }
    }
}
