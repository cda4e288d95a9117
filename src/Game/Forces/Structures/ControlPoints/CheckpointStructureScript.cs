using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>
/// The structure that a player builds on a captured control point. It collects the energy of the point, increases the player's
/// capacity, and has places for towers around it.
/// </summary>
public partial class CheckpointStructureScript : EnergyStore, Poolable
{
    private const float FadeTime = 0.25f; // seconds

    /// <summary>Relative to the control point.</summary>
    public Vector3 constructionOffset;

    /// <summary>These fade when the structure is destroyed, if it has no death action.</summary>
    public List<Sprite> sprites = [];

    /// <summary>Shown while the point is being captured.</summary>
    public Template? preStructureTemplate;

    /// <summary>The capacity for energy, and the part added by upgrades.</summary>
    [PerUse, Setting("checkpointStructure?.energyTotalIncrement?")] public float energyTotalIncrement;
    [PerUse, Setting("checkpointStructure?.energyUpgradeableStorage?")] public float energyUpgradeableStorage;

    /// <summary>Built together with this structure.</summary>
    public List<StructureDefinition> structureDefinitions = [];

    protected HealthBehaviour? health;
    protected CheckpointScript? checkpoint;

    // These structures may have been destroyed and reused elsewhere by now.
    private readonly List<PoolableGameObjectStructReference> structures = [];

    public PlayerControllerBase? Player => targetable == null ? null : targetable.GetPlayerController();

    public CheckpointScript? GetVozovaduSource() => checkpoint;

    public override float GetEnergyIncrement() => energyTotalIncrement + energyUpgradeableStorage;

    public override void GrowToItsPlace()
    {
        var levels = Get<UpgradeableRefineryScript>();
        if (checkpoint == null || levels == null) return;
        for (var i = 0; i < (int)checkpoint.CheckpointSize; i++) levels.Upgrade();
    }

    /// <summary>The first component of this type on the structures built together with this one; null if there is none left.</summary>
    public T? FindStructure<T>() where T : Component
    {
        foreach (var structure in structures)
            if (structure.Reference is { } standing && standing.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Called on the template: places a copy of it on the control point, which can take some time.</summary>
    public virtual void Build(Template template, CheckpointScript point) => BuildStructure(template, point, instantaneous: false);

    /// <summary>Called on the template: places a copy of it on the control point immediately. Its holders can still take some time.</summary>
    public void BuildStructure(Template template, CheckpointScript point, bool instantaneous)
    {
        var o = PoolManager.Spawn(template);
        if (o == null) return;
        var structure = o.Get<CheckpointStructureScript>()!;
        if (structure.targetable != null) structure.targetable.ChangePlayer(point.currentPlayer);
        o.Transform.Place(point.Transform.Position with { Z = 0 } + structure.constructionOffset);
        structure.checkpoint = point;
        point.OnStructureBuilt(structure);
        structure.BuildHolders(instantaneous);
        structure.BuildOtherStructures();
    }

    /// <summary>Starts the structure's work for its owner.</summary>
    public void Init()
    {
        if (Player is { Exists: true } player) player.OnCheckpointStructureBuilt(this);
        var collector = Get<EnergySourceCollectorScript>();
        if (checkpoint == null || collector == null) return;
        collector.SetEnergySource(checkpoint.energySourceScript);
        collector.SetPlayer(Player);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        ForgetHolders();
        RemoveStructures();
        checkpoint = null;
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        targetable = Get<TargetableBehaviour>();
    }

    protected override void OnEnable()
    {
        if (health != null) health.EventDeath.Add(HandleDeathEvent);
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(HandleDeathEvent);
    }

    /// <summary>
    /// The tower holders are destroyed immediately. If the structure has a death action, the structures built with it disappear
    /// together with the body.
    /// </summary>
    protected virtual void OnDeathEvent()
    {
        if (Get<DeathActionScript>() == null)
        {
            FadeOut();
            RemoveStructures();
        }
        RemoveHolders();
        if (Player is { Exists: true } player) player.OnCheckpointStructureLost(this);
    }

    protected void ChangePlayerOfStructures(string player)
    {
        foreach (var structure in structures)
        {
            var owned = structure.Reference is { } standing ? standing.GetInChildren<TargetableBehaviour>() : null;
            if (owned != null) owned.ChangePlayer(player);
        }
    }

    private void HandleDeathEvent(HealthBehaviour dead) => OnDeathEvent();

    private void FadeOut()
    {
        foreach (var sprite in sprites) Tween.Alpha(sprite.Object, 0, FadeTime);
        Work.Call(Object, FadeTime, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    private void RemoveStructures()
    {
        foreach (var structure in structures)
            if (structure.Reference is { } standing) PoolManager.ReturnToPoolOrDestroy(standing);
        structures.Clear();
    }

    private void BuildOtherStructures()
    {
        var deployPlace = checkpoint!.GetArmyDeployStructurePosition(); // for the first structure that can deploy squads
        foreach (var definition in structureDefinitions)
        {
            var o = PoolManager.Spawn(definition.structureTemplate);
            if (o == null) continue;
            structures.Add(new PoolableGameObjectStructReference(o));
            var place = Transform.Position.ToVector2() + definition.offset;
            var deployer = o.Get<UnitDeployerScript>();
            if (deployer != null && deployPlace is { } chosen) (place, deployPlace) = (chosen, null);
            o.Transform.Place(new Vector3(place, 0));
            o.GetInChildren<TargetableBehaviour>()?.ChangePlayer(targetable!.playerName);
            if (deployer != null && checkpoint.armyRallyPoints.Count > 0) deployer.SetRallyPoints(checkpoint.GetArmyRallyPoints());
        }
    }
}

public sealed class StructureDefinition
{
    public Template structureTemplate = null!;

    /// <summary>Relative to the structure.</summary>
    public Vector2 offset;
}
