namespace Quellmarch.Engine;

/// <summary>
/// Work over time: routines, tweens (<see cref="Tween"/>) and delayed calls. One counter numbers them all from 1 and never
/// repeats a number, so an old number cancels nothing.
/// <list type="table">
/// <item>A routine ends when its object is switched off, pooled or destroyed.</item>
/// <item>A tween or a call with an owner ends when the owner is pooled or destroyed. It continues while the owner is switched off.</item>
/// <item>A call without an owner only ends by itself. Use it for anything that must outlive its creator.</item>
/// </list>
/// All of them continue while their component is disabled.
/// </summary>
public static class Work
{
    /// <summary>Starts a routine. Its first part runs inside this call. Returns 0 when the object is switched off.</summary>
    public static int Start(Component owner, IEnumerator<Wait> steps) => WorkSystem.Instance.Start(owner, steps);

    /// <summary>Calls the action once after this many seconds, never inside this call, whatever happens to the code that asked for it.</summary>
    public static int Call(float seconds, Action action, bool unscaled = false) =>
        Call(null, null, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(null, null, seconds, Callback.Of(action, argument), unscaled);

    /// <summary>Calls the action once after this many seconds, never inside this call, if the owner still exists and was not pooled.</summary>
    public static int Call(SceneObject owner, float seconds, Action action, bool unscaled = false) =>
        Call(owner, null, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(SceneObject owner, float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(owner, null, seconds, Callback.Of(action, argument), unscaled);

    public static int Call(Component owner, float seconds, Action action, bool unscaled = false) =>
        Call(owner.Object, owner, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(Component owner, float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(owner.Object, owner, seconds, Callback.Of(action, argument), unscaled);

    /// <summary>Ends a routine, tween or call without its completion. An unknown number does no harm.</summary>
    public static void Cancel(int id) => WorkSystem.Instance.Find(id)?.End();

    /// <summary>Ends an object's tweens and delayed calls. Its routines continue.</summary>
    public static void Cancel(SceneObject owner) => WorkSystem.EndAll<TweenItem>(owner);

    /// <summary>Ends all tweens and delayed calls, and runs their completions if requested.</summary>
    public static void CancelAll(bool runCompletions = false) => WorkSystem.Instance.CancelTweens(runCompletions);

    public static bool IsRunning(int id) => WorkSystem.Instance.Find(id) != null;

    /// <summary>The number of running tweens and delayed calls.</summary>
    public static int Count => WorkSystem.Instance.TweenCount;

    private static int Call(SceneObject? o, Component? component, float seconds, Callback action, bool unscaled)
    {
        var item = WorkSystem.Instance.Tween(o, component, seconds);
        if (unscaled) item.Unscaled = true;
        item.Completion = action;
        return item.Id;
    }
}
