using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>A place where a player can build.</summary>
public abstract class BuildingSite : Component
{
    /// <summary>Empty, allowed and ready.</summary>
    public abstract bool CanFortify { get; }

    /// <summary>Gives it what was just built there.</summary>
    public abstract void SetBuilt(SceneObject tower);
}
