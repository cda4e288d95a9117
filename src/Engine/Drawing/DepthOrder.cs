namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Sorts renderers by depth, highest first; equal ones stay in the order in which they were added. It is a radix sort: its time
/// doesn't depend on how mixed they are, and it reuses its memory.
/// </summary>
internal sealed class DepthOrder
{
    private const int Bits = 11;
    private const int Buckets = 1 << Bits;

    private readonly int[] counts = new int[Buckets];
    private Renderer[] renderers = new Renderer[256];
    private Entry[] entries = new Entry[256];
    private Entry[] spare = new Entry[256];

    public int Count { get; private set; }

    /// <summary>After <see cref="Sort"/>: the farthest first.</summary>
    public Renderer this[int index] => renderers[entries[index].Index];

    public void Add(Renderer renderer, float depth)
    {
        if (Count == renderers.Length)
        {
            Array.Resize(ref renderers, Count * 2);
            Array.Resize(ref entries, Count * 2);
            Array.Resize(ref spare, Count * 2);
        }

        renderers[Count] = renderer;
        entries[Count] = new Entry(KeyOf(depth), Count);
        Count++;
    }

    public void Sort()
    {
        for (var shift = 0; shift < 32; shift += Bits) SortBy(shift);
    }

    public void Clear()
    {
        Array.Clear(renderers, 0, Count);
        Count = 0;
    }

    /// <summary>
    /// A whole number that grows as the depth falls. The bits of positive floats rise
    /// with their value, those of negative ones fall.
    /// </summary>
    private static uint KeyOf(float depth)
    {
        var bits = BitConverter.SingleToUInt32Bits(depth + 0f); // makes -0 and 0 equal
        return (bits & 0x8000_0000) != 0 ? bits : ~bits & 0x7FFF_FFFF;
    }

    private void SortBy(int shift)
    {
        Array.Clear(counts);
        var from = entries.AsSpan(0, Count);
        foreach (ref var entry in from) counts[entry.Key >> shift & Buckets - 1]++;

        var start = 0;
        for (var i = 0; i < Buckets; i++)
        {
            var size = counts[i];
            if (size == Count) return; // all equal: nothing to do
            counts[i] = start;
            start += size;
        }

        foreach (ref var entry in from) spare[counts[entry.Key >> shift & Buckets - 1]++] = entry;
        (entries, spare) = (spare, entries);
    }

    private readonly record struct Entry(uint Key, int Index);
}
