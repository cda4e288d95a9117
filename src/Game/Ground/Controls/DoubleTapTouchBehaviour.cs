using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>Distinguishes between a tap, a double tap and a drag.</summary>
public abstract class DoubleTapTouchBehaviour : TouchBehaviour
{
    /// <summary>The longest distance a touch can move and still be a tap.</summary>
    public float worldTouchDistance = 50;

    protected bool waitingForSecondTouch, wasSecondTouch;
    protected Camera? worldCamera;

    private readonly Accumulator secondTouchCooldown = new() { total = PlatformInputConfiguration.DOUBLE_TAP_COOLDOWN };
    private Vector2 lastPosition; // on the screen, where the last accepted touch began

    public override bool BeginTouch(KelvTouch touch)
    {
        if (!waitingForSecondTouch)
        {
            (waitingForSecondTouch, wasSecondTouch, lastPosition) = (true, false, touch.position);
            secondTouchCooldown.Deplete();
            return true;
        }
        if (IsScrolling(lastPosition, touch.position))
        {
            waitingForSecondTouch = wasSecondTouch = false;
            return false;
        }
        (wasSecondTouch, lastPosition) = (true, touch.position);
        secondTouchCooldown.Deplete(); // it only had to begin in time; now it can last as long as the first one
        return true;
    }

    public override void MovedTouch(KelvTouch touch)
    {
        if (IsScrolling(lastPosition, touch.position)) waitingForSecondTouch = false;
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (touch.IsBrokenOff) waitingForSecondTouch = wasSecondTouch = false;
        else if (waitingForSecondTouch && wasSecondTouch)
        {
            OnDoubleTap(touch);
            waitingForSecondTouch = wasSecondTouch = false;
        }
        else if (waitingForSecondTouch && !IsScrolling(lastPosition, touch.position)) OnSingleTapNoScrolling(touch);
        else OnDefaultTouchLogic(touch);
    }

    public override bool SwallowTouches() => wasSecondTouch;

    /// <summary>Whether two points of the screen are too far apart for a tap.</summary>
    public bool IsScrolling(Vector2 from, Vector2 to) => worldCamera != null
        && Vector2.DistanceSquared(worldCamera.ScreenToWorld(from), worldCamera.ScreenToWorld(to)) >= worldTouchDistance * worldTouchDistance;

    /// <summary>Handles a drag or a long press.</summary>
    protected abstract void OnDefaultTouchLogic(KelvTouch touch);

    protected abstract void OnSingleTapNoScrolling(KelvTouch touch);

    protected abstract void OnDoubleTap(KelvTouch touch);

    protected override void OnCreate() => worldCamera = UniqueGameObjects.GetWorldCamera();

    protected override void OnStart()
    {
        waitingForSecondTouch = false;
        secondTouchCooldown.Deplete();
    }

    protected override void OnLateFrame()
    {
        if (!waitingForSecondTouch) return;
        secondTouchCooldown.Increase(Time.UnscaledDelta); // players don't tap faster when the battle runs faster
        if (secondTouchCooldown.IsFull()) waitingForSecondTouch = wasSecondTouch = false;
    }
}
