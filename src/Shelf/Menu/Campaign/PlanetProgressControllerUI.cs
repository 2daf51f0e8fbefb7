namespace Dunetrekka.Game;

/// <summary>A campaign as a bar with a segment for each mission, below the count of those that are done.</summary>
public sealed class PlanetProgressControllerUI(Label text, Stack row, Image frame) : Component
{
    PlanetProgressItemUI[] segments = [];
    int completed;

    public static PlanetProgressControllerUI AddTo(Component parent, float width)
    {
        var column = parent.AddColumn("Progress", 12);
        var text = column.AddLabel("Count", "", Texts.Button with { Wraps = false });
        var (row, frame) = column.AddSegmentedBar(width);
        return column.Object.Add(new PlanetProgressControllerUI(text, row, frame));
    }

    public void SetProgress(IReadOnlyList<GameMissionDataItem> missions)
    {
        segments = CampaignProgress.BindSegments(row, missions, [frame]);
        completed = CampaignProgress.CountCompleted(missions);
        SetProgressText(completed, missions.Count);
    }

    public void SetProgressText(int current, int count) => text.Text = CampaignProgress.Format(current, count);

    public Sequence GetLastSegmentBlinkAnimation(IReadOnlyList<GameMissionDataItem> missions) =>
        CampaignProgress.Finish(segments.LastOrDefault(), text, completed, missions.Count);
}
