using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>What a frame showed. Its entries lie in blocks that go from old frames to new ones.</summary>
internal sealed class ReplayFrame
{
    public const int BlockSize = 256;

    public readonly List<ReplayInfo[]> Blocks = [];

    public int Count { get; private set; }

    public Vector2 CameraPosition { get; private set; }
    public float CameraScale { get; private set; } = 1;

    /// <summary>Seconds from the beginning of the recording to the end of this frame.</summary>
    public float Time { get; set; }

    /// <summary>More needs another block.</summary>
    public bool IsFull => Count == Blocks.Count * BlockSize;

    public ref readonly ReplayInfo this[int i] => ref Blocks[i / BlockSize][i % BlockSize];

    public void Add(Sprite sprite)
    {
        Blocks[Count / BlockSize][Count % BlockSize] = new ReplayInfo(sprite);
        Count++;
    }

    public void Look(Camera camera)
    {
        var place = camera.Transform.Shown;
        (CameraPosition, CameraScale) = (new Vector2(place.X, place.Y), camera.Zoom);
    }

    public void Clear()
    {
        Count = 0;
        Blocks.Clear();
    }
}
