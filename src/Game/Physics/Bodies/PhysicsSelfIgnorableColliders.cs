namespace Dunetrekka.Game;

/// <summary>Lets the colliders that are on its object and below it pass through each other.</summary>
public sealed class PhysicsSelfIgnorableColliders : Component
{
    protected override void OnCreated()
    {
        var colliders = Object.GetAllBelow<Collider>();
        for (var i = 0; i < colliders.Count; i++)
            for (var j = 0; j < i; j++) App.Physics.IgnoreCollision(colliders[i], colliders[j]);
    }
}
