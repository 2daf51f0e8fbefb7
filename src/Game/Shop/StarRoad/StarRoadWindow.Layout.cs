namespace Dunetrekka.Game;

public sealed partial class StarRoadWindow
{
    const float StageHeight = 272, RoadWidth = 120, RowOffset = 450, TopMargin = 24, BottomMargin = 64;

    /// <summary>The last stage comes first.</summary>
    readonly List<RoadStage> stages = [];

    StrongScrollRect scroll = null!;
    Slider slider = null!;
    Rect tooltip = null!, fictiveFill = null!;
    Label starsCount = null!, freeText = null!, starPassText = null!, starPassState = null!;
    CustomButton activate = null!;
    Stack starPassInfo = null!;
    SceneObject lightLine = null!, starPassParticles = null!;

    protected internal override void Compose()
    {
        this.AddScenery("sand");
        var frame = this.AddChild<Stage>("Stage").AddRect("Frame").InFrame().Pin(At.Center, new(0, -72), new(1680, 1112));
        var list = frame.AddScrollList("List").Stretch(new(62, 180, 30, 32));
        scroll = list.Scroll;
        scroll.OnValueChanged += _ => ShowStagesInView();
        AddRoad(list.Rows);

        var free = frame.AddRect("Free").OnLightPanel().Pin(At.Top, new(-RowOffset, -40), new(StarRoadCellFace.Size.X, 116));
        freeText = free.AddLabel("Text", "", Texts.PopupTitle).Stretch(new(24, 0, 24, 0));
        frame.AddIcon("star_road", 124).Pin(At.Top, new(0, -34));
        AddStarPass(frame);
        tooltip = frame.AddRect("Tooltip").Pin(At.Center, default, default);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = frame });
    }

    /// <summary>From the top of the road to the middle of a stage.</summary>
    static float DepthOf(int stage) => TopMargin + (stage + 0.5f) * StageHeight;

    static BaseStarRoadRewardUI AddCell(StarRoadStageView view, CompositeResource reward, bool isPrem)
    {
        var face = new StarRoadCellFace(view, isPrem);
        BaseStarRoadRewardUI cell = reward switch
        {
            { CurrencyItems.Count: > 0 } => new StarRoadCurrencyUI(face),
            { Missions.Count: > 0 } when !isPrem => new PlanetRewardUI(face),
            { PartPacks.Count: > 0 } when !isPrem => new PartPackUI(face),
            { RoverPartCards.Count: > 0 } => new StarRoadPartRewardUI(face),
            _ => throw new InvalidOperationException($"The star road has no cell for {reward}."),
        };
        view.PutReward(face.Button.Object.Rect!, isPrem);
        return face.Button.Object.Add(cell);
    }

    /// <summary>The slider begins one stage below the first marker and ends at the last.</summary>
    void AddRoad(Component rows)
    {
        const float BeyondTheEnds = 1000, Verge = 6;
        var count = Road.StarRoadResources.Count;
        var land = rows.AddRect("Land").Sized(height: DepthOf(count) + BottomMargin);
        var road = land.AddColor("Road", Color.Hex("#1B2033"))
            .Pin(At.Top, new(0, BeyondTheEnds), new(RoadWidth + 2 * Verge, DepthOf(count) + 2 * BeyondTheEnds));
        road.AddColor("Surface", Colors.Neutral).Stretch(new(Verge));

        var track = AddLane("Track");
        fictiveFill = track.AddColor("Start", Colors.Warning).Pin(At.Bottom, new(0, -BeyondTheEnds), new(RoadWidth, BeyondTheEnds)).Rect;
        var fill = track.AddColor("Fill", Colors.Warning).Stretch().Rect;
        foreach (var stars in Road.StarRoadResources.Keys.Reverse()) AddStage(land, stars);

        var handle = AddLane("Lane").AddRect("Handle").Stretch();
        var rover = handle.AddImage("Rover", App.Assets.Sprite("ui/road/handle")).Pin(At.Center, new(0, -4));
        starsCount = rover.AddLabel("Stars", "", Texts.Button with { Size = 46, Wraps = false }).Stretch(new(74, 14, 20, 44));
        slider = track.Object.Add(new Slider { Direction = SliderDirection.Up, Fill = fill, Handle = handle });

        Rect AddLane(string name) => land.AddRect(name).Pin(At.Top, new(0, -DepthOf(0)), new(RoadWidth, count * StageHeight));
    }

    void AddStage(Component land, int stars)
    {
        var place = land.AddRect($"Stage {stars}").Pin(At.Top, new(0, StageHeight / 2 - DepthOf(stages.Count)), new(RoadWidth, StageHeight));
        place.AddImage("Wayside", App.Assets.Sprite("ui/road/stage")).Pin(At.Center);
        var view = place.Object.Add(new StarRoadStageView(AddRow("Free", -RowOffset), AddRow("Premium", RowOffset)));
        var marker = view.AddStarRoadMarker("Marker");
        view.PutMark(marker.Object.Rect!);
        stages.Add(new(stars, view, marker,
            AddCell(view, Road.StarRoadResources[stars], isPrem: false), AddCell(view, Road.StarRoadResourcesPrem[stars], isPrem: true)));

        Rect AddRow(string name, float offset) => place.AddRect(name).Pin(At.Center, new(offset, 0), StarRoadCellFace.Size);
    }

    /// <summary>Name and state stand apart on the button, and move together once the pass is owned.</summary>
    void AddStarPass(Component frame)
    {
        var plate = frame.AddRect("Premium").OnLightPanel().Pin(At.Top, new(RowOffset, -40), new(StarRoadCellFace.Size.X, 116));
        activate = plate.AddButton("StarPass").Stretch(new(-4));
        lightLine = activate.Body.AddCrossingShine("Shine", new(12, 8, 12, 16)).Object;
        var sparkles = activate.Body.AddRect("Sparkles").IgnoringLayout().Stretch();
        starPassParticles = sparkles.AddParticles("Sparks", RewardParticles.Fountain() with { Rate = 5, Speed = (0.2f, 0.8f) }, 70).Object;
        starPassInfo = activate.Body.AddRow("Info", 16, alignment: At.Center).IgnoringLayout().Stretch(new(16, 0, 16, 8));
        starPassInfo.AddPicture("Pass", RewardArt.StarPass, 96).Pin(At.Left);
        starPassText = starPassInfo.AddLabel("Name", "", Texts.PopupTitle with { Size = 48, Align = At.Left })
            .Pin(At.Left, new(112, 0), new(260, 100));
        starPassState = starPassInfo.AddLabel("State", "", Texts.Button).Pin(At.Right, default, new(180, 100));
    }
}
