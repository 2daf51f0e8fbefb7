using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A box around its object in which bodies have no weight.</summary>
public sealed class ZeroGravity(Vector2 size) : Component
{
    readonly Dictionary<Collider, Weightlessness[]> held = [];

    protected override void OnCreated()
    {
        Object.Layer = LayerPresets.IgnoreRaycast;
        var trigger = Object.Add(new BoxCollider { Size = size, IsTrigger = true });
        trigger.TriggerEntered += OnTriggerEntered;
        trigger.TriggerExited += OnTriggerExited;
        Object.Add(new Shimmer(size));
    }

    protected override void OnDisabled()
    {
        foreach (var collider in held.Keys.ToArray()) OnTriggerExited(collider);
    }

    /// <summary>Hubs, rockers and the pilot's rudder have no shape to enter with, so they go with the rest of their part.</summary>
    static IEnumerable<Body> ShapelessBeside(Collider collider) =>
        collider.Object.GetAbove<RoverPhysicsElement>()?.Figure is { } figure
            ? figure.Bodies.Values.Concat(figure.Pilot?.Bodies.Values ?? [])
                .Where(body => body.IsAlive() && body.Get<Collider>() is null).Select(body => body.Get<Body>()).OfType<Body>()
            : [];

    void OnTriggerEntered(Collider other)
    {
        if (other.Body is { } body && !held.ContainsKey(other)) held[other] = [.. ShapelessBeside(other).Append(body).Select(Weightlessness.Hold)];
    }

    void OnTriggerExited(Collider other)
    {
        if (!held.Remove(other, out var bodies)) return;
        foreach (var body in bodies) body.Release();
    }
}
