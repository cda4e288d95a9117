namespace Quellmarch.Game.Tests.Meta;

/// <summary>Buys upgrades and powers with the game's own tables.</summary>
public sealed class BuyingTests
{
    private const string Suit = "upgrade_army_marine_suit";

    private readonly GameManager manager;
    private readonly UpgradesManager upgrades;

    public BuyingTests()
    {
        GameLoop.Reset();
        manager = GameManager.GetInstance();
        upgrades = manager.GetUpgradesManager();
    }

    [Fact]
    public void Levels_are_paid_one_by_one_and_a_reset_gives_all_of_it_back()
    {
        WinStages(21);
        var all = upgrades.GetUpgradesSortedByDependencies();
        foreach (var upgrade in all)
            foreach (var name in upgrade.dependencies ?? [])
                Assert.True(all.FindIndex(other => other.key == name) < all.IndexOf(upgrade), $"{name} comes after {upgrade.key}");

        manager.GetCurrency().SetTechpoints(100_000);
        while (upgrades.CanBuySomeUpgrade())
            foreach (var upgrade in all) upgrades.LevelUp(upgrade);
        Assert.All(all, static upgrade => Assert.Equal(upgrade.maxLevel, upgrade.level));
        Assert.True(manager.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_42_UPGRADES)!.IsCompleted());
        upgrades.ResetUpgrades();
        Assert.Equal(100_000, manager.GetCurrency().GetTechpoints());
        Assert.False(upgrades.IsAnyUpgradeBought());
    }

    [Fact]
    public void Nothing_is_sold_before_its_stage_without_its_neighbor_or_on_credit()
    {
        var suit = upgrades.GetUpgrades()[Suit];
        manager.GetCurrency().SetTechpoints(1000);
        Assert.True(upgrades.IsUpgradeLockedForStage(suit) && !upgrades.LevelUp(suit));
        WinStages(suit.unlockStage);
        Assert.True(!upgrades.IsUpgradeLockedForStage(suit) && upgrades.AreUpgradeDependenciesLocked(suit) && !upgrades.LevelUp(suit));
        manager.GetCurrentSavegame().GetPlayerUpgrades().SetUpgradeLevel(suit.dependencies![0], 1);
        upgrades.RefreshUpgrades();
        manager.GetCurrency().SetTechpoints(suit.cost - 1);
        Assert.False(upgrades.LevelUp(suit));
        manager.GetCurrency().SetTechpoints(suit.cost);
        Assert.True(upgrades.LevelUp(suit));
        Assert.Equal((0, 1), (manager.GetCurrency().GetTechpoints(), manager.GetCurrentSavegame().GetPlayerUpgrades().GetUpgradeLevel(Suit)));
    }

    [Fact]
    public void A_power_is_paid_and_kept_and_not_sold_without_money()
    {
        var store = manager.GetStoreManager();
        var power = manager.GetCurrentSavegame().GetSavegamePowers().GetPower(ItemConstants.POWER_ORBITAL_STRIKE);
        var price = store.GetItemCost(ItemConstants.POWER_ORBITAL_STRIKE).cost[0];
        manager.GetCurrency().AddCredits(price + 10);
        store.BuyItem(ItemConstants.POWER_ORBITAL_STRIKE);
        Assert.Equal((1, 10), (power.count, manager.GetCurrency().GetCurrencyValue(CurrencyType.Credits)));
        Assert.False(store.CanBuyItem(ItemConstants.POWER_ORBITAL_STRIKE));
        store.BuyItem(ItemConstants.POWER_ORBITAL_STRIKE);
        Assert.Equal((1, 10), (power.count, manager.GetCurrency().GetCurrencyValue(CurrencyType.Credits)));
        var spent = manager.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_SPEND_CREDITS_IN_THE_STORE)!;
        Assert.Equal(price, spent.Current);
    }

    private void WinStages(int count)
    {
        var stages = manager.GetStagesManager();
        for (var number = 1; number <= count; number++) stages.CompleteStage(stages.GetCampaignDefinition().GetStageDefinitionByNumber(number));
    }
}
