using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A slot of the daily tasks: what to do and what it brings, or how long the next task takes to come.</summary>
public sealed class AgendaView : Component
{
    const float Height = 156, FullRoadAlpha = 0.2f;

    readonly SceneObject mainContent, checkMark;
    readonly Image picture, medalsIcon;
    readonly Label title, description, rewardTitle, medals, currency, claimText;
    readonly AnimatedButtonWithGrayscale claim, go;
    readonly UITimer timer;

    AgendaView(Rect row)
    {
        var body = row.AddRect("Body").OnLightPanel().Stretch();
        AnimationItemListAppear = row.Object.Add(new AnimationItemListAppear(body));

        var main = body.AddRow("Main", 24, new(16, 0, 332, 0)).Stretch();
        mainContent = main.Object;
        picture = main.AddRect("Kind").OnLight().Sized(148, 124).AddIcon("tasks", 96).Pin(At.Center);
        var words = main.AddRect("Words").Sized(height: Height).ShareRoom();
        title = words.AddLabel("Title", "", Texts.Section with { Size = 44, Align = At.Left }).Dock(Edge.Top, 56, new(0, 14, 0, 0));
        description = words.AddLabel("Description", "", Texts.Label with { Size = 32, Align = At.TopLeft }).Stretch(new(0, 76, 0, 4));

        var reward = main.AddRect("Reward").InWell().Sized(340, 124);
        var number = Texts.Number with { Size = 48, Color = Colors.Reward, Wraps = false };
        rewardTitle = reward.AddLabel("Title", "", Texts.Label.Quiet).Dock(Edge.Top, 36, new(16, 10, 16, 0));
        currency = reward.AddLabel("Currency", "", number).Pin(At.BottomLeft, new(16, 12), new(164, 68));
        medals = reward.AddLabel("Medals", "", number with { Align = At.Right }).Pin(At.BottomRight, new(-88, 12), new(72, 68));
        medalsIcon = reward.AddIcon("medal", 64).Pin(At.BottomRight, new(-26, 14));

        go = body.AddButton("Go", ButtonColor.Secondary).Pin(At.Right, new(-24, 0), new(284, 104));
        claim = body.AddButton("Claim").Pin(At.Right, new(-24, 0), new(284, 104));
        claimText = claim.AddText("");
        checkMark = body.AddIcon("check", 100).Pin(At.Left, new(40, 0)).Object;
        timer = body.AddTimer("Timer", Texts.Number.Quiet).Pin(At.Center);
    }

    public AnimationItemListAppear AnimationItemListAppear { get; }

    public static AgendaView AddTo(Component parent)
    {
        var row = parent.AddRect("Task").Sized(height: Height);
        return row.Object.Add(new AgendaView(row));
    }

    public static string GetAgendaDescription(AgendaDataItem task)
    {
        var planets = GameLocationsManager.Instance;
        var mission = planets.GetLocationByMissionID(task.MissionId) is not { } planet ? "" : string.Join(' ',
            TextPresets.GetLocalization("location_name_" + planet.ID), TextPresets.GetLocalization(InGameText.MISSION_LABEL),
            planets.GetPositionInLocation(task.MissionId));
        return TextPresets.GetLocalization($"agenda_details_{task.TaskType}", mission, task.Timer);
    }

    /// <param name="claimAction">Also gets from where the medals and the money take off.</param>
    public IDisposable Init(Agenda agenda, Action<Agenda, Rect, Vector2> claimAction)
    {
        var task = agenda.DataItem;
        picture.Sprite = AgendaArt.IconOf(task.TaskType);
        title.Text = TextPresets.GetLocalization($"agenda_name_{task.TaskType}");
        description.Text = GetAgendaDescription(task);
        rewardTitle.Text = TextPresets.GetLocalization(InGameText.REWARD);
        currency.Text = task.Reward.FirstCurrency?.GetFormattedValue(IconAlignPosition.Right) ?? "";
        medals.Text = TextFormatter.FormatNumber(task.Medals);
        go.Text = TextPresets.GetLocalization(InGameText.GO);
        claim.Text = TextPresets.GetLocalization(InGameText.GET_REWARD);

        go.Object.Active = !agenda.Completed;
        claim.Object.Active = agenda is { Completed: true, Claimed: false };
        mainContent.Active = !agenda.Claimed;
        timer.Object.Active = checkMark.Active = agenda.Claimed;
        if (agenda.Claimed) timer.SetTime(agenda.TimeUntilUpdate, TextPresets.GetLocalization(InGameText.AGENDA_TIMER_LABEL));

        claim.Face = Art.Kit(agenda.CanClaimByMaxMedals ? "button_primary" : "button_disabled");
        claim.SetAnimate(agenda.CanClaimByMaxMedals);
        claimText.Color = Color.White.WithAlpha(agenda.CanClaimByMaxMedals ? 1 : FullRoadAlpha);
        return Disposable.Combine(
            go.Clicks.Subscribe(_ => CoreData.BasicUserProgress!.AgendasManager.Go(task)),
            claim.Clicks.Subscribe(_ =>
            {
                if (agenda.CanClaimByMaxMedals) claimAction(agenda, medalsIcon.Rect, currency.Rect.WorldCenter);
                else UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.COLLECT_DAILY_GIFT));
            }));
    }
}
