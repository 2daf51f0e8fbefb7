namespace Dunetrekka.Game;

/// <summary>What the tutorial lays over the interface: the shadow, and above the raised objects the bubbles and the hand.</summary>
public sealed class TutorialOverlay : Component, ILateUpdate
{
    public const int ShadowOrder = 200, RaisedOrder = 250, PointerOrder = 300;

    const float DimSeconds = 0.2f;

    UIManager ui = null!;
    Picture background = null!;
    float dimmed;

    /// <summary>Covers the screen while it is on.</summary>
    public Button Shadow { get; private set; } = null!;

    public TutorialPointersController Pointer { get; private set; } = null!;

    /// <summary>A tip that is given this parent lies above the shadow.</summary>
    public SceneObject TipPlace { get; private set; } = null!;

    /// <summary>Holds the five bubbles of the race.</summary>
    public SceneObject RaceBubbles { get; private set; } = null!;

    public TutorialBubble Brake { get; private set; } = null!;
    public TutorialBubble Throttle { get; private set; } = null!;
    public TutorialBubble Speed { get; private set; } = null!;
    public TutorialBubble Energy { get; private set; } = null!;
    public TutorialBubble Cargo { get; private set; } = null!;
    public TutorialBubble Part { get; private set; } = null!;
    public TutorialBubble Upgrade { get; private set; } = null!;

    /// <summary>It lies on the interface's own canvas, and is deaf whenever that is.</summary>
    public static TutorialOverlay AddTo(UIManager ui)
    {
        var overlay = ui.OverlayCanvas.AddRect("Tutorial").Stretch().Object.Add(new TutorialOverlay { ui = ui });
        overlay.Compose();
        return overlay;
    }

    public void SetShadow(bool isOn, bool isDark)
    {
        Shadow.Object.Active = isOn;
        ui.IsUnderShadow = isOn;
        background.Object.Active = isDark;
    }

    /// <summary>A shadow that is handed from one step to the next stays dark.</summary>
    public void LateUpdate()
    {
        dimmed = background.IsRunning ? Math.Min(1, dimmed + App.Time.RealDelta / DimSeconds) : 0;
        background.Color = Colors.BehindPopup.WithAlpha(Colors.BehindPopup.A * dimmed);
    }

    void Compose()
    {
        var shadow = this.AddChild<NonDrawingGraphicUI>("Shadow").Stretch();
        shadow.Object.Add(new Canvas { OverridesSorting = true, SortingOrder = ShadowOrder });
        Shadow = shadow.Object.Add<Button>();
        background = shadow.AddColor("Background", Color.Clear).Stretch();

        var front = this.AddFullStage("Front");
        front.Object.Add(new Canvas { OverridesSorting = true, SortingOrder = PointerOrder, CatchesPointer = false });
        TipPlace = front.AddRect("Tip").Sized(0, 0).Object;
        var race = front.AddRect("Race").Stretch();
        RaceBubbles = race.Object;
        Brake = TutorialBubble.AddTo(race, "Brake", Edge.Bottom, along: 0.3f, widest: 260, "←", App.Device.PrintedOn(Key.A));
        Throttle = TutorialBubble.AddTo(race, "Throttle", Edge.Bottom, along: 0.5f, widest: 260, "→", App.Device.PrintedOn(Key.D));
        Speed = TutorialBubble.AddTo(race, "Speed", Edge.Right, along: 0.5f, widest: 240);
        Energy = TutorialBubble.AddTo(race, "Energy", Edge.Left, along: 0.5f, widest: 300);
        Cargo = TutorialBubble.AddTo(race, "Cargo", Edge.Top, along: 0.3f, widest: 400);
        Part = TutorialBubble.AddTo(front, "Part", Edge.Left, along: 0.5f, widest: 400);
        Upgrade = TutorialBubble.AddTo(front, "Upgrade", Edge.Bottom, along: 0.5f, widest: 400);
        Pointer = TutorialPointersController.AddTo(front);
        Shadow.Object.Active = RaceBubbles.Active = Part.Object.Active = Upgrade.Object.Active = false;
    }
}
