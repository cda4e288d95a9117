using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Command;

/// <summary>A squad on its way to an enemy, and what remains of that when something else comes.</summary>
public sealed class NextOrderTests : HeroTest
{
    [Theory]
    [InlineData("ArmyMarine", false)]
    [InlineData("ArmyGunner", false)]
    [InlineData("ArmyGunner", true)]
    [InlineData("MasterGuardian", true)]
    public void Nobody_follows_the_enemy_after_a_short_walk_or_when_a_film_begins(string kind, bool isFilm)
    {
        var squad = Attack(kind, Enemy(new Vector2(270, 0)));
        GameLoop.RunSeconds(0.6);
        if (isFilm) CinematicHelperMethods.StopPlayerMovingSquads();
        else squad.ChangeSquadPosition(squad.Transform.Position.ToVector2() - new Vector2(0, 20), showFeedback: false);
        GameLoop.RunSeconds(6);
        Assert.All(squad.squadSlots, slot =>
        {
            var soldier = slot.unit!.GetTargetable()!;
            Assert.Null(soldier.ManualTargetMove);
            Assert.InRange(Vector2.Distance(squad.rallyPoint + slot.position, soldier.GetPosition()), 0, 10);
        });
    }

    /// <summary>They don't have to walk for it, so nothing else interrupts them.</summary>
    [Theory]
    [InlineData("fellwright/hammergrub")]
    [InlineData("structures/acid_cannon")]
    public void Gunners_leave_a_building_for_an_enemy_who_is_also_in_reach(string template)
    {
        var (egg, enemy) = (Enemy(new Vector2(-60, 0), "fellwright/great_egg"), Enemy(new Vector2(-170, 110), template));
        var squad = Attack("ArmyGunner", egg);
        GameLoop.RunSeconds(4);
        Assert.True(egg.currentHealth < 100_000);
        Send(squad, enemy);
        GameLoop.RunSeconds(2);
        var left = egg.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.Equal(left, egg.currentHealth);
        Assert.True(enemy.currentHealth < 100_000);
    }

    /// <summary>A magazine lasts six seconds.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rangers_turn_to_whoever_the_player_chooses_in_the_middle_of_a_magazine(bool isSent)
    {
        var (first, second) = (Enemy(new Vector2(-150, 0)), Enemy(new Vector2(-350, 0)));
        var squad = Attack("ArmyMarine", first);
        GameLoop.RunSeconds(2);
        Assert.All(squad.squadSlots, slot => Assert.Same(first.Targetable, slot.unit!.Get<RangeAttackBehaviour>()!.GetTarget()));
        if (isSent) Send(squad, second);
        else
        {
            squad.EndOrder();
            player.ToggleManualTarget(second.Targetable!);
        }
        GameLoop.RunSeconds(1.2);
        Assert.All(squad.squadSlots, slot => Assert.Same(second.Targetable, slot.unit!.Get<RangeAttackBehaviour>()!.GetTarget()));
    }

    /// <summary>Between two blows, they must find it again.</summary>
    [Theory]
    [InlineData("MasterGuardian")]
    [InlineData("MechaBrawler")]
    public void Blades_strike_a_building_as_often_after_the_player_has_marked_it(string kind)
    {
        var building = Enemy(new Vector2(-200, 0), "structures/acid_cannon");
        building.Targetable!.CanAttack = false;
        Attack(kind, building).EndOrder();
        GameLoop.RunSeconds(3);
        var blows = 0;
        building.EventDamageReceived.Add((_, _) => blows++);
        GameLoop.RunSeconds(10);
        var usual = blows;
        player.ToggleManualTarget(building.Targetable);
        GameLoop.RunSeconds(10);
        Assert.InRange(blows - usual, usual * 0.9, usual * 1.1);
    }

    [Fact]
    public void A_successor_with_blades_goes_on_to_the_building()
    {
        var egg = Enemy(new Vector2(40, 0), "fellwright/great_egg");
        var squad = Attack("MasterChanneller", egg);
        GameLoop.RunSeconds(0.5);
        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate("MasterGuardian")!));
        GameLoop.RunSeconds(15);
        Assert.True(egg.currentHealth < 100_000);
    }

    [Fact]
    public void A_goal_in_the_fog_is_not_forgotten_because_an_enemy_disappears_there()
    {
        var (enemy, goal) = (Enemy(new Vector2(-100, 0)), Enemy(new Vector2(500, 0), "fellwright/great_egg").Targetable!);
        var squad = Attack("ArmyMarine", enemy);
        squad.Get<StandaloneAttackMoveSquadScript>()!.Await(goal, isToldWhy: false);
        GameLoop.RunSeconds(1);
        Assert.Same(enemy.Targetable, squad.Order.Target);
        enemy.Get<FixedUnitVisionScript>()!.Enabled = false;
        enemy.Transform.Place(enemy.Transform.Position + new Vector3(0, 2000, 0));
        GameLoop.RunSeconds(1);
        Assert.Null(squad.Order.Target);
        squad.GoTo(place + new Vector2(350, 0));
        GameLoop.RunSeconds(10);
        Assert.Same(goal, squad.Order.Target);
    }

    private SquadBehaviour Attack(string kind, HealthBehaviour enemy)
    {
        var start = place - new Vector2(250, 0);
        var squad = player.SpawnSquad(start, player.GetSquadTemplate(kind)!, start, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        var balloon = enemy.Object.AddComponentIfNotExist<FixedUnitVisionScript>(); // shows the enemy
        (balloon.playerName, balloon.visionRange) = (Players.PLAYER_0, 100);
        GameLoop.RunSeconds(1);
        Send(squad, enemy);
        return squad;
    }

    private static void Send(SquadBehaviour squad, HealthBehaviour enemy)
    {
        squad.ChangeSquadPosition(enemy.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy.Targetable);
    }
}
