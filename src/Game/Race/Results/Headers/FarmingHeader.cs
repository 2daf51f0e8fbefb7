namespace Dunetrekka.Game;

/// <summary>Tells how far an endless race went, and whether that is a record.</summary>
public sealed class FarmingHeader : Component, IHeader
{
    public const float MISSION_INFO_DURATION = 0.2f;

    const float Height = 150;

    static readonly Color RecordColor = Color.Hex("#FFE500"), UsualColor = Color.Hex("#AAAAAA");

    Sign record = null!, raceOver = null!, missionName = null!, distance = null!;

    public void UpdateView(RaceStatsWindowConfig config)
    {
        record.Object.Active = config.IsWin;
        raceOver.Object.Active = !config.IsWin;
        record.Text = TextPresets.GetLocalization(InGameText.FARMING_NEW_RECORD);
        raceOver.Text = TextPresets.GetLocalization(InGameText.RACE_OVER);
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(config.MissionID)!;
        missionName.Text = $"{TextPresets.GetLocalization(InGameText.ENDLESS)} {TextPresets.GetLocalization(planet.LocalizationName)}";
        var mileage = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, config.Mileage);
        distance.Text = $"{TextPresets.GetLocalization(InGameText.DISTANCE_LABEL)} {mileage}";
        distance.Label.Color = config.IsWin ? RecordColor : UsualColor;
    }

    public List<Sequence> GetAtomicWinTweens() => [Present(record)];

    public List<Sequence> GetAtomicLoseTweens() => [Present(raceOver)];

    internal void Compose()
    {
        this.Sized(height: Height);
        var facts = this.AddFacts();
        missionName = facts.AddFact("Mission", "planets");
        distance = facts.AddFact("Distance", "flag");
        record = this.AddHeadline("Record");
        raceOver = this.AddHeadline("RaceOver", isGrey: true);
    }

    Sequence Present(Sign block) => new Sequence().Append(block.Stamp()).AppendFacts(MISSION_INFO_DURATION, missionName, distance);
}
