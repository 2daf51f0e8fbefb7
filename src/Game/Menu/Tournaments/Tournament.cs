using R3;

namespace Dunetrekka.Game;

/// <summary>The board of a season. It shows the player's own row, and expands to all places under the prizes that they win.</summary>
public sealed class Tournament : Component
{
    public const float CollapsedHeight = 128;

    const float Seconds = 0.2f, HeadHeight = 52, Gap = 8;
    const string Nameless = "Astro";

    readonly List<TournamentReward> rewards = [];
    readonly List<TournamentMember> members = [];
    readonly StrongScrollRect scrollToDisableOnExpand;
    readonly CustomButton head;
    readonly Label boardTitle, seasonTitle, endOfBoard;
    readonly Image cup, downArrow, upArrow;
    readonly TournamentMember me;
    readonly ScrollList board;
    Tween? tween;

    Tournament(Component frame, StrongScrollRect scrollAround)
    {
        scrollToDisableOnExpand = scrollAround;
        head = frame.AddPushButton<CustomButton>("Head", Art.Kit("well"), ring: null, new(16, 0, 20, 2)).Dock(Edge.Top, HeadHeight)
            .OnClick(Toggle);
        head.IsLit().Subscribe(isLit => head.Face = Art.Kit(isLit ? "panel_light" : "well"));
        cup = head.Body.AddIcon("tournament", 38);
        boardTitle = head.Body.AddLabel("Title", "", Texts.Count with { Align = At.Left, Wraps = false }).Grow();
        seasonTitle = head.Body.AddLabel("Season", "", Texts.Label.Quiet with { Wraps = false });
        downArrow = AddArrow(-90);
        upArrow = AddArrow(90);
        me = TournamentMember.AddTo(frame).Dock(Edge.Top, TournamentMember.Height, new(0, CollapsedHeight - TournamentMember.Height, 0, 0));
        board = frame.AddScrollList("Board", Gap).Stretch(new(0, CollapsedHeight + Gap, 0, 0));
        endOfBoard = board.Rows.AddLabel("End", "", Texts.Label.Quiet).Sized(height: 76);

        Image AddArrow(float turn)
        {
            var arrow = head.Body.AddIcon("chevron", 34);
            arrow.Object.LocalRotation = turn;
            return arrow;
        }
    }

    public event Action<bool>? ExpandedChanged;

    public bool IsExpanded { get; private set; }

    /// <param name="column">It is an entry of this list, and expands to the lower end of its view.</param>
    public static Tournament AddTo(ScrollList column)
    {
        var frame = column.Rows.AddRect("Tournament").Sized(height: CollapsedHeight);
        return frame.Object.Add(new Tournament(frame, column.Scroll));
    }

    /// <param name="players">The best comes first.</param>
    public void Setup(List<FarmingTournamentPlayer> players, FarmingUserMission record)
    {
        var userID = CoreData.BasicUserProgress!.UserID;
        var location = record.Location;
        var own = players.FindIndex(player => player.UserID == userID);
        if (own >= 0) Fill(me, own);
        else me.Setup(Unranked(userID, record), record.TournamentId, location, players.Count > 0 ? $">{players.Count}" : "…", true);

        int place = 0, tier = 0, line = 0;
        foreach (var (lastPlace, reward) in location.FarmingRewards)
        {
            if (tier > 0 && place == players.Count) break;
            Show(rewards, tier, TournamentReward.AddTo).Setup(tier, reward.CurrencyItems);
            tier++;
            for (; place < Math.Min(lastPlace, players.Count); place++) Fill(Show(members, place, TournamentMember.AddTo), place);
        }
        foreach (var spare in rewards.Skip(tier).Concat<Component>(members.Skip(place))) spare.Object.Active = false;
        endOfBoard.Object.Active = place > 0 && place == location.FarmingRewards.Keys.LastOrDefault();
        endOfBoard.Object.MoveToLast();

        endOfBoard.Text = TextPresets.GetLocalization(InGameText.LADDER_NO_AWARDS);
        boardTitle.Text = TextPresets.GetLocalization(InGameText.LADDER_LEADERBOARD);
        seasonTitle.Text = $"{TextPresets.GetLocalization(InGameText.SEASON)} #{TournamentSeason.NumberAt(SigningDateTime.Get())}";

        void Fill(TournamentMember row, int index) =>
            row.Setup(players[index], record.TournamentId, location, $"{index + 1}", players[index].UserID == userID);

        T Show<T>(List<T> views, int index, Func<Component, T> add) where T : Component
        {
            if (index == views.Count) views.Add(add(board.Rows));
            views[index].Object.Active = true;
            views[index].Object.SiblingIndex = line++;
            return views[index];
        }
    }

    public void Expand()
    {
        var view = scrollToDisableOnExpand.ViewRect;
        scrollToDisableOnExpand.StopMovement();
        Dress(isExpanded: true);
        board.Scroll.VerticalNormalizedPosition = 1;
        Resize(view.Object.WorldToLocal(Object.Rect!.WorldArea.Max).Y - view.Area.Min.Y);
    }

    public void Collapse() => Resize(CollapsedHeight).OnComplete(Close);

    /// <summary>Collapses it at once.</summary>
    public void Close()
    {
        RoverTweenExtensions.KillAndNull(ref tween);
        this.Sized(height: CollapsedHeight);
        Dress(isExpanded: false);
    }

    /// <summary>Its rows need not come to life again with the map, only to be switched off.</summary>
    protected override void OnDisabled() => Close();

    static FarmingTournamentPlayer Unranked(string userID, FarmingUserMission record) => new(
        userID, SocialManager.Instance.Username is not ("" or "Unknown") and var name ? name : Nameless,
        record.BestMileagePosition.X, Garage: null, PilotSkin: null, ReplayUrl: "");

    void Toggle()
    {
        if (IsExpanded) Collapse();
        else Expand();
    }

    Tween Resize(float height)
    {
        tween?.Kill();
        return tween = Object.Rect!.TweenHeight(height, Seconds).InRealTime();
    }

    void Dress(bool isExpanded)
    {
        IsExpanded = board.Object.Active = upArrow.Object.Active = isExpanded;
        scrollToDisableOnExpand.Vertical = downArrow.Object.Active = cup.Object.Active = !isExpanded;
        ExpandedChanged?.Invoke(isExpanded);
    }
}
