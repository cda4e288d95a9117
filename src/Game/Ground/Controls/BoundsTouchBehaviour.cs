using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>A touch area in the shape of a box. Another component answers the touch.</summary>
public class BoundsTouchBehaviour : TouchBehaviour, TouchEvaluator
{
    public DelegatedTouchBehaviour? delegatedTouchBehaviour;
    public Camera? theCamera;

    /// <summary>The camera's object, used when no camera is set. If this is empty too, the world camera is used.</summary>
    public string cameraName = "";

    /// <summary>The touch area, in local space.</summary>
    public Bounds bounds;

    private float boundsMultiplier = 1;

    /// <summary>Scales the bounds. The factor always applies to the authored size, even after several calls.</summary>
    public void SetBoundsMultiplier(float multiplier)
    {
        ClearBoundsMultiplier();
        bounds.Extents *= multiplier;
        boundsMultiplier = multiplier;
    }

    public void ClearBoundsMultiplier()
    {
        bounds.Extents /= boundsMultiplier;
        boundsMultiplier = 1;
    }

    Camera? TouchEvaluator.TouchCamera => theCamera;

    public override bool BeginTouch(KelvTouch touch) =>
        delegatedTouchBehaviour != null && theCamera != null && delegatedTouchBehaviour.ShouldEvaluateTouch()
        && EvaluateTouch(theCamera.ScreenToWorld(touch.position)) && delegatedTouchBehaviour.BeginTouch(touch);

    public override void EndTouch(KelvTouch touch)
    {
        if (touch.canceled || delegatedTouchBehaviour == null) return;
        if (EvaluateTouch(theCamera!.ScreenToWorld(touch.position))) delegatedTouchBehaviour.EndTouch(touch);
        else delegatedTouchBehaviour.EndTouchOutsideBounds(touch);
    }

    public override bool SwallowTouches() => delegatedTouchBehaviour != null && delegatedTouchBehaviour.SwallowTouches();

    public virtual bool EvaluateTouch(Vector2 point) => bounds.Contains(Transform.ToLocal(new Vector3(point, 0)) with { Z = 0 });

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);
}
