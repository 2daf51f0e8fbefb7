using R3;

namespace Dunetrekka.Game;

/// <summary>The column of the map for a planet's endless race: the way in, the time that the season has left, and its board.</summary>
public sealed class EndlessMissionUI : Component
{
    const float TipDelay = 0.3f, LockedTextAlpha = 0.2f;

    static ParticleSettings Glints => ParticleEffects.Twinkle() with { Shape = EmitterShape.Box(5.2f, 1.1f) };

    readonly PlanetTitleUI planetTitle;
    readonly Sign ribbon;
    readonly Component endlessContent, about, missionInfoContent, hasNotProgress, closed;
    readonly Label endlessRaceText, hasNotProgressText, buttonText;
    readonly Image padlock;
    readonly UITimer seasonTimer;
    readonly Tournament tournament;
    readonly AnimatedButtonWithGrayscale button;
    readonly ParticleSystem particles;
    readonly NotificationMark badge;
    readonly UITipAnchorComponent tipAnchor;
    Action? onButtonClicked;
    Routine? tipRoutine;
    IDisposable? boardRequest;

    EndlessMissionUI(Component column)
    {
        var list = column.AddScrollList("Sheet", 12).WithoutBar().Stretch(new(40, 92, 40, 40));
        list.Scroll.MovementType = MovementType.Clamped;
        planetTitle = AddPlanetTitle(list.Rows);
        missionInfoContent = list.Rows.AddRow("Season", alignment: At.Center).OnLightPanel().Sized(height: 64);
        seasonTimer = missionInfoContent.AddTimer("Ends");
        hasNotProgress = list.Rows.AddRow("DriveOnce", 16, new(28, 0, 28, 0), At.Center).InWell().Sized(height: Tournament.CollapsedHeight);
        hasNotProgress.AddIcon("flag", 68);
        hasNotProgressText = hasNotProgress.AddLabel("Text", "", Texts.Label with { Size = 34 });
        tournament = Tournament.AddTo(list);
        about = list.Rows.AddColumn("About", 8, new(16, 12, 16, 140));
        about.AddPicture("Cup", MapArt.Of("cup"), 250);
        endlessRaceText = about.AddLabel("Description", "", Texts.Label.Quiet with { Size = 32, Shrinks = false });
        closed = AddClosedNote(column);

        ribbon = column.AddRibbon("Ribbon", "", teal: true, Texts.PopupTitle).Pin(At.Top, new(0, 30), new(724, 104));
        ribbon.AddIcon("tournament", 116).Pin(At.Left, new(92, 14));
        ribbon.Label.Stretch(new(200, 0, 130, 18));

        endlessContent = column.AddRect("Start").Dock(Edge.Bottom, 128, new(56, 0, 56, 36));
        button = endlessContent.AddBigButton("Drive").Stretch().OnClick(() => onButtonClicked?.Invoke());
        padlock = button.Body.AddIcon("lock", 76);
        buttonText = button.AddText("");
        particles = button.AddParticles("Twinkle", Glints, 100).IgnoringLayout();
        particles.Play();
        badge = button.Body.AddBadge("Badge").OnCorner();
        tournament.ExpandedChanged += isExpanded => button.Object.Active = !isExpanded;
        tipAnchor = button.AddTip(UITip.TipAnchor.Down, InGameText.ENDLESS_TUTOR, InGameText.ENDLESS_NEW_MODE);
        // Its lines would look out on both sides of the tip.
        tipAnchor.Options = tipAnchor.Options with
        {
            TipStateChanged = tip => endlessRaceText.Enabled = tip.State == UITipEntity.UITipEntityState.Closed,
        };
    }

    public static EndlessMissionUI AddTo(Component parent)
    {
        var column = parent.AddRect("Endless").InFrame();
        return column.Object.Add(new EndlessMissionUI(column));
    }

    public static bool FarmingMissionHasOpened() => PlayerPrefsHelper.HasPlayerPrefs(PrefsPresets.OpenFirstFarmingMission);

    /// <summary>Marks that the player has opened an endless race, and tells whether that was marked before.</summary>
    public static bool MarkFarmingMissionAsOpened()
    {
        if (FarmingMissionHasOpened()) return true;
        PlayerPrefsHelper.SetPlayerPrefs(PrefsPresets.OpenFirstFarmingMission, true);
        return false;
    }

