using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Without a graphics card, Mesa draws with several threads, which meet at a fence after each target. Mesa frees the fence when
/// the last thread has arrived, though that thread may not have left it yet. On a busy computer it then writes into memory that
/// belongs to something else, and the game crashes, often much later. So we keep a frame's fences until every thread has left.
/// </summary>
internal sealed partial class DrawingFences
{
    private const string Library = "libGL.so.1";

    // OpenGL constants.
    private const uint AllDrawn = 0x9117;
    private const ulong Forever = ulong.MaxValue;

    private readonly List<nint> kept = [];

    /// <summary>Called before drawing moves on to another target, and when a frame ends.</summary>
    public void Keep() => kept.Add(FenceSync(AllDrawn, 0));

    /// <summary>Called when the frame has been shown, which waits for the threads anyway.</summary>
    public void Free()
    {
        Keep();
        WaitSync(kept[^1], 0, Forever); // threads pass the fences one after the other
        kept.ForEach(DeleteSync);
        kept.Clear();
    }

    [LibraryImport(Library, EntryPoint = "glFenceSync")]
    private static partial nint FenceSync(uint condition, uint flags);

    [LibraryImport(Library, EntryPoint = "glWaitSync")]
    private static partial void WaitSync(nint fence, uint flags, ulong time);

    [LibraryImport(Library, EntryPoint = "glDeleteSync")]
    private static partial void DeleteSync(nint fence);
}
