namespace Dunetrekka.Engine;

/// <summary>Acts on the bodies inside the trigger on its object, after the bodies' own behaviours have had their turn.</summary>
public abstract class Effector : Component, IFixedUpdate
{
    readonly List<Collider> inside = [];

    /// <summary>Bit set of the layers it acts on.</summary>
    public uint Layers { get; set; } = LayerMask.All;

    public override int Order => 1000;

    public void FixedUpdate()
    {
        if (Object.Get<Collider>() is not { IsTrigger: true } trigger) return;
        inside.Clear();
        App.Physics.FindInside(trigger, inside);
        for (var i = inside.Count - 1; i >= 0; i--)
            if (inside[i].Body is not { Kind: BodyKind.Dynamic } || !Layers.Includes(inside[i].Object.Layer)) inside.RemoveAt(i);
        Act(inside);
    }

    private protected abstract void Act(List<Collider> colliders);
}
