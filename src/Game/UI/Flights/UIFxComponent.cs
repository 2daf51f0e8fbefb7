using System.Numerics;
using static Dunetrekka.Game.UIFxConfigStorage.UIFxConfigPrefabType;

namespace Dunetrekka.Game;

/// <summary>One flight: its icons appear and spread, fly to the finish one by one, and vanish together.</summary>
public sealed class UIFxComponent(UIPool pool) : Component, UIPool.IPoolObject
{
    public const int MostIcons = 40;

    const float BlinkFrom = 0.8f, BlinkTo = 1, BlinkSeconds = 0.1f;

    readonly List<UIFxParticleEntity> particles = [];
    readonly Way[] ways = new Way[MostIcons];
    readonly Arrivals arrivals = new();
    UIFxSequenceConfig config;
    Vector2 start, finish, besideTarget;
    Routine? routine;
    Tween? phase;
    bool isUnderway;

    /// <summary>The icons move in its space, so that a flight looks alike on every screen.</summary>
    SceneObject Layer => Object.Parent!;

    public static Vector2 RandomPointInAnnulus(Vector2 origin, float minRadius, float maxRadius) =>
        origin + Angle.Direction(App.Random.NextSingle() * 360) * new FloatRange(minRadius, maxRadius).Pick();

    public void Set(UIFxSequenceConfig config)
    {
        this.config = config;
        (start, finish) = (Layer.WorldToLocal(config.SpawnPosition), Layer.WorldToLocal(config.FinishPosition));
        besideTarget = finish - TargetPlace() ?? Vector2.Zero;
        var count = config.ParticleSprite is null ? 0 : Math.Min(config.ParticleAmount, MostIcons);
        for (var i = 0; i < count; i++) particles.Add(TakeParticle());
        arrivals.Expect(particles.Count, config.ParticlesCallback);
    }

    public void Play()
    {
        Stop();
        isUnderway = true;
        if (IsRunning && particles.Count > 0) routine = StartRoutine(PlaySequence());
        else End();
    }

    public void ResetObject()
    {
        for (var i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            pool.ReleasePoolObject(ref particle);
        }
        particles.Clear();
        config = default;
    }

    protected override void OnDisabled()
    {
        if (!App.IsStopping) End();
    }

    UIFxParticleEntity TakeParticle()
    {
        var particle = pool.GetPoolObject<UIFxParticleEntity>();
        particle.Object.MoveToLast();
        particle.SetSprite(config.ParticleSprite, config.ParticleBackSprite);
        particle.SetPreserveAspect(!config.IgnoreRatio);
        particle.Flip(config.FlipSprite);
        particle.Rotate(config.SpriteRotation);
        if (config.ParticleSize != Vector2.Zero) particle.SetSize(config.ParticleSize);
        if (config.ParticleBackSize != Vector2.Zero) particle.SetBackSize(config.ParticleBackSize);
        return particle;
    }

    IEnumerator<Wait> PlaySequence()
    {
        yield return SpawnSequence();
        yield return MoveSequence();
        yield return DespawnSequence();
        End();
    }

    Wait SpawnSequence()
    {
        var isPickup = config.ConfigType == RaceCurrency;
        var followsPattern = config.ConfigType is RaceStatKeycard or RaceStatCoins;
        var makesRing = isPickup ? config.IsCircleRadiusSpawnAnimation : !followsPattern || config.IsSpawnRadius;
        var fades = followsPattern && config.IsSpawnAlpha;
        for (var i = 0; i < particles.Count; i++)
        {
            var to = makesRing ? RandomPointInAnnulus(start, config.MinSpawnRadius, config.MaxSpawnRadius)
                : isPickup ? start + config.SpawnMovingCoeff : start;
            ways[i] = new(isPickup ? BlinkSeconds : Vector3Helper.GetRandomBetweenXY(config.SpawnDelay), to, default);
            particles[i].Object.Active = true;
            particles[i].Object.LocalScale = Vector2.One;
            if (isPickup) particles[i].SetSize(config.ItemSize);
        }
        return Phase(isPickup || makesRing || fades ? config.SpawnDuration : 0, (icon, time, share) =>
        {
            var particle = particles[icon];
            var isWaiting = time < ways[icon].Delay;
            particle.Object.LocalPosition = Vector2.Lerp(start, ways[icon].Place, (float)config.SpawnEase.At(share));
            if (fades) particle.SetAlpha(isWaiting ? config.SpawnAlpha : (float)Ease.OutQuad.At(share));
            if (isPickup) particle.SetAlphaOfBlink(isWaiting ? float.Lerp(BlinkFrom, BlinkTo, time / BlinkSeconds) : 0);
        });
    }

    Wait MoveSequence()
    {
        for (var i = 0; i < particles.Count; i++)
            ways[i] = ways[i] with { Delay = Vector3Helper.GetRandomBetweenXY(config.FlyDelay), Size = particles[i].GetSize() };
        return Phase(config.FlyDuration, (icon, _, share) =>
        {
            var particle = particles[icon];
            var way = ways[icon];
            particle.Object.LocalPosition = Vector2.Lerp(way.Place, Aim(), (float)config.FlyEase.At(share));
            if (config.ParticleEndSize is { } endSize && config.ParticleSize != Vector2.Zero)
                particle.SetSize(Vector2.Lerp(way.Size, endSize, (float)Ease.OutQuad.At(share)));
            if (share == 1) arrivals.Land(icon);
        });
    }

    Wait DespawnSequence()
    {
        Array.Clear(ways);
        return Phase(config.DespawnDuration, (icon, _, share) => particles[icon].Object.LocalScale = new(1 - (float)Ease.OutQuad.At(share)));
    }

    /// <summary>Every icon takes the same seconds after a delay of its own. One tween moves them all, which spares a hundred.</summary>
    /// <param name="show">Gets an icon, the time since the phase began, and the share of its way that the icon has made.</param>
    Wait Phase(float seconds, Action<int, float, float> show)
    {
        var length = ways.Take(particles.Count).Max(way => way.Delay) + seconds;
        phase = Tween.Value(0f, length, length, ShowAll).Eased(Ease.Linear).BoundTo(this);
        ShowAll(0);
        return Wait.Ending(phase);

        void ShowAll(float time)
        {
            for (var i = 0; i < particles.Count; i++)
            {
                var delay = ways[i].Delay;
                show(i, time, time >= delay + seconds ? 1 : time <= delay ? 0 : (time - delay) / seconds);
            }
        }
    }

    /// <summary>A counter grows with its number, and moves with the bar and the window's edge.</summary>
    Vector2 Aim() => finish = TargetPlace() + besideTarget ?? finish;

    Vector2? TargetPlace() =>
        config.FinishTarget?.Invoke() is { IsRunning: true } target ? Layer.WorldToLocal(target.WorldCenter) : null;

    void Stop()
    {
        routine?.Stop();
        phase?.Kill();
    }

    void End()
    {
        if (!isUnderway) return;
        isUnderway = false;
        Stop();
        arrivals.RunRest();
        config.CompleteCallback?.Invoke();
    }

    /// <param name="Place">Where the icon spreads to, and flies from.</param>
    /// <param name="Size">In which it takes off.</param>
    readonly record struct Way(float Delay, Vector2 Place, Vector2 Size);
}
