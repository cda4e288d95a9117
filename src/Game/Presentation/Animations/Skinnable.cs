using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Shows clips that every skin of its unit has: the same names with another ending.</summary>
public interface Skinnable : IEngineObject
{
    void UpdateSkin(string postfix);
}
