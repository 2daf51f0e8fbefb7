using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets the pilot worry when he loses the ground under his wheels or hangs askew, and look dizzy once he is hit.</summary>
public sealed class PilotFace(SpriteRenderer head, Body hips) : Component, IFixedUpdate
{
    const string Worried = "worried", Dizzy = "dizzy";

    /// <summary>Shares of his weight that he still feels: below the one he is frightened, above the other he calms down.</summary>
    const float Weightless = 0.35f, Grounded = 0.7f;

    /// <summary>Degrees.</summary>
    const float Askew = 65;

    /// <summary>Share of the feeling that is new in each step.</summary>
    const float Alertness = 0.12f;

    readonly SpriteRenderer face = new SceneObject("Face", head.Object).Add(new SpriteRenderer
    {
        Size = head.Size, SortingLayer = head.SortingLayer, SortingOrder = head.SortingOrder,
    });

    ParticleSystem sweat = null!;
    Vector2 velocity;
    float weight = 1;
    string? mood;

    public void FixedUpdate()
    {
        if (mood == Dizzy) return;
        var felt = (hips.Velocity - velocity) / App.Time.FixedStep - App.Physics.Gravity;
        velocity = hips.Velocity;
        weight = float.Lerp(weight, MathF.Min(felt.Length() / App.Physics.Gravity.Length(), 2), Alertness);

        var isAskew = MathF.Abs(Angle.Between(0, hips.Rotation)) > Askew;
        if (isAskew || weight < Weightless) Show(Worried);
        else if (weight > Grounded) Show(null);
    }

    public void BecomeDizzy() => Show(Dizzy);

    protected override void OnCreated() => sweat =
        new SceneObject("Sweat", head.Object.Parent) { LocalPosition = new(0, 0.5f) }.Add(new ParticleSystem(ParticleEffects.Sweat()));

    protected override void OnEnabled() => Show(null);

    void Show(string? newMood)
    {
        if (mood == newMood) return;
        mood = newMood;
        face.Sprite = mood is null ? null : App.Assets.Sprite($"{Drawing()}#{mood}");
        if (mood == Worried) sweat.Play();
        else sweat.Stop();
    }

    /// <summary>Heads that look quite different have faces of their own.</summary>
    string Drawing()
    {
        var own = $"{head.Sprite!.Name.Split('#')[0]}_faces";
        return App.Assets.Exists($"art/{own}.svg") ? own : "parts/pilot_faces";
    }
}
