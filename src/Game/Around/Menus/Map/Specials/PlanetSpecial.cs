namespace Quellmarch.Menus;

/// <summary>An animated object on a planet of the map.</summary>
public interface PlanetSpecial : IEngineObject
{
    /// <summary>Starts its animation once.</summary>
    void PlayAnimation();

    /// <summary>Whether it reports the end of its arrival or departure. All others continue forever.</summary>
    bool Reports { get; }

    /// <summary>Fails if it doesn't report its end.</summary>
    void RegisterOnCompleteCallback(Action completed);
}
