using Quellmarch.Engine.Drawing;
using Quellmarch.Settings;

namespace Quellmarch.Controls;

// Keeps the view inside its bounds.
public sealed partial class CameraScrollBehaviour
{
    private const float ExtraPart = 0.3f; // of the view
    private const float NearlyOne = 0.05f;
    private const float Rounding = 0.01f; // world units

    private Bounds defaultCameraBounds;
    private float lowest = float.NegativeInfinity, highest = float.PositiveInfinity; // what panels must not cover, in world units
    private float coveredBelow, coveredAbove; // parts of the screen's height

    private bool HasBounds => rect.Extents.X > 0 && rect.Extents.Y > 0;

    /// <summary>The smallest zoom at which the view is no larger than the bounds.</summary>
    private float FittingZoom
    {
        get
        {
            if (!HasBounds) return 0;
            var (view, room) = (theCamera!.Extents.Size * theCamera.Zoom, rect.Size.ToVector2());
            return Math.Max(view.X / room.X, view.Y / room.Y);
        }
    }

    public void SetCameraBounds(Bounds bounds, bool updateZoom)
    {
        rect = bounds;
        if (theCamera == null) return;
        if (DebugStaticGeneralConfiguration.UseScrollExtraBounds) rect.Extents += new Vector3(theCamera.Extents.Size * ExtraPart, 0);
        if (updateZoom) UpdateZoom(1);
    }

    /// <summary>
    /// Lets the view go beyond its bounds, but only as far as needed: whatever is between these two heights can then be seen, although panels
    /// cover these parts of the screen's height at the lower and upper edge.
    /// </summary>
    public void MakeRoomForPanels(float lowest, float highest, float coveredBelow, float coveredAbove) =>
        (this.lowest, this.highest, this.coveredBelow, this.coveredAbove) = (lowest, highest, coveredBelow, coveredAbove);

    /// <summary>From now on, nothing covers the view.</summary>
    public void NeedNoRoomForPanels() => MakeRoomForPanels(float.NegativeInfinity, float.PositiveInfinity, 0, 0);

    public void ResetCameraBounds() => SetCameraBounds(defaultCameraBounds, updateZoom: true);

    /// <summary>Whether a view centered on this position stays inside the bounds.</summary>
    public bool CheckPositionWithCameraBounds(Vector2 position)
    {
        var way = Vector2.Abs(BindCameraPositionToBounds(position) - position);
        return way.X <= Rounding && way.Y <= Rounding;
    }

    /// <summary>The nearest position from which the view shows nothing beyond the bounds.</summary>
    public Vector2 BindCameraPositionToBounds(Vector2 position) => theCamera == null ? position : Bind(position, theCamera.Extents.Size);

    /// <summary>The nearest valid position at a different zoom.</summary>
    public Vector2 BindCameraPositionToBounds(Vector2 position, float zoomFactor) =>
        theCamera == null ? position : Bind(position, theCamera.Extents.Size * theCamera.Zoom / Math.Max(ClampZoom(zoomFactor), FittingZoom));

    public Vector2 BindCameraPositionToBounds(Vector2 position, out bool changedPosition)
    {
        var bound = BindCameraPositionToBounds(position);
        changedPosition = Vector2.DistanceSquared(bound, position) >= 1e-10f;
        return bound;
    }

    /// <summary>Multiplies the current zoom.</summary>
    public void UpdateZoom(float zoom)
    {
        if (theCamera != null) UpdateZoomFactor(theCamera.Zoom * zoom);
    }

    /// <summary>
    /// Sets the zoom, unless the view would then be larger than the bounds. With checkPixelPerfect, a value close to 1 becomes 1.
    /// With bindToBounds, the view moves back inside the bounds immediately.
    /// </summary>
    public void UpdateZoomFactor(float newFactor, bool checkPixelPerfect = true, bool bindToBounds = true)
    {
        if (theCamera == null) return;
        if (checkPixelPerfect && MathF.Abs(newFactor - 1) < NearlyOne) newFactor = 1;
        if (!TryZoom(newFactor)) theCamera.Zoom = Math.Max(theCamera.Zoom, FittingZoom);
        if (bindToBounds) MoveTo(Bind(LastCameraPosition, theCamera.Extents.Size).RoundCoordinates());
    }

    private bool TryZoom(float factor)
    {
        factor = ClampZoom(factor);
        if (factor < FittingZoom) return false;
        theCamera!.Zoom = factor;
        return true;
    }

    private float ClampZoom(float factor) => Math.Max(Math.Min(factor, maxZoomFactor), minZoomFactor);

    /// <summary>After a resize, the window may show more than the ground, so the zoom is corrected.</summary>
    private void FitAfterResize()
    {
        var now = (Screen.Width, Screen.Height, theCamera!.Size);
        if (fittedTo == now) return;
        fittedTo = now;
        theCamera.Zoom = Math.Max(theCamera.Zoom, FittingZoom);
        MoveTo(LastCameraPosition);
    }

    // A view larger than the bounds is aligned with their upper right corner.
    private Vector2 Bind(Vector2 position, Vector2 view)
    {
        if (!HasBounds) return position;
        var (low, high) = (rect.Min.ToVector2(), rect.Max.ToVector2());
        // What is outside the bounds isn't meant to be seen anyway.
        if (lowest > low.Y) low.Y = Math.Min(low.Y, lowest - coveredBelow * view.Y);
        if (highest < high.Y) high.Y = Math.Max(high.Y, highest + coveredAbove * view.Y);
        return Vector2.Min(Vector2.Max(position, low + view / 2), high - view / 2);
    }
}
