using System.Runtime.CompilerServices;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>The last seconds of a battle as they were drawn. Once it is full, the oldest frame makes room for the newest.</summary>
internal sealed class Replay
{
    private const float Longest = 30; // seconds of game time
    private const long MostBytes = 256 << 20;

    private static readonly int mostBlocks = (int)(MostBytes / (ReplayFrame.BlockSize * Unsafe.SizeOf<ReplayInfo>()));

    private readonly List<ReplayFrame> replayFrames = [];
    private readonly Stack<ReplayFrame> idleFrames = [];
    private readonly Stack<ReplayInfo[]> idleBlocks = [];
    private readonly List<Sprite> sprites = [];
    private int blocks;

    public bool IsRecording { get; private set; }

    public IReadOnlyList<ReplayFrame> ReplayFrames => replayFrames;

    /// <summary>The time of the first frame that is still there.</summary>
    public float Start => replayFrames.Count == 0 ? 0 : replayFrames[0].Time;

    /// <summary>Seconds recorded since the last reset, forgotten ones included.</summary>
    public float Duration { get; private set; }

    public void StartRecording() => IsRecording = true;

    public void StopRecording() => IsRecording = false;

    /// <summary>Takes all sprites that the camera shows; without one, all there are.</summary>
    public void SaveFrame(float seconds, Camera? camera)
    {
        // In a pause one picture is enough.
        if (seconds == 0 && replayFrames.Count > 0) Forget(replayFrames.Count - 1);
        Duration += seconds;
        while (replayFrames.Count > 0 && Duration - Start > Longest) Forget(0);

        var frame = idleFrames.TryPop(out var used) ? used : new ReplayFrame();
        frame.Time = Duration;
        Renderer.FindShown(sprites, camera);
        foreach (var sprite in sprites)
        {
            if (sprite.Definition == null) continue;
            if (frame.IsFull) frame.Blocks.Add(TakeBlock());
            frame.Add(sprite);
        }
        sprites.Clear();
        if (camera != null) frame.Look(camera);
        replayFrames.Add(frame);
    }

    /// <summary>Forgets all frames. Whether it records stays.</summary>
    public void Reset()
    {
        while (replayFrames.Count > 0) Forget(replayFrames.Count - 1);
        Duration = 0;
    }

    private ReplayInfo[] TakeBlock()
    {
        while (idleBlocks.Count == 0 && blocks >= mostBlocks && replayFrames.Count > 0) Forget(0);
        if (idleBlocks.TryPop(out var block)) return block;
        blocks++;
        return new ReplayInfo[ReplayFrame.BlockSize];
    }

    private void Forget(int i)
    {
        var frame = replayFrames[i];
        replayFrames.RemoveAt(i);
        foreach (var block in frame.Blocks) idleBlocks.Push(block);
        frame.Clear();
        idleFrames.Push(frame);
    }
}
