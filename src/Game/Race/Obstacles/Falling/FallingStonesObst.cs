using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Loose rocks overhead, where its object is. While the rover is near they shake and drop a stone, again and again.</summary>
/// <param name="zone">Where the rover sets it off, in its own space.</param>
public sealed class FallingStonesObst(Bounds zone, Rubble rubble) : FallingBaseObst, IObstacle
{
    /// <summary>Metres from the rock above to the lowest point of the waiting stone.</summary>
    public const float Hang = 1.15f;

    const float StoneRadius = 0.5f, StoneMass = 10, FadeSeconds = 0.2f;

    static readonly Vector2 origin = new(0, StoneRadius - Hang);
    static readonly string[] rocks = ["left", "right", "middle"];

    readonly HashSet<Collider> inside = [];
    SceneObject[] topParts = [];

    /// <summary>The rock that comes down: whoever sees the hole knows that he may pass.</summary>
    SpriteRenderer loosest = null!;
    ParticleSystem shower = null!, trail = null!;
    Crumbling crumbling = null!;
    Body stone = null!;
    Collider stoneCollider = null!;
    SpriteRenderer stonePicture = null!;
    AbstractMBAudioClip loopClip = NullMBAudioClip.Null;
    bool isCycling;

    /// <summary>Seconds from the beginning of a cycle.</summary>
    public float ShakeTime { get; init; } = 2;

    /// <inheritdoc cref="ShakeTime"/>
    public float DropPartAfterShakeStart { get; init; } = 1.8f;

    /// <summary>Seconds from the end of the shaking to the next cycle.</summary>
    public float DelayBetweenLoop { get; init; } = 3;

    public FailCause Harm => FailCause.FallingThing;

    /// <summary>A part that has come off may lie there for good.</summary>
    bool IsLoopActive => inside.Any(static collider => collider.Object.IsRoverAndHero());

    public void StartCycle()
    {
        if (isCycling || !IsLoopActive) return;
        isCycling = true;
        StartShake();
        StartRoutine(DropStonePhase());
        StartRoutine(DelayBeforeNextCycle());
        loopClip = AudioManager.Instance.PlayEffectWithManualStop(AudioClipTypes.Sfx3D, AudioClipsEnum.RockDemolition, Object.Position)
            .SetLoop().Play();
    }

    public void StartShake()
    {
        EndOnReset(loosest.TweenAlpha(1, FadeSeconds));
        foreach (var part in topParts) Shake(part, ShakeTime);
    }

    public IEnumerator<Wait> DropStonePhase()
    {
        PlayGroupParitcles();
        PrepareStone();
        StartRoutine(StopShakeParticles());
        yield return Wait.Seconds(DropPartAfterShakeStart);
        DropStone();
    }

    public IEnumerator<Wait> StopShakeParticles()
    {
        yield return Wait.Seconds(ShakeTime);
        StopGroupParticles();
    }

    public IEnumerator<Wait> DelayBeforeNextCycle()
    {
        yield return Wait.Seconds(ShakeTime + DelayBetweenLoop);
        StopAudio();
        isCycling = false;
        StartCycle();
    }

    public void PlayGroupParitcles() => shower.Play();

    public void StopGroupParticles() => shower.Stop();

    public void PrepareStone()
    {
        PutStoneAway();
        stone.Object.LocalPosition = origin;
        stone.Object.LocalRotation = 0;
        stonePicture.Color = Color.White.WithAlpha(0);
    }

    public void DropStone()
    {
        stone.Kind = BodyKind.Dynamic;
        stoneCollider.Enabled = true;
        stonePicture.Object.Active = true;
        EndOnReset(stonePicture.TweenAlpha(1, FadeSeconds));
        EndOnReset(loosest.TweenAlpha(0, FadeSeconds));
        trail.Play();
        PlayAt(Object.Position, AudioClipsEnum.RockWhoosh);
    }

    public void CrackStone(Vector2 point)
    {
        PutStoneAway();
        crumbling.Burst(point);
    }

    public override void StopAudio()
    {
        loopClip.Stop(smooth: true);
        loopClip = NullMBAudioClip.Null;
    }

    public override void OnGameStateChanged(GameModeState state, BaseGameModeStateContext? context)
    {
        base.OnGameStateChanged(state, context);
        if (LeavesRace(state)) SetDefaultState();
    }

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        inside.Clear();
        isCycling = false;
        StopGroupParticles();
        PrepareStone();
        loosest.Color = Color.White;
    }

    /// <summary>The cycle that its chunk's sleep has cut off is over.</summary>
    public override void Resume() => SetDefaultState();

    protected override void OnCreated()
    {
        const float Width = 1.6f;
        var trigger = new SceneObject("Zone", Object) { Layer = LayerPresets.IgnoreRaycast }
            .Add(new BoxCollider { Size = zone.Size, Offset = zone.Center, IsTrigger = true });
        trigger.TriggerEntered += OnEntered;
        trigger.TriggerExited += other => inside.Remove(other);

        topParts = [.. rocks.Select((rock, i) => Object.AddWorldPicture($"loose_rocks#{rock}", DrawOrder.Objects, 2 + i, rubble.Palette).Object)];
        loosest = topParts[^1].Get<SpriteRenderer>()!;
        loosest.Object.Add(new LightMaterialSelector(loosest));
        new SceneObject("Dust", Object) { LocalPosition = origin }.Add(new ParticleSystem(rubble.Dust(Width, rate: 3))).Play();
        shower = new SceneObject("Shower", Object) { LocalPosition = origin }.Add(new ParticleSystem(rubble.Pebbles(Width, rate: 22)));
        crumbling = new SceneObject("Crumbling", Object).Add(new Crumbling(rubble));
        AddStone();
        PrepareStone();
    }

    void AddStone()
    {
        const int Corners = 8;
        const float DrawnRadius = 0.7f;
        Vector2[] outline = [.. Enumerable.Range(0, Corners).Select(i => Angle.Direction(360f * i / Corners) * StoneRadius)];
        stone = new SceneObject("Stone", Object).Add(new Body { Kind = BodyKind.Static, Mass = StoneMass });
        stoneCollider = stone.Object.Add(new PolygonCollider { Points = outline });
        stoneCollider.ContactBegan += OnStoneHit;
        stonePicture = stone.Object.AddWorldPicture("falling_rock", DrawOrder.Objects, order: 1, rubble.Palette);
        stonePicture.Object.LocalScale = new(StoneRadius / DrawnRadius);
        stonePicture.Object.Add(new LightMaterialSelector(stonePicture));
        trail = stone.Object.Add(new ParticleSystem(rubble.Dust(StoneRadius, rate: 25)));
    }

    void PutStoneAway()
    {
        stone.Kind = BodyKind.Static;
        stoneCollider.Enabled = false;
        stonePicture.Object.Active = false;
        trail.Stop();
    }

    void OnEntered(Collider other)
    {
        if (other.Object.IsRoverAndHero() && inside.Add(other)) StartCycle();
    }

    void OnStoneHit(Contact contact)
    {
        // Damage numbers are no ground.
        if (contact.Other.Object.Layer == LayerPresets.TransparentFX) return;
        PlayAt(contact[0].Position, contact.Other.Object.IsRoverAndHero() ? AudioClipsEnum.RockDamage : AudioClipsEnum.RockFall);
        CrackStone(contact[0].Position);
    }
}
