namespace Dunetrekka.Game;

partial class RaceStatsWindow
{
    /// <summary>The frame makes room on its left for the pilot, or for the picture of a loss.</summary>
    const float FrameShift = 160, FrameWidth = 1100, Gap = 12;

    Stack frame = null!, collectedRewards = null!, oneTimeRewards = null!, tip = null!, walkthrough = null!;
    Rect glory = null!, adPlace = null!;
    CampaignHeader campaignHeader = null!;
    FarmingHeader farmingHeader = null!;
    Label rewardText = null!, hintHeader = null!, tipText = null!, walkthroughText = null!;
    CustomButton videoButton = null!, chatButton = null!;
    Button fullscreenButton = null!;
    FinishRaceAdButton adButton = null!;
    ParticleSystem[] sideParticles = [];

    /// <summary>From left to right: left, right upper, right lower, fast restart.</summary>
    RaceStatsButtonView[] buttons = [];

    protected internal override void Compose()
    {
        this.AddColor("Shade", Colors.BehindPopup).Stretch();
        var content = this.AddChild<Stage>("Stage").AddRect("Content").Stretch();
        glory = content.AddRect("Glory").Stretch();
        glory.AddRays("Rays", Colors.Reward.WithAlpha(0.35f)).Pin(At.Center, new(FrameShift, 330), new(2200));
        sideParticles = [AddFountain("Left", side: -1), AddFountain("Right", side: 1)];
        WavingPilot.AddTo(glory).Pin(At.Bottom, new(-700, 0), WavingPilot.Size);

        frame = content.AddColumn("Frame", Gap, new(56, 0, 56, 0), stretches: true).InFrame().Sized(FrameWidth);
        campaignHeader = frame.AddChild<CampaignHeader>("CampaignHeader");
        campaignHeader.Compose();
        farmingHeader = frame.AddChild<FarmingHeader>("FarmingHeader");
        farmingHeader.Compose();
        rewardText = frame.AddLabel("Caption", "", Texts.Section.Quiet).Sized(height: 44);
        var collected = frame.AddRow("Collected", Gap);
        collectedRewards = collected.AddColumn("Rows", Gap, stretches: true).Grow().WithItems(RaceStatsRewardView.AddTo);
        adPlace = collected.AddRect("Ad").Sized(300, 96);
        adButton = FinishRaceAdButton.AddTo(adPlace).Pin(At.Center).Sized(288);
        oneTimeRewards = frame.AddColumn("OneTime", Gap, stretches: true).WithItems(RaceStatsRewardView.AddTo);

        tip = frame.AddRow("Tip", 16, new(20, 0, 20, 0)).InWell().Sized(height: 124);
        tip.AddIcon("hint", 76);
        hintHeader = tip.AddLabel("Header", "", Texts.Section with { Color = Colors.Reward, Wraps = false });
        tipText = tip.AddLabel("Text", "", Texts.Label with { Size = 32, Align = At.Left, Shrinks = false }).ShareRoom();
        walkthrough = frame.AddRow("Walkthrough", 16, alignment: At.Center).Sized(height: 84);
        walkthroughText = walkthrough.AddLabel("Text", "", Texts.Label with { Size = 32 });
        videoButton = walkthrough.AddRoundButton("Video", "video", ButtonColor.Secondary, 84);
        chatButton = walkthrough.AddRoundButton("Chat", "chat", ButtonColor.Secondary, 84);

        var row = frame.AddRect("Foot").Sized(height: 100).AddRow("Buttons", 16).Dock(Edge.Bottom, 128, new(0, 0, 0, -42));
        buttons = [AddWayOut("Left"), AddWayOut("RightUpper"), AddWayOut("RightDowner"), AddWayOut("FastRestart")];
        fullscreenButton = this.AddChild<NonDrawingGraphicUI>("Skip").Stretch().Object.Add<Button>();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = content });

        RaceStatsButtonView AddWayOut(string name)
        {
            var button = row.AddBigButton(name).WithIcon("home", 72);
            return button.Object.Add(new RaceStatsButtonView(button));
        }

        ParticleSystem AddFountain(string name, int side) => glory.AddParticles(name,
            ParticleEffects.Confetti() with { Bursts = [], Rate = 9, Shape = EmitterShape.Cone(90 - side * 45, 70), Speed = (6, 20) },
            scale: 110, new(FrameShift + side * FrameWidth * 0.45f, 280));
    }

    /// <summary>Shows what belongs to this kind of end.</summary>
    void Arrange()
    {
        frame.Pin(At.Center, new(IsCampaign || config.IsWin ? FrameShift : 0, -50));
        campaignHeader.Object.Active = IsCampaign;
        farmingHeader.Object.Active = !IsCampaign;
        glory.Object.Active = config.IsWin;
        tip.Object.Active = !config.IsWin;
        oneTimeRewards.Object.Active = config.OneTimeRewards.Count > 0;
        foreach (var particles in sideParticles) particles.StopAndClear();
        var mayNeedHelp = IsCampaign && !config.IsWin;
        videoButton.Object.Active = mayNeedHelp && !string.IsNullOrEmpty(Mission.YouTubeURL);
        chatButton.Object.Active = mayNeedHelp && !string.IsNullOrEmpty(Mission.DiscordURL);
        walkthrough.Object.Active = videoButton.Object.Active || chatButton.Object.Active;
    }
}
