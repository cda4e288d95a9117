using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>The army's refinery. It is teleported in, followed by its tower holders.</summary>
public sealed partial class CheckpointArmyStructureScript : CheckpointStructureScript, PlayerChangedObserver
{
    private const float LongestDelay = 0.15f; // seconds

    [Carries(typeof(CreatorScript))] public Template? creatorObjectTemplate;

    public override void Build(Template template, CheckpointScript point)
    {
        var creator = creatorObjectTemplate == null ? null : PoolManager.Spawn(creatorObjectTemplate);
        if (creator == null) base.Build(template, point);
        else creator.Get<CreatorScript>()!.StartCreation(template, point);
    }

    public override TowerHolderScript? AddTowerHolder(Vector2 position, bool instantaneous)
    {
        var holder = base.AddTowerHolder(position, instantaneous);
        var world = UniqueGameObjects.GetWorld();
        if (instantaneous || holder == null || world == null || world.EffectsController == null) return holder;
        var teleport = world.EffectsController.CreateTeleport();
        holder.Object.SetActive(false);
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(holder.Object, Rng.Range(0, LongestDelay), withEffect: true);
        return holder;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        RemoveArmyRadar();
    }

    /// <summary>Everything that belongs to it changes its owner too.</summary>
    public void OnPlayerChanged(string player)
    {
        if (Radar is { Exists: true } radar && radar.Get<TargetableBehaviour>() is { } owned) owned.ChangePlayer(player);
        ChangePlayerOfStructures(player);
        foreach (var holder in towerHolders)
        {
            holder.ChangePlayer(player);
            if (holder.Tower is { Exists: true } tower && tower.targetable != null) tower.targetable.ChangePlayer(player);
        }
    }

    protected override void OnDeathEvent()
    {
        base.OnDeathEvent();
        RemoveArmyRadar();
    }
}
