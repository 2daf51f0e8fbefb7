using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A gate on the way, whose lamps run a wave once it is passed. It saves nothing.</summary>
public sealed class CheckpointObst : BasePlatformObstacle
{
    public const float HalfWidth = 1.6f;

    const float AllLampDisableTime = 0.75f, AllLampEnableTime = 0.75f, LampEnableCycleTime = 1.5f;
    const float TriggerWidth = 1, LampSpacing = 0.56f, LampHeight = 3.96f;
    const int LampCount = 4;

    static readonly PerRun<Vector2> triggerOffset = new(Vector2.Zero);

    CheckpointLamp[] lamps = [];
    SpriteRenderer[] fence = [], platform = [], platformEdges = [];
    List<DecalItem> biomeDecals = [];
    int currentLamp;
    Sequence? activeAnimSequence;

    /// <summary>From the edge of a checkpoint's trigger to its middle; nothing until there has been one.</summary>
    public static Vector2 TriggerOffset => triggerOffset.Value;

    public override List<SchemeItem> ColorScheme =>
    [
        new(fence, view => view.FenceColor, false),
        new(platform, view => view.PlatformColor, true),
        new(platformEdges, view => view.EdgeColor, true),
    ];

    public override List<DecalItem> Decals => biomeDecals;

    public static bool IsSaveAllowed() =>
        GameModeManager.Instance.State is not (GameModeState.FAIL or GameModeState.WAITING_CHECKPOINT)
        && RoverBlackBox.Instance is not { RealEnergy.Value: <= 0 };

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        activeAnimSequence?.Kill();
        foreach (var lamp in lamps) lamp.Disable();
    }

    public void PlayActivateAnimation()
    {
        activeAnimSequence?.Kill();
        lamps[currentLamp = 0].Enable();
        activeAnimSequence = new Sequence()
            .Append(Tween.Value(0, lamps.Length - 1f, LampEnableCycleTime, timer => LightUpTo((int)MathF.Ceiling(timer) - 1)).Eased(Ease.Linear))
            .Append(() => LightUpTo(lamps.Length - 1))
            .AppendInterval(AllLampEnableTime)
            .Append(DisableLamps)
            .AppendInterval(AllLampDisableTime)
            .Looped().BoundTo(this);
    }

    protected override void OnCreated()
    {
        Object.AddWorldPicture("checkpoint#posts");
        Object.AddWorldPicture("checkpoint#post_front", DrawOrder.Front);
        Object.AddWorldPicture("checkpoint#panel", order: 4);
        fence = [Object.AddWorldPicture("checkpoint#stripes", order: 1), Object.AddWorldPicture("checkpoint#stripes_front", DrawOrder.Front, 1)];
        platform = [Object.AddWorldPicture("checkpoint#feet", order: 2), Object.AddWorldPicture("checkpoint#foot_front", DrawOrder.Front, 2)];
        platformEdges = [Object.AddWorldPicture("checkpoint#beam", order: 3)];
        biomeDecals = AddDecals(new(0.6f, 4.36f), order: 5);
        lamps = [.. Enumerable.Range(0, LampCount).Select(i =>
            new SceneObject("Lamp", Object) { LocalPosition = new((i - (LampCount - 1) / 2f) * LampSpacing, LampHeight) }
                .Add<CheckpointLamp>())];
        var trigger = AddGateTrigger(TriggerWidth, 0, Pass);
        base.OnCreated();
        if (TriggerOffset == Vector2.Zero) triggerOffset.Value = new(trigger.Size.X / 2, 0);
    }

    protected override void OnDisabled() => activeAnimSequence?.Kill();

    void Pass()
    {
        if (!IsSaveAllowed()) return;
        IsActive = false;
        PlayActivateAnimation();
    }

    void LightUpTo(int last)
    {
        while (currentLamp < last) lamps[++currentLamp].Enable();
    }

    void DisableLamps()
    {
        foreach (var lamp in lamps) lamp.Disable();
        currentLamp = -1;
    }
}
