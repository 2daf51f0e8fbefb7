namespace Dunetrekka.Game;

/// <summary>Wears a piece of a broken part down until it vanishes; the ground doesn't count.</summary>
public sealed class BrokenPartDestroyer : Component, IContactListener
{
    const float SoftestKnock = 0.05f, HardKnock = 2;
    const double ShineDuration = 0.1, ShinePause = 0.4;

    int health = 6;
    Routine? shine;

    public void OnContactBegan(Contact contact)
    {
        var speed = contact.RelativeVelocity.Length();
        if (IsLikeGround(contact.Other) || speed < SoftestKnock) return;
        health -= speed > HardKnock ? 2 : 1;
        if (health <= 0) Object.Active = false;
        else OnDamaged();
    }

    /// <summary>Lets the wreck flash, unless it just has.</summary>
    public void OnDamaged()
    {
        if (shine is not { IsRunning: true } && Get<Renderer>() is { } renderer) shine = StartRoutine(Shine(renderer));
    }

    /// <summary>Slabs and walls are, as long as they stand.</summary>
    static bool IsLikeGround(Collider other) => other.Object.IsTrackDecor() || other.Object.IsTerrain()
        || other is { Object.Layer: LayerPresets.Default, Body: not { Kind: BodyKind.Dynamic } };

    static IEnumerator<Wait> Shine(Renderer renderer)
    {
        renderer.Effects = renderer.Effects with { Flash = 0.5f };
        yield return Wait.Seconds(ShineDuration);
        renderer.Effects = renderer.Effects with { Flash = 0 };
        yield return Wait.Seconds(ShinePause);
    }
}
