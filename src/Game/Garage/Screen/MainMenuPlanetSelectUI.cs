namespace Dunetrekka.Game;

/// <summary>The strip that names the current mission, with the player's stars or record there. It is the button to the missions.</summary>
public sealed class MainMenuPlanetSelectUI : Component
{
    const float StarSize = 68, BelowRibbon = -92;

    Stack stars = null!, record = null!;
    Label mileage = null!;
    UITipAnchorComponent missionBubbleTip = null!;

    public CustomButton Button { get; private init; } = null!;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>Whether there are endless races, and the player has looked at none yet.</summary>
    static bool AreEndlessRacesNew => !PlayerPrefsHelper.HasPlayerPrefs(PrefsPresets.OpenFirstFarmingMission)
        && Progress.FarmingMissions.Value.Count > 0 && Progress.FarmingMissions.Value.Keys.All(id => Progress.MissionsNotifiers[id].HasNew);

    public static MainMenuPlanetSelectUI AddTo(Component parent)
    {
        var button = parent.AddPushButton<AnimatedButtonWithGrayscale>(
                "Mission", Art.Kit("ribbon"), "ribbon_focus", new(84, 0, 84, 18), Texts.PopupTitle with { Wraps = false })
            .WithIcon("planets", 72).WithText("").WithIcon("chevron", 36).Sized(height: 104);
        var record = button.Body.AddRow("Record", 10, new(20, 0, 28, 0)).InWell().Sized(height: 64)
            .IgnoringLayout().Pin(At.Top, new(0, BelowRibbon));
        record.AddIcon("tournament", 52);
        return button.Object.Add(new MainMenuPlanetSelectUI
        {
            Button = button, record = record, mileage = record.AddLabel("Mileage", "", Texts.Number with { Wraps = false }),
            stars = button.Body.AddStars("Stars", 0, StarSize).IgnoringLayout().Pin(At.Top, new(0, BelowRibbon)),
            missionBubbleTip = button.AddShortTip(UITip.TipAnchor.Right, InGameText.ENDLESS_NEW_MODE),
        });
    }

    public void Init()
    {
        var mission = Progress.CurrentMission;
        var name = TextPresets.GetLocalization(mission.DataItem.LocalizationName);
        var number = GameLocationsManager.Instance.GetPositionInLocation(mission.ID);
        Button.Text = number > 0 ? $"{TextPresets.GetLocalization(InGameText.MISSION_LABEL)} {number} · {name}" : name;

        var earned = (mission as CompanyUserMission)?.Stars;
        stars.Object.Active = earned is not null;
        record.Object.Active = earned is null;
        foreach (var (i, star) in stars.Object.Children.Index()) star.Get<Image>()!.Sprite = Art.Icon(i < earned ? "star" : "star_empty");
        ShowRecord();
        if (AreEndlessRacesNew && !UIManager.Instance.HasOpenWindow) missionBubbleTip.Show();
    }

    public void ShowRecord() =>
        mileage.Text = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, MathF.Ceiling(Progress.CurrentMission.BestMileagePosition.X));
}
