namespace Dunetrekka.Game;

/// <summary>Lets colliders of a part pass through each other, from the moment it is created.</summary>
public sealed class PhysicsSelfIgnorableColliders(IReadOnlyList<Collider> colliders) : RoverPartBaseSpecialPhysics
{
    /// <summary>Takes all colliders on its object and below it instead, for a part that is still being put together.</summary>
    public void InitChildrenColliders() => colliders = Object.GetAllBelow<Collider>(includeInactive: true);

    protected override void OnCreated()
    {
        DisablePartPhysicsUntilInput();
        for (var i = 0; i < colliders.Count; i++)
            for (var j = 0; j < i; j++) App.Physics.IgnoreCollision(colliders[i], colliders[j]);
    }
}
