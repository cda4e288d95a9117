namespace Quellmarch.Engine;

// How components announce things. A handler that fails is logged and the others still run.

public sealed class Event : HandlerList<Action>
{
    public void Raise() => CallEach(0, static (handler, _) => handler());
}

public sealed class Event<T> : HandlerList<Action<T>>
{
    public void Raise(T arg) => CallEach(arg, static (handler, arg) => handler(arg));
}

public sealed class Event<T1, T2> : HandlerList<Action<T1, T2>>
{
    public void Raise(T1 arg1, T2 arg2) =>
        CallEach((arg1, arg2), static (handler, args) => handler(args.arg1, args.arg2));
}

public sealed class Event<T1, T2, T3> : HandlerList<Action<T1, T2, T3>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3) =>
        CallEach((arg1, arg2, arg3), static (handler, args) => handler(args.arg1, args.arg2, args.arg3));
}

public sealed class Event<T1, T2, T3, T4> : HandlerList<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3, T4 arg4) =>
        CallEach((arg1, arg2, arg3, arg4), static (handler, args) => handler(args.arg1, args.arg2, args.arg3, args.arg4));
}

public sealed class Event<T1, T2, T3, T4, T5> : HandlerList<Action<T1, T2, T3, T4, T5>>
{
    public void Raise(T1 arg1, T2 arg2, T3 arg3, T4 arg4, T5 arg5) =>
        CallEach((arg1, arg2, arg3, arg4, arg5), static (handler, args) => handler(args.arg1, args.arg2, args.arg3, args.arg4, args.arg5));
}
