using System.Threading.Tasks;

namespace Quellmarch.Engine.Storage;

/// <summary>
/// Small values that are kept after the program ends, by key: whole numbers, numbers, texts, flags. They are saved automatically:
/// a change is on disk within a second, or at the end of its frame after <see cref="WriteThisFrame"/>. Until the host program
/// opens a folder, they are only in memory and end with the world.
/// </summary>
public static class StoredSettings
{
    private const float SecondsToWrite = 0.5f, SecondsToRetry = 5;

    // Also locked when the process is ended from outside and the last write runs parallel to the game.
    private static readonly object gate = new();
    private static readonly Queue<StorageNews> waitingNews = [];

    private static Dictionary<string, object> values = [];
    private static StoredSettingsFile? file;
    private static bool changed, failing, endsWithProcess, ending;
    private static string? complaint; // from a background write, logged in the next frame
    private static float untilWrite;
    private static Task writing = Task.CompletedTask;

    /// <summary>Nothing waits to be written.</summary>
    public static bool IsSafe => writing.IsCompleted && (!changed || file == null);

    /// <summary>The folder was away at the start, and has come back with older settings. They stay, and those of this run can't be written.</summary>
    public static bool HasOlder => file is { IsTaken: true };

    /// <summary>Reads a folder's settings and stores them there from now on. Keys begin with the owner's name.</summary>
    public static void Open(string folder, string owner = "") => Open(folder, owner, null);

    internal static void Open(string folder, string owner, FolderLock? folderLock)
    {
        if (!endsWithProcess) AppDomain.CurrentDomain.ProcessExit += (_, _) => WriteLast();
        endsWithProcess = true;
        WriteNow();
        lock (gate)
        {
            file = new StoredSettingsFile(folder, owner, folderLock);
            values = file.Read();
            changed = file.NeedsWriting || folderLock is { IsHeld: false }; // if the folder can't be written to, the player learns it now
            failing = false;
        }
        if (file.News is { } news) Tell(news);
        WriteNow();
    }

    /// <summary>Returns to memory only, with no settings.</summary>
    public static void Close()
    {
        WriteNow();
        lock (gate)
        {
            file = null;
            values = [];
            changed = failing = false;
            waitingNews.Clear();
        }
    }

    /// <summary>Reads a folder's settings, and never writes there.</summary>
    internal static void Peek(string folder, string owner)
    {
        Close();
        lock (gate) values = new StoredSettingsFile(folder, owner, null).Read();
    }

    /// <summary>Keeps changes in memory from now on. Calling the returned action undoes them and restores the earlier values.</summary>
    public static Action KeepApart()
    {
        WriteNow();
        lock (gate)
        {
            var before = (file, values, changed);
            (file, values, changed) = (null, new Dictionary<string, object>(values), false);
            return () =>
            {
                lock (gate) (file, values, changed) = before;
            };
        }
    }

    /// <summary>Writes this frame's changes together as soon as it ends. For things that nobody may lose.</summary>
    public static void WriteThisFrame()
    {
        lock (gate) untilWrite = 0;
    }

    /// <summary>Waits until everything is on disk. False if that isn't possible.</summary>
    public static bool WriteNow()
    {
        writing.Wait();
        if (Take() is { } content) Write(content);
        Complain();
        return !changed || file == null;
    }

    /// <summary>Returns the events since the last call, oldest first. For the code that tells the player.</summary>
    public static bool TryTakeNews(out StorageNews news)
    {
        lock (gate) return waitingNews.TryDequeue(out news);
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

    /// <summary>Flags are stored as the whole numbers 1 and 0.</summary>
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
        lock (gate)
            if (values.Remove(key)) NoteChange();
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            if (values.Count == 0) return;
            values.Clear();
            NoteChange();
        }
    }

    internal static void Tell(StorageNews news)
    {
        lock (gate) waitingNews.Enqueue(news);
    }

    internal static void AfterFrame(float seconds)
    {
        Complain();
        if (!changed || (untilWrite -= seconds) > 0 || !writing.IsCompleted) return;
        lock (gate)
            if (!ending && Take() is { } content) WriteBesideTheGame(content); // in one step, so that the last write knows of this one
    }

    internal static void EndWorld()
    {
        if (file == null) values.Clear();
    }

    // The game may still be running in parallel, and two writers would damage each other's file.
    private static void WriteLast()
    {
        lock (gate) ending = true;
        WriteNow();
    }

    private static void Set(string key, object value)
    {
        lock (gate)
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

    // Values never change, so the game only has to wait for a copy of the list.
    private static Dictionary<string, object>? Take()
    {
        lock (gate)
        {
            if (!changed) return null;
            changed = false;
            return file is { CanWrite: true } ? new Dictionary<string, object>(values) : null;
        }
    }

    // A separate method, because otherwise every frame would pay for the closure.
    private static void WriteBesideTheGame(Dictionary<string, object> content) => writing = Task.Run(() => Write(content));

    private static void Write(Dictionary<string, object> content)
    {
        try
        {
            file!.Write(SettingsText.Format(content));
            if (failing) Tell(StorageNews.SafeAgain);
            failing = false;
        }
        catch (Exception e) // of any kind: an unwritten change must never be taken for a written one
        {
            lock (gate) (changed, untilWrite) = (true, SecondsToRetry);
            if (failing) return;
            (failing, complaint) = (true, e.Message);
            Tell(IsFull(e) ? StorageNews.DiskFull : StorageNews.CannotWrite);
        }
    }

    // Windows (two codes), every other system, and a user's exhausted quota on Linux and macOS.
    private static bool IsFull(Exception e) => e.HResult is unchecked((int)0x80070070) or unchecked((int)0x80070027) or 28 or 122 or 69;

    private static void Complain()
    {
        if (complaint == null) return;
        Log.Error($"Stored settings can't be written now and will be tried again: {complaint}");
        complaint = null;
    }
}
