namespace Quellmarch.Bosses;

/// <summary>The units that block tower sites in this battle.</summary>
public sealed class EnemyPeripheralBlockerCache : ComponentSingleton<EnemyPeripheralBlockerCache>
{
    private readonly List<EnemyPeripheralBossTowerHolderBlocker> blockers = [];

    public List<EnemyPeripheralBossTowerHolderBlocker> Blockers => blockers;

    public void Add(EnemyPeripheralBossTowerHolderBlocker blocker) => blockers.Add(blocker);

    public void Remove(EnemyPeripheralBossTowerHolderBlocker blocker) => blockers.Remove(blocker);

    /// <summary>The oldest blocker within the distance.</summary>
    public EnemyPeripheralBossTowerHolderBlocker? GetNearBlocker(Vector2 position, float distance)
    {
        foreach (var blocker in blockers)
            if (Utils.IsInRange(position, blocker.Transform.Position.ToVector2(), distance)) return blocker;
        return null;
    }
}
