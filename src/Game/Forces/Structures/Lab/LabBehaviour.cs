using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>Can't be attacked until all eggs around it have been destroyed. It contains some energy.</summary>
public sealed class LabBehaviour : Component, Poolable
{
    public Template? pickupEnergySmallTemplate;

    /// <summary>The radius in which its eggs are.</summary>
    public int labRadio;

    private readonly List<HealthBehaviour> eggs = []; // the eggs that still protect it
    private SceneObject? pickupEnergySmallInstance;
    private TargetableBehaviour labTargetable = null!;
    private bool isPrepared;

    /// <summary>The eggs of a team around a position.</summary>
    public static List<TargetableBehaviour> GetNearbyEggSpawnerTargetables(string team, Vector2 position, float range) =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(team).FindAll(unit =>
            unit.IsActiveAndEnabled && unit.Get<EggSpawnerScript>() != null && Utils.IsInRange(position, unit.GetPosition(), range));

    public void OnPooled()
    {
        foreach (var egg in eggs) egg.EventDeath.Remove(HandleEggDeath);
        eggs.Clear();
        (labTargetable.Enabled, isPrepared) = (true, false);
    }

    protected override void OnCreate()
    {
        labTargetable = Get<TargetableBehaviour>()!;
        Get<HealthBehaviour>()!.EventDeath.Add(_ => DropEnergy());
    }

    // Runs when all objects are in their final positions.
    protected override void OnPhysicsStep()
    {
        if (isPrepared) return;
        isPrepared = true;
        foreach (var egg in GetNearbyEggSpawnerTargetables(Players.PLAYER_1, labTargetable.GetPosition(), labRadio))
        {
            if (egg.health == null || !egg.health.IsAlive()) continue;
            egg.health.EventDeath.Add(HandleEggDeath);
            eggs.Add(egg.health);
        }
        if (eggs.Count > 0) labTargetable.Enabled = false;
        if (pickupEnergySmallTemplate == null) return;
        pickupEnergySmallInstance = pickupEnergySmallTemplate.Instantiate();
        pickupEnergySmallInstance.Transform.Place(Transform.Position with { Z = 0 });
        pickupEnergySmallInstance.SetActive(false);
    }

    private void HandleEggDeath(HealthBehaviour egg)
    {
        egg.EventDeath.Remove(HandleEggDeath);
        eggs.Remove(egg);
        if (eggs.Count == 0) labTargetable.Enabled = true;
    }

    private void DropEnergy()
    {
        if (pickupEnergySmallInstance != null) pickupEnergySmallInstance.SetActive(true);
    }
}
