using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Army;

// The prices and refunds of towers.
public partial class ArmyPlayerController
{
    /// <summary>The maximum level of tower specials.</summary>
    public int towerSpecialsMaxLevel = 1;

    private readonly Dictionary<TowerType, float> fortifyCosts = [];
    private readonly GlobalSellAction towerSellAction = new(), towerDeathAction = new();
    private bool playWithAllTowerSpecials;

    /// <summary>Every tower has all specials from the beginning.</summary>
    public bool PlayWithAllTowerSpecials
    {
        get => playWithAllTowerSpecials;
        set
        {
            playWithAllTowerSpecials = value;
            if (!value) return;
            var towers = new List<TowerSpecialsController>();
            SceneObject.FindAll(towers);
            foreach (var tower in towers) tower.EquipAllSpecialsForFree();
        }
    }

    /// <summary>Null for towers that can't be built.</summary>
    public static string? GetTowerTemplateName(TowerType towerType) => towerType switch
    {
        TowerType.MINIGUN => "TowerMinigun",
        TowerType.LASER => "TowerLaser",
        TowerType.ROCKET => "TowerRocket",
        TowerType.GAAR_BARRACKS => "GaarBarracksStructure",
        _ => null,
    };

    /// <summary>The key of the tower's price in the settings.</summary>
    public static string? GetTowerCostKey(TowerType towerType) => towerType switch
    {
        TowerType.MINIGUN => "fortifyCostMinigun",
        TowerType.LASER => "fortifyCostLaser",
        TowerType.PSY => "fortifyCostPsy",
        TowerType.ROCKET => "fortifyCostRocket",
        TowerType.GAAR_BARRACKS => "fortifyCostGaarBarrack",
        _ => null,
    };

    /// <summary>Null for towers that can't be built.</summary>
    public Template? GetTowerTemplate(TowerType towerType) =>
        GetTowerTemplateName(towerType) is { } name && actionsConfiguration != null ? actionsConfiguration.playerConfigData.GetTemplate(name) : null;

    public float GetTowerCost(TowerType towerType) => fortifyCosts.GetValueOrDefault(towerType);

    public bool CanFortifyTowerHolder(TowerType towerType) => HasEnergy(GetTowerCost(towerType));

    /// <summary>Whether the tower isn't available in this stage, or not at all.</summary>
    public bool IsTowerLocked(TowerType towerType) =>
        GetTowerTemplate(towerType) is not { } template || actionsConfiguration != null && !actionsConfiguration.IsEnabled(template);

    /// <summary>Null if nothing can be built there now.</summary>
    public SceneObject? BuildTower(TowerType towerType, BuildingSite site) =>
        GetTowerTemplate(towerType) is { } template ? FortifyTowerHolderWithoutAnimation(template, site, consumeEnergy: true) : null;

    public SceneObject? FortifyTowerHolderWithoutAnimation(Template towerTemplate, BuildingSite site, bool consumeEnergy)
    {
        var cost = consumeEnergy ? GetTowerCost(towerTemplate.Get<TowerScript>()!.towerType) : 0;
        var tower = FortifyTowerHolder(towerTemplate, site, cost);
        if (tower != null) site.Object.SetActive(false);
        return tower;
    }

    /// <summary>Sells a tower. Does nothing if it is already being removed.</summary>
    public void RecallTower(TowerScript tower)
    {
        if (!tower.Recall()) return;
        tower.Get<StructureBuildingAction>()?.Sell();
        towerSellAction.RecoverEnergy(GetTowerCost(tower.towerType), FindEnergy()!);
    }

    /// <summary>Also raised for those that fall with their base. They no longer have a holder.</summary>
    public Event<TowerScript> EventTowerDeath { get; } = new();

    public void OnTowerDeath(TowerScript tower)
    {
        EventTowerDeath.Raise(tower);
        if (FindEnergy() is { Exists: true } store) towerDeathAction.RecoverEnergy(GetTowerCost(tower.towerType), store);
    }

    private void ConfigureTowers(Configuration configuration)
    {
        foreach (var type in Enum.GetValues<TowerType>())
            if (GetTowerCostKey(type) is { } key) fortifyCosts[type] = configuration.GetFloat(key);
        towerSellAction.Configure(configuration.GetConfiguration("sell_tower_general_action"));
        towerDeathAction.Configure(configuration.GetConfiguration("tower_death_general_action"));
        towerSpecialsMaxLevel = configuration.GetInt("towerSpecialsMaxLevel", towerSpecialsMaxLevel);
    }
}
