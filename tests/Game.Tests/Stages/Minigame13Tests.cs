using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three bases of the swarm.</summary>
public sealed class Minigame13Tests : SceneTest
{
    [Fact]
    public void A_flag_shows_who_is_left_of_the_last_wave()
    {
        Play("Minigame13");
        GameLoop.RunSeconds(1);
        foreach (var name in (string[])["Base1", "Base2", "Base3"])
        {
            Fell(name);
            GameLoop.RunSeconds(1);
        }
        var world = UniqueGameObjects.GetWorld()!;
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjective();
        var flags = new List<ObjectiveIndicatorScript>();
        Assert.True(WaitFor(60, () =>
        {
            var soldiers = world.GetPlayerUnits(Players.PLAYER_0);
            foreach (var enemy in world.GetPlayerUnits(Players.PLAYER_1).ToList())
                if (soldiers.Exists(soldier => Vector2.Distance(soldier.GetPosition(), enemy.GetPosition()) < 500)) enemy.health!.Kill();
            flags.Clear();
            SceneObject.FindAll(flags);
            return flags.Exists(flag => flag.IsFor(goal));
        }));
        Assert.False(goal.IsDone);
    }

    [Fact]
    public void A_base_that_has_grown_again_does_not_pay_twice()
    {
        Play("Minigame13");
        GameLoop.RunSeconds(1);
        var player = UniqueGameObjects.GetMainPlayer()!;
        var before = player.totalCommandPoints;
        for (var i = 0; i < 2; i++)
        {
            Fell("Base1");
            GameLoop.RunSeconds(3);
            SceneObject.Find("Base1")!.Get<CheckpointScript>()!.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_1);
        }
        Assert.Equal(before + 1, player.totalCommandPoints);
        Fell("Base2");
        GameLoop.RunSeconds(1);
        Assert.Equal(before + 2, player.totalCommandPoints);
    }

    private static void Fell(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!.GetStructure()!.Get<HealthBehaviour>()!.Kill();
}
