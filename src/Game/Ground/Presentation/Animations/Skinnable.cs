namespace Quellmarch.Presentation;

/// <summary>Plays clips that exist for every skin of its unit, with the same names and a different ending.</summary>
public interface Skinnable : IEngineObject
{
    void UpdateSkin(string postfix);
}
