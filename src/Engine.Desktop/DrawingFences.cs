using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Without a graphics card, threads of Mesa draw, and meet at a fence behind each target. Mesa frees it when the last of them has arrived,
/// though that one may not have left it yet; on a busy computer it then writes into memory that is somebody else's, and the game dies,
/// often much later. So we keep the fences of a frame until everybody has left.
/// </summary>
internal sealed partial class DrawingFences
{
    private const string Library = "libGL.so.1";

    // OpenGL's numbers.
    private const uint AllDrawn = 0x9117;
    private const ulong Forever = ulong.MaxValue;

    private readonly List<nint> kept = [];

    /// <summary>Before drawing goes on in another target, and when a frame ends.</summary>
    public void Keep() => kept.Add(FenceSync(AllDrawn, 0));

    /// <summary>When the frame has been shown: that waits for the threads anyway.</summary>
    public void Free()
    {
        Keep();
        WaitSync(kept[^1], 0, Forever); // they pass one fence after the other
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
