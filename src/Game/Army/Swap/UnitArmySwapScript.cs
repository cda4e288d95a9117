using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Army;

/// <summary>What a unit looks like while it changes its armour for another.</summary>
public class UnitArmySwapScript : Component
{
    /// <summary>Its silhouette.</summary>
    [NameOf("sprite")] public string teleportFrame = "";

    /// <summary>Who steps out of the armour.</summary>
    public SceneObject? unitObject;
}
