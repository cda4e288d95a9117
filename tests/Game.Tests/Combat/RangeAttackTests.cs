using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class RangeAttackTests
{
    public RangeAttackTests() => _ = new Field();

    private static void Steps(int count) => GameLoop.Run(2 * count);

    [Theory]
    [InlineData(1, 0.2f, 1f, 1f)]
    [InlineData(1, 0.25f, 0.9f, 0.9f)]
    [InlineData(1, 0.21f, 0.5f, 0.5f)]
    [InlineData(3, 0.2f, 1f, 1.4f)]
    public void It_fires_as_often_as_the_settings_say(int bullets, float duration, float reload, float seconds)
    {
        Field.AddUnit(Players.PLAYER_1, 50, 0);
        var soldier = new Fighter(Players.PLAYER_0, reload: reload, fill: t =>
        {
            var attack = t.Get<RangeAttackBehaviour>()!;
            (attack.bulletsToFire, attack.damageCooldown.cooldown) = (bullets, duration);
        });
        Steps(600);
        var tenMagazines = soldier.Shots[10 * bullets] - soldier.Shots[0];
        Assert.Equal(10 * seconds, tenMagazines * Time.PhysicsStep, 0.1f);
    }

    [Fact]
    public void A_slower_rate_counts_from_the_next_refill_on()
    {
        Field.AddUnit(Players.PLAYER_1, 50, 0);
        var soldier = new Fighter(Players.PLAYER_0, reload: 1);
        soldier.Reload.RateOfFireMultiplier = 2;
        Steps(200);
        Assert.Equal([30, 60, 60], soldier.Pauses.Select(p => p / 10 * 10));
    }

    [Fact]
    public void A_shot_leaves_the_gun_late_and_finds_only_who_still_lives()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 50, 0);
        var soldier = new Fighter(Players.PLAYER_0, fill: t => t.Get<RangeAttackBehaviour>()!.fireTimeCooldown.total = 0.1f);
        Steps(2);
        Assert.True(soldier.Attack.IsActive);
        Assert.Empty(soldier.Shots);
        Steps(3);
        Assert.Equal(99, enemy.health!.currentHealth);
        Steps(27);
        enemy.health.Kill();
        Steps(10);
        Assert.Equal((2, false), (soldier.Shots.Count, soldier.Attack.HasTarget()));
    }

    [Fact]
    public void An_enemy_out_of_range_is_dropped_and_the_used_magazine_refilled()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 50, 0);
        var soldier = new Fighter(Players.PLAYER_0, fill: t => t.Get<RangeAttackBehaviour>()!.bulletsToFire = 5);
        Steps(9);
        Assert.Equal((4, true), (soldier.Attack.remainingBullets, soldier.Attack.HasTarget()));
        enemy.Transform.Place(new(500, 0, 0));
        Steps(9);
        Assert.False(soldier.Attack.HasTarget());
        Steps(30);
        Assert.Equal(5, soldier.Attack.remainingBullets);
    }

    [Fact]
    public void Members_of_a_squad_take_turns_and_shoot_as_far_as_it()
    {
        var squad = new SceneObject("squad").Add<SquadBehaviour>();
        squad.attackRange.maxRange = 300;
        Field.AddUnit(Players.PLAYER_1, 250, 0);
        Fighter Member()
        {
            var member = new Fighter(Players.PLAYER_0, reload: 0.3f, fill: t =>
            {
                t.Object.Add<SquadMemberBehaviour>();
                t.Get<RangeAttackBehaviour>()!.bulletsToFire = 10;
            });
            member.Unit.Get<SquadMemberBehaviour>()!.squad = squad;
            return member;
        }
        var members = new[] { Member(), Member(), Member() };
        Steps(60);
        Assert.Equal([16, 31, 46], members.Select(m => m.Shots[0]));
        Assert.Equal([6, 6, 6], members[0].Pauses.Take(3));
        // In melee, each has its own reach.
        members[0].Attack.damage.rangeType = RangeType.Melee;
        Assert.Equal(100, members[0].Attack.GetRange().maxRange);
    }

    [Fact]
    public void A_soldier_who_may_not_attack_holds_fire_and_one_from_the_pool_first_reloads()
    {
        Field.AddUnit(Players.PLAYER_1, 50, 0);
        var soldier = Fighter.Soldier();
        Steps(5);
        soldier.Unit.CanAttack = false;
        Steps(60);
        Assert.Equal((1, false), (soldier.Shots.Count, soldier.Attack.HasTarget()));
        soldier.Unit.CanAttack = true;
        soldier.Attack.OnPooled();
        Assert.Equal((0, true), (soldier.Attack.remainingBullets, soldier.Attack.ShouldReload()));
    }

    [Fact]
    public void Structures_are_preferred_only_where_nothing_else_is()
    {
        Field.AddUnit(Players.PLAYER_1, 20, 0);
        var tower = Field.AddUnit(Players.PLAYER_1, 60, 0, fill: t => t.targetType = TargetType.Structure);
        var soldier = new Fighter(Players.PLAYER_0, fill: t => t.Get<RangeAttackBehaviour>()!.prioritizeStructures = true);
        Steps(20);
        Assert.Same(tower, soldier.Attack.GetTarget());
        soldier.Attack.TargetSearcherParams.priorityTargetType = TargetType.Unit;
        soldier.Attack.FindClosestTarget();
        Assert.NotSame(tower, soldier.Attack.GetTarget());
    }

    [Fact]
    public void Steady_fire_allocates_nothing()
    {
        for (var i = 0; i < 20; i++)
        {
            Field.AddUnit(Players.PLAYER_1, 50, i, health: 1e9f);
            _ = new Fighter(Players.PLAYER_0, 0, i) { Shots = { Capacity = 1000 } };
        }
        Steps(200);
        Assert.Equal(0, Allocated.By(() => Steps(200)));
    }
}
