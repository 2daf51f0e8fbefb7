namespace Dunetrekka.Game;

/// <summary>On each solid part of the pilot's body: tells what that touches.</summary>
public sealed class PilotCollisionHelper : Component, IContactListener, ITriggerListener
{
    public event Action<Contact>? CollisionAction, CollisionStayAction;

    public event Action<Collider>? TriggerAction;

    public void OnContactBegan(Contact contact) => CollisionAction?.Invoke(contact);

    public void OnContactStayed(Contact contact) => CollisionStayAction?.Invoke(contact);

    public void OnTriggerEntered(Collider other) => TriggerAction?.Invoke(other);
}
