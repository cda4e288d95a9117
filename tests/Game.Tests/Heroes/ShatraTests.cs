using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class ShatraTests : HeroTest
{
    private const string Template = "heroes/shatra";

    [Fact]
    public void Her_glaive_jumps_from_one_to_the_next_and_heals_her_once_she_can()
    {
        Change("hero_shatra.specialStats2Healing.enabled", true);
        GameSettings.currentGameSettings.SetValue("hero_shatra.special_glaive.ricochetConfiguration.guaranteedRicochets", 4);
        var hero = Bring(Template);
        hero.Get<HeroShatraMeleeAttackBehaviour>()!.Enabled = false;
        hero.SetFactor(.3f);
        hero.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        var before = hero.currentHealth;
        HealthBehaviour[] row = [Enemy(new Vector2(130, 0)), Enemy(new Vector2(220, 0)), Enemy(new Vector2(310, 0))];
        var far = Enemy(new Vector2(600, 0));
        GameLoop.RunSeconds(5);
        Assert.All(row, static enemy => Assert.InRange(enemy.initHealth - enemy.currentHealth, 1, 150)); // each of them once
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.Equal(3 * 140 * .27f, hero.currentHealth - before, .5f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Sent_against_a_flyer_she_stops_where_her_glaive_reaches_him()
    {
        var hero = Bring(Template);
        var (flyer, squad) = (Enemy(new Vector2(350, 0), "fellwright/fellwing"), player.GetMainHeroSquad()!);
        squad.ChangeSquadPosition(flyer.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(flyer.Targetable);
        GameLoop.RunSeconds(12);
        Assert.True(flyer.currentHealth < flyer.initHealth);
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), flyer.Transform.Position.ToVector2()), 90, 250);
    }

    [Theory]
    [InlineData(false, 0, 100)]
    [InlineData(true, 3, 170)]
    public void Drones_come_one_by_one_bomb_those_around_her_and_leave(bool learnt, int extra, float least)
    {
        Change("hero_shatra.special_drones.power2SpecialRedDrones.enabled", learnt);
        Change("hero_shatra.special_drones.power2SpecialExtraDrones.enabled", learnt);
        var hero = Bring(Template);
        Disarm(hero);
        var near = Enemy(new Vector2(60, 10));
        var far = Enemy(new Vector2(60, 260));
        Invoke(hero, 1);
        GameLoop.RunSeconds(.2);
        Assert.Single(All<HeroShatraDroneScript>());
        hero.Kill(); // they don't need her
        GameLoop.RunSeconds(1.2);
        Assert.Equal(5, All<HeroShatraDroneScript>().Count);
        GameLoop.RunSeconds(2.9);
        Assert.Equal(extra, All<HeroShatraDroneScript>().Count);
        GameLoop.RunSeconds(4);
        Assert.True(near.initHealth - near.currentHealth > least);
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.Empty(All<HeroShatraDroneScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_mothership_takes_the_strongest_and_the_smallest_around_him_as_long_as_there_is_room()
    {
        Change("hero_shatra.special_mothership.power1SpecialDamageToEnemy.enabled", true);
        var hero = Bring(Template);
        Disarm(hero);
        var main = Enemy(new Vector2(150, 0));
        var small = Enumerable.Range(0, 6).Select(i => Weak(new Vector2(110 + 15 * i, 30), UnitSize.Small)).ToList();
        var beside = Weak(new Vector2(-200, 0), UnitSize.Small);
        Invoke(hero, 0);
        Assert.Equal(2, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        Assert.False(FindPower(hero, 0).CanInvoke());
        Assert.True(main.Invulnerable && !main.Targetable!.IsTargetable());
        Assert.Equal(5, small.Count(static enemy => enemy.Invulnerable)); // two for each, ten in total
        GameLoop.RunSeconds(4);
        Assert.False(main.IsAlive());
        Assert.Equal(1, small.Count(static enemy => enemy.IsAlive() && !enemy.Invulnerable && enemy.Targetable!.IsTargetable()));
        Assert.True(beside.IsAlive());

        hero.Get<HeroShatraPowerCallMothershipBehaviour>()!.Recharge();
        Assert.True(FindPower(hero, 0).CanInvoke()); // the ship has left
        GameLoop.RunSeconds(4);
        Assert.Equal(1, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whom_a_ship_leaves_behind_is_free_again()
    {
        var hero = Bring(Template);
        Disarm(hero);
        var main = Enemy(new Vector2(150, 0));
        var gone = Weak(new Vector2(170, 10), UnitSize.Small);
        Invoke(hero, 0);
        GameLoop.RunSeconds(.5);
        PoolManager.ReturnToPoolOrDestroy(gone.Object);
        GameLoop.Run(2);
        var next = Weak(new Vector2(400, 0), UnitSize.Small); // the same object in its next life
        next.Invulnerable = true;
        All<HeroShatraMothershipScript>()[0].Destroy();
        GameLoop.Run(2);
        Assert.True(main.IsAlive() && !main.Invulnerable && main.LifebarVisible && main.Targetable!.IsTargetable() && main.Targetable.CanAttack);
        Assert.Null(main.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroShatraMothershipStun));
        Assert.True(next.Invulnerable);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_what_is_visible_of_her_flashes_when_she_goes_home()
    {
        Bring(Template);
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(.2);
        Assert.Single(All<TeleportWhiteEffectScript>(), static flash => flash.Object.ActiveInScene && flash.Get<Sprite>()!.Visible);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_call_that_finds_nobody_says_so_and_is_soon_ready_again()
    {
        var hero = Bring(Template);
        var enemy = Enemy(new Vector2(150, 0));
        Assert.Equal("", FindPower(hero, 0).Obstacle);
        enemy.Targetable!.canBeInstakilled = false;
        Assert.Equal("REFUSED_NOBODY_TO_TAKE", FindPower(hero, 0).Obstacle);
        Invoke(hero, 0);
        Assert.Contains(All<TextMesh>(), static text => text.Text == "Nobody in sight that it can take");
        GameLoop.RunSeconds(5);
        Assert.True(FindPower(hero, 0).CanInvoke());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Her_death_hurts_those_around_her_and_may_be_short()
    {
        Change("hero_shatra.specialStats1Respawn.enabled", true);
        GameSettings.currentGameSettings.SetValue("hero_shatra.specialStats1Respawn.chance", 100);
        var hero = Bring(Template);
        var near = Enemy(new Vector2(50, 0));
        var far = Enemy(new Vector2(120, 0));
        Disarm(hero);
        hero.Kill();
        GameLoop.RunSeconds(1);
        Assert.InRange(near.initHealth - near.currentHealth, 1, 300);
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.Equal(9, hero.Get<RespawnActionScript>()!.GetCooldown().total);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Stunned_while_she_calls_she_is_free_afterwards(int power)
    {
        var hero = Bring(Template);
        Invoke(hero, power);
        GameLoop.Run(3);
        hero.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(.5);
        hero.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(.5);
        Assert.IsNotType<InvokeHeroPowerScript>(hero.Get<ActionsBehaviour>()!.RunningAction);
        Invoke(hero, 1 - power);
        Assert.Empty(complaints);
    }

    private static void Disarm(HealthBehaviour hero)
    {
        hero.Get<HeroShatraMeleeAttackBehaviour>()!.Enabled = false;
        hero.Get<HeroShatraGlaiveAttackBehaviour>()!.Enabled = false;
    }

    private HealthBehaviour Weak(Vector2 from, UnitSize size)
    {
        var enemy = Enemy(from);
        enemy.initHealth = enemy.currentHealth = 500;
        enemy.Targetable!.unitSize = size;
        return enemy;
    }

    private static InvokeHeroPowerScript FindPower(HealthBehaviour hero, int power)
    {
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        return powers[power];
    }
}
