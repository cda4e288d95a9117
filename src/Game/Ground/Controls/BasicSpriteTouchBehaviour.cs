using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Controls;

/// <summary>A touch area that follows the object's sprites. Another component answers the touch.</summary>
public class BasicSpriteTouchBehaviour : TouchBehaviour, TouchEvaluator
{
    public List<Sprite> sprites = [];
    public DelegatedTouchBehaviour? delegatedTouchBehaviour;
    public Camera? theCamera;

    /// <summary>The camera's object, used when no camera is set. If this is empty too, the world camera is used.</summary>
    public string cameraName = "";

    /// <summary>Added to the width and height of every sprite.</summary>
    public Vector2 extraArea;

    /// <summary>The part of the world that its visible pictures take, without the extra area.</summary>
    public Rect Area
    {
        get
        {
            var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var sprite in sprites)
            {
                if (!IsSeen(sprite)) continue;
                var area = sprite.WorldBounds;
                (low, high) = (Vector2.Min(low, area.Position), Vector2.Max(high, area.Position + area.Size));
            }
            return low.X > high.X ? Rect.Around(Transform.Position.ToVector2(), default) : Rect.Between(low, high);
        }
    }

    public virtual void SetDelegate(DelegatedTouchBehaviour? receiver) => delegatedTouchBehaviour = receiver;

    Camera? TouchEvaluator.TouchCamera => theCamera;

    public override bool BeginTouch(KelvTouch touch) => IsAt(touch) && delegatedTouchBehaviour!.BeginTouch(touch);

    /// <summary>Whether the touch is on it and meant for it. Only asked of the HUD.</summary>
    public bool IsMeant(KelvTouch touch) => IsAt(touch) && delegatedTouchBehaviour!.IsMeant(touch);

    public override void EndTouch(KelvTouch touch)
    {
        if (delegatedTouchBehaviour == null) return;
        if (touch.canceled) delegatedTouchBehaviour.EndTouchCanceled(touch);
        else if (EvaluateTouch(theCamera!.ScreenToWorld(touch.position))) delegatedTouchBehaviour.EndTouch(touch);
        else delegatedTouchBehaviour.EndTouchOutsideBounds(touch);
    }

    public override bool SwallowTouches() => delegatedTouchBehaviour != null && delegatedTouchBehaviour.SwallowTouches();

    public virtual bool EvaluateTouch(Vector2 point)
    {
        foreach (var sprite in sprites)
        {
            if (!IsSeen(sprite)) continue;
            var area = sprite.LocalBounds;
            area.Size += new Vector3(extraArea, 0);
            if (area.Contains(ToLocal(sprite, point))) return true;
        }
        return false;
    }

    /// <summary>
    /// True if one of the pictures is visible at this point, without the extra area. Its corners don't count: they are empty, and what is behind
    /// the picture can be seen there.
    /// </summary>
    public bool IsDrawnAt(Vector2 point)
    {
        foreach (var sprite in sprites)
            if (IsSeen(sprite) && IsInRoundedBox(sprite.LocalBounds, ToLocal(sprite, point))) return true;
        return false;
    }

    /// <summary>The same for a unit: only its body counts, and not a weapon or flag that reaches farther on one side.</summary>
    public bool IsBodyAt(Vector2 point) => sprites.Exists(sprite => IsSeen(sprite) && IsInColumn(sprite.LocalBounds, ToLocal(sprite, point)));

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);

    private bool IsAt(KelvTouch touch) => delegatedTouchBehaviour != null && theCamera != null && delegatedTouchBehaviour.ShouldEvaluateTouch()
        && EvaluateTouch(theCamera.ScreenToWorld(touch.position));

    /// <summary>The fog may hide it.</summary>
    private static bool IsSeen(Sprite sprite) => sprite != null && sprite.Object.Layer != Layers.Hidden;

    private static Vector3 ToLocal(Sprite sprite, Vector2 point) => sprite.Transform.ToLocal(new Vector3(point, 0)) with { Z = 0 };

    /// <summary>Most buildings fill their picture up to its corners, so this is wider than an ellipse: x⁴ + y⁴ ≤ 1.</summary>
    private static bool IsInRoundedBox(Bounds area, Vector3 place)
    {
        var (way, half) = (place - area.Center, area.Extents);
        if (half is not { X: > 0, Y: > 0 }) return false;
        var share = new Vector2(way.X / half.X, way.Y / half.Y);
        return (share * share).LengthSquared() <= 1;
    }

    /// <summary>The column over the unit's feet is as wide as the narrower side of the picture, but at least half as wide as the picture.</summary>
    private static bool IsInColumn(Bounds area, Vector3 place) =>
        Math.Abs(place.X) <= Math.Max(area.Extents.X - Math.Abs(area.Center.X), area.Extents.X / 2) && Math.Abs(place.Y - area.Center.Y) <= area.Extents.Y;
}
