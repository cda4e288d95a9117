namespace Quellmarch.Engine;

// How components announce things. A handler that fails is logged and the others still run.

public sealed class Event : HandlerList<Action>
{
    public void Raise()
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}

public sealed class Event<T> : HandlerList<Action<T>>
{
    public void Raise(T arg)
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(arg); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}

public sealed class Event<T1, T2> : HandlerList<Action<T1, T2>>
{
    public void Raise(T1 arg1, T2 arg2)
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(arg1, arg2); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}

public sealed class Event<T1, T2, T3> : HandlerList<Action<T1, T2, T3>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3)
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(arg1, arg2, arg3); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}

public sealed class Event<T1, T2, T3, T4> : HandlerList<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3, T4 arg4)
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(arg1, arg2, arg3, arg4); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}

public sealed class Event<T1, T2, T3, T4, T5> : HandlerList<Action<T1, T2, T3, T4, T5>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3, T4 arg4, T5 arg5)
    {
        var count = Count;
        if (count == 0) return;
        var from = BeginRaise();
        try
        {
            for (var i = from; i < from + count; i++)
            {
                var handler = Taken(i);
                try { handler(arg1, arg2, arg3, arg4, arg5); }
                catch (Exception e) { Failed(e, handler); }
            }
        }
        finally { EndRaise(from, count); }
    }
}
