namespace Dunetrekka.Game;

/// <summary>Marks the damaged parts while the rover stands still. A click repairs one, a pedal drives on.</summary>
public sealed class RepairWindow : WindowUI, IUpdate
{
    static readonly TextStyle Number = Texts.Button with { Size = 34, Wraps = false };

    readonly List<(RoverPhysicsElement Part, Label Mark)> marks = [];
    readonly List<Graphic> inFront = [];
    readonly List<Collider> found = [];
    Label caption = null!;
    bool wasPedalPressed;

    public override TopPanel.State TopPanelState => new() { ShowBackground = false, CurrenciesToShow = [] };

    public override void OnBackButton() => DriveOn();

    public void Update()
    {
        if (!IsActive) return;
        foreach (var (part, mark) in marks)
        {
            mark.Object.Position = GameManager.Instance.MainCamera.WorldToScreen(part.Object.Position);
            mark.Text = part.HPPercent < 1 ? $"{part.Health.CurrentValue}/{part.MaxHealth}" : "";
        }
        var isPedalPressed = TouchInput.Instance is { UiButtonThrottle.IsPressed: true } or { UiButtonBrake.IsPressed: true };
        if (isPedalPressed && !wasPedalPressed) DriveOn();
        else if (App.Input.Primary.WentDown) RepairAt(App.Input.Primary.Position);
        wasPedalPressed = isPedalPressed;
    }

    protected internal override void Compose()
    {
        var panel = this.AddRow("Caption", 16, new(28, 12, 28, 12)).OnPanel().Pin(At.Top, new(0, -200));
        panel.AddIcon("repair", 64);
        caption = panel.AddLabel("Text", "", Texts.Label with { Size = 34, Wraps = false });
        Object.Add<UiDefaultWindowAnimation>();
    }

    protected override void InitTextFields()
    {
        caption.Text = TextPresets.GetLocalization(InGameText.TAP_TO_REPAIR);
        ClearMarks();
        foreach (var part in RoverBlackBox.Instance!.GetRoverPhysicsModel)
        {
            var mark = this.AddLabel("Mark", "", Number).Pin(At.Center);
            mark.CatchesPointer = false;
            marks.Add((part, mark));
        }
        wasPedalPressed = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ClearMarks();
    }

    void ClearMarks()
    {
        foreach (var (_, mark) in marks) mark.Object.Destroy();
        marks.Clear();
    }

    static void DriveOn() => GameModeManager.Instance.SetGameState(GameModeState.REPAIRED);

    void RepairAt(System.Numerics.Vector2 point)
    {
        App.Interface.HitsAt(point, inFront);
        if (inFront.Count > 0) return;
        App.Physics.FindAt(GameManager.Instance.MainCamera.ScreenToWorld(point), found);
        var part = found.Select(collider => collider.Object.GetAbove<RoverPhysicsElement>()).FirstOrDefault(part => part is not null);
        if (part is { HPPercent: < 1, ElementState: ElementStates.Enabled }) RoverBlackBox.Instance!.Repair(part);
    }
}
