namespace Dunetrekka.Game;

/// <summary>Shards of something brittle, which fly by the speed of what hit it.</summary>
/// <param name="body">Where they come from when it bursts, in its own space.</param>
public sealed class SnowImpactParticleSystem(Bounds body, params string[] colors) : Component
{
    const float UpperShardsCoef = 0.35f, CenterShardsCoef = 0.6f;

    /// <summary>Metres a second, of the shards.</summary>
    const float ImpactMinimalSpeed = 0.8f, FastestStart = 10;

    static readonly FloatRange scatter = new(0.75f, 1.25f);

    ParticleSystem upperShards = null!, centerShards = null!;

    public void Play(ContactPoint contact)
    {
        PlayUpperShards(contact);
        PlayCenterShards(contact);
    }

    public void PlayUpperShards(ContactPoint contact)
    {
        var speed = contact.Velocity.Length() * UpperShardsCoef;
        upperShards.Settings.Speed = MathF.Min(speed * scatter.Pick(), FastestStart);
        upperShards.Settings.SpeedMultiplier = speed * scatter.Pick();
        upperShards.Play();
    }

    public void PlayCenterShards(ContactPoint contact)
    {
        var speed = contact.Velocity.Length() * CenterShardsCoef * scatter.Pick();
        if (speed < ImpactMinimalSpeed) return;
        centerShards.Settings.Shape = centerShards.Settings.Shape with { Position = Object.WorldToLocal(contact.Position) };
        centerShards.Settings.Speed = speed;
        centerShards.Play();
    }

    public void RemoveParticles()
    {
        upperShards.StopAndClear();
        centerShards.StopAndClear();
    }

    protected override void OnCreated()
    {
        var chips = ParticleEffects.Chips(colors) with { Duration = 0.1f, MaxCount = 60 };
        centerShards = new SceneObject("Center", Object).Add(new ParticleSystem(chips with { Bursts = [new(8)] }));
        upperShards = new SceneObject("Upper", Object).Add(new ParticleSystem(chips with
        {
            Bursts = [new(45)],
            Shape = EmitterShape.Box(body.Width, body.Height) with { Position = body.Center },
            Sprites = [App.Assets.Sprite("effects/shard")],
            Size = (0.3f, 0.8f),
            Lifetime = (0.5f, 1),
            Gravity = 6,
            Noise = 4,
            NoiseScale = 0.6f,
        }));
    }
}
