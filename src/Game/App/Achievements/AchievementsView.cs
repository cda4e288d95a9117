using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The achievements window as seen by other windows.</summary>
public interface AchievementsView : MapWindow
{
    void Close();

    /// <summary>For a window that makes room for this one and returns after it has closed.</summary>
    void Show(Action closed);
}
