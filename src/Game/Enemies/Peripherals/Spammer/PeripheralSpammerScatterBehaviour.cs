using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Keeps the spammer away from its enemies: between two bursts it comes no nearer, and hurt, it runs.</summary>
[Requires(typeof(PeripheralSpammerRangeAttackBehaviour))]
public class PeripheralSpammerScatterBehaviour : FleeBehaviour
{
    private PeripheralSpammerRangeAttackBehaviour attack = null!; // from its creation on

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    /// <summary>Who only waits may begin the next burst.</summary>
    public override bool ShouldContinueActionsExecution() => !isActive;

    public override bool Run() => base.Run() || targetable!.IsAlive() && attack.SeesEnemies;

    /// <summary>Nobody could follow it over the dark, and it would throw from there for ever.</summary>
    protected override Vector2 FindRefuge(Vector2 place) =>
        NavMesh2dUtils.AdjustsPositionToWorld(place, movementRange.maxRange, NavMeshAreaMasks.Walkable);

    protected override void OnCreate()
    {
        base.OnCreate();
        attack = Get<PeripheralSpammerRangeAttackBehaviour>()!;
    }
}
