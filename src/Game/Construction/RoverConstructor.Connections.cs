namespace Dunetrekka.Game;

/// <summary>How parts hang together.</summary>
partial class RoverConstructor
{
    /// <summary>The root and whatever hangs on to it. A link counts only when both sides know it.</summary>
    public static HashSet<T> GetAllConnectedElements<T>(T root, Func<T, IEnumerable<T>> getConnectedElements)
    {
        HashSet<T> visited = [root];
        var open = new Queue<T>([root]);
        while (open.TryDequeue(out var element))
            foreach (var neighbour in getConnectedElements(element))
                if (!visited.Contains(neighbour) && getConnectedElements(neighbour).Contains(element))
                {
                    visited.Add(neighbour);
                    open.Enqueue(neighbour);
                }
        return visited;
    }
}
