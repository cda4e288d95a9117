namespace Quellmarch.Engine.Storage;

/// <summary>
/// Only one running game can use a folder, because two would overwrite each other's data. The system frees the lock when the
/// process ends, no matter how. That the lock file exists means nothing.
/// </summary>
internal sealed class FolderLock(string folder) : IDisposable
{
    private static readonly int[] sharingViolations = [unchecked((int)0x80070020), 11, 35]; // Windows, Linux, macOS

    private FileStream? file;

    public bool IsHeld => file != null;

    /// <summary>False when another game uses the folder. A read-only folder gets no lock: then try again before writing.</summary>
    public bool TryTake()
    {
        if (IsHeld) return true;
        try
        {
            file = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (sharingViolations.Contains(e.HResult))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // the files in the folder can still be read
        }
        return true;
    }

    public void Dispose() => file?.Dispose();
}
