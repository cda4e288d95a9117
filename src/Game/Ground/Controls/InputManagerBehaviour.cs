using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Controls;

/// <summary>
/// Offers each new touch to the touchable objects of the scene, by priority, until one accepts and swallows it. Without a
/// touchscreen, mouse buttons count as fingers: 0 is the left, 1 the right and 2 the middle button.
/// </summary>
[Order(-20)]
public sealed class InputManagerBehaviour : Component
{
    public const string INPUT_MANAGER_ID = "InputManager";
    private const int MAXTOUCHES = 20;
    private const float Jitter = 1; // a finger that trembles a little doesn't count as moving

    private static readonly Key[] buttons = [Key.Mouse0, Key.Mouse1, Key.Mouse2];

    private readonly List<TouchBehaviour> touchBehaviours = [];
    private readonly List<TouchBehaviour>[] currentTouchTargets = new List<TouchBehaviour>[MAXTOUCHES];
    private readonly Vector2[] reported = new Vector2[MAXTOUCHES];
    private readonly KelvTouch[] touches = new KelvTouch[MAXTOUCHES];
    private readonly ClickDuringGlide[] clicks = [new(), new(), new()]; // one for each button
    private bool requiresSort, isPause, hadFocus;

    public InputManagerBehaviour()
    {
        for (var i = 0; i < MAXTOUCHES; i++) (currentTouchTargets[i], touches[i]) = ([], new KelvTouch { fingerId = i });
    }

    public static InputManagerBehaviour? GetMainInputManager() => UniqueGameObjects.GetInputManager();

    public void RegisterTouchBehaviour(TouchBehaviour behaviour)
    {
        touchBehaviours.Add(behaviour);
        requiresSort = true;
    }

    public void UnregisterTouchBehaviour(TouchBehaviour behaviour) => touchBehaviours.Remove(behaviour);

    /// <summary>The objects that accepted the finger's current touch; null if there are already too many fingers.</summary>
    public List<TouchBehaviour>? GetTouchBehavioursForFinger(int fingerId) =>
        (uint)fingerId < MAXTOUCHES ? currentTouchTargets[fingerId] : null;

    /// <summary>Whether a point of the world, as seen by this camera, is on something touchable.</summary>
    public bool IsOnSomething(Vector2 point, Camera camera) => touchBehaviours.Exists(behaviour =>
        behaviour != null && behaviour.IsTouchEnabled && behaviour.IsActiveAndEnabled
        && behaviour is TouchEvaluator area && area.TouchCamera == camera && area.EvaluateTouch(point));

    protected override void OnFrame()
    {
        if (isPause) return;
        if (hadFocus && !Screen.Focused) CancelAll(); // before the buttons, which the window releases now
        hadFocus = Screen.Focused;
        if (Input.HasFingers) ReadFingers();
        else
            for (var button = 0; button < InputManagerConfiguration.maxMouseFingerCount && button < buttons.Length; button++) ReadButton(button);
    }

    protected override void OnApplicationPause(bool paused)
    {
        isPause = paused;
        if (paused) CancelAll();
    }

    /// <summary>When the game loses the focus: players can't mean anything they don't see.</summary>
    private void CancelAll()
    {
        foreach (var touch in touches) Cancel(touch);
    }

    private void ReadFingers()
    {
        var all = Input.Touches;
        for (var i = 0; i < all.Count; i++)
        {
            if ((uint)all[i].Id >= MAXTOUCHES) continue;
            var touch = touches[all[i].Id];
            touch.Set(all[i]);
            Dispatch(touch, isFirst: i == 0, onInterface: Pointers.IsOverInterface(touch.fingerId));
        }
    }

