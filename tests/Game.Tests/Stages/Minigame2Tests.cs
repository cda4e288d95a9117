using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Two reactors among sleeping stones.</summary>
public sealed class Minigame2Tests : SceneTest
{
    [Fact]
    public void Scouts_take_back_nothing_of_what_is_beaten()
    {
        Play("Minigame2");
        GameLoop.RunSeconds(21);
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(0)!;
        var beaten = 0;
        for (var second = 0; second < 30; second++)
        {
            foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToArray()) enemy.health!.Kill();
            GameLoop.RunSeconds(1);
            Assert.True(goal.CurrentProgress >= beaten);
            beaten = goal.CurrentProgress;
        }
        Assert.True(beaten > 0);
    }

    /// <summary>The explosion of the last reactor can kill the last attackers.</summary>
    [Fact]
    public void Nobody_falls_as_after_a_victory_when_the_battle_is_lost()
    {
        Play("Minigame2");
        GameLoop.RunSeconds(15);
        foreach (var reactor in (string[])["ArmyReactorMinigames", "ArmyReactorMinigames2"]) GameObjectExtensions.Find<HealthBehaviour>(reactor)!.Kill();
        GameLoop.RunSeconds(0.1);
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/grimcrusher")!)!;
        enemy.Transform.Place(new Vector3(0, 2000, 0));
        ((TriggerLogicMinigame2)TriggerLogic.Current!).OnAttackBeaten(null!);
        GameLoop.RunSeconds(3);
        Assert.True(enemy.Get<HealthBehaviour>()!.IsAlive());
    }
}
