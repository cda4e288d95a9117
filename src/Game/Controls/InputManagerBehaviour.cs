using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>Hands each new touch to the touchable things of the scene, by priority, until one accepts and swallows it.</summary>
[Order(-20)]
public sealed class InputManagerBehaviour : Component
{
    public const string INPUT_MANAGER_ID = "InputManager";
    private const int MAXTOUCHES = 20;
    private const float Jitter = 1; // a held finger that trembles doesn't move

    private readonly List<TouchBehaviour> touchBehaviours = [];
    private readonly List<TouchBehaviour>[] currentTouchTargets = new List<TouchBehaviour>[MAXTOUCHES];
    private readonly Vector2[] reported = new Vector2[MAXTOUCHES];
    private readonly KelvTouch[] touches = new KelvTouch[MAXTOUCHES];
    private bool requiresSort, isPause;

    public InputManagerBehaviour()
    {
        for (var i = 0; i < MAXTOUCHES; i++) (currentTouchTargets[i], touches[i]) = ([], new KelvTouch());
    }

    public static InputManagerBehaviour? GetMainInputManager() => UniqueGameObjects.GetInputManager();

    public void RegisterTouchBehaviour(TouchBehaviour behaviour)
    {
        touchBehaviours.Add(behaviour);
        requiresSort = true;
    }

    public void UnregisterTouchBehaviour(TouchBehaviour behaviour) => touchBehaviours.Remove(behaviour);

    /// <summary>Who accepted the finger's current touch; null for a finger too many.</summary>
    public List<TouchBehaviour>? GetTouchBehavioursForFinger(int fingerId) =>
        (uint)fingerId < MAXTOUCHES ? currentTouchTargets[fingerId] : null;

    protected override void OnFrame()
    {
        if (isPause) return;
        var all = Input.Touches;
        for (var i = 0; i < all.Count && i < MAXTOUCHES; i++)
        {
            touches[i].Set(all[i]);
            if (GetTouchBehavioursForFinger(touches[i].fingerId) is { } targets) Dispatch(touches[i], targets, isFirst: i == 0);
        }
    }

    protected override void OnApplicationPause(bool paused)
    {
        isPause = paused;
        if (!paused) return;
        foreach (var touch in touches)
            if (GetTouchBehavioursForFinger(touch.fingerId) is { Count: > 0 } targets)
            {
                touch.phase = TouchPhase.Ended;
                End(touch, targets);
            }
    }

    private void Dispatch(KelvTouch touch, List<TouchBehaviour> targets, bool isFirst)
    {
        ref var last = ref reported[touch.fingerId];
        switch (touch.phase)
        {
            case TouchPhase.Began:
                last = touch.position;
                Begin(touch, targets, isFirst);
                break;
            case TouchPhase.Moved:
                if (Vector2.Distance(last, touch.position) <= Jitter) break;
                (touch.deltaPosition, last) = (touch.position - last, touch.position);
                for (var i = 0; i < targets.Count; i++)
                    if (targets[i] != null) targets[i].MovedTouch(touch);
                break;
            case TouchPhase.Ended:
                touch.deltaPosition = touch.position - last;
                End(touch, targets);
                break;
        }
    }

    private void Begin(KelvTouch touch, List<TouchBehaviour> targets, bool isFirst)
    {
        targets.Clear();
        if (requiresSort) SortByPriority();
        // Whoever registers meanwhile can be offered the touch too.
        for (var i = 0; i < touchBehaviours.Count; i++)
        {
            var behaviour = touchBehaviours[i];
            if (behaviour == null || !behaviour.IsTouchEnabled || !behaviour.IsActiveAndEnabled) continue;
            if (!isFirst && !behaviour.CanHandleMultitouch() || !behaviour.BeginTouch(touch)) continue;
            targets.Add(behaviour);
            if (behaviour.SwallowTouches()) return;
        }
    }

    private static void End(KelvTouch touch, List<TouchBehaviour> targets)
    {
        for (var i = 0; i < targets.Count; i++)
            if (targets[i] != null) targets[i].EndTouch(touch);
        targets.Clear();
    }

    /// <summary>Those of one priority stay in the order in which they came.</summary>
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
