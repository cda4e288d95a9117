using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Keeps a new unit behind the door until the door is open.</summary>
public sealed class SpawnUnitsActionScript : ActionBehaviour, Stuneable, Poolable
{
    public SpawnerStructure spawnerStructure = null!;

    /// <summary>The place where the unit appears.</summary>
    public SceneObject spawnPosition = null!;

    private PoolableGameObjectStructReference unit; // it may be removed before the door is open
    private bool canSpawn = true;

    public bool HasPendingUnit => unit.Reference != null;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public void SpawnUnit(SceneObject unit)
    {
        this.unit.Reference = unit;
        unit.SetActive(false);
    }

    public override bool Run()
    {
        if (!canSpawn || !HasPendingUnit && !(isActive && spawnerStructure.IsClosing())) return false;
        if (!isActive)
        {
            isActive = true;
            spawnerStructure.Open();
        }
        else if (HasPendingUnit && !spawnerStructure.IsOpening()) Release(unit.Reference!);
        return true;
    }

    public void Stun() => canSpawn = false;

    public void RemoveStun() => canSpawn = true;

    public void OnPooled() => (unit.Reference, canSpawn, isActive) = (null, true, false);

    private void Release(SceneObject released)
    {
        unit.Reference = null;
        released.SetActive(true);
        released.Transform.Place(spawnPosition.Transform.Position with { Z = 0 });
        spawnerStructure.Spawn(released);
        spawnerStructure.Close();
    }
}
