namespace Dunetrekka.Game;

/// <summary>Lets a gift fall to scraps soon after it is shoved: seen from the side, no plough can leave it by the road.</summary>
/// <param name="whole">Its picture, and its shape on the minimap.</param>
public sealed class Wrapping(Body body, SceneObject whole) : Component, IFixedUpdate
{
    /// <summary>Metres a second from which it counts as shoved, and the seconds that it then lasts.</summary>
    const float Shoved = 1, Lasts = 1.4f;

    const int Scraps = 12;

    ParticleSystem paper = null!;
    float worn;

    public void Renew()
    {
        worn = 0;
        SetWhole(true);
    }

    public void FixedUpdate()
    {
        if (!whole.Active || (worn == 0 && body.Velocity.Length() < Shoved) || (worn += App.Time.FixedStep) < Lasts) return;
        SetWhole(false);
        paper.Emit(Scraps);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx3D, AudioClipsEnum.PartSnowHit, new() { GlobalPosition = Object.Position });
    }

    protected override void OnCreated() => paper = Object.Add(new ParticleSystem(ParticleEffects.Chips("#E8452C", "#FFC62E", "#2F9E62") with
    {
        Sprites = ParticleEffects.Confetti().Sprites,
        Shape = EmitterShape.Circle(0.3f),
        Speed = (2, 5),
        Size = (0.3f, 0.5f),
        Lifetime = (0.6f, 1.1f),
        Gravity = 5,
        MaxCount = Scraps,
    }));

    void SetWhole(bool isWhole) => body.Simulated = Get<Collider>()!.Enabled = whole.Active = isWhole;
}
