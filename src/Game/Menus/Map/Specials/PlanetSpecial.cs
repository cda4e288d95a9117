using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Something that lives on a planet of the map.</summary>
public interface PlanetSpecial : IEngineObject
{
    /// <summary>Begins what it does, once.</summary>
    void PlayAnimation();

    /// <summary>It arrives or leaves, and tells when it has. The others go on for ever.</summary>
    bool Reports { get; }

    /// <summary>An error for one that doesn't report.</summary>
    void RegisterOnCompleteCallback(Action completed);
}
