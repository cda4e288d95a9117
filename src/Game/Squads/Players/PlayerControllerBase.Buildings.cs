using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

// What stands on his control points, and the towers around them.
public partial class PlayerControllerBase
{
    /// <summary>Rises on each control point that he takes.</summary>
    public Template? checkpointStructureTemplate;

    /// <summary>The main player's is shown by everything that can be taken.</summary>
    public Template? captureIndicatorViewTemplate;

    /// <summary>Shows an addition to a structure as it is built.</summary>
    public Template? buildStructureEffectTemplate;

    /// <summary>Off, his collectors rest.</summary>
    public bool energyRecoverEnabled = true;

    public Event<BuildingSite, SceneObject> EventTowerBuilt { get; } = new();
    public Event<EnergyStore> EventCheckpointStructureBuilt { get; } = new();
    public Event<EnergyStore> EventCheckpointStructureLost { get; } = new();

    /// <summary>An addition was built, with its name among the <see cref="UserActions"/>.</summary>
    public Event<PlayerControllerBase, string> EventStructureBuilt { get; } = new();

    /// <summary>Buys a tower and puts it on a free place; null if it isn't free.</summary>
    public virtual SceneObject? FortifyTowerHolder(Template towerTemplate, BuildingSite site, float cost)
    {
        if (!site.CanFortify) return null;
        var tower = BuildTower(towerTemplate, site);
        if (tower != null && cost > 0) ConsumeEnergy(cost, spent: true);
        return tower;
    }

    public void OnStructureBuilt(string userAction) => EventStructureBuilt.Raise(this, userAction);

    public void OnBuiltTower(BuildingSite site, SceneObject tower) => EventTowerBuilt.Raise(site, tower);

    /// <summary>Structures of others are none of his business.</summary>
    public void OnCheckpointStructureBuilt(EnergyStore structure)
    {
        if (!Owns(structure)) return;
        if (FindEnergy() is { Exists: true } store) store.IncreaseTotal(structure.GetEnergyIncrement());
        structure.GrowToItsPlace();
        EventCheckpointStructureBuilt.Raise(structure);
    }

    public void OnCheckpointStructureLost(EnergyStore structure)
    {
        if (!Owns(structure)) return;
        if (FindEnergy() is { Exists: true } store) store.DecreaseTotal(structure.GetEnergyIncrement());
        EventCheckpointStructureLost.Raise(structure);
    }

    protected SceneObject? BuildTower(Template towerTemplate, BuildingSite site)
    {
        var tower = PoolManager.Spawn(towerTemplate);
        if (tower == null) return null;
        tower.Transform.Place(site.Transform.Position with { Z = 0 });
        site.SetBuilt(tower);
        OnBuiltTower(site, tower);
        return tower;
    }

    private bool Owns(EnergyStore structure) => structure.targetable != null && structure.targetable.playerName == playerName;
}
