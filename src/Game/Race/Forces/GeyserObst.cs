using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Sleeps, bubbles, kicks whatever its pillar meets, and then carries it for a while; again and again while it is awake.</summary>
public sealed class GeyserObst(GeyserThing values) : LightableObst
{
    public enum GeyserStates { Sleep, Prepare, Overshoot, Active, Cooldown }

    const float RiseTime = 1, FadeTime = 1, TimerCooldown = 1.05f;

    /// <summary>Not the pilot, splinters or the links of a band: the force that carries a frame would tear them away.</summary>
    static readonly uint carried = LayerMask.Of(
        LayerPresets.RoverPhysicParts, LayerPresets.RoverPhysicWheels, LayerPresets.DisabledRoverPhysicParts);

    SceneObject pillarHolder = null!;
    BoxCollider collider = null!;
    AreaEffector effector = null!;
    GeyserPicture picture = null!;
    Tween? pillarOvershootTween, fade;

    public GeyserStates State { get; private set; }

    public void SetState(GeyserStates state)
    {
        switch (state)
        {
            case GeyserStates.Sleep:
                RoverTweenExtensions.KillAndNull(ref pillarOvershootTween);
                RoverTweenExtensions.KillAndNull(ref fade);
                pillarHolder.LocalPosition = new(0, -values.Height);
                picture.AlphaClip = 1;
                effector.Enabled = collider.Enabled = false;
                StartRoutine(ToStateDelay(GeyserStates.Prepare, values.Sleep));
                break;
            case GeyserStates.Prepare:
                StartRoutine(ToStateDelay(GeyserStates.Overshoot, values.Prepare));
                break;
            case GeyserStates.Overshoot:
                RoverTweenExtensions.KillAndNull(ref pillarOvershootTween);
                pillarOvershootTween = pillarHolder.TweenLocalPositionY(0, RiseTime).Eased(Ease.OutQuint);
                collider.Enabled = true;
                AudioManager.Instance.PlayAudioEffect(
                    AudioClipTypes.Sfx3D, AudioClipsEnum.AcidGeyserFx, new() { GlobalPosition = Object.Position });
                StartRoutine(ToStateDelay(GeyserStates.Active, values.Overshoot));
                break;
            case GeyserStates.Active:
                effector.Enabled = true;
                StartRoutine(ToStateDelay(GeyserStates.Cooldown, values.Active));
                break;
            case GeyserStates.Cooldown:
                fade = Tween.Value(1f, 0f, FadeTime, share => picture.AlphaClip = share).Eased(Ease.OutQuint);
                StartRoutine(ToStateDelay(GeyserStates.Sleep, TimerCooldown));
                break;
        }
        picture.Show(State = state);
    }

    public void Overshoot(Collider other)
    {
        if (State == GeyserStates.Overshoot && effector.Layers.Includes(other.Object.Layer) && other.Body is { } body)
            body.AddImpulse(Vector2.UnitY * values.Kick * body.Mass);
    }

    public IEnumerator<Wait> ToStateDelay(GeyserStates state, float delay)
    {
        yield return Wait.Seconds(delay);
        SetState(state);
    }

    protected override void OnCreated()
    {
        // It reaches into the ground, so that a leaning one leaves no wedge free.
        const float Root = 1;
        pillarHolder = new("Pillar", new SceneObject("Lean", Object) { LocalRotation = -values.Lean }) { Layer = LayerPresets.IgnoreRaycast };
        collider = pillarHolder.Add(new BoxCollider
        {
            Enabled = false, IsTrigger = true, Size = new(values.Width, values.Height + Root), Offset = new(0, (values.Height - Root) / 2),
        });
        collider.TriggerEntered += other =>
        {
            if (other.Object.GetAbove<RoverPhysicsElement>() is { ElementState: ElementStates.Enabled })
                RoverBlackBox.Instance?.Suffer(FailCause.Geyser);
            Overshoot(other);
        };
        effector = pillarHolder.Add(new AreaEffector { Enabled = false, Force = values.Lift, Drag = values.Drag, Layers = carried });
        picture = Object.Add(new GeyserPicture(values, pillarHolder));
        KeepBright(picture.MiddleVent);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetState(GeyserStates.Sleep);
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        RoverTweenExtensions.KillAndNull(ref pillarOvershootTween);
        RoverTweenExtensions.KillAndNull(ref fade);
    }
}
