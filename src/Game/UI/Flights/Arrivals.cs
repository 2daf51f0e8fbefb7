namespace Dunetrekka.Game;

/// <summary>Shares the callbacks of a flight among its icons, and sees to it that each runs exactly once.</summary>
sealed class Arrivals
{
    readonly List<Action?> callbacks = [];
    readonly HashSet<int> landed = [];
    int icons;

    /// <summary>Takes the callbacks out of the list.</summary>
    public void Expect(int icons, List<Action>? taken)
    {
        this.icons = icons;
        landed.Clear();
        callbacks.Clear();
        if (taken is null) return;
        callbacks.AddRange(taken);
        taken.Clear();
    }

    /// <summary>An icon carries one callback, or an even share of them when there are more than there can be icons.</summary>
    public void Land(int icon)
    {
        if (!landed.Add(icon)) return;
        if (callbacks.Count > UIFxComponent.MostIcons) Run(icon * callbacks.Count / icons, (icon + 1) * callbacks.Count / icons);
        else Run(icon, icon + 1);
        if (landed.Count == icons) RunRest();
    }

    public void RunRest() => Run(0, callbacks.Count);

    void Run(int from, int to)
    {
        for (var i = from; i < Math.Min(to, callbacks.Count); i++)
        {
            var callback = callbacks[i];
            callbacks[i] = null;
            callback?.Invoke();
        }
    }
}
