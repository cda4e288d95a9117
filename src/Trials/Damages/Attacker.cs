using Quellmarch.Army;

namespace Quellmarch.Developer;

/// <summary>Something that the player can use to hurt enemies.</summary>
internal abstract class Attacker(string name)
{
    public string Name => name;

    /// <summary>The distance to an enemy that is near.</summary>
    public virtual float Near => 40;

    /// <summary>Brings one to a place.</summary>
    public abstract Arrival Bring(ArmyPlayerController player, Vector2 place);

    /// <param name="Unit">The unit whose shots can be counted, or the first of several.</param>
    /// <param name="Reach">0 if it can only be used on enemies that are near.</param>
    /// <param name="Order">What the player does again and again, if anything.</param>
    public readonly record struct Arrival(SceneObject? Unit, float Reach, Action? Order = null);
}
