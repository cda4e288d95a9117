namespace Quellmarch.Foundation;

/// <summary>
/// Writes to the developers' log. Callers check <see cref="IsLogEnabled"/> first, so that for players the game neither formats nor
/// writes these messages.
/// </summary>
public static class EngineLog
{
    /// <summary>The program switches it on for developers, and the tests for themselves.</summary>
    public static bool IsLogEnabled { get; set; }

    public static void Log(string message, EngineObject? context = null) => Engine.Log.Info(message, context);

    public static void LogError(string message) => Engine.Log.Error(message);
}

/// <summary>The log of one class.</summary>
public interface ILog<T>
{
    bool IsLogEnabled { get; }
    void Log(string message, EngineObject? context = null);
    void LogWarning(string message, EngineObject? context = null);
    void LogError(string message, EngineObject? context = null);
}

/// <summary>Adds the name of its class to the start of each message.</summary>
public class EngineLog<T> : ILog<T>
{
    private const string DefaultFormat = "[{0}] {1}";

    public virtual bool IsLogEnabled => EngineLog.IsLogEnabled;

    public virtual void Log(string message, EngineObject? context = null) => Engine.Log.Info(Format(message), context);

    public virtual void LogWarning(string message, EngineObject? context = null) => Engine.Log.Warning(Format(message), context);

    public virtual void LogError(string message, EngineObject? context = null) => Engine.Log.Error(Format(message), context);

    private static string Format(string message) => string.Format(DefaultFormat, typeof(T).Name, message);
}
