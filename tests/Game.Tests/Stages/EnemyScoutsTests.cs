using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class EnemyScoutsTests : SceneTest
{
    [Fact]
    public void Scouts_end_a_lull_and_do_not_wait_for_the_next_wave()
    {
        Play("outpost");
        GameLoop.RunSeconds(25);
        var world = UniqueGameObjects.GetWorld()!;
        Assert.False(EnemyScouts.IsPlayerBusy(world));

        var burrow = GameObjectExtensions.Find<Spawner>("Burrow")!;
        burrow.Delay(600);
        var scouts = TriggerLogic.Current!.Object.Add<EnemyScouts>();
        (scouts.after, scouts.send) = (3, "Runners");
        var shut = new SceneObject("Shut door").Add<Spawner>(); // the nearest
        shut.Enabled = false;
        shut.Transform.Place(world.GetSquads()[0].Transform.Position);
        scouts.from.AddRange([shut, burrow]);
        var ended = false;
        for (var second = 0; second < 20; second++)
        {
            GameLoop.RunSeconds(1);
            ended |= EnemyScouts.IsPlayerBusy(world);
        }
        Assert.True(ended);
    }

    [Fact]
    public void No_scouts_gather_where_no_way_leads_to_the_player()
    {
        Play("Stage11"); // both bridges are closed
        GameLoop.Run(2);
        var sent = 0;
        foreach (var spawner in TriggerLogic.Current!.Get<EnemyScouts>()!.from) spawner.EventObjectSpawned.Add((_, _, _) => sent++);
        for (var second = 0; second < 30; second++)
        {
            foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToArray())
                if (enemy.targetType == TargetType.Unit) enemy.health!.ForceKill();
            GameLoop.RunSeconds(1);
        }
        Assert.Equal(0, sent);
    }
}
