namespace Quellmarch.Engine.Storage;

/// <summary>An event that affects the player's data. The game reports it immediately.</summary>
public enum StorageNews
{
    /// <summary>The disk is full. Writing is tried again until there is room.</summary>
    DiskFull,

    /// <summary>Writing fails for a different reason, and is tried again.</summary>
    CannotWrite,

    /// <summary>After one of the two above: now everything is on disk.</summary>
    SafeAgain,

    /// <summary>The folder or its file can't be used, so nothing from this run will be kept.</summary>
    CannotKeep,

    /// <summary>The file was damaged; the last complete version before it is used.</summary>
    TookVersionBefore,

    /// <summary>The file was damaged and there is no complete version; whatever could be read is used.</summary>
    TookRest,

    /// <summary>The file was damaged and none of it could be read.</summary>
    LostAll,
}
