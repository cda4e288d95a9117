namespace Quellmarch.Controls;

// The methods for scripts. They move the view in real time, even while the battle is paused.
public sealed partial class CameraScrollBehaviour
{
    private int tweenId = -1;
    private Vector2 destination; // while a script moves the view
    private bool blocked;
    private float blockedSeconds;

    /// <summary>Whether the player's control of the view is blocked. A gliding view then comes to rest, but scripts can still move it.</summary>
    public bool IsBlocked => blocked || blockedSeconds > 0;

    /// <summary>Whether a script is moving the view. The player's own movement ends that.</summary>
    public bool IsTweening => tweenId >= 0;

    /// <summary>Where the view will be when it has come to rest.</summary>
    public Vector2 Destination => IsTweening ? destination : LastCameraPosition;

    /// <summary>Blocks the player's control until <see cref="UnblockCamera"/>.</summary>
    public void BlockCamera() => blocked = true;

    /// <summary>Blocks the player's control for some seconds of game time. A block without a time limit still holds after that.</summary>
    public void BlockCamera(float duration) => blockedSeconds = Math.Max(duration, 0);

    public void UnblockCamera() => (blocked, blockedSeconds) = (false, 0);

    public void ChangeCameraPosition(Vector2 position, bool round = true)
    {
        position = BindCameraPositionToBounds(position);
        MoveTo(round ? position.RoundCoordinates() : position);
    }

    /// <summary>Moves the view to a place, either immediately or within some seconds. With block, the player can't move it in the meantime.</summary>
    public void CenterOn(Vector2 position, float duration, bool block)
    {
        if (block) BlockCamera(duration);
        if (duration > 0) TweenCameraPosition(position, round: true, duration, Easing.QuadOut);
        else ChangeCameraPosition(position);
    }

    public void TweenCameraPosition(Vector2 position, bool round, float duration, Easing ease)
    {
        if (theCamera == null) return;
        var target = BindCameraPositionToBounds(position);
        if (round) target = target.RoundCoordinates();
        BeginTween(target);
        var (from, zoom) = (LastCameraPosition, theCamera.Zoom);
        tweenId = Tween.Value(theCamera.Object, 0, 1, duration, part =>
        {
            // If the player has turned the wheel meanwhile, the view shows more, and has to end farther from the edge.
            var end = theCamera.Zoom == zoom ? target : BindCameraPositionToBounds(target);
            Show(Vector2.Lerp(from, end, part));
        }).Ease(ease).Unscaled().OnComplete(CancelCurrentTweenMovement);
    }

    public float GetCameraMovementDuration(Vector2 position, float speed, float minDuration, float maxDuration) =>
        Math.Min(Math.Max(Vector2.Distance(LastCameraPosition, position) / speed, minDuration), maxDuration);

    public void TweenCameraPositionBySpeed(Vector2 position, bool round, float speed, float minDuration, float maxDuration, Easing ease) =>
        TweenCameraPosition(position, round, GetCameraMovementDuration(position, speed, minDuration, maxDuration), ease);

    public void TweenCameraPositionAndZoom(Vector2 position, float zoomFactor, float duration, Easing ease = Easing.QuadOut)
    {
        if (theCamera == null) return;
        var (fromPlace, fromZoom) = (LastCameraPosition, theCamera.Zoom);
        var target = BindCameraPositionToBounds(position, zoomFactor).RoundCoordinates();
        BeginTween(target);
        tweenId = Tween.Value(theCamera.Object, 0, 1, duration, part =>
        {
            UpdateZoomFactor(float.Lerp(fromZoom, zoomFactor, part), checkPixelPerfect: false, bindToBounds: false);
            Show(Vector2.Lerp(fromPlace, target, part));
        }).Ease(ease).Unscaled().OnComplete(CancelCurrentTweenMovement);
    }

    public void CancelCurrentTweenMovement()
    {
        if (tweenId >= 0) Work.Cancel(tweenId);
        tweenId = -1;
    }

    public void SetZoomFactor(float zoomFactor) => UpdateZoomFactor(zoomFactor);

    /// <summary>Changes the zoom after a delay. The block begins at once and lasts for the duration only.</summary>
    public void SetZoomFactor(float zoomFactor, float duration, bool block, Easing ease, float delay)
    {
        if (theCamera == null) return;
        if (block) BlockCamera(duration);
        if (duration <= 0) UpdateZoomFactor(zoomFactor);
        else Tween.Value(theCamera.Object, theCamera.Zoom, zoomFactor, duration, ZoomTo).Delay(delay).Ease(ease).Unscaled();
    }

    /// <summary>Whether the view shows this position; its edges count as inside.</summary>
    public bool IsInsideCamera(Vector3 worldPosition)
    {
        if (theCamera == null) return false;
        var way = Vector2.Abs(worldPosition.ToVector2() - theCamera.View.Center) * 2;
        return way.X <= theCamera.Extents.Width && way.Y <= theCamera.Extents.Height;
    }

    private void BeginTween(Vector2 target)
    {
        destination = target;
        aimLeft = 0;
        ignoresEdge = true;
        CancelCurrentTweenMovement();
        motion.Stop();
    }

    private void ZoomTo(float zoom) => UpdateZoomFactor(zoom, checkPixelPerfect: false);
}
