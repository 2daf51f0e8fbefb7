using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The helpers of layout, on a screen that has a notch and rounded corners for as long as it shows.</summary>
sealed class InsetExhibit : Component, IUpdate
{
    public static void Build()
    {
        RaceExhibits.Begin();
        var canvas = Stand.MakeCanvas(Colors.Danger);
        canvas.Object.Add<InsetExhibit>().Update();
        var safe = canvas.AddChild<SafeAreaContainerUI>("Safe");
        safe.AddColor("Ground", Stand.Teal).Stretch();
        var side = safe.AddRect("Side").Dock(Edge.Left, 300);
        var ground = side.AddColor("Ground", Colors.Sunk).Dock(Edge.Right, 0);
        ground.Object.Add(new RectWithOutsideSafeAreaUI(side));
        side.AddLabel("Text", "Red is outside the safe area. The ground of this panel reaches over it.", Texts.Label).Stretch(new(24));

        var area = safe.AddRect("Room").Stretch(new(324, 24, 24, 24)).AddChild<CanvasScalerOverrider>("Overridden").OnPanel();
        var grid = area.AddGrid("Helpers", new(520, 360), 24, 3).Pin(At.Center);
        AddColumns(Add<ColumnWidthSetterUI>());
        AddCopy(Add<ResizeByAnotherRectUI>());
        Add<ContentAspectRatioFitter>().AddImage("Sky", App.Assets.Sprite("world/terra/sky")).Object.Add<ContentAspectRatioFitter>();
        AddSwap(Add<ImageNativeSize>());
        AddForwarder(Add<UIRaycastForwarder>());
        AddPlanet(Add<LocationDependentImage>());
        AddMask(Add<MaskChild>());
        Add<UITextLocalization>().AddLabel("Text", "", Texts.Section).Stretch()
            .Object.Add(new UITextLocalization { TextEnum = InGameText.DAILY_DEALS });
        AddCurveCanvas();

        Rect Add<T>()
        {
            var cell = grid.AddRect(typeof(T).Name).OnLightPanel();
            cell.AddLabel("Name", typeof(T).Name, Texts.Label).Dock(Edge.Bottom, 56);
            return cell.AddChild<ClipArea>("Box").Stretch(new(16, 16, 16, 56)).Object.Rect!;
        }
    }

    public void Update()
    {
        var size = App.Screen.Size;
        App.Screen.Resize(size, new(size * new Vector2(0.06f, 0.04f), size * new Vector2(0.98f, 1)));
    }

    protected override void OnDisabled() => App.Screen.Resize(App.Screen.Size);

    static void AddColumns(Rect box)
    {
        var column = box.AddColumn("Rows", 12).Pin(At.Center);
        var values = new[] { "12", "1 250 000 m", "0:48" }
            .Select(text => column.AddRow("Row", 0, new(16), At.Right).InWell().AddLabel("Value", text, Texts.Number).Rect).ToArray();
        column.Object.Add(new ColumnWidthSetterUI([.. values.Select(value => value.Object.Parent!.Rect!)], values) { MinWidth = 200 });
    }

    static void AddCopy(Rect box)
    {
        var column = box.AddColumn("Both", 12).Pin(At.Center);
        var source = column.AddRow("Source", 0, new(24)).InWell();
        source.AddLabel("Text", "As large as this", Texts.Number);
        column.Object.Add(new ResizeByAnotherRectUI(source.Object.Rect!, column.AddRect("Copy").InWell()));
    }

    static void AddSwap(Rect box)
    {
        Sprite[] sprites = [Art.Icon("coin"), Art.Kit("ribbon")];
        var image = box.AddImage("Image", sprites[0]);
        image.Object.Add(new ImageNativeSize { ScaleOffset = 0.2f });
        image.OnClick(() => image.Sprite = sprites.First(other => other != image.Sprite));
    }

    static void AddForwarder(Rect box)
    {
        var coin = box.AddImage("Coin", Art.Icon("coin")).Pin(At.Center, default, new(160));
        coin.OnClick(coin.Object.Add<ScaleBumpAnimationUI>().Play);
        var glass = box.AddChild<NonDrawingGraphicUI>("Glass").Stretch();
        var grounds = App.Scenes.FindAll<Graphic>().Where(graphic => graphic != coin).Select(graphic => graphic.Object);
        glass.Object.Add(new UIRaycastForwarder { IgnoreObjects = [.. grounds] });
    }

    static void AddPlanet(Rect box)
    {
        var planets = GameLocationsManager.Instance;
        var image = box.AddImage("Planet", null).Pin(At.Center, default, new(200));
        var icons = planets.GetAllItemsID().Select(id => new LocationDependentImage.LocationImage(id, planets.GetGameItemByID(id).BiomeSprite));
        image.Object.Add(new LocationDependentImage(image, [.. icons]));
    }

    static void AddMask(Rect box)
    {
        var mask = box.AddColor("Mask", Colors.Sunk).Pin(At.Center, default, new(220, 160));
        mask.Object.Add<Mask>();
        var child = mask.AddImage("Child", Art.Icon("star")).Pin(At.TopRight, new(50)).Object.Add<MaskChild>();
        mask.OnClick(() => child.IsAffectingParentMask = !child.IsAffectingParentMask);
    }

    /// <summary>A label on a canvas of its own, which grows more slowly than the screen.</summary>
    static void AddCurveCanvas()
    {
        var canvas = App.Scenes.Active.Create("Curved").Add<Canvas>();
        canvas.Object.Add(new CanvasCurveScaler { CurveReferenceSize = Curve.Linear((0, 1), (2400, 3)) });
        canvas.AddLabel("Text", nameof(CanvasCurveScaler), Texts.Caption).Pin(At.TopRight, new(-48, -16), new(200, 40));
    }
}
