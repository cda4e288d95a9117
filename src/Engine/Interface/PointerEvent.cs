using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// An action of a pointer (the mouse or one finger) on the interface. Only valid during
/// the call, because the next event reuses it.
/// </summary>
public sealed class PointerEvent
{
    /// <summary>The finger's number; 0 is also the mouse.</summary>
    public int Id { get; internal init; }

    /// <summary>In reference pixels from the lower left of the screen.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel; up is positive.</summary>
    public float Scroll { get; internal set; }

    /// <summary>The object under the pointer, or null.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The canvas of the last thing that was hit.</summary>
    public Canvas? Canvas { get; internal set; }

    /// <summary>The pointer on its canvas's plane: the place to which a dragged object moves.</summary>
    public Vector2 WorldPosition => CanvasRay.ToCanvas(Canvas, Position);

    /// <summary>The same for the last frame's movement.</summary>
    public Vector2 WorldDelta => WorldPosition - CanvasRay.ToCanvas(Canvas, Position - Delta);
}
