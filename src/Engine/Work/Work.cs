namespace Quellmarch.Engine;

/// <summary>
/// Work over time: routines, tweens (<see cref="Tween"/>) and delayed calls. One counter numbers them all from 1 and
/// never gives a number twice, so an old number cancels nothing.
/// <list type="table">
/// <item>A routine ends when its object is switched off, pooled or destroyed.</item>
/// <item>A tween or a call with an owner ends when the owner is pooled or destroyed; switched off, it goes on.</item>
/// <item>A call without an owner ends by itself only: for what must outlive its maker.</item>
/// </list>
/// All go on while their component is disabled.
/// </summary>
public static class Work
{
    /// <summary>Starts a routine; its first part runs inside this call. 0 when the object is switched off.</summary>
    public static int Start(Component owner, IEnumerator<Wait> steps) => WorkSystem.Instance.Start(owner, steps);

    /// <summary>Calls once after so many seconds, never inside this call, whatever happens to its maker.</summary>
    public static int Call(float seconds, Action action, bool unscaled = false) =>
        Call(null, null, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(null, null, seconds, Callback.Of(action, argument), unscaled);

    /// <summary>Calls once after so many seconds, never inside this call, if the owner still exists and was not pooled.</summary>
    public static int Call(SceneObject owner, float seconds, Action action, bool unscaled = false) =>
        Call(owner, null, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(SceneObject owner, float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(owner, null, seconds, Callback.Of(action, argument), unscaled);

    public static int Call(Component owner, float seconds, Action action, bool unscaled = false) =>
        Call(owner.Object, owner, seconds, Callback.Of(action), unscaled);

    public static int Call<T>(Component owner, float seconds, Action<T> action, T argument, bool unscaled = false) =>
        Call(owner.Object, owner, seconds, Callback.Of(action, argument), unscaled);

    /// <summary>Ends a routine, tween or call without its completion. A number that is not running does no harm.</summary>
    public static void Cancel(int id) => WorkSystem.Instance.Find(id)?.End();

    /// <summary>Ends the tweens and delayed calls of an object. Its routines go on.</summary>
    public static void Cancel(SceneObject owner) => WorkSystem.EndAll<TweenItem>(owner);

    /// <summary>Ends all tweens and delayed calls, if asked to with their completions.</summary>
    public static void CancelAll(bool runCompletions = false) => WorkSystem.Instance.CancelTweens(runCompletions);

    public static bool IsRunning(int id) => WorkSystem.Instance.Find(id) != null;

    /// <summary>Tweens and delayed calls under way.</summary>
    public static int Count => WorkSystem.Instance.TweenCount;

    private static int Call(SceneObject? o, Component? component, float seconds, Callback action, bool unscaled)
    {
        var item = WorkSystem.Instance.Tween(o, component, seconds);
        if (unscaled) item.Unscaled = true;
        item.Completion = action;
        return item.Id;
    }
}
