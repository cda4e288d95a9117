using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Controls;

/// <summary>
/// The player's camera over the battlefield, on the object "ScrollManager". Fingers, keys, screen edges and the mouse wheel move it
/// here, and so do scripts. It shows nothing beyond its bounds, except where the HUD's panels would otherwise cover something.
/// </summary>
[Order(-5)] // after this frame's touches and keys, but before everything that needs the view's position
public sealed partial class CameraScrollBehaviour : TouchBehaviour
{
    public Camera? theCamera;

    /// <summary>The name of the camera's object, used if no camera is set. If this is empty too, the world's camera is used.</summary>
    public string cameraName = "";

    /// <summary>The object with the <see cref="WorldBoundsProvider"/>. The default is the object "World".</summary>
    public SceneObject? worldBoundsProvider;

    /// <summary>The view stays inside this area. A size of 0 means that there are no limits.</summary>
    public Bounds rect;

    // A touch that has moved the view this far (in world units) is no longer a tap: one long move or several short ones.
    public float minForcedCameraMovement = 24;
    public float minCameraMovement = 8;
    public int minMoveTicks = 3;

    /// <summary>How far a finger moves the view. With 1, the ground stays under the finger.</summary>
    public float movementMultiplier = 1;

    public float minZoomFactor = 0.7f;
    public float maxZoomFactor = 1.3f;

    /// <summary>World units per second.</summary>
    public float movementVelocityMaxSpeed = 1000;

    private const float LeastSpeed = 4; // world units per second; any slower and the view seems to be at rest

    private readonly ViewMotion motion = new();
    private readonly ViewGrip grip = new();
    private Vector2 keys, edges, handWay, dragged;
    private bool ignoresEdge; // the pointer was already there when the view was sent somewhere
    private (float Width, float Height, float Size) fittedTo;
    private bool cancelTouches, panCanceled;
    private int moveTicks;
    private float pinchedSpread, pinchedZoom;

    /// <summary>Whether the view moved in this frame, either pushed or gliding.</summary>
    public bool IsCameraMoving { get; private set; }

    /// <summary>Whether this finger moves the view.</summary>
    public static bool IsMine(KelvTouch touch) => !PlatformInputConfiguration.IS_STANDALONE_VERSION
        || touch.fingerId == PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID;

    public Transform GetCameraTransform() => theCamera!.Transform;

    /// <summary>
    /// Pushes the view in this frame. With accelerate, it reaches full speed after a moment: for the pointer at an edge of the window, not for
    /// keys.
    /// </summary>
    public void ApplyStandaloneMovementInput(Vector2 movement, bool accelerate)
    {
        if (accelerate) edges = movement;
        else keys = movement;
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
        theCamera = TouchCamera.Find(theCamera, cameraName);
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
        aimLeft -= Time.UnscaledDelta;
        if (theCamera == null) return;
        FitAfterResize();
        // The view keeps its speed when the battle runs faster, and stops when it is paused.
        if (Time.Scale > 0) Follow(Time.UnscaledDelta);
        (keys, edges, handWay) = (default, default, default);
    }

    /// <summary>Lets the view follow the player's input for one frame.</summary>
    private void Follow(float seconds)
    {
        motion.MaxSpeed = movementVelocityMaxSpeed;
        var (before, zoom) = (LastCameraPosition, theCamera!.Zoom);
        if (edges == Vector2.Zero) ignoresEdge = false;
        else if (ignoresEdge) edges = default;
        if (IsBlocked) keys = edges = default;
        else
        {
            var notches = Input.Wheel != 0 && Pointers.At(Input.Pointer) == null ? Input.Wheel : 0;
            var wanted = motion.Zoom(zoom, notches, seconds, Math.Max(minZoomFactor, FittingZoom), Math.Max(maxZoomFactor, FittingZoom));
            if (wanted != zoom) theCamera.Zoom = wanted;
        }

        var way = Vector2.Zero;
        if (grip.Count > 0) motion.Drag(handWay, seconds);
        else way = motion.Move(keys, edges, seconds);
        if (keys != Vector2.Zero || edges != Vector2.Zero || handWay != Vector2.Zero)
        {
            aimLeft = 0;
            CancelCurrentTweenMovement();
        }
        if (way != Vector2.Zero || theCamera.Zoom != zoom) MoveTo(before + way);
        IsCameraMoving = way != Vector2.Zero && Vector2.Distance(before, LastCameraPosition) > LeastSpeed * seconds;
    }

    private void Pan(KelvTouch touch, Vector2 way)
    {
        way *= -movementMultiplier * theCamera!.Extents.Size / theCamera.TargetResolution;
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
