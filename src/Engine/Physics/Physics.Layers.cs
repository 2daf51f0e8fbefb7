namespace Dunetrekka.Engine;

/// <summary>Which layers and colliders touch each other.</summary>
public sealed partial class Physics
{
    const int LayerCount = 32;

    readonly uint[] touchable = [.. Enumerable.Repeat(LayerMask.All, LayerCount)];
    bool haveLayersChanged;

    /// <summary>Whether things on two layers touch; all do until told otherwise.</summary>
    public bool LayersTouch(int a, int b) => touchable[a].Includes(b);

    public void SetLayersTouch(int a, int b, bool touch)
    {
        if (LayersTouch(a, b) == touch) return;
        touchable[a] ^= 1u << b;
        if (a != b) touchable[b] ^= 1u << a;
        haveLayersChanged = true;
    }

    /// <summary>Lets two colliders pass through each other, or touch again.</summary>
    public void IgnoreCollision(Collider a, Collider b, bool ignore = true)
    {
        a.Ignore(b, ignore);
        b.Ignore(a, ignore);
        a.Refilter();
    }

    /// <summary>Once for all changes, as it takes long with much ground.</summary>
    void FollowLayers()
    {
        if (!haveLayersChanged) return;
        haveLayersChanged = false;
        foreach (var collider in colliders) collider.Refilter();
    }

    bool MayTouch(Collider a, Collider b) => !(a.IsFixed && b.IsFixed) && LayersTouch(a.Object.Layer, b.Object.Layer) && !a.Ignores(b);
}
