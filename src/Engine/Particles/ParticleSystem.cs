using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Many small pictures that fly, in the world or, on an object with a rectangle, in the interface.</summary>
public sealed class ParticleSystem(ParticleSettings settings) : Component, IBeforeDraw
{
    /// <summary>Most systems never come near their most, and a track has many.</summary>
    const int FirstRoom = 16;

    Particle[] particles = [];
    int count;
    float played;
    float due;
    Vector2 position;
    Vector2 velocity;
    Bounds bounds;
    ParticleRenderer? renderer;

    public ParticleSettings Settings => settings;

    /// <summary>Systems with the same seed let their particles go the same ways.</summary>
    public Random Random { get => field ?? App.Random; set; }

    /// <summary>Whether particles appear by themselves.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The living ones, oldest first. They may be changed in place.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    internal Bounds WorldBounds => settings.MovesWithObject ? bounds.Transform(Object.ToWorld) : bounds;

    internal Bounds OwnBounds =>
        settings.MovesWithObject ? bounds : Matrix3x2.Invert(Object.ToWorld, out var toOwn) ? bounds.Transform(toOwn) : default;

    List<ParticleSystem> AllBelow => Object.GetAllBelow<ParticleSystem>(includeInactive: true);

    /// <summary>Begins from the start, with all systems below; living particles stay.</summary>
    public void Play()
    {
        foreach (var system in AllBelow)
        {
            system.IsPlaying = true;
            system.played = 0;
            system.due = 0;
        }
    }

    /// <summary>Lets no more particles appear, also below; the living ones fly on to their end.</summary>
    public void Stop()
    {
        foreach (var system in AllBelow) system.IsPlaying = false;
    }

    /// <summary>Stops and removes the living particles, also below.</summary>
    public void StopAndClear()
    {
        foreach (var system in AllBelow)
        {
            system.IsPlaying = false;
            system.count = 0;
        }
    }

    /// <summary>Lets a number of particles appear now, playing or not.</summary>
    public void Emit(int number)
    {
        for (var i = 0; i < number; i++) Emit(age: 0);
    }

    /// <summary>Lets one particle appear at a place in the object's space.</summary>
    public void Emit(Vector2 place, float lifetime) => Emit(age: 0, place, lifetime);

    protected override void OnCreated()
    {
        if (Object.Rect is null) Object.Add(renderer = new ParticleRenderer(this));
        else Object.Add(new ParticleGraphic(this) { CatchesPointer = false });
    }

    protected override void OnEnabled()
    {
        position = Object.Position;
        velocity = Vector2.Zero;
    }

    // Not on enabling: what lies above may have emitted by then.
    protected override void OnDisabled()
    {
        count = 0;
        played = 0;
        due = 0;
    }

    public void BeforeDraw()
    {
        if (renderer is not null)
        {
            renderer.SortingLayer = settings.SortingLayer;
            renderer.SortingOrder = settings.SortingOrder;
        }
        var seconds = (settings.InRealTime ? App.Time.RealDelta : App.Time.Delta) * settings.SimulationSpeed;
        if (seconds <= 0) return;
        velocity = (Object.Position - position) / seconds;
        position = Object.Position;
        AgeAll(seconds);
        if (IsPlaying) EmitDue(seconds);
        bounds = FindBounds();
    }

    internal void Draw(DrawList list, in DrawState place, Color tint, Effects effects)
    {
        var view = settings.MovesWithObject && Matrix3x2.Invert(Object.ToWorld, out var toOwn) ? list.View.Transform(toOwn) : list.View;
        if (settings.Backing is { } backing)
            foreach (ref readonly var particle in Particles)
                if (BoundsOf(particle).Overlaps(view)) Draw(list, place, particle, backing, tint, effects);
        foreach (ref readonly var particle in Particles)
            if (BoundsOf(particle).Overlaps(view)) Draw(list, place, particle, particle.Sprite, tint, effects);
    }

    void Draw(DrawList list, in DrawState place, in Particle particle, Sprite sprite, Color tint, Effects effects)
    {
        var size = sprite.Size * (particle.Size / MathF.Max(sprite.Size.X, sprite.Size.Y));
        if (particle.Flutter != 0) size.X *= MathF.Abs(MathF.Cos(particle.Flutter * particle.Age * MathF.Tau));
        var toWorld = Matrix3x2.CreateRotation(Angle.ToRadians(particle.Rotation));
        toWorld.Translation = particle.Position;
        if (settings.MovesWithObject) toWorld *= Object.ToWorld;
        list.Add(place, sprite, Bounds.Around(default, size), toWorld, particle.Color * tint, effects, additive: settings.Additive);
    }

