using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Behavior that the stages' test scenes need, apart from responding to their keys.</summary>
public sealed class StageTrialsTests : SceneTest
{
    [Fact]
    public void Every_stage_and_special_mission_has_its_usual_hero_and_upgrades()
    {
        Play("trials/stages/usual_upgrades");
        var (game, values) = (GameManager.GetInstance(), new TestStageWithExpectedValues());
        var heroes = game.GetHeroesManager();
        foreach (var stage in game.GetStagesManager().GetStageDefinitions().Keys.Where(static id => !id.Contains("modo"))) values.UpdateValuesByStage(stage);
        Assert.Equal((10, true), After("stages_minigame_14"));
        Assert.Equal((3, true), After("stages_minigame_03"));
        Assert.Equal((1, false), After("stages_campaign_01"));

        (int, bool) After(string stageId)
        {
            values.UpdateValuesByStage(stageId);
            return (heroes.GetHeroRoomData(heroes.GetSelectedHeroKey()).level, game.GetUpgradesManager().IsAnyUpgradeBought());
        }
    }

    [Fact]
    public void A_base_that_must_not_be_lost_raises_the_alarm_and_then_ends_the_stage()
    {
        Play("trials/stages/spare_words");
        GameLoop.RunSeconds(2.5);
        var home = SceneObject.Find("Home")!;
        var (health, alarm) = (home.Get<CheckpointScript>()!.GetStructure()!.Get<HealthBehaviour>()!, home.GetInChildren<MainRefineryAlertScript>()!);
        Assert.False(alarm.container.ActiveSelf);
        health.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(0.2);
        Assert.Equal((true, false), (alarm.container.ActiveSelf, GenericLogic.IsGameFinished));
        Assert.Empty(complaints);
        health.Kill();
        GameLoop.RunSeconds(5);
        Assert.True(GenericLogic.IsGameFinished);
    }

    [Fact]
    public void A_stage_without_a_free_place_is_laid_out_all_the_same()
    {
        Play("trials/stages/scattered");
        GameLoop.RunSeconds(0.5f);
        var stage = SceneObject.FindFirst<TriggerLogicStageRandom>()!;
        stage.mountainSeparation = 100_000;
        stage.GenerateRandomLevel();
        GameLoop.RunSeconds(0.5f);
        Assert.Empty(complaints);
    }
}
