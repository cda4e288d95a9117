using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Something that lives on a planet of the map.</summary>
public interface PlanetSpecial : IEngineObject
{
    /// <summary>Begins what it does, once.</summary>
    void PlayAnimation();

    /// <summary>Only for those that arrive or leave: the others go on for ever, and say so by an error.</summary>
    void RegisterOnCompleteCallback(Action completed);
}
