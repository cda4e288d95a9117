namespace Quellmarch.Game.Tests.Meta;

public sealed class UpgradesManagerTests
{
    private readonly GameManager game;

    public UpgradesManagerTests()
    {
        GameLoop.Reset();
        game = GameManager.GetInstance();
    }

    private UpgradesManagerImpl Tree(float costIncrement, params UpgradeDefinition[] upgrades) => new(game, [.. upgrades], costIncrement);

    [Fact]
    public void A_level_is_paid_and_a_reset_refunds_by_its_own_rule()
    {
        var tree = Tree(1.15f, new UpgradeDefinition { name = "gun", baseCost = 100, maxLevel = 3, costMultiplier = [1, 1.5f, 2.25f] });
        var gun = tree.GetUpgrades()["gun"];
        game.GetCurrency().AddTechpoints(475, gained: false);
        var costs = new List<int> { gun.cost };
        while (tree.LevelUp(gun)) costs.Add(gun.cost);
        Assert.Equal([100, 150, 225, 225], costs);
        Assert.Equal((0, 3), (game.GetCurrency().GetTechpoints(), game.GetCurrentSavegame().GetPlayerUpgrades().GetUpgradeLevel("gun")));
        Assert.True(game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_UPGRADE)!.IsCompleted());
        tree.ResetUpgrades();
        Assert.Equal((360, 0, 0), (game.GetCurrency().GetTechpoints(), gun.level, game.GetCurrency().GetTechpointsCollected()));
    }

    [Fact]
    public void Players_who_start_over_see_what_they_can_buy()
    {
        var tree = Tree(1, new UpgradeDefinition { name = "gun", baseCost = 9, maxLevel = 1, costMultiplier = [1] });
        game.GetCurrency().AddTechpoints(20, gained: false);
        Assert.True(tree.LevelUp(tree.GetUpgrades()["gun"]));
        Assert.False(tree.CanBuySomeUpgrade());
        game.GetSavegames().ClearSavegameProgress();
        game.GetCurrency().AddTechpoints(9, gained: false);
        Assert.True(tree.CanBuySomeUpgrade());
    }

    [Fact]
    public void One_bought_neighbor_and_the_stage_open_an_upgrade()
    {
        var tree = Tree(1,
            new UpgradeDefinition { name = "last", baseCost = 1, maxLevel = 1, costMultiplier = [1], dependencies = ["b", "a"] },
            new UpgradeDefinition { name = "a", baseCost = 1, maxLevel = 1, costMultiplier = [1] },
            new UpgradeDefinition { name = "b", baseCost = 9, maxLevel = 1, costMultiplier = [1] },
            new UpgradeDefinition { name = "late", baseCost = 1, maxLevel = 1, costMultiplier = [1], unlockStage = 1 });
        Assert.Equal(["b", "a", "last", "late"], tree.GetUpgradesSortedByDependencies().Select(upgrade => upgrade.key));
        var (last, late) = (tree.GetUpgrades()["last"], tree.GetUpgrades()["late"]);
        game.GetCurrency().AddTechpoints(3, gained: false);
        Assert.False(tree.LevelUp(last));
        Assert.True(tree.LevelUp(tree.GetUpgrades()["a"]) && tree.LevelUp(last));
        Assert.Equal(2, game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_42_UPGRADES)!.Current);
        Assert.False(tree.CanBuySomeUpgrade() || tree.LevelUp(late)); // the affordable one waits for its stage

        game.GetStagesManager().CompleteStage(game.GetStagesManager().GetCampaignDefinition().GetStageDefinitionByNumber(1));
        Assert.True(tree.CanBuySomeUpgrade() && tree.LevelUp(late));
    }

    [Fact]
    public void A_reset_of_the_whole_tree_gives_back_exactly_what_it_cost()
    {
        var tree = game.GetUpgradesManager();
        foreach (var stage in game.GetStagesManager().GetStageDefinitions().Values) game.GetStagesManager().CompleteStage(stage);
        game.GetCurrency().SetTechpoints(50000);
        foreach (var upgrade in tree.GetUpgradesSortedByDependencies())
            while (tree.LevelUp(upgrade)) { }
        Assert.All(tree.GetUpgrades().Values, upgrade => Assert.Equal(upgrade.maxLevel, upgrade.level));
        Assert.True(game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_42_UPGRADES)!.IsCompleted());
        tree.ResetUpgrades();
        Assert.Equal(50000, game.GetCurrency().GetTechpoints());
    }
}
