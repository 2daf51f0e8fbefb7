namespace Dunetrekka.Engine;

/// <summary>Draws all renderers on its object and below it as one, so that nothing else comes between them.</summary>
public sealed class SortingGroup : Sorted
{
    readonly List<Sorted> members = [];
    int treeVersion;

    internal bool HasChanged => treeVersion != Object.TreeVersion;

    internal override bool IsOn(uint layers)
    {
        foreach (var member in members)
            if (member.IsRunning && member.IsOn(layers)) return true;
        return false;
    }

    internal override void Show(DrawList list, in Eye eye)
    {
        var first = list.PieceCount;
        foreach (var member in members)
            if (member.IsRunning) member.Show(list, eye);
        list.Unite(first, new(null, Layer, SortingOrder));
    }

    internal void Release()
    {
        foreach (var member in members) member.Group = null;
        members.Clear();
    }

    internal void Gather()
    {
        treeVersion = Object.TreeVersion;
        Gather(Object);
    }

    void Gather(SceneObject from)
    {
        if (from != Object && from.Get<SortingGroup>() is { IsRunning: true } inner)
        {
            Take(inner);
            return;
        }
        for (var i = 0; i < from.Components.Count; i++)
            if (from.Components[i] is Renderer { IsUngrouped: false } renderer) Take(renderer);
        for (var i = 0; i < from.Children.Count; i++) Gather(from.Children[i]);
    }

    void Take(Sorted member)
    {
        member.Group = this;
        members.Add(member);
    }
}
