using System.Runtime.ExceptionServices;

namespace Quellmarch.Engine;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception, string Where);

/// <summary>Messages for developers, from the engine and the game.</summary>
public static class Log
{
    private static readonly HashSet<string> printed = []; // exceptions that were printed
    private static bool telling;

    /// <summary>Every entry, for on-screen consoles and for tests.</summary>
    public static Event<LogEntry> Written { get; } = new();

    /// <summary>Makes an exception in a callback end the whole run instead of only that callback. For tests.</summary>
    public static bool ErrorsAreFatal { get; set; }

    /// <summary>
    /// Entries below this level are not printed to the console, so that players who
    /// start the game from one only see real problems.
    /// </summary>
    public static LogLevel ConsoleLevel { get; set; } = LogLevel.Warning;

    public static void Info(string message, EngineObject? where = null) => Write(new(LogLevel.Info, message, null, PathOf(where)));

    public static void Warning(string message, EngineObject? where = null) => Write(new(LogLevel.Warning, message, null, PathOf(where)));

    public static void Error(string message, EngineObject? where = null) => Write(new(LogLevel.Error, message, null, PathOf(where)));

    public static void Exception(Exception exception, EngineObject? where = null)
    {
        Write(new(LogLevel.Error, exception.Message, exception, PathOf(where)));
        if (ErrorsAreFatal) ExceptionDispatchInfo.Throw(exception);
    }

    private static void Write(LogEntry entry)
    {
        if (entry.Level >= ConsoleLevel) Print(entry);
        // A failing handler is logged too, but must not receive its own entry.
        if (telling) return;
        telling = true;
        try { Written.Raise(entry); }
        finally { telling = false; }
    }

    private static void Print(LogEntry entry)
    {
        var text = entry.Where.Length > 0 ? $"{entry.Where}: {entry.Message}" : entry.Message;
        if (entry.Exception != null)
        {
            // An error that repeats in every frame would bury everything else.
            if (!printed.Add(text)) return;
            text += Environment.NewLine + entry.Exception;
        }
        (entry.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
    }

    private static string PathOf(EngineObject? where) => where switch
    {
        Component c => $"{(ReferenceEquals(c.Object, null) ? "?" : c.Object.Path)} ({c.GetType().Name})",
        SceneObject o => o.Path,
        Transform t => t.Object.Path,
        _ => "",
    };
}
