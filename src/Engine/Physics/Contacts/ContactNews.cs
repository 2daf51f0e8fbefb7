namespace Dunetrekka.Engine;

/// <summary>Brings the news of a touch to both colliders and to the listeners on their bodies' objects.</summary>
static class ContactNews
{
    public enum Kind { Began, Stayed, Ended }

    public static void Tell(Touch touch, Kind kind)
    {
        Tell(new Contact(touch, isSecond: false), kind, touch.IsTrigger);
        Tell(new Contact(touch, isSecond: true), kind, touch.IsTrigger);
    }

    static void Tell(Contact contact, Kind kind, bool isTrigger)
    {
        var collider = contact.Collider;
        if (collider.IsDestroyed) return;
        try
        {
            if (isTrigger) collider.Tell(contact.Other, kind);
            else collider.Tell(contact, kind);
        }
        catch (Exception error) { collider.Report(error); }

        var components = (collider.Body?.Object ?? collider.Object).Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsRunning) continue;
            try
            {
                if (isTrigger) (component as ITriggerListener)?.Tell(contact.Other, kind);
                else (component as IContactListener)?.Tell(contact, kind);
            }
            catch (Exception error) { component.Report(error); }
        }
    }

    static void Tell(this IContactListener listener, Contact contact, Kind kind)
    {
        if (kind == Kind.Began) listener.OnContactBegan(contact);
        else if (kind == Kind.Stayed) listener.OnContactStayed(contact);
        else listener.OnContactEnded(contact);
    }

    static void Tell(this ITriggerListener listener, Collider other, Kind kind)
    {
        if (kind == Kind.Began) listener.OnTriggerEntered(other);
        else listener.OnTriggerExited(other);
    }
}
