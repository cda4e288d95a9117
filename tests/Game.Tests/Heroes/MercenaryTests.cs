namespace Quellmarch.Game.Tests.Heroes;

public sealed class MercenaryTests : HeroTest
{
    private const string Template = "heroes/mercenary";

    [Fact]
    public void He_aims_at_the_far_and_leaves_the_near_to_his_short_gun()
    {
        var hero = Bring(Template);
        var far = Enemy(new Vector2(170, 0));
        GameLoop.RunSeconds(1.4);
        Assert.Equal(far.initHealth, far.currentHealth); // he is still aiming
        GameLoop.RunSeconds(1.1);
        Assert.InRange(far.initHealth - far.currentHealth, 100, 200); // one shot through armor

        var near = Enemy(new Vector2(60, 0));
        var beside = Enemy(new Vector2(75, 5));
        GameLoop.RunSeconds(3);
        var later = far.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.All([near, beside], static enemy => Assert.True(enemy.currentHealth < enemy.initHealth - 100));
        Assert.Equal(later, far.currentHealth);
        Assert.True(hero.IsAlive());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("second use")]
    [InlineData("time")]
    [InlineData("death")]
    [InlineData("recall")]
    public void Nobody_aims_at_him_while_he_is_invisible_and_nothing_of_that_stays(string end)
    {
        Change("hero_mercenary.special_invisible.power1SpecialRange.enabled", true);
        var hero = Bring(Template);
        var (targetable, rifle) = (hero.Targetable!, hero.Get<HeroMercenaryRangeAttackScript>()!);
        (float, float, float) Numbers() => (targetable.visionRange, rifle.range.maxRange, rifle.damage.maxDamage);
        var before = Numbers();
        Assert.Equal((280, 300, 450), before);
        for (var use = 0; use < 2; use++)
        {
            Invoke(hero, 0);
            Assert.False(targetable.IsTargetable());
            Assert.Equal((350, 437.5f, 600), Numbers());
            switch (end)
            {
                case "second use": Invoke(hero, 0); break;
                case "time": GameLoop.RunSeconds(20.1); break;
                case "death": hero.Kill(); break;
                case "recall": player.GetMainHeroSquad()!.Recall(); break;
            }
            Assert.Equal(before, Numbers());
            Assert.True(targetable.canBeTarget && hero.Get<HeroMercenaryShortRangeAttackBehaviour>()!.Enabled);
            Assert.False(hero.Get<HeroMercenaryPowerInvisibleControllerScript>()!.invisibleGlowLayer.ActiveSelf);
            if (end is "death" or "recall") break;
            hero.Get<HeroMercenaryPowerInvisibleBehaviour>()!.Recharge();
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Hit_in_the_moment_in_which_he_vanishes_he_does_not_keep_the_flash()
    {
        var hero = Bring(Template);
        Hit(hero, 10, Enemy(new Vector2(400, 0)));
        var picture = hero.Object.Child("Model")!.Get<Quellmarch.Engine.Sprites.Sprite>()!;
        Assert.NotNull(picture.Material);
        Invoke(hero, 0);
        GameLoop.RunSeconds(1);
        Invoke(hero, 0);
        Assert.Null(picture.Material);
    }

    [Fact]
    public void Only_invisible_he_kills_at_once()
    {
        Change("hero_mercenary.special_invisible.power1SpecialPerfectAim.enabled", true);
        Quellmarch.Settings.GameSettings.currentGameSettings.SetValue("hero_mercenary.special_invisible.power1SpecialPerfectAim.probability", 1f);
        var hero = Bring(Template);
        var enemy = Enemy(new Vector2(170, 0));
        GameLoop.RunSeconds(6);
        Assert.True(enemy.IsAlive());
        Invoke(hero, 0);
        GameLoop.RunSeconds(8);
        Assert.False(enemy.IsAlive());
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_bomb_waits_for_a_second_use_and_stuns_and_leaves_gas_once_he_can()
    {
        Change("hero_mercenary.special_bomb.power2SpecialShellshock.enabled", true);
        Change("hero_mercenary.special_bomb.power2SpecialLethalAftermath.enabled", true);
        var hero = Bring(Template);
        Disarm(hero);
        var near = Enemy(new Vector2(90, 0));
        var far = Enemy(new Vector2(190, 0));
        Invoke(hero, 1);
        GameLoop.RunSeconds(3);
        Assert.Single(All<HeroMercenaryBombScript>(), static bomb => bomb.Object.ActiveInScene);
        Assert.Equal(near.initHealth, near.currentHealth);

        var power = FindPower(hero, 1);
        Assert.True(power.CanInvoke());
        power.InvokeSpecial(Vector2.Zero);
        var struck = near.currentHealth;
        Assert.InRange(near.initHealth - struck, 900, 1500);
        Assert.NotNull(near.Get<ModifiersBehaviour>()!.GetModifier("HeroMercenaryBombStunModifier"));
        Assert.False(power.CanInvoke() || power.IsBeingUsed);
        GameLoop.RunSeconds(3);
        Assert.True(near.currentHealth < struck - 300);
        Assert.Equal(far.initHealth, far.currentHealth);
        GameLoop.RunSeconds(8);
        Assert.DoesNotContain(All<AreaEffectDamage>(), static gas => gas.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_walks_on_while_he_detonates_his_bomb()
    {
        var hero = Bring(Template);
        Invoke(hero, 1);
        GameLoop.RunSeconds(3);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(200, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        FindPower(hero, 1).InvokeSpecial(Vector2.Zero);
        Assert.DoesNotContain(All<HeroMercenaryBombScript>(), static bomb => bomb.Object.ActiveInScene);
        GameLoop.RunSeconds(5);
        Assert.Equal(place.X + 200, hero.Transform.Position.X, 5f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_forgotten_bomb_goes_off_by_itself_even_after_his_death()
    {
        var hero = Bring(Template);
        Disarm(hero);
        var near = Enemy(new Vector2(90, 0));
        Invoke(hero, 1);
        GameLoop.RunSeconds(1);
        hero.Kill();
        GameLoop.RunSeconds(23);
        Assert.Equal(near.initHealth, near.currentHealth);
        GameLoop.RunSeconds(2);
        Assert.True(near.currentHealth < near.initHealth);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Back_from_home_he_can_still_detonate_it()
    {
        var hero = Bring(Template);
        Invoke(hero, 1);
        GameLoop.RunSeconds(6);
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(3);
        player.DeployMainHero(place);
        GameLoop.RunSeconds(4);
        var power = FindPower(hero, 1);
        Assert.True(power.IsBeingUsed); // its button shows that
        power.InvokeSpecial(Vector2.Zero);
        Assert.False(power.IsBeingUsed);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Stunned_while_he_plants_it_he_keeps_his_bomb()
    {
        var hero = Bring(Template);
        Invoke(hero, 1);
        GameLoop.Run(2);
        hero.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(1);
        Assert.Empty(All<HeroMercenaryBombScript>());
        hero.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(0.2);
        Invoke(hero, 1);
        GameLoop.RunSeconds(1);
        Assert.Single(All<HeroMercenaryBombScript>());
        Assert.Empty(complaints);
    }

    private static void Disarm(HealthBehaviour hero)
    {
        hero.Get<HeroMercenaryAimTargetScript>()!.Enabled = false;
        hero.Get<HeroMercenaryRangeAttackScript>()!.Enabled = false;
        hero.Get<HeroMercenaryShortRangeAttackBehaviour>()!.Enabled = false;
    }

    private static InvokeHeroPowerScript FindPower(HealthBehaviour hero, int power)
    {
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        return powers[power];
    }
}
