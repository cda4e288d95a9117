using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

// A level that all towers share. Each level costs more than the previous one.
public partial class ArmyPlayerController
{
    private int towersLevelUpGlobalBaseCost, towersLevelUpGlobalBaseIncrement;
    private int towerRankGlobalLevel;

    /// <summary>Passes the new level.</summary>
    public Event<ArmyPlayerController, int> EventTowersLevelUp { get; } = new();

    public int GetLevelUpTowerGlobalCost() => towersLevelUpGlobalBaseCost + towerRankGlobalLevel * towersLevelUpGlobalBaseIncrement;

    public bool HasEnergyForLevelUpTowerGlobal() => HasEnergy(GetLevelUpTowerGlobalCost());

    public bool IsTowerLevelUpGlobalEnabled() => IsUserActionEnabled(UserActions.UPGRADES_UPGRADE_TOWER);

    public void LevelUpTowerGlobal(bool consumeEnergy)
    {
        if (consumeEnergy) ConsumeEnergy(GetLevelUpTowerGlobalCost(), spent: true);
        towerRankGlobalLevel++;
        EventTowersLevelUp.Raise(this, towerRankGlobalLevel);
    }

    private void ConfigureTowerLevels(Configuration configuration)
    {
        towersLevelUpGlobalBaseCost = configuration.GetInt("towersLevelUpGlobalBaseCost", towersLevelUpGlobalBaseCost);
        towersLevelUpGlobalBaseIncrement = configuration.GetInt("towersLevelUpGlobalBaseIncrement", towersLevelUpGlobalBaseIncrement);
    }
}
