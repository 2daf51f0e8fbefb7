namespace Dunetrekka.Game;

/// <summary>
/// Knows how one element of a window makes its entrance, and plays nothing itself: every sequence belongs to whoever asked for it,
/// who plays, loops, nests or kills it.
/// </summary>
public class BaseWindowElementAnimationUI : Component
{
    bool wasInit;

    /// <summary>Only the first sequence begins from the start state by itself; before another, call <see cref="SetInitialValues"/>.</summary>
    public virtual Sequence? GetAnimationSequence()
    {
        if (!wasInit) SetInitialValues();
        return null;
    }

    /// <summary>Puts the element into its start state.</summary>
    public virtual void SetInitialValues() => wasInit = true;

    /// <summary>An empty sequence that ends with this component, after the start state if it is the first.</summary>
    protected Sequence NewSequence()
    {
        if (!wasInit) SetInitialValues();
        return new Sequence().BoundTo(this);
    }
}
