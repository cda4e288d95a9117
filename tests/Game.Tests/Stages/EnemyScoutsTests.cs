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
}
