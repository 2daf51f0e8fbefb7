using R3;

namespace Dunetrekka.Game;

/// <summary>A task during the race. Its end tells how it stands: the time that is left, or a cross.</summary>
public sealed class RaceAgendaView(Label shortDescription, Image picture, Image failedMark, Label timer) : Component
{
    public const string KEY = "agenda_details_{0}_in_game", KEY_FAILED = "agenda_details_{0}_in_game_fail";
    public const float Width = 500, EndWidth = 196;

    /// <summary>The trackers count a second more than the task allows.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    public static RaceAgendaView AddTo(Component parent)
    {
        var line = parent.AddRect("Task").OnPanel().Sized(Width, 52);
        var words = line.AddLabel("Description", "", Texts.Label with { Align = At.Left, LineSpacing = 1 }).Stretch(new(20, 0, EndWidth, 2));
        var end = line.AddRow("End", alignment: At.Center).Dock(Edge.Right, EndWidth - 16, new(0, 0, 10, 0));
        var picture = end.AddIcon("tasks", 40);
        var timer = end.AddLabel("Time", "", Texts.Count with { Color = Colors.Reward, Wraps = false });
        var cross = end.AddIcon("close", 40).Colored(Colors.Bad);
        return line.Object.Add(new RaceAgendaView(words, picture, cross, timer));
    }

    public IDisposable Init(RaceAgendaTracker tracker)
    {
        var type = tracker.Agenda.DataItem.TaskType;
        timer.Object.Active = type == TaskTypes.TimeMission;
        picture.Sprite = AgendaArt.IconOf(type);
        return Disposable.Combine(
            tracker.Timer.Select(left => left - Grace).DistinctUntilChangedBy(left => (int)left.TotalSeconds)
                .Subscribe(left => timer.Text = TextFormatter.FormatDate(left)),
            tracker.Failed.Subscribe(hasFailed =>
            {
                failedMark.Object.Active = hasFailed;
                shortDescription.Text = tracker.LacksCargo
                    ? TextPresets.GetLocalization(InGameText.TASK_LACKS_CARGO)
                    : TextPresets.GetLocalization(string.Format(hasFailed ? KEY_FAILED : KEY, type));
            }));
    }
}
