namespace Quellmarch.Developer;

/// <summary>The part of a frame that holds one kind of data. Its memory blocks are passed on from old frames to new ones.</summary>
internal sealed class ReplayEntries<T> where T : struct
{
    public const int BlockSize = 96;

    public readonly List<T[]> Blocks = [];

    public int Count { get; private set; }

    /// <summary>Further entries need another block.</summary>
    public bool IsFull => Count == Blocks.Count * BlockSize;

    public ref readonly T this[int i] => ref Blocks[i / BlockSize][i % BlockSize];

    /// <summary>Adds an entry, which the caller has to fill.</summary>
    public ref T Add()
    {
        ref var added = ref Blocks[Count / BlockSize][Count % BlockSize];
        Count++;
        return ref added;
    }

    public void Clear()
    {
        Count = 0;
        Blocks.Clear();
    }
}
