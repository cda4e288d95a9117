using System.Runtime.CompilerServices;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>The last seconds of a battle as they were drawn. When it is full, each new frame replaces the oldest one.</summary>
internal sealed class Replay
{
    private const float Longest = 30; // seconds of game time
    private const long MostBytes = 256 << 20;

    private readonly List<ReplayFrame> replayFrames = [];
    private readonly Stack<ReplayFrame> idleFrames = [];
    private readonly Stack<ReplayInfo[]> idleSprites = [];
    private readonly Stack<ReplayShape[]> idleShapes = [];
    private readonly Stack<Vertex[]> idleCorners = [];
    private readonly List<Renderer> renderers = [];
    private readonly DrawList drawn = new();
    private long bytes; // the size of all blocks

    public bool IsRecording { get; private set; }

    public IReadOnlyList<ReplayFrame> ReplayFrames => replayFrames;

    /// <summary>The time of the oldest frame.</summary>
    public float Start => replayFrames.Count == 0 ? 0 : replayFrames[0].Time;

    /// <summary>Seconds recorded since the last reset, including frames that have been discarded.</summary>
    public float Duration { get; private set; }

    public void StartRecording() => IsRecording = true;

    public void StopRecording() => IsRecording = false;

    /// <summary>Saves everything that the camera shows. Without a camera, it saves everything there is.</summary>
    public void SaveFrame(float seconds, Camera? camera)
    {
        // During a pause, one picture is enough.
        if (seconds == 0 && replayFrames.Count > 0) Forget(replayFrames.Count - 1);
        Duration += seconds;
        while (replayFrames.Count > 0 && Duration - Start > Longest) Forget(0);

        var frame = idleFrames.TryPop(out var used) ? used : new ReplayFrame();
        frame.Time = Duration;
        Renderer.FindShown(renderers, camera);
        foreach (var renderer in renderers)
        {
            if (renderer is Sprite sprite)
            {
                if (sprite.Definition != null) AddTo(frame.Sprites, idleSprites) = new ReplayInfo(sprite);
            }
            else if (renderer is not MeshRenderer) AddShapes(frame, renderer, camera); // the ground is copied once, and replays have no fog
        }
        renderers.Clear();
        if (camera != null) frame.Look(camera);
        replayFrames.Add(frame);
    }

    /// <summary>Discards all frames. A recording in progress continues.</summary>
    public void Reset()
    {
        while (replayFrames.Count > 0) Forget(replayFrames.Count - 1);
        Duration = 0;
    }

    private void AddShapes(ReplayFrame frame, Renderer renderer, Camera? camera)
    {
        renderer.Trace(drawn, camera);
        for (var i = 0; i < drawn.BatchCount; i++)
        {
            var batch = drawn.Batch(i);
            var corners = drawn.Vertices[batch.FirstVertex..];
            var (texture, first) = ((Texture?)null, frame.Corners.Count);
            foreach (var index in drawn.Indices.Slice(batch.FirstIndex, batch.IndexCount))
            {
                var next = batch.TextureAt(corners[index]);
                if (next != texture) first = AddShape(frame, renderer, texture, first);
                texture = next;
                AddTo(frame.Corners, idleCorners) = corners[index];
            }
            AddShape(frame, renderer, texture, first);
        }
    }

    /// <summary>Ends the current shape at the last corner, and returns where the next shape begins.</summary>
    private int AddShape(ReplayFrame frame, Renderer renderer, Texture? texture, int first)
    {
        var end = frame.Corners.Count;
        if (texture != null && end > first)
            AddTo(frame.Shapes, idleShapes) = new ReplayShape(texture, renderer.Material, renderer.Transform.Depth, renderer.Object.Layer, first, end - first);
        return end;
    }

    private ref T AddTo<T>(ReplayEntries<T> entries, Stack<T[]> idle) where T : struct
    {
        if (entries.IsFull) entries.Blocks.Add(TakeBlock(idle));
        return ref entries.Add();
    }

    private T[] TakeBlock<T>(Stack<T[]> idle) where T : struct
    {
        var size = ReplayEntries<T>.BlockSize * Unsafe.SizeOf<T>();
        while (idle.Count == 0 && bytes + size > MostBytes && replayFrames.Count > 0) Forget(0);
        if (idle.TryPop(out var block)) return block;
        bytes += size;
        return new T[ReplayEntries<T>.BlockSize];
    }

    private void Forget(int i)
    {
        var frame = replayFrames[i];
        replayFrames.RemoveAt(i);
        Free(frame.Sprites, idleSprites);
        Free(frame.Shapes, idleShapes);
        Free(frame.Corners, idleCorners);
        idleFrames.Push(frame);
    }

    private static void Free<T>(ReplayEntries<T> entries, Stack<T[]> idle) where T : struct
    {
        foreach (var block in entries.Blocks) idle.Push(block);
        entries.Clear();
    }
}
