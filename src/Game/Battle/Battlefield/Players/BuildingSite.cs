namespace Quellmarch.Battlefield;

/// <summary>A place where a player can build.</summary>
public abstract class BuildingSite : Component
{
    /// <summary>Whether it is empty, allowed and ready.</summary>
    public abstract bool CanFortify { get; }

    /// <summary>Stores what was just built here.</summary>
    public abstract void SetBuilt(SceneObject tower);
}
