using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>The flying drones of a mecha. Each of them is destroyed when its time is over.</summary>
internal sealed class LaunchedDrones
{
    private readonly List<SceneObject> drones = [];
    private readonly List<SceneObject> dronesToKill = [];
    private readonly Action<UnitTimeToLiveBehaviour> onTimeOver;
    private readonly Action<HealthBehaviour> onDeath;

    public LaunchedDrones()
    {
        onTimeOver = timeToLive =>
        {
            var health = timeToLive.Get<HealthBehaviour>()!;
            Remove(timeToLive.Object);
            health.ForceKill();
        };
        onDeath = health => Remove(health.Object);
    }

    public int Count => drones.Count;

    /// <summary>Makes a drone circle a place or a unit for some seconds.</summary>
    public void Add(SceneObject drone, float seconds, SceneObject patrolCentre, float patrolRange)
    {
        var patrol = drone.Get<PatrolZoneBaseActionBehaviour>();
        if (patrol == null) patrol = drone.Add<PatrolZoneBaseActionBehaviour>();
        patrol.SetPatrolZone(patrolCentre, patrolRange, default);
        drone.Get<ActionsBehaviour>()!.ReloadActions();
        var timeToLive = drone.Get<UnitTimeToLiveBehaviour>()!;
        timeToLive.Init(seconds);
        timeToLive.EventDestroyed.Add(onTimeOver);
        drone.Get<HealthBehaviour>()!.EventDeath.Add(onDeath);
        drones.Add(drone);
    }

    /// <summary>Ends the time of all drones now.</summary>
    public void DestroyAll()
    {
        dronesToKill.AddRange(drones);
        foreach (var drone in dronesToKill) drone.Get<UnitTimeToLiveBehaviour>()!.CompleteTimeToLive();
        dronesToKill.Clear();
    }

    /// <summary>The drones continue to fly but no longer count, because their mecha begins a new life.</summary>
    public void Forget()
    {
        while (drones.Count > 0) Remove(drones[^1]);
    }

    private void Remove(SceneObject drone)
    {
        drones.Remove(drone);
        drone.Get<UnitTimeToLiveBehaviour>()!.EventDestroyed.Remove(onTimeOver);
        drone.Get<HealthBehaviour>()!.EventDeath.Remove(onDeath);
    }
}
