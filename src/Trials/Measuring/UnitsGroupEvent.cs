using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Reports when the last unit of a group has died, and how long the group survived.</summary>
internal sealed class UnitsGroupEvent
{
    private EventGroupDeathHandler? callback;
    private double startTime;

    public delegate void EventGroupDeathHandler(UnitsGroupEvent group);

    public string enemyName { get; private set; } = "";
    public int enemiesAlive { get; private set; }

    /// <summary>In seconds; 0 while any of them is alive.</summary>
    public float timeOfDeath { get; private set; }

    public void AddGroupOnDeathEvent(string newEnemyName, List<SceneObject> enemies, EventGroupDeathHandler? deathCallback)
    {
        if (enemies.Count == 0) return;
        (timeOfDeath, startTime, enemyName, enemiesAlive) = (0, Time.Now, newEnemyName, 0);
        foreach (var enemy in enemies)
        {
            var death = enemy.Get<HealthBehaviour>()!.EventDeath;
            death.Remove(HandleEnemyDied);
            death.Add(HandleEnemyDied);
            enemiesAlive++;
        }
        callback = deathCallback;
    }

    private void HandleEnemyDied(HealthBehaviour health)
    {
        enemiesAlive--;
        health.EventDeath.Remove(HandleEnemyDied);
        if (enemiesAlive > 0 || callback == null) return;
        timeOfDeath = (float)(Time.Now - startTime);
        callback(this);
    }
}
