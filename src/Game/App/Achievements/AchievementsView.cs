using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The achievements, as others open them.</summary>
public interface AchievementsView : MapWindow
{
    void Close();

    /// <summary>For another window that makes room and comes back afterwards.</summary>
    void Show(Action closed);
}
