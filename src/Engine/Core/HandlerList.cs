namespace Quellmarch.Engine;

/// <summary>
/// The common part of all events: handlers in order of subscription, without duplicates. Raising an event walks a snapshot on a
/// stack that all events share, so neither adding a cached handler nor raising allocates.
/// </summary>
public abstract class HandlerList<T> where T : Delegate
{
    private static T?[] stack = new T?[64];
    private static int top;

    private T?[] handlers = [];

    public int Count { get; private set; }

    /// <summary>Adding a handler a second time does nothing.</summary>
    public void Add(T handler)
    {
        if (IndexOf(handler) >= 0) return;
        if (Count == handlers.Length) Array.Resize(ref handlers, Math.Max(2, Count * 2));
        handlers[Count++] = handler;
    }

    public void Remove(T handler)
    {
        var at = IndexOf(handler);
        if (at < 0) return;
        Count--;
        Array.Copy(handlers, at + 1, handlers, at, Count - at);
        handlers[Count] = null;
    }

    public bool Contains(T handler) => IndexOf(handler) >= 0;

    public void Clear()
    {
        Array.Clear(handlers, 0, Count);
        Count = 0;
    }

    private int IndexOf(T handler)
    {
        for (var i = 0; i < Count; i++)
            if (handlers[i]!.Equals(handler)) return i;
        return -1;
    }

    private protected void CallEach<TArgs>(TArgs args, Action<T, TArgs> call)
    {
        var count = Count;
        if (count == 0) return;
        if (top + count > stack.Length) Array.Resize(ref stack, Math.Max(stack.Length * 2, top + count));
        Array.Copy(handlers, 0, stack, top, count);
        var from = top;
        top += count;
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = stack[i]!;
                try { call(handler, args); }
                catch (Exception e) { Log.Exception(e, handler.Target as EngineObject); }
            }
        }
        finally
        {
            Array.Clear(stack, from, count);
            top = from;
        }
    }
}
