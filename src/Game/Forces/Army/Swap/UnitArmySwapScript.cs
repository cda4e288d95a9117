using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>The pictures of a unit that changes its armor.</summary>
public sealed class UnitArmySwapScript : UnitSwapScript
{
    /// <summary>The unit's silhouette, for separate teleport effects.</summary>
    [NameOf("sprite")] public string teleportFrame = "";

    [NameOf("clip")] public string unitArmorTeleportOutAnimationName = "";
    [NameOf("clip")] public string unitArmorTeleportInAnimationName = "";

    /// <summary>The person inside the armor: the prefix and the number of the clips to choose from. They are numbered from 0001.</summary>
    public string unitTeleportAnimationNamePrefix = "";
    public int unitTeleportAnimationCount;

    /// <summary>A specific person. If this is empty, the person is selected at random.</summary>
    [NameOf("clip")] public string unitTeleportAnimationName = "";

    /// <summary>The person who steps out of the armor when a teleport takes it away.</summary>
    public SceneObject? unitObject;

    /// <summary>Keeps the same person in the new armor.</summary>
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
