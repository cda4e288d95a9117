namespace Quellmarch.Meta;

/// <summary>Owns the only savegame of the running game.</summary>
public interface ISavegamesManager
{
    /// <summary>Ask each time: loading and deleting replace the savegame.</summary>
    Savegame GetCurrentSavegame();

    /// <summary>
    /// True while the current savegame is only a copy for the disk, in which the player already has what he gets later. Nobody is told of that.
    /// </summary>
    bool IsStoringEarned { get; }
    void LoadSavegame();

    /// <summary>Only writes if something has changed, so it can be called freely. All changes of a frame are stored together.</summary>
    void SaveSavegame();
    void DeleteSavegame();
    void ClearSavegameProgress();
    void Register(ISavegamesObserver observer);
    void Unregister(ISavegamesObserver observer);
}

/// <summary>Is told after each write.</summary>
public interface ISavegamesObserver
{
    void OnSavegameUpdated(ISavegamesManager savegames, Savegame savegame);
}
