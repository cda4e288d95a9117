using Quellmarch.Menus;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The settings window as seen by the rest of the map.</summary>
public interface SettingsView : MapWindow
{
    void Close();

    /// <summary>Null if there is no savegame.</summary>
    DifficultySelectionView? DifficultySelectionView { get; set; }

    /// <summary>Null if the player can't leave the scene to watch a comic.</summary>
    IComicsSelectorView? ComicsSelectorView { get; set; }

    /// <summary>Shows the window again after a different one was in front.</summary>
    void Show();

    /// <summary>Makes room for a different window. It isn't reported as closed, because it comes back.</summary>
    void Hide(Action? hidden = null);
}
