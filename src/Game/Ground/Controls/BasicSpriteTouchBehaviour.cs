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

    public virtual void SetDelegate(DelegatedTouchBehaviour? receiver) => delegatedTouchBehaviour = receiver;

    Camera? TouchEvaluator.TouchCamera => theCamera;

    public override bool BeginTouch(KelvTouch touch) =>
        delegatedTouchBehaviour != null && theCamera != null && delegatedTouchBehaviour.ShouldEvaluateTouch()
        && EvaluateTouch(theCamera.ScreenToWorld(touch.position)) && delegatedTouchBehaviour.BeginTouch(touch);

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
            if (sprite == null || sprite.Object.Layer == Layers.Hidden) continue; // it may be hidden by the fog
            var area = sprite.LocalBounds;
            area.Size += new Vector3(extraArea, 0);
            if (area.Contains(sprite.Transform.ToLocal(new Vector3(point, 0)) with { Z = 0 })) return true;
        }
        return false;
    }

    /// <summary>
    /// True if one of the pictures is visible at this point, without the extra area. Its corners don't count: they are empty, and what is behind
    /// the picture can be seen there. Neither do weapons and flags that reach farther on one side, if only the body is asked for.
    /// </summary>
    public bool IsDrawnAt(Vector2 point, bool onlyBody = false)
    {
        foreach (var sprite in sprites)
        {
            if (sprite == null || sprite.Object.Layer == Layers.Hidden) continue;
            var area = sprite.LocalBounds;
            var (center, half) = (area.Center, area.Extents);
            if (onlyBody) (center.X, half.X) = (0, Math.Max(half.X - Math.Abs(center.X), half.X / 2));
            var place = sprite.Transform.ToLocal(new Vector3(point, 0)) - center;
            if (half is { X: > 0, Y: > 0 } && new Vector2(place.X / half.X, place.Y / half.Y).LengthSquared() <= 1) return true;
        }
        return false;
    }

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);
}

/// <summary>Finds the camera through which a touch reaches the world.</summary>
internal static class TouchCamera
{
    public static Camera? Find(Camera? camera, string name)
    {
        if (camera != null) return camera;
        var holder = SceneObject.Find(name.Length > 0 ? name : InputManagerConfiguration.defaultCameraName);
        return holder == null ? null : holder.Get<Camera>();
    }
}
