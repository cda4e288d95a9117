using System.Collections;

namespace Quellmarch.Toolbox;

/// <summary>
/// Finds the cheapest path through any graph whose nodes know their neighbors. Units don't use it: they walk the paths of the ground.
/// </summary>
public static class PathFind
{
    public interface IHasNeighbours<out N>
    {
        IEnumerable<N> Neighbours { get; }
    }

    /// <summary>A chain of steps that can share its beginning with others. Enumerating it goes from the last step back to the start.</summary>
    public sealed class Path<Node>(Node lastStep, Path<Node>? previousSteps = null, double totalCost = 0) : IEnumerable<Node>
    {
        public Node LastStep { get; } = lastStep;
        public Path<Node>? PreviousSteps { get; } = previousSteps;
        public double TotalCost { get; } = totalCost;

        public Path<Node> AddStep(Node step, double stepCost) => new(step, this, TotalCost + stepCost);

        public IEnumerator<Node> GetEnumerator()
        {
            for (var path = this; path != null; path = path.PreviousSteps) yield return path.LastStep;
        }

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    /// <summary>Returns the lowest priority first, and equal ones in the order in which they were added.</summary>
    public sealed class PriorityQueue<P, V> where P : notnull
    {
        private readonly SortedDictionary<P, Queue<V>> list = [];

        public bool IsEmpty => list.Count == 0;

        public void Enqueue(P priority, V value)
        {
            if (!list.TryGetValue(priority, out var queue)) list.Add(priority, queue = new Queue<V>());
            queue.Enqueue(value);
        }

        public V Dequeue()
        {
            var (priority, queue) = list.First();
            var value = queue.Dequeue();
            if (queue.Count == 0) list.Remove(priority);
            return value;
        }
    }

    /// <summary>The cheapest path, provided that the estimate never exceeds the real remaining cost. Null if there is no path.</summary>
    public static Path<Node>? FindPath<Node>(Node start, Node destination, Func<Node, Node, double> distance, Func<Node, double> estimate)
        where Node : IHasNeighbours<Node>
    {
        var closed = new HashSet<Node>();
        var queue = new PriorityQueue<double, Path<Node>>();
        queue.Enqueue(0, new Path<Node>(start));
        while (!queue.IsEmpty)
        {
            var path = queue.Dequeue();
            if (closed.Contains(path.LastStep)) continue;
            if (path.LastStep.Equals(destination)) return path;
            closed.Add(path.LastStep);
            foreach (var neighbour in path.LastStep.Neighbours)
            {
                var longer = path.AddStep(neighbour, distance(path.LastStep, neighbour));
                queue.Enqueue(longer.TotalCost + estimate(neighbour), longer);
            }
        }
        return null;
    }
}
