namespace Quellmarch.Engine.Storage;

/// <summary>What happened to the player's data. The game tells him at once.</summary>
public enum StorageNews
{
    /// <summary>The disk is full. Writing is tried again until there is room.</summary>
    DiskFull,

    /// <summary>Writing fails for another reason, and is tried again.</summary>
    CannotWrite,

    /// <summary>After one of the two above: now everything is on disk.</summary>
    SafeAgain,

    /// <summary>The folder or the file in it can't be used, so nothing of this run will be kept.</summary>
    CannotKeep,

    /// <summary>The file was damaged; the last whole one from before it is used.</summary>
    TookVersionBefore,

    /// <summary>The file was damaged and there is no whole one; what could be read of it is used.</summary>
    TookRest,

    /// <summary>The file was damaged and nothing of it could be read.</summary>
    LostAll,
}
