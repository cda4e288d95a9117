using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Keeps the spammer away from its enemies. It doesn't come closer between two bursts, and it flees when it is hurt.</summary>
[Requires(typeof(PeripheralSpammerRangeAttackBehaviour))]
public sealed class PeripheralSpammerScatterBehaviour : FleeBehaviour
{
    private PeripheralSpammerRangeAttackBehaviour attack = null!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    /// <summary>While it only waits, the next burst can begin.</summary>
    public override bool ShouldContinueActionsExecution() => !isActive;

    public override bool Run() => base.Run() || targetable!.IsAlive() && attack.SeesEnemies;

    /// <summary>Finds a place on walkable ground. Otherwise no one could follow it, and it would throw from there forever.</summary>
    protected override Vector2 FindRefuge(Vector2 place) =>
        NavMesh2dUtils.AdjustsPositionToWorld(place, movementRange.maxRange, NavMeshAreaMasks.Walkable);

    protected override void OnCreate()
    {
        base.OnCreate();
        attack = Get<PeripheralSpammerRangeAttackBehaviour>()!;
    }
}
