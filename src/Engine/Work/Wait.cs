namespace Quellmarch.Engine;

internal enum WaitKind { Frame, FrameEnd, Physics, Seconds, RealSeconds, Until, While, Load, Routine }

/// <summary>Something that takes more than one frame and can be waited for.</summary>
public interface ILoading
{
    bool IsDone { get; }

    /// <summary>0 to 1.</summary>
    float Progress { get; }
}

/// <summary>A routine yields this to say when it continues. It never continues in the same stage of the same frame.</summary>
public readonly struct Wait
{
    internal readonly WaitKind Kind;
    internal readonly float Amount;
    internal readonly int RoutineId;
    internal readonly object? Subject;

    private Wait(WaitKind kind, float amount = 0, object? subject = null, int routine = 0) =>
        (Kind, Amount, Subject, RoutineId) = (kind, amount, subject, routine);

    /// <summary>Until routines run in the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until everything else in this frame is done.</summary>
    public static Wait EndOfFrame => new(WaitKind.FrameEnd);

    /// <summary>Until the next physics step has run. Doesn't end while the game is paused.</summary>
    public static Wait Physics => new(WaitKind.Physics);

    /// <summary>Game seconds, which stop while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Checked once in every frame, starting with the next.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, subject: condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.While, subject: condition);

    public static Wait For(ILoading load) => new(WaitKind.Load, subject: load);

    /// <summary>Until another routine has ended, for whatever reason.</summary>
    public static Wait For(int routine) => new(WaitKind.Routine, routine: routine);
}
