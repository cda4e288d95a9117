/*
 * Keeps a heap with four entries below each one, none cheaper than the one above, so index 0 is
 * the cheapest. Add moves a hole up from the end, TryTake moves one down from the top.
 */
namespace Quellmarch.Engine.Ground;

/// <summary>Returns numbers by cost, the smallest first. A number may be in the queue more than once.</summary>
internal sealed class SearchQueue
{
    private (float Cost, int Value)[] entries = new (float, int)[256];
    private int count;

    public void Clear() => count = 0;

    public void Add(float cost, int value)
    {
        if (count == entries.Length)
            Array.Resize(ref entries, count * 2);
        // Read only after the resize, which replaces the array.
        var heap = entries;
        var hole = count++;
        while (hole > 0)
        {
            // The entries below 2 are 9 to 12: 8 >> 2 and 11 >> 2 both give 2.
            var above = (hole - 1) >> 2;
            if (heap[above].Cost <= cost) break;
            heap[hole] = heap[above];
            hole = above;
        }
        heap[hole] = (cost, value);
    }

    public bool TryTake(out int value)
    {
        var heap = entries;
        // The array never has fewer than 256 slots, so this works on an empty queue too, but the
        // value is then meaningless.
        value = heap[0].Value;
        if (count == 0) return false;
        var last = heap[--count];
        var hole = 0;
        while (true)
        {
            var below = hole * 4 + 1;
            if (below >= count) break;
            var least = below;
            var end = Math.Min(below + 4, count);
            for (var i = below + 1; i < end; i++)
            {
                if (heap[i].Cost < heap[least].Cost)
                    least = i;
            }
            if (heap[least].Cost >= last.Cost) break;
            heap[hole] = heap[least];
            hole = least;
        }
        heap[hole] = last;
        return true;
    }
}
