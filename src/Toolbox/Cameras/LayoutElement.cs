namespace Quellmarch.Toolbox;

/// <summary>Has a different position in each layout of a view.</summary>
public interface LayoutElement : IEngineObject
{
    /// <summary>Stores the current position under this name and replaces an earlier one.</summary>
    void SaveLayout(string name);

    /// <summary>Does nothing if there is no layout with this name.</summary>
    void RestoreLayout(string name);
}
