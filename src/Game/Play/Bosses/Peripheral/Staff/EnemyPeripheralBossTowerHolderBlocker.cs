/*
 * Rebuilds the set of blocked tower sites on each physics step: it releases the previous ones,
 * collects those in range at checkpoints with an army structure, blocks them and kills their
 * towers. OnEnable registers the blocker in a shared cache and looks for the world's checkpoints;
 * OnDisable removes it from the cache and releases its sites.
 */
using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Bosses;

/// <summary>Keeps the army's tower sites around it empty while it is switched on.</summary>
public sealed class EnemyPeripheralBossTowerHolderBlocker : Component
{
    public float range;

    private readonly PoolableReferenceList<TowerHolderScript> blockedHolders = new(); // sites that came out of a pool again aren't released by mistake
    private CheckpointsCache? checkpointsCache;
    private EnemyPeripheralBlockerCache? blockerCache;

    protected override void OnEnable()
    {
        blockerCache = EnemyPeripheralBlockerCache.Instance;
        if (blockerCache != null) blockerCache.Add(this);
        if (UniqueGameObjects.GetWorld() is { } world) checkpointsCache = world.GetInChildren<CheckpointsCache>();
    }

    protected override void OnDisable()
    {
        if (blockerCache != null) blockerCache.Remove(this);
        ReleaseHolders();
    }

    // Sites come and go with their refineries.
    protected override void OnPhysicsStep()
    {
        // Releasing first frees sites that have left the range or lost their structure. Those that
        // still qualify are blocked again before the step ends.
        ReleaseHolders();
        if (checkpointsCache == null) return;
        foreach (var point in checkpointsCache.CachedObjects)
        {
            if (point is not CheckpointScript checkpoint) continue;
            var structure = checkpoint.GetStructure();
            if (structure == null || structure.Get<CheckpointArmyStructureScript>() == null) continue;
            foreach (var holder in checkpoint.GetTowerHolders())
                if (Utils.IsInRange(Transform.Position.ToVector2(), holder.Transform.Position.ToVector2(), range)) blockedHolders.Add(holder);
        }
        for (var i = 0; i < blockedHolders.Count; i++)
        {
            var holder = blockedHolders.Get(i)!;
            holder.IsBlocked = true;
            // Checked on each step, so a tower that appears on a site after it was blocked is
            // killed as well.
            if (holder.Tower is { Exists: true } tower) tower.ForceKillWithAnimation();
        }
    }

    private void ReleaseHolders()
    {
        for (var i = 0; i < blockedHolders.Count; i++)
            if (blockedHolders.Get(i) is { Exists: true } holder) holder.IsBlocked = false;
        blockedHolders.Clear();
    }
}