    void AgeAll(float seconds)
    {
        var alive = 0;
        var slowing = SlowingIn(seconds);
        for (var i = 0; i < count; i++)
        {
            if (!Age(ref particles[i], seconds, slowing)) continue;
            if (alive < i) particles[alive] = particles[i];
            alive++;
        }
        count = alive;
    }

    /// <summary>Emits what fell due in the last seconds, each particle where and as old as if it had come at its own moment.</summary>
    void EmitDue(float seconds)
    {
        foreach (var burst in settings.Bursts)
            if (burst.After >= played && burst.After < played + seconds) Emit(burst.Count);

        var rate = settings.Rate * settings.RateMultiplier;
        due += rate * Math.Clamp(settings.Duration - played, 0, seconds);
        for (; due >= 1; due--) Emit(age: (due - 1) / rate);

        played += seconds;
        if (played >= settings.Duration) IsPlaying = false;
    }

    void Emit(float age, Vector2? place = null, float? lifetime = null)
    {
        if (count >= settings.MaxCount) return;
        if (count == particles.Length) Array.Resize(ref particles, Math.Min(Math.Max(count * 2, FirstRoom), settings.MaxCount));

        var (start, direction) = settings.Shape.Pick(Random);
        var particle = new Particle
        {
            Position = place ?? start,
            Velocity = direction * settings.Speed.Pick(Random),
            Rotation = settings.Rotation.Pick(Random),
            Spin = settings.Spin.Pick(Random),
            Flutter = settings.Flutter.Pick(Random),
            Lifetime = lifetime ?? settings.Lifetime.Pick(Random),
            Scale = 1,
            StartSize = settings.Size.Pick(Random),
            StartColor = settings.StartColor?.At(Random.NextSingle()) ?? Color.White,
            Sprite = settings.Sprites[Random.Next(settings.Sprites.Length)],
        };
        if (!settings.MovesWithObject)
        {
            particle.Position = Object.LocalToWorld(particle.Position) - velocity * age;
            particle.Velocity = Vector2.TransformNormal(particle.Velocity, Object.ToWorld) + velocity * settings.InheritedVelocity;
            particle.Rotation += Object.Rotation;
            particle.Scale = MathF.Abs(Object.Scale.Y);
            particle.StartSize *= particle.Scale;
        }
        if (Age(ref particle, age, SlowingIn(age))) particles[count++] = particle;
    }

    float SlowingIn(float seconds) => MathF.Exp(-settings.Drag * seconds);

    /// <summary>Moves a particle on; false when its life is over.</summary>
    bool Age(ref Particle particle, float seconds, float slowing)
    {
        particle.Age += seconds;
        if (particle.Age >= particle.Lifetime) return false;
        var share = particle.Age / particle.Lifetime;

        particle.Velocity.Y -= settings.Gravity * particle.Scale * seconds;
        particle.Velocity *= slowing;
        particle.Position += particle.Velocity * (settings.SpeedMultiplier * (settings.SpeedOverLife?.At(share) ?? 1) * seconds);
        if (settings.Noise != 0) particle.Position += Eddy(particle) * (settings.Noise * particle.Scale * seconds);
        particle.Rotation = settings.FacesAhead ? Angle.Of(particle.Velocity) : particle.Rotation + particle.Spin * seconds;

        particle.Size = particle.StartSize * (settings.SizeOverLife?.At(share) ?? 1);
        particle.Color = particle.StartColor * (settings.ColorOverLife?.At(share) ?? Color.White);
        return true;
    }

    Bounds FindBounds()
    {
        if (count == 0) return default;
        var all = BoundsOf(particles[0]);
        foreach (ref readonly var particle in Particles) all = all.Union(BoundsOf(particle));
        return all;
    }

    static Bounds BoundsOf(in Particle particle)
    {
        const float HalfDiagonal = 0.71f;
        var reach = new Vector2(particle.Size * HalfDiagonal);
        return new(particle.Position - reach, particle.Position + reach);
    }

    Vector2 Eddy(in Particle particle)
    {
        const float Elsewhere = 57.3f;
        var at = particle.Position / (settings.NoiseScale * particle.Scale) + new Vector2(particle.Age);
        return new(Noise.Perlin(at.X, at.Y, isRough: true) * 2 - 1, Noise.Perlin(at.X + Elsewhere, at.Y, isRough: true) * 2 - 1);
    }
}
