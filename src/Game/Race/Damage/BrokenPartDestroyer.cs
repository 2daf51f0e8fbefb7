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
        if (contact.OtherObject.IsTrackDecor() || contact.OtherObject.IsTerrain() || speed < SoftestKnock) return;
        health -= speed > HardKnock ? 2 : 1;
        if (health <= 0) Object.Active = false;
        else if (shine is not { IsRunning: true } && Get<Renderer>() is { } renderer) shine = StartRoutine(Shine(renderer));
    }

    static IEnumerator<Wait> Shine(Renderer renderer)
    {
        renderer.Effects = renderer.Effects with { Flash = 0.5f };
        yield return Wait.Seconds(ShineDuration);
        renderer.Effects = renderer.Effects with { Flash = 0 };
        yield return Wait.Seconds(ShinePause);
    }
}
