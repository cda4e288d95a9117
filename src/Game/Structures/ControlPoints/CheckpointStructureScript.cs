using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>
/// What a player builds on a control point that is his: it brings him the energy of the point, gives him room for it, and has
/// places for towers around it.
/// </summary>
public partial class CheckpointStructureScript : EnergyStore, Poolable, IConfigurationReceiver
{
    private const float FadeTime = 0.25f; // seconds

    /// <summary>From the control point.</summary>
    public Vector3 constructionOffset;

    /// <summary>Fade when it falls, if it has no death of its own.</summary>
    public List<Sprite> sprites = [];

    /// <summary>Shown while the point is being taken.</summary>
    public Template? preStructureTemplate;

    /// <summary>Room for energy, and what upgrades added to it.</summary>
    [PerUse] public float energyTotalIncrement;
    [PerUse] public float energyUpgradeableStorage;

    /// <summary>Built together with it.</summary>
    public List<StructureDefinition> structureDefinitions = [];

    protected HealthBehaviour? health;
    protected CheckpointScript? checkpoint;

    private readonly List<SceneObject> structures = [];

    public PlayerControllerBase? Player => targetable == null ? null : targetable.GetPlayerController();

    public CheckpointScript? GetVozovaduSource() => checkpoint;

    public override float GetEnergyIncrement() => energyTotalIncrement + energyUpgradeableStorage;

    /// <summary>Asked of the template: puts a copy of it on the point, which may take a while.</summary>
    public virtual void Build(Template template, CheckpointScript point) => BuildStructure(template, point, instantaneous: false);

    /// <summary>Asked of the template: puts a copy of it on the point now. Its holders may still take their time.</summary>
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

    /// <summary>It begins to work for its owner.</summary>
    public void Init()
    {
        if (Player is var player && player != null) player.OnCheckpointStructureBuilt(this);
        var collector = Get<EnergySourceCollectorScript>();
        if (checkpoint == null || collector == null) return;
        collector.SetEnergySource(checkpoint.energySourceScript);
        collector.SetPlayer(Player);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        ForgetHolders();
        structures.Clear();
        checkpoint = null;
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("checkpointStructure", null);
        if (block == null) return;
        energyTotalIncrement = block.GetFloat("energyTotalIncrement", energyTotalIncrement);
        energyUpgradeableStorage = block.GetFloat("energyUpgradeableStorage", energyUpgradeableStorage);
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

    /// <summary>What stood around it goes with it.</summary>
    protected virtual void OnDeathEvent()
    {
        if (Get<DeathActionScript>() == null) FadeOut();
        foreach (var structure in structures) PoolManager.ReturnToPoolOrDestroy(structure);
        structures.Clear();
        RemoveHolders();
        if (Player is var player && player != null) player.OnCheckpointStructureLost(this);
    }

    private void HandleDeathEvent(HealthBehaviour dead) => OnDeathEvent();

    private void FadeOut()
    {
        foreach (var sprite in sprites) Tween.Alpha(sprite.Object, 0, FadeTime);
        Work.Call(Object, FadeTime, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    private void BuildOtherStructures()
    {
        foreach (var definition in structureDefinitions)
        {
            var o = PoolManager.Spawn(definition.structureTemplate);
            if (o == null) continue;
            o.Transform.Place(Transform.Position + new Vector3(definition.offset, 0));
            structures.Add(o);
            if (o.GetInChildren<TargetableBehaviour>() is var other && other != null) other.ChangePlayer(targetable!.playerName);
        }
    }
}

public class StructureDefinition
{
    public Template structureTemplate = null!;

    /// <summary>From the structure.</summary>
    public Vector2 offset;
}
