using R3;

namespace Dunetrekka.Game;

/// <summary>Lays a health bar on every part while time stands still. A click on a damaged one offers its repair; a pedal drives on.</summary>
public sealed class RepairWindow : WindowUI, IPointerClick, ILateUpdate
{
    static readonly uint PartLayers =
        LayerMask.Of(LayerPresets.RoverPhysicTracks, LayerPresets.RoverPhysicParts, LayerPresets.RoverPhysicWheels);

    readonly Dictionary<RoverPhysicsElement, RPEHealthUI> pairs = [];
    Rect healthsContainer = null!;
    RPERepairRequestUI repairRequest = null!;
    CancellationTokenSource? cts;
    long openedInFrame;

    public override TopPanel.State TopPanelState => new() { ShowBackground = false, ShiftCurrencies = false, CurrenciesToShow = [] };

    static Camera Camera => CameraManager.MainCamera;

    static RaceScreenAnimation Pulse => UIManager.Instance.RaceScreenController.Pulse;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        openedInFrame = App.Time.Frame;
        foreach (var part in RoverBlackBox.Instance!.GetRoverPhysicsModel)
        {
            var marker = pairs[part] = healthsContainer.AddHealthMarker(part.Object.Name);
            marker.Object.Active = false;
            marker.RoverPhysicsElement = part;
        }
        Pulse.StartIdleAnimation();
    }

    public override void Close()
    {
        if (Object.Active) Pulse.StopIdleAnimation();
        CancelRequest();
        foreach (var marker in pairs.Values) marker.Object.Destroy();
        pairs.Clear();
        base.Close();
    }

    public override void OnBackButton() => DriveOn();

    public async void OnPointerClick(PointerEvent eventData)
    {
        if (!eventData.IsPrimary || repairRequest.IsRunning && repairRequest.Object.Rect!.Contains(eventData.Position)) return;
        CancelRequest();
        if (RoverBlackBox.Instance is not { IsRepairAvailable: true } rover) return;
        var found = new List<Collider>();
        App.Physics.FindAt(Camera.ScreenToWorld(eventData.Position), found, PartLayers);
        var part = found.Select(collider => collider.Object.GetAbove<RoverPhysicsElement>())
            .FirstOrDefault(part => part is { HPPercent: < 1 } && pairs.TryGetValue(part, out var marker) && marker.IsRunning);
        if (part is null) return;
        cts = new();
        if (await repairRequest.Request(part, pairs[part].Object.Rect!, cts.Token)) rover.Repair(part);
    }

    /// <summary>The camera sets off with the first picture after the opening. The markers come when it has arrived.</summary>
    public void LateUpdate()
    {
        if (App.Time.Frame == openedInFrame || CameraManager.Instance.IsCameraMovingByBlending) return;
        foreach (var (part, marker) in pairs)
        {
            marker.Object.Rect!.AnchoredPosition = healthsContainer.Object.WorldToLocal(Camera.WorldToScreen(part.Object.Position));
            marker.Object.Active = true;
        }
    }

    protected internal override void Compose()
    {
        // Behind the race's screen, whose pedals stay usable.
        var area = this.AddChild<NonDrawingGraphicUI>("Area").Stretch();
        area.Object.Add(new Canvas { OverridesSorting = true, SortingOrder = -1 });
        healthsContainer = this.AddRect("Healths").Stretch();
        repairRequest = RPERepairRequestUI.Make(this, "Request");
    }

    protected override void InitButtons()
    {
        var buttons = TouchInput.Instance;
        Listen(buttons.UiButtonThrottle!.Presses.Merge(buttons.UiButtonBrake!.Presses), DriveOn);
    }

    public static void DriveOn() => GameModeManager.Instance.SetGameState(GameModeState.REPAIRED);

    void CancelRequest()
    {
        cts?.Cancel();
        cts?.Dispose();
        cts = null;
    }
}
