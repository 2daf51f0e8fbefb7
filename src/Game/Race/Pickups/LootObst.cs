using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Something to pick up on the track: rover and pilot take it by touching it while they race.</summary>
/// <param name="picture">Among the objects of the world; none for a kind that adds its own.</param>
public class LootObst(string? picture = null) : LightableObst
{
    protected const float IdleJumpHigh = 0.175f, IdleJumpTime = 2;

    const float Reach = 0.55f;

    Collider trigger = null!;
    Sequence? idleJump, taking;

    /// <summary>How much of its kind it is worth to the game mode.</summary>
    public int Quantity { get; set; } = 1;

    /// <summary>The kind as which the game mode counts it.</summary>
    public virtual Type ClassType => typeof(LootObst);

    public AudioClipsEnum CollectAudioEffect { get; set; } = AudioClipsEnum.DefaultItemCollect;

    /// <summary>The picture that it was made with.</summary>
    protected SpriteRenderer? MainSpriteRenderer { get; private set; }

    /// <summary>What is seen of it.</summary>
    protected SceneObject VisualModel { get; private set; } = null!;

    /// <summary>Lets it hop endlessly.</summary>
    public void PlayIdleAnimation(float delay) => idleJump = GetIdleAnimation().Delayed(delay).BoundTo(this);

    public virtual Sequence GetIdleAnimation() => new Sequence()
        .Append(VisualModel.TweenLocalPositionY(IdleJumpHigh, IdleJumpTime / 2).Eased(Ease.InOutSine))
        .Append(VisualModel.TweenLocalPositionY(0, IdleJumpTime / 2).Eased(Ease.InOutSine))
        .Looped();

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        idleJump?.Kill();
        taking?.Kill();
        VisualModel.LocalPosition = default;
        VisualModel.LocalScale = Vector2.One;
        VisualModel.Active = trigger.Enabled = true;
    }

    protected override void OnCreated()
    {
        VisualModel = new("Model", Object);
        if (picture != null) MainSpriteRenderer = AddPicture(picture);
        trigger = MakeTrigger();
        trigger.IsTrigger = true;
        trigger.TriggerEntered += OnTriggerEntered;
    }

    protected override void OnDisabled() => idleJump?.Kill();

    /// <summary>Adds the shape to touch.</summary>
    protected virtual Collider MakeTrigger() => Object.Add(new CircleCollider { Radius = Reach });

    /// <summary>Shows how it is taken, and hides it in the end.</summary>
    protected virtual void StartCollectAnimation()
    {
        const float Up = 0.4f, Down = 0.3f, Largest = 2;
        var start = VisualModel.LocalPosition;
        Play(new Sequence()
            .Append(VisualModel.TweenLocalPosition(start + new Vector2(-3, 7), Up).Eased(Ease.OutSine))
            .Join(VisualModel.TweenScale(Largest, Up))
            .Append(VisualModel.TweenLocalPosition(start, Down).Eased(Ease.OutExpo))
            .Join(VisualModel.TweenScale(1, Down)));
    }

    /// <summary>Hides it after a motion, unless the next race comes first.</summary>
    protected void Play(Sequence motion) => taking = motion.OnComplete(DisableView).BoundTo(this);

    /// <param name="whoCollect">The body that touched it.</param>
    protected virtual void OnCollect(SceneObject whoCollect)
    {
        idleJump?.Kill();
        GameModeManager.Instance.ActiveGameMode.OnGetSomeLoot(whoCollect, ClassType, Quantity);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, CollectAudioEffect);
        IsActive = trigger.Enabled = false;
    }

    protected SpriteRenderer AddPicture(string name) => KeepBright(VisualModel.AddWorldPicture(name, DrawOrder.Objects));

    protected void DisableView() => VisualModel.Active = false;

    void OnTriggerEntered(Collider other)
    {
        if (!IsActive || !other.Object.IsRoverAndHero() || GameModeManager.Instance.State != GameModeState.GAME_RUNING) return;
        OnCollect(other.Object);
        StartCollectAnimation();
    }
}
