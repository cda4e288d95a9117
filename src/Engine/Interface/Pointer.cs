using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>Follows one pointer through hover, press, drag and click.</summary>
internal sealed class Pointer(int id)
{
    private const double DoubleClickSeconds = 0.5; // from press to press, as on most desktops

    private readonly PointerEvent now = new() { Id = id };
    private readonly List<SceneObject> entered = [];
    private readonly List<SceneObject> path = [];

    // The objects that are in the middle of something.
    private IPointerPress? pressed;
    private IPointerClick? clickable;
    private IPointerDrag? draggable;
    private bool isDragging;
    private bool beganOnInterface;
    private double pressedAt = double.NegativeInfinity;
    private Canvas? pressedCanvas; // null if the last press was for the world

    public int Id => id;
    public bool IsDown { get; private set; }
    public bool IsOverInterface => IsDown ? beganOnInterface : now.Hit != null;

    /// <summary>Whether something happens if the player presses this object.</summary>
    public static bool CanPress(SceneObject o) =>
        Exists(Handler<IPointerPress>(o)) || Exists(Handler<IPointerClick>(o)) || Exists(Handler<IPointerDrag>(o));

    /// <summary>The mouse with no button pressed.</summary>
    public void Hover(Vector2 at, float scroll)
    {
        Move(at);
        if (scroll == 0) return;
        now.Scroll = scroll;
        var target = Handler<IPointerScroll>(now.Hit);
        if (Exists(target)) Tell(target, static (t, e) => ((IPointerScroll)t).OnScroll(e));
    }

    public void Touch(in Touch touch)
    {
        Move(touch.Position);
        if (touch.Phase == TouchPhase.Began) Press();
        else if (IsDown) Drag();
        if (touch.Phase != TouchPhase.Ended || !IsDown) return;
        Release(completes: true);
        if (Input.Pointer != touch.Position) LeaveAll(); // a lifted finger hovers over nothing
    }

    /// <summary>The pointer is gone: everything it began ends, without a click.</summary>
    public void Leave()
    {
        if (IsDown) Release(completes: false);
        LeaveAll();
        now.Hit = null;
    }

    public void Forget()
    {
        entered.Clear();
        (pressed, clickable, draggable) = (null, null, null);
        isDragging = IsDown = beganOnInterface = false;
        (pressedAt, pressedCanvas) = (double.NegativeInfinity, null);
        (now.Hit, now.Canvas, now.Position) = (null, null, default);
    }

    private void Move(Vector2 to)
    {
        now.Delta = to - now.Position;
        now.Position = to;
        now.Scroll = 0;
        var hit = CanvasRay.Cast(to, out var canvas);
        now.Hit = hit == null ? null : hit.Object;
        if (canvas != null && !isDragging) now.Canvas = canvas;
        EnterAndLeave();
    }

    private void Press()
    {
        if (IsDown) Release(completes: false);
        IsDown = true;
        var isForWhatWasThere = IsForWhatWasThere();
        beganOnInterface = isForWhatWasThere || Pointers.At(now.Position) != null;
        var target = isForWhatWasThere ? null : now.Hit;
        now.PressPosition = now.Position;
        pressed = Handler<IPointerPress>(target);
        clickable = Handler<IPointerClick>(target);
        draggable = Handler<IPointerDrag>(target);
        if (Exists(pressed)) Tell(pressed, static (t, e) => ((IPointerPress)t).OnPointerDown(e));
    }

    /// <summary>
    /// Some players double-click everything. If the first click has opened a window, the second one isn't for whatever the window has at this place:
    /// nobody has seen that yet. If it has closed one, the second click isn't for whatever was behind it.
    /// </summary>
    private bool IsForWhatWasThere()
    {
        var isDoubleClick = Pointers.Now - pressedAt < DoubleClickSeconds && Vector2.Distance(now.Position, now.PressPosition) < Pointers.DragThreshold;
        var hasClosed = !ReferenceEquals(pressedCanvas, null) && !pressedCanvas.Live;
        if (isDoubleClick && (hasClosed || now.Hit != null && now.Canvas!.AppearedAt >= pressedAt)) return true;
        (pressedAt, pressedCanvas) = (Pointers.Now, now.Hit == null ? null : now.Canvas);
        return false;
    }

    private void Drag()
    {
        if (isDragging && !IsAtWork(draggable)) EndDrag(); // switched off under the pointer: it must still be told of the end
        if (!Exists(draggable)) return;
        if (!isDragging)
        {
            if (Vector2.Distance(now.Position, now.PressPosition) < Pointers.DragThreshold) return;
            isDragging = true;
            clickable = null;
            EndPress();
            Tell(draggable, static (t, e) => ((IPointerDrag)t).OnBeginDrag(e));
        }

        if (now.Delta != Vector2.Zero && Exists(draggable)) Tell(draggable, static (t, e) => ((IPointerDrag)t).OnDrag(e));
    }

    private void Release(bool completes)
    {
        IsDown = false;
        EndPress();
        var clicked = clickable;
        clickable = null;
        if (completes && IsAtWork(clicked) && ReferenceEquals(Handler<IPointerClick>(now.Hit), clicked))
            Tell(clicked!, static (t, e) => ((IPointerClick)t).OnPointerClick(e));
        EndDrag();
    }

    private void EndPress()
    {
        var target = pressed;
        pressed = null;
        if (Exists(target)) Tell(target, static (t, e) => ((IPointerPress)t).OnPointerUp(e));
    }

    private void EndDrag()
    {
        var target = draggable;
        draggable = null;
        if (!isDragging) return;
        isDragging = false;
        if (Exists(target)) Tell(target, static (t, e) => ((IPointerDrag)t).OnEndDrag(e));
    }

    private void EnterAndLeave()
    {
        path.Clear();
        for (var t = now.Hit == null ? null : now.Hit.Transform; !ReferenceEquals(t, null); t = t.Parent) path.Add(t.Object);
        for (var i = entered.Count - 1; i >= 0; i--)
        {
            if (i >= entered.Count || path.Contains(entered[i])) continue;
            var left = entered[i];
            entered.RemoveAt(i);
            TellHover(left, static (t, e) => ((IPointerHover)t).OnPointerExit(e));
        }

        foreach (var o in path)
        {
            if (entered.Contains(o)) continue;
            entered.Add(o);
            TellHover(o, static (t, e) => ((IPointerHover)t).OnPointerEnter(e));
        }
    }

    private void LeaveAll()
    {
        while (entered.Count > 0)
        {
            var left = entered[^1];
            entered.RemoveAt(entered.Count - 1);
            TellHover(left, static (t, e) => ((IPointerHover)t).OnPointerExit(e));
        }
    }

    private void TellHover(SceneObject o, Action<IEngineObject, PointerEvent> call)
    {
        if (o == null) return;
        foreach (var component in o.Components)
            if (component is IPointerHover { Exists: true } target && component.Enabled) Tell(target, call);
    }

    /// <summary>The nearest active component that implements it, on this object or its parents.</summary>
    private static T? Handler<T>(SceneObject? from) where T : class, IEngineObject
    {
        for (var t = from == null ? null : from.Transform; !ReferenceEquals(t, null); t = t.Parent)
            foreach (var component in t.Object.Components)
                if (component.Enabled && component is T handler) return handler;
        return null;
    }

    private static bool IsAtWork(IEngineObject? target) => Exists(target) && target is Component { IsActiveAndEnabled: true };

    private void Tell(IEngineObject target, Action<IEngineObject, PointerEvent> call)
    {
        try { call(target, now); }
        catch (Exception e) { Log.Exception(e, target as EngineObject); }
    }
}
