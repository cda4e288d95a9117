using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The player's goals in Old Grumble's battle, apart from the boss himself.</summary>
public sealed class GrumbleSceneTests : SceneTest
{
    private static Mission Mission => ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission();

    [Fact]
    public void Three_bases_call_a_pack_and_a_lost_one_must_be_taken_again()
    {
        Play("grumble");
        GameLoop.RunSeconds(1);
        Assert.Equal((0, 1), Goal());
        Take("Checkpoint1");
        Assert.Equal((0, 2), Goal());
        Point("Checkpoint1").GetStructure()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(4);
        Assert.Equal((0, 1), Goal());
        Take("Checkpoint2");
        Assert.Equal((0, 2), Goal());
        Take("Checkpoint1");
        Assert.Equal(1, Mission.GetCurrentObjectiveIndex());

        // The pack comes, and when its last unit has fallen, this goal is reached too.
        for (var second = 0; second < 60 && Mission.GetCurrentObjectiveIndex() == 1; second++)
        {
            GameLoop.RunSeconds(1);
            if (second > 10) KillAllButHim();
        }
        Assert.Equal(2, Mission.GetCurrentObjectiveIndex());
        Assert.Empty(complaints);
    }

    private static (int Index, int Held) Goal() => (Mission.GetCurrentObjectiveIndex(), Mission.GetCurrentObjective().CurrentProgress);

    private static CheckpointScript Point(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!;

    private static void KillAllButHim()
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (enemy.canBeInstakilled && enemy.health != null) enemy.health.ForceKill();
    }

    private static void Take(string name)
    {
        Point(name).GetCapturableScript()!.Capture(Players.PLAYER_0);
        GameLoop.RunSeconds(4);
    }
}