    private void ReadButton(int button)
    {
        var (key, touch) = (buttons[button], touches[button]);
        var isNew = Input.Pressed(key);
        if (!isNew && !Input.Held(key) && !Input.Released(key)) return;
        var onInterface = isNew && (Pointers.At(Input.Pointer, button) != null || button == 0 && Pointers.IsOverInterface());
        var click = clicks[button];
        if (isNew)
        {
            touch.Set(new Touch(button, Input.Pointer, default, TouchPhase.Began, Taps: 0));
            // A button that moves the view itself is never for what was there before.
            var isForNow = onInterface || CameraScrollBehaviour.IsMine(touch) || IsForHud(touch);
            click.Begin(Input.Pointer, isForNow, canDraw: button == PlatformInputConfiguration.SELECTION_FINGER_ID);
        }
        else if (click.BecomesDrag(Input.Pointer))
        {
            touch.Set(new Touch(button, click.Start, default, TouchPhase.Began, Taps: 0));
            Dispatch(touch, isFirst: true, onInterface: false);
        }
        var phase = isNew ? TouchPhase.Began : Input.Released(key) ? TouchPhase.Ended : TouchPhase.Moved;
        touch.Set(new Touch(button, click.Aim(Input.Pointer), default, phase, Taps: 0));
        // One mouse button can draw a selection box while another gives orders.
        Dispatch(touch, isFirst: true, onInterface);
    }

    /// <summary>Whether a press is meant for something in front of the battlefield, such as a sign at the edge.</summary>
    private bool IsForHud(KelvTouch touch) => UniqueGameObjects.GetGuiCamera() is { } camera && touchBehaviours.Exists(behaviour =>
        behaviour != null && behaviour.IsTouchEnabled && behaviour.IsActiveAndEnabled
        && behaviour is BasicSpriteTouchBehaviour area && area.theCamera == camera && area.IsMeant(touch));

    private void Dispatch(KelvTouch touch, bool isFirst, bool onInterface)
    {
        ref var last = ref reported[touch.fingerId];
        var targets = currentTouchTargets[touch.fingerId];
        switch (touch.phase)
        {
            case TouchPhase.Began:
                Cancel(touch); // a touch whose end was never reported
                (touch.phase, touch.canceled) = (TouchPhase.Began, false);
                last = touch.position;
                if (!onInterface) Begin(touch, targets, isFirst);
                break;
            case TouchPhase.Moved:
                Move(touch, ref last, targets);
                break;
            case TouchPhase.Ended:
                touch.phase = TouchPhase.Moved; // the last bit of a drag, or all of it after a long frame
                Move(touch, ref last, targets);
                touch.phase = TouchPhase.Ended;
                touch.deltaPosition = touch.position - last;
                End(touch, targets);
                break;
        }
    }

    private void Begin(KelvTouch touch, List<TouchBehaviour> targets, bool isFirst)
    {
        if (requiresSort) SortByPriority();
        // Objects that register during this loop can be offered the touch too.
        for (var i = 0; i < touchBehaviours.Count; i++)
        {
            var behaviour = touchBehaviours[i];
            if (behaviour == null || !behaviour.IsTouchEnabled || !behaviour.IsActiveAndEnabled) continue;
            if (!isFirst && !behaviour.CanHandleMultitouch() || !behaviour.BeginTouch(touch)) continue;
            targets.Add(behaviour);
            if (behaviour.SwallowTouches()) return;
        }
    }

    private static void Move(KelvTouch touch, ref Vector2 last, List<TouchBehaviour> targets)
    {
        if (Vector2.Distance(last, touch.position) <= Jitter) return;
        (touch.deltaPosition, last) = (touch.position - last, touch.position);
        for (var i = 0; i < targets.Count; i++)
            if (targets[i] != null) targets[i].MovedTouch(touch);
    }

    private void Cancel(KelvTouch touch)
    {
        var targets = currentTouchTargets[touch.fingerId];
        if (targets.Count == 0) return;
        (touch.phase, touch.canceled) = (TouchPhase.Canceled, true);
        End(touch, targets);
    }

    private static void End(KelvTouch touch, List<TouchBehaviour> targets)
    {
        for (var i = 0; i < targets.Count; i++)
            if (targets[i] != null) targets[i].EndTouch(touch);
        targets.Clear();
    }

    /// <summary>Sorts by priority. Objects with the same priority keep their order of registration.</summary>
    private void SortByPriority()
    {
        for (var i = 1; i < touchBehaviours.Count; i++)
        {
            var behaviour = touchBehaviours[i];
            var to = i;
            for (; to > 0 && touchBehaviours[to - 1].touchPriority < behaviour.touchPriority; to--) touchBehaviours[to] = touchBehaviours[to - 1];
            touchBehaviours[to] = behaviour;
        }
        requiresSort = false;
    }
}
