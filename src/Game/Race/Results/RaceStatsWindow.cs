using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How the race went, what it has brought, and where to go from here. A click lets everything appear at once.</summary>
public sealed class RaceStatsWindow : WindowUI
{
    const float PopSeconds = 0.25f, FirstAfter = 0.3f, Beat = 0.14f, StarBeat = 0.25f;
    const float HeightWithoutRows = 346, HeightOfRow = RewardRows.Height + RowGap, RowGap = 14;

    RaceStatsWindowConfig config = null!;
    Rect glory = null!, advice = null!;
    Image frame = null!;
    Rect? content;
    Sequence presentation = null!;
    float nextPop;

    public override TopPanel.State TopPanelState =>
        new() { ShowBackground = false, ShiftCurrencies = false, ShowStarRoadProgressOnly = true };

    protected override bool IsTrackable => false;

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = (RaceStatsWindowConfig)config;

    /// <summary>The race is over: there is no way back.</summary>
    public override void OnBackButton() { }

    public override void Close()
    {
        CurrencyManager.SyncAllCurrencyBarBalance();
        base.Close();
    }

    protected internal override void Compose()
    {
        this.AddColor("Shade", Colors.BehindPopup).Stretch().OnClick(() => presentation.Complete());
        var stage = this.AddChild<Stage>("Stage");
        glory = stage.AddRect("Glory").Stretch();
        glory.AddRays("Rays", Colors.Reward.WithAlpha(0.3f)).Pin(At.Left, new(198, 354), new(2000, 2000));
        glory.AddChild<WavingPilot>("Pilot").Pin(At.BottomLeft, new(0, -40), new(675, 900));
        advice = stage.AddRect("Advice").Stretch();
        frame = stage.AddImage("Frame", Art.Kit("frame"), SpriteFit.Sliced);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = stage.Object.Rect! });
    }

    protected override void InitTextFields()
    {
        glory.Object.Active = config.IsWin;
        var rows = config.Collected.Count + config.OneTimeRewards.Count + (config.IsWin ? 0 : 1);
        frame.Pin(config.IsWin ? At.Left : At.Center, new(config.IsWin ? 668 : 0, -60), new(1060, HeightWithoutRows + rows * HeightOfRow));
        content?.Object.DestroyNow();
        content = frame.AddRect("Content").Stretch();
        (presentation, nextPop) = (new Sequence().InRealTime(), FirstAfter);
        AddHeader();
        AddRewards(content.AddColumn("Rows", RowGap, stretches: true).Stretch(new(56, 140, 56, 118)));
        AddActions(content.AddRow("Buttons", 20).Dock(Edge.Bottom, 128, new(56, 0, 56, -42)));
    }

    void AddHeader()
    {
        var title = content!.AddRibbon("Title", Title()).Pin(At.Top, new(0, 26)).Sized(880);
        if (!config.IsWin) title.Get<Image>()!.Effects = new(Grey: 1);
        if (config is not { EndReason: RaceEndReason.Finish, IsWin: true }) return;
        for (var i = 0; i < 3; i++)
        {
            var place = content!.AddIcon("star_empty", i == 1 ? 220 : 180).Pin(At.Top, new((i - 1) * 230, i == 1 ? 230 : 190));
            place.Object.LocalRotation = (1 - i) * 12;
            if (i >= config.StarsCount) continue;
            var sound = AudioClipsEnum.LevelFinishStars_1 + i;
            presentation.Insert(nextPop, () => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, sound));
            Pop(place.AddIcon("star", place.Rect.Width * 1.1f).Pin(At.Center), StarBeat);
        }
        presentation.Append(CurrencyManager.GetCurrency(CurrencyTypes.STARS).SyncBarBalance);
        title.Object.MoveToLast();
    }

    string Title() => config switch
    {
        { EndReason: RaceEndReason.Finish, StarsCount: 1 } => TextPresets.GetLocalization(InGameText.NORMAL_DELIVERY),
        { EndReason: RaceEndReason.Finish, StarsCount: 2 } => TextPresets.GetLocalization(InGameText.GOOD_DELIVERY),
        { EndReason: RaceEndReason.Finish, StarsCount: 3 } => TextPresets.GetLocalization(InGameText.EXELENT_DELIVERY),
        { EndReason: not RaceEndReason.Finish, IsWin: true } => TextPresets.GetLocalization(InGameText.FARMING_NEW_RECORD),
        _ => TextPresets.GetEnumValueLocalization(config.EndReason),
    };

    void AddRewards(Stack rows)
    {
        AddFacts(rows.AddRow("Facts", 14, stretches: true).Sized(height: 72));
        foreach (var reward in config.Collected) Pop(rows.AddRewardRow(reward));
        foreach (var (reward, isEarned) in config.OneTimeRewards)
        {
            var row = rows.AddRewardRow(reward, isEarned);
            Pop(row);
            if (isEarned) presentation.Append(() => FlyToBar(row, reward.Guaranteed.FirstCurrency!));
        }
        if (config.IsWin) return;
        var tip = rows.AddRow("Tip", 16, new(20, 0, 20, 0)).Grow();
        tip.AddIcon("info", 72);
        tip.AddLabel("Text", TextPresets.GetRandomTip(config.EndReason), Texts.Label with { Size = 30, Align = At.Left }).Grow();
        Pop(tip);
    }

    void AddFacts(Stack facts)
    {
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(config.MissionID)!;
        var number = GameLocationsManager.Instance.GetPositionInLocation(config.MissionID);
        AddFact("flag", number > 0
            ? TextPresets.GetLocalization(InGameText.MISSION_N, number)
            : $"{TextPresets.GetLocalization(InGameText.ENDLESS)} {TextPresets.GetLocalization(planet.LocalizationName)}");
        if (config.EndReason == RaceEndReason.Finish) AddFact("timer", TextFormatter.FormatDate(config.RaceTime));
        else AddFact("max_speed", TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, config.Mileage));
        if (config.EndReason == RaceEndReason.Finish && config.PackageDamage > 0)
            AddFact("cargo", TextPresets.GetLocalization(InGameText.CARGO_DAMAGE_N, config.PackageDamage));

        void AddFact(string icon, string text)
        {
            var fact = facts.AddRow(icon, 12, new(16, 0, 16, 0), At.Center).OnLightPanel().Grow();
            fact.AddIcon(icon, 46);
            fact.AddLabel("Text", text, Texts.Label with { Size = 32 });
        }
    }

    /// <summary>What most will want next stands out at the end.</summary>
    void AddActions(Stack buttons)
    {
        RaceStatsFinalAction?[] all = [config.LeftAction, config.RightUpperAction, config.RightDownerAction, config.FastRestart];
        var actions = all.OfType<RaceStatsFinalAction>().ToArray();
        foreach (var action in actions)
        {
            var isLast = action == actions[^1];
            var button = buttons.AddBigButton("Action", isLast ? ButtonColor.Primary : ButtonColor.Neutral, action.Label);
            if (isLast) button.Grow();
            button.OnClick(() =>
            {
                if (!IsActive) return;
                Close();
                action.Invoke();
            });
        }
        Pop(buttons);
    }

    /// <summary>The wallet has it already; the counter follows with each icon, and with what is left when the window closes.</summary>
    static void FlyToBar(Stack row, CurrencyItem money)
    {
        var flight = UIManager.Instance.UIFxConfigStorage.GetCurrencyRewardConfig(money, row.Object.Children[0].Rect!.WorldCenter);
        UIFxManager.Instance.GetSequence(flight).Play();
    }

    /// <summary>Lets a piece appear a beat after the one before it.</summary>
    void Pop(Component piece, float beat = Beat)
    {
        piece.Object.LocalScale = Vector2.Zero;
        presentation.Insert(nextPop, piece.Object.TweenScale(1, PopSeconds).Eased(Ease.OutBack));
        nextPop += beat;
    }
}
