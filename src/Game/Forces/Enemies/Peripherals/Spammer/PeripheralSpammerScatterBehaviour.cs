using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A spammer that is hurt flees, once its burst is over.</summary>
public sealed class PeripheralSpammerScatterBehaviour : FleeBehaviour
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    /// <summary>Finds a place on walkable ground. Otherwise no one could follow it, and it would throw from there forever.</summary>
    protected override Vector2 FindRefuge(Vector2 place) =>
        NavMesh2dUtils.AdjustsPositionToWorld(place, movementRange.maxRange, NavMeshAreaMasks.Walkable);
}
