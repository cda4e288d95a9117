using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Shows whether the pointer is on its object, and marks the object in the view that F1 opens.</summary>
internal sealed class TestInputViewScript : Component
{
    private const float Dot = 5;

    private static readonly Color inside = new(0, 1, 0), outside = new(1, 0, 0);

    /// <summary>Relative to the object.</summary>
    public Bounds bounds;

    [NotAuthored] public bool insideBounds;
    [NotAuthored] public Vector2 localPosition;

    protected override void OnLateFrame()
    {
        var pointer = TrialField.Pointer;
        var local = Transform.ToLocal(new Vector3(pointer, 0));
        localPosition = new Vector2(local.X, local.Y);
        var away = Vector3.Abs(new Vector3(localPosition, 0) - bounds.Center);
        insideBounds = away.X <= bounds.Extents.X && away.Y <= bounds.Extents.Y && away.Z <= bounds.Extents.Z;

        var (low, high) = (Transform.ToWorld(bounds.Min), Transform.ToWorld(bounds.Max));
        DebugLines.Box(new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y), insideBounds ? inside : outside);
        DebugLines.Box(new Rect(pointer.X - Dot / 2, pointer.Y - Dot / 2, Dot, Dot), Color.Black);
    }
}
