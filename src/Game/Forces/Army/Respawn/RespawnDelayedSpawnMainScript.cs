using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>A unit that is waiting to join a squad. Until then it is hidden at its place in the formation.</summary>
public sealed class RespawnDelayedSpawnMainScript : Component, Poolable
{
    [NotAuthored] public SquadBehaviour? squad;
    [NotAuthored] public int squadSlotIndex;
    [NotAuthored] public SceneObject? unit;
    [NotAuthored] public bool readyToSpawn;

    private readonly Accumulator spawnCooldown = new();

    /// <summary>The duration is in seconds.</summary>
    public void Init(SceneObject unit, SquadBehaviour squad, int squadSlotIndex, float duration)
    {
        (this.unit, this.squad, this.squadSlotIndex) = (unit, squad, squadSlotIndex);
        spawnCooldown.total = duration;
        spawnCooldown.Deplete();
        readyToSpawn = false;
        unit.SetActive(false);
    }

    public float GetRemainingSpawnTime() => spawnCooldown.total - spawnCooldown.current;

    public void OnPooled()
    {
        if (unit != null) PoolManager.ReturnToPoolOrDestroy(unit);
        (unit, squad) = (null, null);
    }

    protected override void OnDestroy()
    {
        if (unit != null) unit.Destroy();
    }

    protected override void OnPhysicsStep()
    {
        if (readyToSpawn) return;
        if (squad == null)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        spawnCooldown.Increase(Time.Delta);
        readyToSpawn = spawnCooldown.IsFull();
    }

    protected override void OnLateFrame()
    {
        if (squad == null || unit == null || squadSlotIndex >= squad.Count) return;
        var place = squad.GetSquadPosition(squadSlotIndex).ToVector3();
        Transform.Place(place);
        unit.Transform.Place(place);
    }
}
