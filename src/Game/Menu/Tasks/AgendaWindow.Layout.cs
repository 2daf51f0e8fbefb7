namespace Dunetrekka.Game;

partial class AgendaWindow
{
    Label giftTitle = null!, medalsCount = null!, totalMedals = null!;
    Rect medalsIcon = null!, giftParent = null!;
    CustomSliderUI giftSlider = null!;
    ScrollList list = null!;
    AgendaGiftRewardView giftReward = null!;

    protected internal override void Compose()
    {
        const float Margin = 48, RoadHeight = 344, RoadLength = 1030, RoadLevel = 128;
        this.AddScenery("terra");
        var frame = this.AddChild<Stage>("Stage").AddRect("Frame").InFrame().Pin(At.Center, new(0, -72), new(1680, 1112));
        list = frame.AddScrollList("List", 12).Stretch(new(Margin, Margin + RoadHeight + 8, Margin, 40));
        list.Rows.WithItems(AgendaView.AddTo);

        var road = frame.AddRect("Road").OnLightPanel().Dock(Edge.Top, RoadHeight, new(Margin, 40, Margin, 0));
        giftTitle = road.AddLabel("Title", "", Texts.PopupTitle with { Align = At.Left }).Pin(At.TopLeft, new(36, -28), new(480, 100));
        giftSlider = road.AddProgressBar("Slider", BarColor.Gold).Pin(At.BottomLeft, new(340, RoadLevel - 18), new(RoadLength + 24, 36));
        var counter = road.AddRow("Counter", 8, new(112, 0, 20, 0), At.Center).InWell()
            .Pin(At.BottomLeft, new(36, RoadLevel - 48), new(316, 96));
        medalsIcon = counter.AddIcon("medal", 120).IgnoringLayout().Pin(At.Left, new(-4, 6)).Rect;
        medalsCount = counter.AddLabel("Medals", "", Texts.Number with { Size = 60, Color = Colors.Reward, Wraps = false });
        totalMedals = counter.AddLabel("Total", "", Texts.Number.Quiet with { Wraps = false });
        giftParent = road.AddRect("Gifts").Pin(At.BottomLeft, new(364, RoadLevel), new(RoadLength, 0)).WithItems(AgendaGiftView.AddTo);
        giftReward = AgendaGiftRewardView.AddTo(frame);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = frame });
    }
}
