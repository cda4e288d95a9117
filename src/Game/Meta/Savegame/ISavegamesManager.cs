namespace Quellmarch.Meta;

/// <summary>Owns the one savegame of the running game.</summary>
public interface ISavegamesManager
{
    /// <summary>Ask anew each time: loading and deleting replace it.</summary>
    Savegame GetCurrentSavegame();
    void LoadSavegame();

    /// <summary>Writes only when something has changed, so callers save freely. All that a frame changes is stored together.</summary>
    void SaveSavegame();
    void DeleteSavegame();
    void ClearSavegameProgress();
    void Register(ISavegamesObserver observer);
    void Unregister(ISavegamesObserver observer);
}

/// <summary>Told after each write.</summary>
public interface ISavegamesObserver
{
    void OnSavegameUpdated(ISavegamesManager savegames, Savegame savegame);
}
