using System.Threading.Tasks;

namespace Quellmarch.Engine.Storage;

/// <summary>
/// Small values that outlive the program, by key: whole numbers, numbers, texts, flags. Nobody has to save them: a change
/// is on disk within a second. Until the host program opens a folder they live in memory and end with the world.
/// </summary>
public static class StoredSettings
{
    private const float SecondsToWrite = 0.5f, SecondsToRetry = 10;

    // Also held while the process is ended from outside, when the last write runs beside the game.
    private static readonly object Gate = new();

    private static Dictionary<string, object> values = [];
    private static SettingsFile? file;
    private static bool changed, endsWithProcess;
    private static string? complaint;        // of a write beside the game, told in the next frame
    private static float untilWrite;
    private static Task writing = Task.CompletedTask;

    /// <summary>Reads the settings of a folder and keeps them there from now on.</summary>
    public static void Open(string folder)
    {
        if (!endsWithProcess) AppDomain.CurrentDomain.ProcessExit += (_, _) => WriteNow();
        endsWithProcess = true;
        WriteNow();
        lock (Gate)
        {
            file = new SettingsFile(folder);
            values = file.Read();
            if (file.WasDamaged) NoteChange();
        }
    }

    /// <summary>Back to memory, with nothing in it.</summary>
    public static void Close()
    {
        WriteNow();
        lock (Gate)
        {
            file = null;
            values = [];
        }
    }

    public static bool Has(string key) => values.ContainsKey(key);

    public static int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key) is int value ? value : otherwise;

    public static float GetFloat(string key, float otherwise = 0) => values.GetValueOrDefault(key) switch
    {
        float value => value,
        int value => value,
        _ => otherwise,
    };

    public static string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;

    /// <summary>Flags are the whole numbers 1 and 0.</summary>
    public static bool GetFlag(string key, bool otherwise = false) => GetInt(key, otherwise ? 1 : 0) != 0;

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value)
    {
        if (!float.IsFinite(value)) throw new ArgumentException($"{value} can't be stored as \"{key}\"");
        Set(key, value);
    }

    public static void SetText(string key, string value) => Set(key, value);

    public static void SetFlag(string key, bool value) => Set(key, value ? 1 : 0);

    public static void Delete(string key)
    {
        lock (Gate)
            if (values.Remove(key)) NoteChange();
    }

    public static void DeleteAll()
    {
        lock (Gate)
        {
            if (values.Count == 0) return;
            values.Clear();
            NoteChange();
        }
    }

    internal static void AfterFrame(float seconds)
    {
        Complain();
        if (!changed || (untilWrite -= seconds) > 0 || !writing.IsCompleted) return;
        if (Take() is { } content) WriteBesideTheGame(content);
    }

    /// <summary>For the end of the program.</summary>
    internal static void WriteNow()
    {
        writing.Wait();
        if (Take() is { } content) Write(content);
        Complain();
    }

    internal static void EndWorld()
    {
        if (file == null) values.Clear();
    }

    private static void Set(string key, object value)
    {
        lock (Gate)
        {
            if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
            values[key] = value;
            NoteChange();
        }
    }

    private static void NoteChange()
    {
        if (changed) return;
        changed = true;
        untilWrite = SecondsToWrite;
    }

    private static byte[]? Take()
    {
        lock (Gate)
        {
            if (!changed) return null;
            changed = false;
            return file is { CanWrite: true } ? SettingsFile.Format(values) : null;
        }
    }

    // Apart from the frame, which would pay for the closure each time.
    private static void WriteBesideTheGame(byte[] content) => writing = Task.Run(() => Write(content));

    private static void Write(byte[] content)
    {
        try { file!.Write(content); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            lock (Gate) (changed, untilWrite, complaint) = (true, SecondsToRetry, e.Message);
        }
    }

    private static void Complain()
    {
        if (complaint == null) return;
        Log.Error($"Stored settings can't be written now and will be tried again: {complaint}");
        complaint = null;
    }
}
