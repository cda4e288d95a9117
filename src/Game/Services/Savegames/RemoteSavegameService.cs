using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Keeps a second copy of savegames somewhere else.</summary>
public interface RemoteSavegameService
{
    /// <summary>The player wants it.</summary>
    bool IsActive();

    /// <summary>It can be reached.</summary>
    bool IsAvailable();
    void SetActive(bool active);
    IFuture<Savegame> Load(string name);
    IFuture<Savegame> Save(string name, Savegame savegame);
    void Delete(string name);
}

/// <summary>Compares the savegame with its second copy, and then keeps that up to date.</summary>
public interface RemoteSaveSynchronizer
{
    void Synchronize();
}
