namespace Quellmarch.Game.Tests.Heroes;

public sealed class PowerGirlTests : HeroTest
{
    private const string Template = "heroes/power_girl";
    private const int Whirlwind = 0, MegaRange = 1;

    [Fact]
    public void She_sends_a_volley_also_when_she_turns_to_a_side_with_fewer_places()
    {
        var hero = Bring(Template);
        var attack = hero.Get<HeroPowerGirlRangeAttackBehaviour>()!;
        attack.missileUpOffsets = [new Vector3(0, 0, 50)];
        var aside = Enemy(new Vector2(150, 0));
        GameLoop.RunSeconds(0.7); // in the middle of it
        aside.Transform.Place(aside.Transform.Position + new Vector3(-150, 120, 0));
        GameLoop.RunSeconds(3);
        Assert.InRange(aside.initHealth - aside.currentHealth, 60, 600);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Her_whirlwind_hurts_all_around_sets_them_on_fire_once_she_can_and_lets_her_go()
    {
        var hero = Bring(Template);
        Disarm(hero);
        var (near, far) = (Enemy(new Vector2(-90, 20)), Enemy(new Vector2(220, 0)));
        Invoke(hero, Whirlwind);
        GameLoop.RunSeconds(2.5);
        Assert.InRange(near.initHealth - near.currentHealth, 450, 650); // two spins
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.False(hero.Get<ActionsBehaviour>()!.RunningAction is InvokeHeroPowerScript);

        Change("hero_power_girl.special_wirldwind.power1SpecialThermobaricAmmo.enabled", true);
        Change("hero_power_girl.special_wirldwind.power1SpecialDelayedBomblets.enabled", true);
        hero.Get<Quellmarch.Settings.GameSettingsConfigurationScript>()!.Configure();
        var before = near.currentHealth;
        Invoke(hero, Whirlwind);
        GameLoop.RunSeconds(8);
        Assert.True(before - near.currentHealth > 1300, $"{before - near.currentHealth}");
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stun_ends_her_whirlwind_at_once()
    {
        var hero = Bring(Template);
        Disarm(hero);
        var near = Enemy(new Vector2(60, 0));
        Invoke(hero, Whirlwind);
        GameLoop.RunSeconds(0.6);
        hero.Get<StunActionScript>()!.Stun();
        GameLoop.Run(4);
        var hurt = near.currentHealth;
        Assert.True(hurt < near.initHealth);
        GameLoop.RunSeconds(2);
        Assert.Equal(hurt, near.currentHealth);
        hero.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(0.2);
        hero.Get<HeroPowerGirlPowerWirlwindBehaviour>()!.Recharge();
        Invoke(hero, Whirlwind);
        GameLoop.RunSeconds(2);
        Assert.True(near.currentHealth < hurt);
        Assert.Empty(complaints);
    }

    [Fact]
    public void She_reaches_farther_and_shoots_faster_for_a_while_however_often_she_asks()
    {
        var hero = Bring(Template);
        var (range, reload) = (hero.Get<RangeMultiplier>()!, hero.Get<ReloadAttackBehaviour>()!);
        Invoke(hero, MegaRange);
        GameLoop.RunSeconds(1);
        var faster = reload.RateOfFireMultiplier;
        Assert.InRange(faster, 0.1f, 0.9f);
        hero.Get<HeroPowerGirlPowerMegaRangeBehaviour>()!.Recharge();
        Invoke(hero, MegaRange);
        Assert.Equal((1.3f, faster), (range.rangeMultiplier, reload.RateOfFireMultiplier));
        var enemy = Enemy(new Vector2(150, 0));
        GameLoop.RunSeconds(3);
        Assert.True(enemy.currentHealth < enemy.initHealth - 200);
        GameLoop.RunSeconds(3.3);
        Assert.Equal((1f, 1f), (range.rangeMultiplier, reload.RateOfFireMultiplier));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Her_settings_can_let_her_shoot_over_walls()
    {
        var hero = Bring(Template);
        Change("hero_power_girl.damage.ignoreBarriers", true);
        hero.Get<Quellmarch.Settings.GameSettingsConfigurationScript>()!.Configure();
        Enemy(new Vector2(150, 0));
        GameLoop.RunSeconds(1);
        Assert.True(hero.Get<HeroPowerGirlRangeAttackBehaviour>()!.TargetSearcherParams.ignoreBarriers);
    }

    [Fact]
    public void When_she_falls_she_gets_up_without_her_suit_and_is_beamed_home()
    {
        var hero = Bring(Template);
        Invoke(hero, Whirlwind);
        GameLoop.RunSeconds(0.5);
        hero.Kill();
        GameLoop.RunSeconds(1);
        Assert.Single(All<HeroPowerGirlSurvivor>(), static survivor => survivor.Object.ActiveInScene);
        Assert.False(hero.Get<HeroPowerGirlPowerWirlwindBehaviour>()!.IsExploding);
        GameLoop.RunSeconds(3);
        Assert.DoesNotContain(All<HeroPowerGirlSurvivor>(), static survivor => survivor.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    private static void Disarm(HealthBehaviour hero) => hero.Get<HeroPowerGirlRangeAttackBehaviour>()!.Enabled = false;
}
