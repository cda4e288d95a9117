namespace Quellmarch.Developer;

/// <summary>What a frame keeps of one kind. It lies in blocks that go from old frames to new ones.</summary>
internal sealed class ReplayEntries<T> where T : struct
{
    public const int BlockSize = 96;

    public readonly List<T[]> Blocks = [];

    public int Count { get; private set; }

    /// <summary>More needs another block.</summary>
    public bool IsFull => Count == Blocks.Count * BlockSize;

    public ref readonly T this[int i] => ref Blocks[i / BlockSize][i % BlockSize];

    /// <summary>One more, to be written.</summary>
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
