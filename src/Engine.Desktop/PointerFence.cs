using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Keeps the mouse in an area of Linux's screen without grabbing the pointer. A screen locker has to grab it, and can't while another program
/// does.
/// </summary>
internal sealed unsafe class PointerFence(nint display)
{
    private const int Right = 1, Down = 2, Left = 4, Up = 8; // where the mouse may cross a side: always inward

    // Where this is missing, the mouse gets out. A grab would hold it, but a screen that can be locked is worth more.
    private static readonly bool isPossible = NativeLibrary.TryLoad(X11.Barriers, out var library)
        && NativeLibrary.TryGetExport(library, "XFixesCreatePointerBarrier", out _);

    private readonly nint root = X11.DefaultRootWindow(display);
    private readonly nint[] sides = new nint[4];
    private Vector2 corner, size;

    public void Open() => Surround(Vector2.Zero, Vector2.Zero);

    /// <summary>Cheap while nothing changes.</summary>
    public void Surround(Vector2 newCorner, Vector2 newSize)
    {
        if ((newCorner, newSize) == (corner, size) || !isPossible) return;
        (corner, size) = (newCorner, newSize);
        var handler = X11.SetErrorHandler(&Ignore); // the usual one ends the program for any error
        foreach (ref var side in sides.AsSpan())
        {
            if (side != 0) X11.DestroyBarrier(display, side);
            side = 0;
        }
        if (size != Vector2.Zero) Build();
        X11.Sync(display, 0);
        X11.SetErrorHandler(handler);
    }

    private void Build()
    {
        var (left, top) = (Math.Max(0, (int)corner.X), Math.Max(0, (int)corner.Y)); // a negative end would mean that the line never ends
        var (right, bottom) = ((int)(corner.X + size.X), (int)(corner.Y + size.Y));
        sides[0] = X11.CreateBarrier(display, root, left, top, left, bottom, Right, 0, null);
        sides[1] = X11.CreateBarrier(display, root, left, top, right, top, Down, 0, null);
        sides[2] = X11.CreateBarrier(display, root, right, top, right, bottom, Left, 0, null);
        sides[3] = X11.CreateBarrier(display, root, left, bottom, right, bottom, Up, 0, null);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;
}
