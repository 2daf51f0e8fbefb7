using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The bubble over a damaged part: its health, and a button with what the repair costs. Enter presses it too.</summary>
public sealed class RPERepairRequestUI(Label currentHp, CustomButton buttonRepair) : Component, IUpdate
{
    static readonly Vector2 AboveThePoint = new(0, 10);

    TaskCompletionSource<bool>? answer;
    CancellationTokenRegistration cancellation;
    Rect? point;

    /// <summary>Hidden until it is asked. Its arrow ends a little above its place.</summary>
    public static RPERepairRequestUI Make(Component parent, string name)
    {
        var bubble = parent.AddImage(name, Art.Kit("repair_bubble"));
        bubble.Object.Active = false;
        bubble.Rect.Pivot = new(0.5f, -0.1f);
        var health = bubble.AddRow("Health", 8, alignment: At.Center).Dock(Edge.Top, 56, new(16, 12, 16, 0));
        health.AddIcon("health", 48);
        var label = health.AddLabel("Current", "", Texts.Number.Dark with { Wraps = false });
        var button = bubble.AddButton("Repair").WithIcon("repair", 56).WithText("").Pin(At.Bottom, new(0, 48), new(216, 88));
        return bubble.Object.Add(new RPERepairRequestUI(label, button));
    }

    /// <param name="point">Has the same parent and anchors as the bubble.</param>
    /// <returns>Whether the player asked for the repair. A cancellation hides the bubble within its own call.</returns>
    public Task<bool> Request(RoverPhysicsElement element, Rect point, CancellationToken token)
    {
        if (token.IsCancellationRequested) return Task.FromCanceled<bool>(token);
        End(false);
        answer = new();
        this.point = point;
        Object.Active = true;
        Follow();
        currentHp.Text = $"{element.Health.CurrentValue}/{element.MaxHealth}";
        buttonRepair.Text = $"{element.MaxHealth - element.Health.CurrentValue}";
        cancellation = token.Register(() => End(false));
        return answer.Task;
    }

    public void Update()
    {
        Follow();
        if (App.Input.WentDown(Key.Enter) && GameModeManager.Instance.State != GameModeState.PAUSE) End(true);
    }

    protected override void OnCreated() => buttonRepair.Clicked += () => End(true);

    void Follow() => Object.Rect!.AnchoredPosition = point!.AnchoredPosition + AboveThePoint;

    void End(bool isWanted)
    {
        cancellation.Dispose();
        var waiting = answer;
        answer = null;
        point = null;
        Object.Active = false;
        waiting?.SetResult(isWanted);
    }
}
