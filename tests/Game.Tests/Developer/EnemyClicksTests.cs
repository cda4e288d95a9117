using Quellmarch.Developer;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Developer;

public sealed class EnemyClicksTests : HeroTest
{
    [Fact]
    public void Each_squad_gets_the_weakest_enemy_in_reach_and_is_not_called_back_meanwhile()
    {
        var squad = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        Enemy(new Vector2(60, 0));
        var weak = Enemy(new Vector2(130, 0));
        weak.currentHealth = 50_000;
        var guard = new SceneObject("Player").Add<Guard>();
        (guard.post, guard.ClicksEnemies) = (place, true);
        GameLoop.RunSeconds(EnemyClicks.Interval + 0.3);
        var order = squad.Order;
        Assert.Equal(weak.Targetable, order.Target);
        GameLoop.RunSeconds(EnemyClicks.Interval - 0.5);
        Assert.Same(order, squad.Order);

        guard.post = place - new Vector2(300, 0);
        GameLoop.RunSeconds(1);
        Assert.True(squad.IsMoving());
    }

    [Fact]
    public void Nobody_can_click_during_a_film()
    {
        var squad = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        Enemy(new Vector2(60, 0));
        var guard = new SceneObject("Player").Add<Guard>();
        (guard.post, guard.ClicksEnemies) = (place, true);
        UniqueGameObjects.GetInputBlocker()!.Block();
        GameLoop.RunSeconds(EnemyClicks.Interval + 0.3);
        Assert.Null(squad.Order.Target);
    }

    /// <summary>Again and again sends all squads that aren't at a post.</summary>
    internal sealed class Guard : StagePlayer
    {
        public Vector2 post;

        public override bool Wins => false;

        protected override IEnumerator<Wait> Play()
        {
            while (true)
            {
                SendAll(post);
                yield return Wait.Seconds(0.5f);
            }
        }
    }
}
