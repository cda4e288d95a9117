using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>
/// The units of one or more requests to spawners, and those who took their places. It exists until all of them have appeared and are gone.
/// </summary>
public class SpawningEnemyGroup
{
    private readonly List<(Spawner Spawner, int Number)> packInstances = [];
    private readonly HashSet<HealthBehaviour> enemiesAlive = [];

    /// <summary>The units on the battlefield.</summary>
    public IReadOnlyCollection<HealthBehaviour> EnemiesAlive => enemiesAlive;

    /// <summary>Whether more units will appear.</summary>
    public bool IsSpawning => packInstances.Count > 0;

    public virtual bool IsAlive() => IsSpawning || enemiesAlive.Count > 0;

    /// <summary>Counts the units on the battlefield and those still to come.</summary>
    public int CountLeft()
    {
        var count = enemiesAlive.Count;
        foreach (var (spawner, number) in packInstances) count += spawner.CountToCome(number);
        return count;
    }

    /// <summary>Ignores requests that were rejected.</summary>
    public void AddSpawningPack(Spawner spawner, int packInstanceNumber)
    {
        if (packInstanceNumber == Spawner.PackInstanceNumberNone) return;
        if (!Follows(spawner)) Follow(spawner);
        packInstances.Add((spawner, packInstanceNumber));
    }

    private bool Follows(Spawner spawner) => packInstances.Exists(pack => pack.Spawner == spawner);

    private void Follow(Spawner spawner)
    {
        spawner.EventObjectSpawned.Add(HandleEventEnemySpawned);
        spawner.EventPackInstanceSpawnCompleted.Add(HandlePackInstanceCompleted);
        spawner.EventStopped.Add(Forget);
        if (spawner.Health != null) spawner.Health.EventDeath.Add(HandleEventSpawnerDied);
    }

    private void Unfollow(Spawner spawner)
    {
        spawner.EventObjectSpawned.Remove(HandleEventEnemySpawned);
        spawner.EventPackInstanceSpawnCompleted.Remove(HandlePackInstanceCompleted);
        spawner.EventStopped.Remove(Forget);
        if (spawner.Health != null) spawner.Health.EventDeath.Remove(HandleEventSpawnerDied);
    }

    private void HandleEventEnemySpawned(Spawner spawner, int packInstanceNumber, SceneObject unit)
    {
        if (!packInstances.Exists(pack => pack.Spawner == spawner && pack.Number >= packInstanceNumber)) return; // scouts who come in between
        var health = unit.Get<HealthBehaviour>();
        if (health != null) Watch(health);
    }

    private void Watch(HealthBehaviour health)
    {
        if (!enemiesAlive.Add(health)) return;
        health.EventDeath.Add(HandleEnemyGone);
        health.EventDestroyed.Add(HandleEnemyGone); // includes units that leave the battlefield alive
        health.EventReplaced.Add(HandleEnemyReplaced);
    }

    private void HandleEnemyReplaced(HealthBehaviour old, HealthBehaviour successor) => Watch(successor);

    private void HandleEnemyGone(HealthBehaviour health)
    {
        enemiesAlive.Remove(health);
        health.EventDeath.Remove(HandleEnemyGone);
        health.EventDestroyed.Remove(HandleEnemyGone);
        health.EventReplaced.Remove(HandleEnemyReplaced);
    }

    private void HandlePackInstanceCompleted(Spawner spawner, int packInstanceNumber)
    {
        if (packInstances.Remove((spawner, packInstanceNumber)) && !Follows(spawner)) Unfollow(spawner);
    }

    private void HandleEventSpawnerDied(HealthBehaviour health)
    {
        if (packInstances.Find(pack => pack.Spawner.Health == health).Spawner is { Exists: true } spawner) Forget(spawner);
    }

    private void Forget(Spawner spawner)
    {
        packInstances.RemoveAll(pack => pack.Spawner == spawner);
        Unfollow(spawner);
    }
}
