namespace Dunetrekka.Game;

/// <summary>What the path and the bars of a campaign have in common.</summary>
static class CampaignProgress
{
    public static readonly Color CurrentColor = Colors.Primary, FinishedColor = Colors.Good, LockedColor = Colors.Neutral;

    /// <summary>The player's record of a mission; none while it is locked.</summary>
    public static CompanyUserMission? RecordOf(GameMissionDataItem mission) =>
        CoreData.BasicUserProgress!.CompanyMissions.Value.GetValueOrDefault(mission.ID);

    public static int CountCompleted(IEnumerable<GameMissionDataItem> missions) =>
        missions.Count(mission => RecordOf(mission)?.IsCompleted == true);

    public static string Format(int completed, int count) => TextPresets.GetLocalization(InGameText.PROGRESS_FORMAT, completed, count);

    /// <summary>A row for segments, in a frame that is its first child.</summary>
    public static (Stack Row, Image Frame) AddSegmentedBar(this Component parent, float width)
    {
        var row = parent.AddRow("Segments", 0, new(6, 0, 6, 0)).Sized(width, 38);
        var frame = row.AddImage("Frame", Art.Kit("progress_frame"), SpriteFit.Sliced).IgnoringLayout().Stretch();
        return (row.WithItems(PlanetProgressItemUI.AddTo), frame);
    }

    /// <summary>Gives each mission a segment in the colour of its state, as wide as its share of all tracks.</summary>
    /// <param name="reserved">The part of the row's inner width that isn't for segments.</param>
    public static PlanetProgressItemUI[] BindSegments(
        Stack row, IReadOnlyList<GameMissionDataItem> missions, IReadOnlyList<Component> others, float reserved = 0)
    {
        var width = row.Object.Rect!.Width - row.Padding.Horizontal - reserved;
        var length = missions.Sum(mission => mission.Length);
        return CollectionInstantiator.Update(row, missions, (PlanetProgressItemUI segment, GameMissionDataItem mission) =>
        {
            segment.Sized(width: width * mission.Length / length);
            segment.MainImage.Color =
                RecordOf(mission) switch { null => LockedColor, { IsCompleted: true } => FinishedColor, _ => CurrentColor };
        }, others);
    }

    /// <summary>Takes the last mission back at once. The sequence lets its segment flash and counts it again.</summary>
    public static Sequence Finish(PlanetProgressItemUI? segment, Label text, int completed, int count)
    {
        const float Swell = 1.6f, SwellSeconds = 0.1f, TextJump = 1.5f, SettleSeconds = 0.4f;
        text.Text = Format(Math.Max(completed - 1, 0), count);
        var sequence = new Sequence().BoundTo(text);
        if (segment?.MainImage is { } image)
        {
            image.Color = CurrentColor;
            sequence.Append(() => image.Color = CurrentColor)
                .Append(image.Object.TweenScaleY(Swell, SwellSeconds)).Join(image.TweenColor(Color.White, SwellSeconds))
                .Append(image.Object.TweenScaleY(1, SettleSeconds)).Join(image.TweenColor(FinishedColor, SettleSeconds));
        }
        return sequence
            .Append(() => text.Text = Format(completed, count))
            .Append(Tween.Value(TextJump, 1, SettleSeconds, scale => text.Object.LocalScale = new(scale)));
    }
}
