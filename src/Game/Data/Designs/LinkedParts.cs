namespace Dunetrekka.Game;

static class LinkedParts
{
    /// <summary>The root and whatever hangs on to it. A link counts only when both sides know it.</summary>
    public static HashSet<T> Of<T>(T root, Func<T, IEnumerable<T>> getNeighbours)
    {
        HashSet<T> visited = [root];
        var open = new Queue<T>([root]);
        while (open.TryDequeue(out var element))
            foreach (var neighbour in getNeighbours(element))
                if (!visited.Contains(neighbour) && getNeighbours(neighbour).Contains(element))
                {
                    visited.Add(neighbour);
                    open.Enqueue(neighbour);
                }
        return visited;
    }
}
