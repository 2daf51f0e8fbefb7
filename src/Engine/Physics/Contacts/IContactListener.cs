namespace Dunetrekka.Engine;

/// <summary>
/// Hears on a body's object of what the body's colliders touch. Calls come after the physics step, so listeners may
/// switch off or destroy what they like.
/// </summary>
public interface IContactListener
{
    void OnContactBegan(Contact contact) { }

    /// <summary>After each further step while the two touch and are awake.</summary>
    void OnContactStayed(Contact contact) { }

    void OnContactEnded(Contact contact) { }
}
