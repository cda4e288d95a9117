using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Keeps savegames on this computer, by name.</summary>
public interface LocalSavegameService
{
    /// <summary>A new savegame when there is none of that name.</summary>
    Savegame Load(string name);
    void Save(string name, Savegame savegame);
    void Delete(string name);
}
