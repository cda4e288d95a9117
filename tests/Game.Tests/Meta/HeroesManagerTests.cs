namespace Quellmarch.Game.Tests.Meta;

public sealed class HeroesManagerTests
{
    private readonly HeroesManager heroes;
    private readonly GameManager game;

    public HeroesManagerTests()
    {
        GameLoop.Reset();
        game = GameManager.GetInstance();
        heroes = game.GetHeroesManager();
    }

    [Fact]
    public void A_hero_joins_for_his_stage_and_stays()
    {
        Assert.Equal((true, 2, 3), (Mecha.lockedByStage, Mecha.level, Mecha.unlockedAtStage));
        Win(1);
        Assert.True(Mecha.lockedByStage);
        Assert.False(heroes.CanLevelUpSkill("hero_mecha", 0) || heroes.ExistsNewHeroUnlocked());
        Win(2);
        Assert.True(heroes.ExistsNewHeroUnlocked());
        heroes.CheckUnlockedHeroes();
        heroes.ClearNewHeroesUnlocked();
        Assert.Equal((false, false), (Mecha.lockedByStage, heroes.ExistsNewHeroUnlocked()));

        game.GetCurrentSavegame().GetStagesProgress().GetStages().Clear();
        Assert.Equal((false, true), (Mecha.lockedByStage, heroes.CanLevelUpSkill("hero_mecha", 0)));
    }

    [Fact]
    public void Skill_points_are_spent_once()
    {
        var marine = heroes.GetHeroData(null);
        Assert.Same(game.GetCurrentSavegame().GetHeroData(HeroesConstants.HeroMarineKey), marine);
        Assert.True(heroes.LevelUpSkill("hero_marine", 2) && heroes.LevelUpSkill("hero_marine", 2));
        Assert.False(heroes.LevelUpSkill("hero_marine", 0));
        Assert.Equal([0, 0, 2], marine.skillsLevel);

        heroes.ResetSkillPoints("hero_marine");
        Assert.Equal((2, false), (heroes.GetHeroRoomData("hero_marine").skillpoints, heroes.CanResetSkillPoints("hero_marine")));
    }

    [Fact]
    public void A_fixed_level_spends_its_points_in_turn_and_the_highest_fills_everything()
    {
        var hero = new HeroData { heroKey = "hero_marine" };
        heroes.ResetHeroToLevel(hero, 5);
        Assert.Equal([4, 3, 3], hero.skillsLevel);
        heroes.ResetHeroToLevel(hero, 99);
        Assert.Equal(heroes.GetMaxHeroLevel(), hero.level);
        Assert.Equal([10, 10, 10], hero.skillsLevel);
    }

    [Fact]
    public void A_selected_hero_who_does_not_exist_anymore_is_replaced()
    {
        game.GetCurrentSavegame().SetSelectedHero("hero_gone");
        Assert.Equal("hero_marine", heroes.GetSelectedHeroKey());
        Assert.Equal("hero_marine", game.GetCurrentSavegame().GetSelectedHero());
    }

    private HeroRoomData Mecha => heroes.GetHeroRoomData("hero_mecha");

    private void Win(int stageNumber)
    {
        var stages = game.GetStagesManager();
        stages.CompleteStage(stages.GetCampaignDefinition().GetStageDefinitionByNumber(stageNumber));
    }
}
