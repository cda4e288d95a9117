using Quellmarch.Menus;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The settings, as the rest of the map knows them.</summary>
public interface SettingsView : MapWindow
{
    void Close();

    /// <summary>Null where there is no savegame to choose for.</summary>
    DifficultySelectionView? DifficultySelectionView { get; set; }

    /// <summary>Null where the player can't leave for a comic.</summary>
    IComicsSelectorView? ComicsSelectorView { get; set; }

    /// <summary>Comes back from behind another window.</summary>
    void Show();

    /// <summary>Makes room for another window. Nobody hears that it has closed, because it comes back.</summary>
    void Hide(Action? hidden = null);
}
