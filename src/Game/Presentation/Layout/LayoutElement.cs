using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Stands differently in different layouts of a view.</summary>
public interface LayoutElement : IEngineObject
{
    /// <summary>Notes how it stands now. Replaces what had the name.</summary>
    void SaveLayout(string name);

    /// <summary>Does nothing when no layout has the name.</summary>
    void RestoreLayout(string name);
}
