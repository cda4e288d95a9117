namespace Quellmarch.Battlefield;

// The structures on the player's control points, and the towers around them.
public partial class PlayerControllerBase
{
    /// <summary>Built on each control point that the player captures.</summary>
    public Template? checkpointStructureTemplate;

    /// <summary>The main player's template is used for everything that can be captured.</summary>
    public Template? captureIndicatorViewTemplate;

    /// <summary>Displayed while an extension of a structure is being built.</summary>
    public Template? buildStructureEffectTemplate;

    /// <summary>If false, the player's collectors don't produce energy.</summary>
    public bool energyRecoverEnabled = true;

    public Event<BuildingSite, SceneObject> EventTowerBuilt { get; } = new();
    public Event<EnergyStore> EventCheckpointStructureBuilt { get; } = new();
    public Event<EnergyStore> EventCheckpointStructureLost { get; } = new();

    /// <summary>Raised when an extension was built, with its name from <see cref="UserActions"/>.</summary>
    public Event<PlayerControllerBase, string> EventStructureBuilt { get; } = new();

    /// <summary>Buys a tower and places it on a building site. Returns null if the site isn't free.</summary>
    public virtual SceneObject? FortifyTowerHolder(Template towerTemplate, BuildingSite site, float cost)
    {
        if (!site.CanFortify) return null;
        var tower = BuildTower(towerTemplate, site);
        if (tower != null && cost > 0) ConsumeEnergy(cost, spent: true);
        return tower;
    }

    public void OnStructureBuilt(string userAction) => EventStructureBuilt.Raise(this, userAction);

    public void OnBuiltTower(BuildingSite site, SceneObject tower) => EventTowerBuilt.Raise(site, tower);

    /// <summary>Ignores structures of other players.</summary>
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
