/*
 * Steers a crawler by passing each order to a component on the same object: arrival to the spawn
 * action, walking and blocking to the block-holder action, death to the health component. OnCreate
 * looks up the actions, so it has to run before any order is given.
 */
using Quellmarch.Battlefield;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Walks to a group of tower sites and blocks them.</summary>
public sealed class EnemyPeripheralBossCrawlerController : Component
{
    // The indexes of its figure's clips.
    public const int AnimationBlockHolder = 0, AnimationBlockingHolder = 1, AnimationSpawn = 2;

    public UnitModelSprite2dAnimator model = null!;

    private EnemyPeripheralBossCrawlerBlockHolderAction blockHolderAction = null!;
    private EnemyPeripheralCrawlerSpawn spawnAction = null!;
    private ActionsBehaviour actions = null!;

    /// <summary>Starts its arrival.</summary>
    public void Spawn() => spawnAction.Spawn();

    public void MoveTo(Vector2 destination)
    {
        model.LookAt(destination);
        // The old action ends before the new destination is handed over, so nothing its stop
        // handler resets can undo the new order.
        actions.StopRunningAction();
        blockHolderAction.MoveTo(destination);
    }

    /// <summary>
    /// The limit applies to the squared distance, so points less than about 0.32 apart count as the
    /// same.
    /// </summary>
    public bool IsMovingTo(Vector2 point) => Vector2.DistanceSquared(blockHolderAction.Destination, point) < 0.1f;

    /// <summary>Does nothing if it is already blocking sites.</summary>
    public void Explode()
    {
        if (blockHolderAction.IsBlockingHolder) return;
        actions.StopRunningAction();
        Get<HealthBehaviour>()!.ForceKill();
    }

    public Vector3 GetPosition3d() => Transform.Position with { Z = 0 };

    protected override void OnCreate()
    {
        blockHolderAction = Get<EnemyPeripheralBossCrawlerBlockHolderAction>()!;
        spawnAction = Get<EnemyPeripheralCrawlerSpawn>()!;
        actions = Get<ActionsBehaviour>()!;
    }
}
