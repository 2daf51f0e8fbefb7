namespace Dunetrekka.Game;

/// <summary>Keeps the body on its object from moving to the left or the right.</summary>
public sealed class SidewaysLock : Component, IFixedUpdate
{
    float place;

    public void FixedUpdate()
    {
        var body = Get<Body>()!;
        body.Velocity = body.Velocity with { X = (place - body.Position.X) / App.Time.FixedStep };
    }

    protected override void OnCreated() => place = Object.Position.X;
}
