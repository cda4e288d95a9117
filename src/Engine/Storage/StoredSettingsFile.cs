using System.Threading;

namespace Quellmarch.Engine.Storage;

/// <summary>
/// Stored settings on disk. A new version is written to a separate file, flushed and renamed, and the previous one is kept, so
/// that the process may end at any moment. Damaged files are set aside for anyone
/// who wants to repair them, and never overwritten.
/// </summary>
internal sealed class StoredSettingsFile(string folder, string owner, FolderLock? folderLock)
{
    private const int Tries = 10, MillisecondsBetweenTries = 50;

    private readonly string current = Path.Combine(folder, "settings.json");
    private readonly string previous = Path.Combine(folder, "settings.previous.json");
    private readonly string next = Path.Combine(folder, "settings.new.json");

    private readonly List<string> damaged = []; // to be set aside before the next version replaces them
    private bool nextIsWhole; // written but not yet renamed: newer than all others
    private bool isNew = true; // there was nothing to read

    /// <summary>False when a file exists but can't be read: then nothing may overwrite it.</summary>
    public bool CanWrite { get; private set; } = true;

    /// <summary>There was nothing to read, but now there is a file. It stays, so nothing from this run can be kept.</summary>
    public bool IsTaken => isNew && File.Exists(current);

    /// <summary>The data that was read isn't in its proper file yet.</summary>
    public bool NeedsWriting => damaged.Count > 0 || nextIsWhole;

    /// <summary>News about the loading that the player must know; null when all is well.</summary>
    public StorageNews? News { get; private set; }

    public Dictionary<string, object> Read()
    {
        try
        {
            return Choose().Values;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            (CanWrite, News) = (false, StorageNews.CannotKeep);
            Log.Error($"Stored settings can't be read, so changes will not be kept: {e.Message}");
            return [];
        }
    }

    public void Write(byte[] text)
    {
        Directory.CreateDirectory(folder);
        if (folderLock?.TryTake() == false) throw new IOException("another game has taken the folder");
        if (IsTaken) throw new IOException("the folder was away when the game started, and has come back with other progress");
        if (nextIsWhole) PutInPlace();
        try
        {
            using var stream = File.Create(next);
            stream.Write(text);
            stream.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            File.Delete(next); // half a version only takes up space on a full disk
            throw;
        }
        nextIsWhole = true;
        PutInPlace();
    }

    private SettingsText Choose()
    {
        // If the process was killed between writing and renaming, the newest version is here. If it was killed while writing,
        // this is half a file, which is useless.
        if (Load(next) is { IsWhole: true } newest)
        {
            nextIsWhole = true;
            return newest;
        }

        SettingsText? rest = null;
        foreach (var file in (string[])[current, previous])
        {
            if (Load(file) is not { } text) continue;
            if (text.Fault != "")
            {
                damaged.Add(file);
                Log.Error($"Stored settings in {file} are damaged: {text.Fault}");
            }
            if (text.IsTrusted)
            {
                if (file == previous) News = StorageNews.TookVersionBefore;
                else if (damaged.Count > 0) News = StorageNews.TookRest;
                return text;
            }
            if (text.Values.Count > 0) rest ??= text;
        }
        if (damaged.Count > 0) News = rest == null ? StorageNews.LostAll : StorageNews.TookRest;
        return rest ?? SettingsText.Empty;
    }

    private SettingsText? Load(string file)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                if (!File.Exists(file)) return null;
                isNew = false;
                return SettingsText.Parse(File.ReadAllBytes(file), owner);
            }
            catch (IOException) when (tries < Tries)
            {
                Thread.Sleep(MillisecondsBetweenTries); // a backup program or virus scanner may be reading it
            }
        }
    }

    // Renaming needs no disk space, and wherever it is interrupted, the next start finds a complete version.
    private void PutInPlace()
    {
        while (damaged.Count > 0)
        {
            File.Move(damaged[0], PlaceForDamaged());
            damaged.RemoveAt(0);
        }
        Replace();
        nextIsWhole = isNew = false;
    }

    private void Replace()
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                if (File.Exists(current)) File.Replace(next, current, previous);
                else File.Move(next, current);
                return;
            }
            catch (Exception e) when (tries < Tries && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(MillisecondsBetweenTries); // as in Load
            }
        }
    }

    private string PlaceForDamaged()
    {
        for (var number = 1; ; number++)
        {
            var aside = Path.Combine(folder, $"settings.damaged-{number}.json");
            if (!File.Exists(aside)) return aside;
        }
    }
}
