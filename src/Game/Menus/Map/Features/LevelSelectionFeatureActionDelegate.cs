using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>How a feature of the map looks when it comes and goes.</summary>
public abstract class LevelSelectionFeatureActionDelegate : Component
{
    /// <summary>Whether it calls back at all. Before the road leads on, the map waits for that.</summary>
    public virtual bool Reports => true;

    /// <summary>The feature will be shown soon.</summary>
    public abstract void PlayInit();

    /// <summary>The callback is called when all of it is seen.</summary>
    public abstract void PlayShow(Action completed);

    public abstract void PlayHide(bool animate);
}
