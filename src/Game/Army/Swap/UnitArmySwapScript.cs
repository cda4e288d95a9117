using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>What a unit looks like while it changes its armor for another.</summary>
public class UnitArmySwapScript : UnitSwapScript
{
    /// <summary>Its silhouette, for teleports that stand by themselves.</summary>
    [NameOf("sprite")] public string teleportFrame = "";

    [NameOf("clip")] public string unitArmorTeleportOutAnimationName = "";
    [NameOf("clip")] public string unitArmorTeleportInAnimationName = "";

    /// <summary>Who was in the armor: one of so many people, whose clips are numbered from 0001 on.</summary>
    public string unitTeleportAnimationNamePrefix = "";
    public int unitTeleportAnimationCount;

    /// <summary>Who he is. Nobody in particular, if it isn't set.</summary>
    [NameOf("clip")] public string unitTeleportAnimationName = "";

    /// <summary>Who steps out of the armor when a teleport takes it away.</summary>
    public SceneObject? unitObject;

    /// <summary>The same person, in other armor.</summary>
    public override void ConfigureFrom(UnitSwapScript source)
    {
        base.ConfigureFrom(source);
        if (source is UnitArmySwapScript army) (unitObject, unitTeleportAnimationName) = (army.unitObject, army.unitTeleportAnimationName);
    }

    protected override void OnCreate()
    {
        if (unitTeleportAnimationName.Length == 0 && unitTeleportAnimationCount > 0)
            unitTeleportAnimationName = $"{unitTeleportAnimationNamePrefix}{Rng.Range(0, unitTeleportAnimationCount) + 1:0000}";
    }
}
