namespace Quellmarch.Engine.Storage;

/// <summary>
/// Only one running game can have a folder: two would each write all they know over what the other has stored. The system frees
/// the lock when the process ends, however it ends; that its file exists means nothing.
/// </summary>
internal sealed class FolderLock(string folder) : IDisposable
{
    private static readonly int[] SharingViolations = [unchecked((int)0x80070020), 11, 35]; // Windows, Linux, macOS

    private FileStream? file;

    public bool IsHeld => file != null;

    /// <summary>False when another game has the folder. Where nobody can write there is no lock: then ask again before writing.</summary>
    public bool TryTake()
    {
        if (IsHeld) return true;
        try
        {
            file = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (SharingViolations.Contains(e.HResult))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // what lies in the folder can still be read
        }
        return true;
    }

    public void Dispose() => file?.Dispose();
}
