using System.Numerics;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Tells where to put a pointer that has left the window: a Mac can't keep it inside, but reports the mouse outside too. It is only put back
/// when the player has just moved it, so it never jumps while he leaves the mouse alone or holds the window by its title.
/// </summary>
internal sealed class MacFence
{
    private Vector2 last;

    /// <summary>Called in every frame. Null if the pointer can stay where it is.</summary>
    public Vector2? PlaceInside(Vector2 pointer, Vector2 size, bool held)
    {
        var hasMoved = pointer != last;
        last = pointer;
        if (!held || !hasMoved || pointer is { X: >= 0, Y: >= 0 } && pointer.X < size.X && pointer.Y < size.Y) return null;
        // The library takes whole numbers. Cutting them off would pull a pointer up that slides along the side.
        last = Vector2.Round(Vector2.Clamp(pointer, Vector2.Zero, size - Vector2.One));
        return last;
    }
}
