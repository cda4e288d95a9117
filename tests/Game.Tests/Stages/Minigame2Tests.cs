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
}
