using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A wall of ice that cracks when it is rammed or sawn, and bursts in the end. Its object lies at its foot.</summary>
public sealed class RoverTrackObstacle : BaseObst, IObstacle, IContactListener, IBeforeDraw
{
    /// <summary>Metres, before its object's scale.</summary>
    public const float Width = 1.1f, Height = 3;

    const float CollisionMagnitudeDamageCoeff = 10, FadeDuration = 0.2f;

    /// <summary>Hits up to this make no sound.</summary>
    const float Silent = 1;

    static readonly Bounds body = new(new(-Width / 2, 0), new(Width / 2, Height));

    SpriteRenderer picture = null!;
    Collider collider = null!;
    SceneObject onMinimap = null!;
    SnowImpactParticleSystem shards = null!;
    Sequence? destroySequence;
    ContactPoint lastCollisionContact;
    bool isFirstHit;
    float fill;

    public float MaxHealth { get; init; } = 3;

    public FailCause Harm => FailCause.Wall;

    public float Health { get; private set; }

    /// <summary>In game time; infinite while it stands.</summary>
    public double BurstAt { get; private set; }

    Vector4[] Look => picture.Shader!.Values;

    public void OnContactBegan(Contact contact)
    {
        if (contact.OtherObject.GetAbove<RoverPhysicsElement>() is not { } part) return;
        lastCollisionContact = contact[0];
        if (isFirstHit) Look[CrackShader.HitPos] = new(Object.WorldToLocal(contact[0].Position), App.Random.NextSingle() * 360, 0);
        isFirstHit = false;
        shards.PlayCenterShards(contact[0]);
        Damage(contact.RelativeVelocity.Length() * part.ObstacleDamage);
    }

    public void OnContactStayed(Contact contact) => shards.PlayCenterShards(contact[0]);

    public void Damage(float damage)
    {
        // Both wheels of a saw may cut in the same step.
        if (Health <= 0) return;
        var loss = CollisionMagnitudeDamageCoeff * damage;
        Health -= loss;
        if (Health <= 0) Destroy();
        else if (loss > Silent) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.IceWallObstacleHit);
    }

    public void ToggleState(bool isEnable) => collider.Enabled = onMinimap.Active = isEnable;

    /// <summary>Lets it burst. It stays on the track, for the next race.</summary>
    public new void Destroy()
    {
        BurstAt = App.Time.Now;
        ToggleState(false);
        destroySequence?.Kill();
        destroySequence = new Sequence()
            .Append(picture.TweenAlpha(0, FadeDuration))
            .Join(Tween.To(() => fill, value => fill = value, 1, FadeDuration))
            .Join(() => shards.Play(lastCollisionContact))
            .BoundTo(this);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.IceWallObstacleDestroy);
    }

    public override void SetDefaultState()
    {
        destroySequence?.Kill();
        Health = MaxHealth;
        BurstAt = double.PositiveInfinity;
        isFirstHit = true;
        fill = 0;
        picture.Color = Color.White;
        ToggleState(true);
        shards.RemoveParticles();
        base.SetDefaultState();
    }

    public void BeforeDraw()
    {
        Look[CrackShader.SpriteUV] = picture.Sprite!.GetAtlasedUV();
        Look[CrackShader.BrokeFactorAndFill] = new(1 - Health / MaxHealth, fill, 0, 0);
    }

    protected override void OnCreated()
    {
        collider = Object.Add(new BoxCollider { Size = body.Size, Offset = body.Center, Material = new("ice", friction: 0.02f) });
        picture = Object.AddWorldPicture("ice_wall");
        picture.Shader = CrackShader.Create();
        Look[CrackShader.Area] = picture.Sprite!.GetArea();
        onMinimap = new SceneObject("Shape", Object);
        onMinimap.ShowOnMinimap(MinimapShapeKind.Obstacle, body);
        shards = new SceneObject("Shards", Object).Add(new SnowImpactParticleSystem(body, "#8FE0F0", "#E9FFFB", "#FFFFFF", "#4FA6D8"));
        SetDefaultState();
    }
}
