using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Stores savegames on this computer by name.</summary>
public interface LocalSavegameService
{
    /// <summary>Returns a new savegame if there is none with this name.</summary>
    Savegame Load(string name);
    void Save(string name, Savegame savegame);
    void Delete(string name);
}
