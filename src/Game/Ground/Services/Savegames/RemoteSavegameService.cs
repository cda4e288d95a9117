using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Stores a backup of the savegames in a different place.</summary>
public interface RemoteSavegameService
{
    /// <summary>Whether the player has enabled it.</summary>
    bool IsActive();

    /// <summary>Whether it can be reached.</summary>
    bool IsAvailable();
    void SetActive(bool active);
    IFuture<Savegame> Load(string name);
    IFuture<Savegame> Save(string name, Savegame savegame);
    void Delete(string name);
}

/// <summary>Compares the savegame with its backup, and then keeps the backup up to date.</summary>
public interface RemoteSaveSynchronizer
{
    void Synchronize();
}
