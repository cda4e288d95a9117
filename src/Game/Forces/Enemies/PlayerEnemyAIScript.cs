using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>The computer player. It spends its energy on towers wherever there is a site.</summary>
public sealed class PlayerEnemyAIScript : Component, Poolable
{
    public PlayerControllerBase player = null!;
    public Template towerTemplate = null!;
    public float towerEnergyCost = 85;
    public World? world;

    private readonly Accumulator buildCooldown = new() { total = 5 };
    private readonly Accumulator checkCooldown = new() { total = 2 };
    private readonly List<TowerHolderScript> towerHolders = [];

    public static bool IsAliveStructure(TargetableBehaviour targetable) =>
        targetable.targetType == TargetType.Structure && targetable.Get<CheckpointStructureScript>() != null && targetable.IsAlive();

    public static bool CanFortify(TowerHolderScript towerHolder) => towerHolder.CanFortify;

    public void OnPooled()
    {
        buildCooldown.Reset();
        checkCooldown.Reset();
    }

    protected override void OnEnable()
    {
        if (world == null) world = UniqueGameObjects.GetWorld();
    }

    protected override void OnPhysicsStep()
    {
        buildCooldown.Increase(Time.Delta);
        checkCooldown.Increase(Time.Delta);
        if (!buildCooldown.IsFull() || !checkCooldown.IsFull() || !player.HasEnergy(towerEnergyCost)) return;
        checkCooldown.Reset();
        CollectTowerHolders();
        if (towerHolders.Count == 0) return;
        Build(towerHolders[Rng.Range(0, towerHolders.Count)]);
        buildCooldown.Reset();
    }

    private void CollectTowerHolders()
    {
        towerHolders.Clear();
        foreach (var unit in world!.GetPlayerUnits(player.playerName))
        {
            if (!IsAliveStructure(unit)) continue;
            foreach (var holder in unit.Get<CheckpointStructureScript>()!.towerHolders)
                if (CanFortify(holder)) towerHolders.Add(holder);
        }
    }

    private void Build(TowerHolderScript holder)
    {
        var tower = player.FortifyTowerHolder(towerTemplate, holder, towerEnergyCost);
        var building = tower == null ? null : tower.Get<StructureBuildingAction>();
        if (building != null) building.Build();
    }
}
