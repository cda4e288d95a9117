using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Old Grumble's duel, in its scene and with its settings. Only the tests shoot.</summary>
public sealed class GrumbleDuelTests : SceneTest
{
    private readonly FellwrightBossControllerScript boss;

    public GrumbleDuelTests()
    {
        Play("duel");
        GameLoop.RunSeconds(0.5);
        foreach (var man in All<TargetableBehaviour>())
            if (man.playerName == Players.PLAYER_0) man.Object.Destroy();
        GameLoop.RunSeconds(0.5);
        boss = All<FellwrightBossControllerScript>()[0];
    }

    [Fact]
    public void He_can_be_hurt_only_while_he_charges_and_a_destroyed_battery_stops_the_blast()
    {
        var hits = 0;
        boss.EventHitPlayer.Add(_ => hits++);
        boss.AttackBatteryBlast();
        Assert.Equal(BossState.Disabled, boss.BossState);
        boss.EnableBoss();
        Strike(1);
        Assert.Equal(5, boss.GetCurrentHealth());

        boss.AttackBatteryBlast();
        GameLoop.RunSeconds(1);
        Strike(0.5f);
        Assert.Equal(4.5f, boss.GetCurrentHealth());
        Strike(0.6f);
        Assert.Equal((4, BossState.Idle, BossHeadState.ReceivingDamage), (boss.GetCurrentHealth(), boss.BossState, boss.head.HeadState));
        Strike(1);
        GameLoop.RunSeconds(10);
        Assert.Equal((4, 0), (boss.GetCurrentHealth(), hits));

        boss.AttackBatteryBlast();
        GameLoop.RunSeconds(3);
        var cannon = boss.head.cannonLight.Transform.Position.ToVector2();
        var balls = All<FellwrightBossChargeBallScript>().ConvertAll(ball => Vector2.Distance(ball.projectile.Position.ToVector2(), cannon));
        Assert.InRange(balls.Min(), 5, 300);
        GameLoop.RunSeconds(7);
        Assert.Equal((1, BossState.Idle), (hits, boss.BossState));
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_dies_with_his_last_battery_and_does_nothing_afterwards()
    {
        var deaths = 0;
        boss.EventDeath.Add(_ => deaths++);
        boss.EnableBoss();
        for (var i = 0; i < 5; i++)
        {
            Assert.Equal(0, deaths);
            boss.AttackBatteryBlast();
            GameLoop.RunSeconds(3);
            Strike(1);
            GameLoop.RunSeconds(2);
        }
        boss.Death();
        Assert.Equal((1, 0, false), (deaths, boss.GetCurrentHealth(), boss.AttackSpawnBomb(150, "GRUBS")));
        GameLoop.RunSeconds(4);
        Assert.False(boss.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_claws_strike_one_after_the_other_and_a_hit_calls_them_back_for_good()
    {
        var target = boss.Transform.Position.ToVector2() - new Vector2(0, 200);
        var blows = new List<double>();
        foreach (var side in new[] { -40, 40 })
        {
            var man = Man(target + new Vector2(side, 0));
            man.EventDamageReceived.Add((_, _) => blows.Add(Time.Now));
        }
        boss.EnableBoss();
        boss.AttackDreadclaw(target, 150);
        Assert.True(boss.hands[0].IsBusy);
        GameLoop.RunSeconds(2); // they are on their way
        boss.hands[0].DamageAnimation();
        GameLoop.RunSeconds(1);
        Assert.False(boss.hands[0].IsBusy);
        boss.AttackDreadclaw(target, 150);
        GameLoop.RunSeconds(2.5);
        Assert.Empty(blows);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(2, blows.Count);
        Assert.InRange(blows[1] - blows[0], 0.05, 0.15);
        Assert.True(boss.hands[0].IsBusy);
        GameLoop.RunSeconds(3);
        Assert.False(boss.hands[0].IsBusy);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Somebody_may_climb_out_of_his_bomb()
    {
        boss.EnableBoss();
        GameLoop.RunSeconds(1.1);
        Assert.True(boss.AttackSpawnBomb(150, "GRUBS"));
        Assert.False(boss.AttackSpawnBomb(150, "GRUBS"));
        boss.AttackBatteryBlast();
        Assert.Equal(BossHeadState.Attack, boss.head.HeadState); // the blast waits
        boss.DisableBoss();
        Assert.Equal(BossHeadState.Idle, boss.head.HeadState); // and is forgotten
        boss.EnableBoss();
        GameLoop.RunSeconds(1.1);
        Assert.True(boss.AttackSpawnBomb(150, "GRUBS"));
        boss.AttackBatteryBlast();
        GameLoop.RunSeconds(3);
        Assert.Equal(BossHeadState.BatteryBlast, boss.head.HeadState);
        Assert.InRange(All<TargetableBehaviour>().Count(unit => unit.Object.Name.Contains("ammergrub") && unit.Object.ActiveInScene), 1, 2);
        Assert.Empty(complaints);
    }

    private void Strike(float share) => boss.batteryBlastHealth.doDamage(new DamageData { damage = share * boss.batteryBlastHealth.initHealth });

    private static HealthBehaviour Man(Vector2 where)
    {
        var man = PoolManager.Spawn(Assets.LoadTemplate("developer/range/man")!)!;
        man.Transform.Place(new Vector3(where, 0));
        GameLoop.Run(2);
        return man.Get<HealthBehaviour>()!;
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }
}