    /// <param name="record">None while the player lacks the stars for it.</param>
    public void Init(
        FarmingUserMission? record, GameLocationDataItem location, INotifier? notifier,
        Action<GameMissionDataItem, UserActivityGameState> onStartClicked)
    {
        planetTitle.Init(location);
        ribbon.Text = TextPresets.GetLocalization(InGameText.ENDLESS);
        StopWaiting();
        tipAnchor.Close(force: true);
        tournament.Object.Active = false;
        tournament.Close();

        var isOpen = CoreData.BasicUserProgress!.IsLocationUnlocked(location);
        endlessContent.Object.Active = about.Object.Active = hasNotProgress.Object.Active = isOpen;
        closed.Object.Active = !isOpen;
        missionInfoContent.Object.Active = isOpen && record is not null;
        onButtonClicked = null;
        if (!isOpen) return;

        hasNotProgressText.Text = TextPresets.GetLocalization(InGameText.LADDER_NEED_TO_PLAY);
        endlessRaceText.Text = TextPresets.GetLocalization(InGameText.ENDLESS_DESCRIPTION);
        ShowButton(isLocked: record is null);
        var isFirstOffer = record is not null && notifier is { HasNew: true } && !FarmingMissionHasOpened();
        badge.Refresh(isFirstOffer ? null : notifier);
        if (isFirstOffer) tipRoutine = StartRoutine(CoShowTip());
        if (record is null)
        {
            onButtonClicked = () => UIManager.Instance.ShowTooltip(WayToOpen(location), button.Object.Rect!.WorldCenter);
            return;
        }
        seasonTimer.SetTime(TimeManager.Upcoming(record.CompleteTime), TextPresets.GetLocalization(InGameText.OFFER_ENDS));
        if (record.HasProgress) ShowBoard(record);
        onButtonClicked = () =>
        {
            onStartClicked(record.DataItem, UserActivityGameState.Farming);
            MarkFarmingMissionAsOpened();
        };
    }

    public IEnumerator<Wait> CoShowTip()
    {
        yield return Wait.RealSeconds(TipDelay);
        if (UIManager.Instance.IsInFront(Object.GetAbove<WindowUI>()!)) tipAnchor.Show();
    }

    protected override void OnDisabled() => StopWaiting();

    static PlanetTitleUI AddPlanetTitle(Component column)
    {
        var banner = column.AddRect("Planet").Sized(height: 156);
        var view = banner.AddChild<ClipArea>("View").Stretch(new(5)).AddImage("Scenery", null).Pin(At.Center, new(0, -10), new(576, 324));
        banner.AddImage("Rim", MapArt.Of("rim"), SpriteFit.Sliced).Stretch();
        var row = banner.AddRow("Title", 16, new(24, 0, 24, 0)).Stretch();
        var emblem = row.AddPicture("Emblem", Art.Icon("planets"), 108);
        return banner.Object.Add(new PlanetTitleUI(row.AddLabel("Name", "", Texts.Title), emblem, view));
    }

    static Stack AddClosedNote(Component column)
    {
        var note = column.AddColumn("Closed", 16, new(32, 0, 32, 0), At.Center).InWell().Stretch(new(40, 264, 40, 48));
        var cup = note.AddPicture("Cup", MapArt.Of("cup"), 380);
        cup.Effects = new(Grey: 0.7f);
        cup.AddIcon("lock", 150).Pin(At.Center, new(110, -100));
        note.AddLabel("Title", "", Texts.PopupTitle).Object.Add(new UITextLocalization { TextEnum = InGameText.LOCKED });
        note.AddLabel("Description", "", Texts.Label.Quiet with { Size = 32, Shrinks = false })
            .Object.Add(new UITextLocalization { TextEnum = InGameText.ENDLESS_DESCRIPTION });
        return note;
    }

    static string WayToOpen(GameLocationDataItem location) => location.OpenFarmingStars > RewardRoadManager.Instance.MaxStars
        ? TextPresets.GetLocalization(InGameText.LOCATION_NAME_INDEVELOP)
        : TextPresets.GetLocalization(InGameText.ENDLESS_COLLECT) + " "
            + TextFormatter.FormatCurrency(location.OpenFarmingStars, CurrencyTypes.STARS, IconAlignPosition.Right);

    void ShowButton(bool isLocked)
    {
        button.Face = Art.Kit(isLocked ? "button_disabled" : "button_primary");
        button.SetAnimate(!isLocked);
        buttonText.Text = TextPresets.GetLocalization(InGameText.ENDLESS_BUTTON);
        buttonText.Color = Color.White.WithAlpha(isLocked ? LockedTextAlpha : 1);
        padlock.Object.Active = isLocked;
        particles.Object.Active = !isLocked;
    }

    /// <summary>What is known shows at once, so that the board of another planet never stands in while the answer is on its way.</summary>
    void ShowBoard(FarmingUserMission record)
    {
        var boards = CoreData.BasicTournaments!;
        tournament.Object.Active = true;
        hasNotProgress.Object.Active = false;
        tournament.Setup(Players(), record);
        boardRequest = boards.GetWeeklyFarmingTournamentPlayers(record.TournamentId)?.Subscribe(_ =>
        {
            if (Players() is { Count: > 0 } players) tournament.Setup(players, record);
        });

        List<FarmingTournamentPlayer> Players() => boards.FarmingTournamentPlayers.GetValueOrDefault(record.TournamentId) ?? [];
    }

    void StopWaiting()
    {
        tipRoutine?.Stop();
        boardRequest?.Dispose();
    }
}
