using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Something to pick up on the track: rover and pilot take it by touching it while they race.</summary>
public abstract class LootObst(AudioClipsEnum collectAudioEffect) : BaseObst
{
    const float IdleJumpHigh = 0.175f, IdleJumpTime = 2;

    Collider trigger = null!;
    Sequence? idleJump;

    /// <summary>What is seen of it.</summary>
    protected SceneObject VisualModel { get; private set; } = null!;

    /// <summary>Lets it hop endlessly.</summary>
    public void PlayIdleAnimation(float delay) => idleJump = new Sequence()
        .Append(VisualModel.TweenLocalPositionY(IdleJumpHigh, IdleJumpTime / 2).Eased(Ease.InOutSine))
        .Append(VisualModel.TweenLocalPositionY(0, IdleJumpTime / 2).Eased(Ease.InOutSine))
        .Looped().Delayed(delay).BoundTo(this);

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        idleJump?.Kill();
        VisualModel.LocalPosition = default;
        VisualModel.Active = trigger.Enabled = true;
    }

    protected override void OnCreated()
    {
        VisualModel = new("Model", Object);
        trigger = MakeTrigger();
        trigger.IsTrigger = true;
        trigger.TriggerEntered += OnTriggerEntered;
    }

    protected override void OnDisabled() => idleJump?.Kill();

    /// <summary>Adds the shape to touch.</summary>
    protected abstract Collider MakeTrigger();

    /// <summary>Shows how it is taken, and hides it in the end.</summary>
    protected abstract void StartCollectAnimation();

    /// <param name="whoCollect">The body that touched it.</param>
    protected virtual void OnCollect(SceneObject whoCollect)
    {
        idleJump?.Kill();
        GameModeManager.Instance.ActiveGameMode.OnGetSomeLoot(whoCollect, this);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, collectAudioEffect);
        IsActive = trigger.Enabled = false;
    }

    protected SpriteRenderer AddPicture(string name)
    {
        var sprite = App.Assets.Sprite("world/objects/" + name, detail: Planet.Detail);
        return new SceneObject(name, VisualModel).Add(new SpriteRenderer { Sprite = sprite, SortingLayer = DrawOrder.Objects });
    }

    protected void DisableView() => VisualModel.Active = false;

    void OnTriggerEntered(Collider other)
    {
        if (!IsActive || !other.Object.IsRoverAndHero() || GameModeManager.Instance.State != GameModeState.GAME_RUNING) return;
        OnCollect(other.Object);
        StartCollectAnimation();
    }
}
