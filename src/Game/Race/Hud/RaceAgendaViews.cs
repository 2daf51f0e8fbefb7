using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The tasks that this race can complete. Once it runs they slide off the screen's left edge, all but their ends.</summary>
public sealed class RaceAgendaViews(Rect container, Label title) : Component
{
    public const float SECONDS_TO_WAIT_BEFORE_HIDE = 5;

    const float FromEdge = 24, TitleHeight = 38, RevealDelay = 0.4f, RevealSeconds = 0.4f, TuckSeconds = 0.5f;

    readonly CompositeDisposable lines = [];
    readonly Vector2 containerStartPos = container.AnchoredPosition;
    Tween? motion;

    /// <summary>Has no size: pin its upper left corner to the screen's edge.</summary>
    public static RaceAgendaViews AddTo(Component parent)
    {
        const float Hidden = RaceAgendaView.Width - RaceAgendaView.EndWidth;
        var corner = parent.AddRect("Tasks").Sized(0, 0);
        corner.Object.Add(new Group { CatchesPointer = false });
        var title = corner.AddLabel("Title", "", Texts.Section with { Size = 32, Align = At.Left, Wraps = false })
            .Pin(At.TopLeft, new(FromEdge + 8, 0), new(RaceAgendaView.Width - 8, TitleHeight));
        var tuckedAway = corner.AddRect("TuckedAway").Pin(At.TopLeft, new(-Hidden, -TitleHeight), default);
        var container = tuckedAway.AddColumn("Lines", 4).Pin(At.TopLeft, new(Hidden + FromEdge, 0)).WithItems(RaceAgendaView.AddTo);
        return corner.Object.Add(new RaceAgendaViews(container.Object.Rect!, title));
    }

    protected override void OnEnabled()
    {
        var trackers = CoreData.BasicUserProgress?.AgendasManager.CurrentMissionAgendas ?? [];
        title.Object.Active = container.Object.Active = trackers.Count > 0;
        if (trackers.Count == 0) return;
        title.Text = TextPresets.GetLocalization(InGameText.AGENDA);
        CollectionInstantiator.Update(container, trackers, (RaceAgendaView line, RaceAgendaTracker tracker) => line.Init(tracker).AddTo(lines));
        StartRoutine(Reveal());
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        motion?.Kill();
        container.AnchoredPosition = containerStartPos;
        container.Object.LocalScale = Vector2.One;
        lines.Clear();
    }

    IEnumerator<Wait> Reveal()
    {
        container.Object.LocalScale = new(0, 1);
        motion = container.Object.TweenScaleX(1, RevealSeconds).Delayed(RevealDelay).Eased(Ease.OutBack);
        yield return Wait.Ending(motion);
        yield return Wait.Until(() => GameModeManager.Instance.State == GameModeState.GAME_RUNING);
        yield return Wait.Seconds(SECONDS_TO_WAIT_BEFORE_HIDE);
        title.Object.Active = false;
        motion = container.TweenAnchoredPosition(Vector2.Zero, TuckSeconds).Eased(Ease.InOutBack);
    }
}
