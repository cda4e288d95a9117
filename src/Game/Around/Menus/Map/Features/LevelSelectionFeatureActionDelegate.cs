namespace Quellmarch.Menus;

/// <summary>How a feature of the map appears and disappears.</summary>
public abstract class LevelSelectionFeatureActionDelegate : Component
{
    /// <summary>Whether it calls back at all. The map waits for the callback before it extends the road.</summary>
    public virtual bool Reports => true;

    /// <summary>Called shortly before the feature is shown.</summary>
    public abstract void PlayInit();

    /// <summary>The callback is called when everything is visible.</summary>
    public abstract void PlayShow(Action completed);

    public abstract void PlayHide(bool animate);
}
