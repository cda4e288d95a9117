using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>
/// The player's camera over the battlefield, on the object "ScrollManager". Hands, keys, edges of the window and the wheel move it here;
/// scripts move it too. It never shows what lies beyond its bounds.
/// </summary>
[Order(-5)] // after the touches and keys of the frame, before all that looks where the view is
public sealed partial class CameraScrollBehaviour : TouchBehaviour
{
    /// <summary>The world's, when none is set.</summary>
    public Camera? theCamera;

    /// <summary>Carries the <see cref="WorldBoundsProvider"/>; without one the object "World" does.</summary>
    public SceneObject? worldBoundsProvider;

    /// <summary>The view stays inside. Without a size it has no borders.</summary>
    public Bounds rect;

    // A hand that has moved the view so far, in world units, no longer taps: at once, or after so many moves.
    public float minForcedCameraMovement = 24;
    public float minCameraMovement = 8;
    public int minMoveTicks = 3;

    public float minZoomFactor = 0.7f;
    public float maxZoomFactor = 1.3f;

    /// <summary>World units a second.</summary>
    public float movementVelocityMaxSpeed = 1000;

    private const float LeastSpeed = 4; // world units a second: below it the view seems to rest

    private readonly ViewMotion motion = new();
    private readonly ViewGrip grip = new();
    private Vector2 keys, edges, handWay, dragged;
    private (float Width, float Height, float Size) fittedTo;
    private bool cancelTouches, panCanceled;
    private int moveTicks;
    private float pinchedSpread, pinchedZoom;

    /// <summary>The view moved in this frame, pushed or gliding.</summary>
    public bool IsCameraMoving { get; private set; }

    public Transform GetCameraTransform() => theCamera!.Transform;

    /// <summary>
    /// Pushes the view in this frame. It moves against the vector, as the ground moves under it. Keys push at once,
    /// edges of the window (accelerate) within a moment; both at the full speed.
    /// </summary>
    public void ApplyStandaloneMovementInput(Vector2 movement, bool accelerate)
    {
        if (accelerate) edges = -movement;
        else keys = -movement;
    }

    public override bool BeginTouch(KelvTouch touch)
    {
        if (!IsMine(touch)) return false;
        (cancelTouches, moveTicks, dragged) = (false, 0, default);
        grip.Take(touch.fingerId, touch.position);
        panCanceled = grip.Count > 1;
        BeginPinch();
        return true;
    }

    public override void MovedTouch(KelvTouch touch)
    {
        if (!IsMine(touch)) return;
        moveTicks++;
        var way = grip.Move(touch.fingerId, touch.position);
        if (IsBlocked || theCamera == null) return;
        if (grip.Count == 1 && !panCanceled) Pan(touch, way);
        else if (grip.Count == 2) Pinch(touch);
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (!IsMine(touch)) return;
        if (cancelTouches) touch.canceled = true;
        grip.Release(touch.fingerId);
        BeginPinch();
        if (grip.Count > 0) return;
        if (touch.phase == TouchPhase.Ended && !panCanceled) motion.LetGo();
        if (theCamera != null && panCanceled) UpdateZoomFactor(theCamera.Zoom);
    }

    public override bool SwallowTouches() => false;

    public override bool CanHandleMultitouch() => true;

    protected override void OnCreate()
    {
        if (theCamera == null) theCamera = UniqueGameObjects.GetWorldCamera();
        shakeOffsetObject = new SceneObject("CameraShakeOffset");
        var provider = GetInChildren<ICameraSettingsProvider>();
        if (Exists(provider)) (minZoomFactor, maxZoomFactor) = (provider.Provide().minZoomFactor, provider.Provide().maxZoomFactor);
    }

    protected override void OnStart()
    {
        defaultCameraBounds = rect;
        var carrier = worldBoundsProvider != null ? worldBoundsProvider : SceneObject.Find(UniqueGameObjects.WORLD_TAG);
        var provider = carrier == null ? null : carrier.GetInChildren<WorldBoundsProvider>();
        if (Exists(provider) && rect.Extents == Vector3.Zero) defaultCameraBounds = provider.GetWorldBounds();
        SetCameraBounds(defaultCameraBounds, updateZoom: true);
    }

    protected override void OnFrame()
    {
        blockedSeconds = Math.Max(blockedSeconds - Time.Delta, 0);
        if (theCamera == null) return;
        FitAfterResize();
        // The view keeps its pace when the battle runs faster, and stands still with it.
        if (Time.Scale > 0) Follow(Time.UnscaledDelta);
        (keys, edges, handWay) = (default, default, default);
    }

    /// <summary>Lets the view follow the player's hands for a frame.</summary>
    private void Follow(float seconds)
    {
        motion.MaxSpeed = movementVelocityMaxSpeed;
        var (before, zoom) = (LastCameraPosition, theCamera!.Zoom);
        if (IsBlocked) keys = edges = default;
        else
        {
            var notches = Input.Wheel != 0 && Pointers.At(Input.Pointer) == null ? Input.Wheel : 0;
            var wanted = motion.Zoom(zoom, notches, seconds, Math.Max(minZoomFactor, FittingZoom), maxZoomFactor);
            if (wanted != zoom) theCamera.Zoom = wanted;
        }

        var way = Vector2.Zero;
        if (grip.Count > 0) motion.Drag(handWay, seconds);
        else way = motion.Move(keys, edges, seconds);
        if (keys != Vector2.Zero || edges != Vector2.Zero || handWay != Vector2.Zero) CancelCurrentTweenMovement();
        if (way != Vector2.Zero || theCamera.Zoom != zoom) MoveTo(before + way);
        IsCameraMoving = way != Vector2.Zero && Vector2.Distance(before, LastCameraPosition) > LeastSpeed * seconds;
    }

    private static bool IsMine(KelvTouch touch) => !PlatformInputConfiguration.IS_STANDALONE_VERSION
        || touch.fingerId == PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID;

    private void Pan(KelvTouch touch, Vector2 way)
    {
        way *= -theCamera!.Extents.Size / theCamera.TargetResolution;
        dragged += way;
        var distance = dragged.Length();
        if (distance > minForcedCameraMovement || distance > minCameraMovement && moveTicks > minMoveTicks) cancelTouches = true;
        if (cancelTouches) touch.canceled = true;

        var before = LastCameraPosition;
        MoveTo(before + way);
        handWay += LastCameraPosition - before;
    }

    private void BeginPinch()
    {
        if (grip.Count == 2 && theCamera != null) (pinchedSpread, pinchedZoom) = (grip.Spread, theCamera.Zoom);
    }

    private void Pinch(KelvTouch touch)
    {
        if (!TryZoom(pinchedZoom * grip.Spread / pinchedSpread)) return;
        cancelTouches = touch.canceled = true;
        MoveTo(LastCameraPosition);
    }
}
