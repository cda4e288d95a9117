namespace Quellmarch.Game.Tests.Heroes;

public sealed class RizerarTests : HeroTest
{
    private const string Template = "heroes/rizerar";
    private const int Form = 0, Meal = 1;

    [Theory]
    [InlineData(false, 150, 173, 273)]
    [InlineData(true, 187.5, 208, 328)]
    public void Quills_hit_and_slow_all_around_the_near_and_his_breath_one_who_is_far(bool learnt, float least, float near, float far)
    {
        Change("hero_rizerar.special1ExtraRange.enabled", learnt);
        Change("hero_rizerar.special2ExtraDamage.enabled", learnt);
        var hero = Bring(Template);
        var target = Bare(new Vector2(near, 0));
        var beside = Bare(new Vector2(near + 40, 10));
        var apart = Bare(new Vector2(near + 90, 0));
        GameLoop.RunSeconds(1.2);
        Assert.All([target, beside], enemy => Assert.Equal(least, Lost(enemy), .6f));
        Assert.NotNull(beside.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroRizerarSlowModifier));
        Assert.Equal(0, Lost(apart));
        GameLoop.RunSeconds(2);
        Assert.Equal(2 * least, Lost(target), .6f); // one volley every 1.8 s

        foreach (var enemy in new[] { target, beside, apart }) PoolManager.ReturnToPoolOrDestroy(enemy.Object);
        Invoke(hero, Form);
        var distant = Bare(new Vector2(-far, 0));
        GameLoop.RunSeconds(3);
        Assert.InRange(Lost(distant), 3 * least - 1, 6 * least + 1);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_squad_reaches_as_far_as_he_does()
    {
        Change("hero_rizerar.special1ExtraRange.enabled", true);
        var squad = GenericLogic.SpawnSquadHero(place, "hero_rizerar")!; // as in a battle that begins with him
        GameLoop.RunSeconds(0.5);
        Assert.Equal((210, 210), Ranges());
        Invoke(squad.GetHeroUnit()!.Get<HealthBehaviour>()!, Form);
        GameLoop.RunSeconds(1.5);
        Assert.Equal((330, 330), Ranges());

        (float, float) Ranges() => (MathF.Round(squad.attackRange.maxRange), MathF.Round(squad.GetEffectiveRange()));
    }

    [Theory]
    [InlineData("stun", true)]
    [InlineData("recall", false)]
    [InlineData("kill", false)]
    public void Whatever_interrupts_his_change_he_has_one_form_and_can_change_again(string end, bool energy)
    {
        var hero = Bring(Template);
        var form = hero.Get<HeroRizerarTransformationBehaviour>()!;
        Invoke(hero, Form);
        GameLoop.RunSeconds(.2);
        Assert.False(form.IsEnergy());
        Interrupt(hero, end);
        Assert.Equal(energy, form.IsEnergy());
        Assert.Equal(energy, hero.Get<HeroRizerarEnergyRangeAttackBehaviour>()!.Enabled);
        Assert.Equal(!energy, hero.Get<HeroRizerarBulletsRangeAttackBehaviour>()!.Enabled);
        Return(hero, end);
        Invoke(hero, Form);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(!energy, form.IsEnergy());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_deadly_blow_knocks_him_out_for_a_while_and_the_next_one_kills()
    {
        GameSettings.currentGameSettings.SetValue("hero_rizerar.specialResilience.stun_chance", 100f);
        GameSettings.currentGameSettings.SetValue("hero_rizerar.specialResilience.stunDuration", 6f);
        var (hero, enemy) = (Bring(Template), Enemy(new Vector2(500, 0)));
        var unit = hero.Targetable!;
        Hit(hero, 1000, enemy);
        Assert.True(hero.currentHealth is < 2500 and > 1500 && unit.IsTargetable());

        Hit(hero, 100_000, enemy);
        GameLoop.RunSeconds(5.5);
        Hit(hero, 100_000, enemy); // it doesn't start again
        Assert.True(hero.IsAlive() && !unit.IsTargetable() && !unit.IsSelectable());
        GameLoop.RunSeconds(2.5);
        AssertWhole(hero);
        Hit(hero, 100_000, enemy);
        Assert.True(hero.IsAlive()); // just after he got up
        GameLoop.RunSeconds(3.1);
        Hit(hero, 100_000, enemy);
        Assert.False(hero.IsAlive());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("recall")]
    [InlineData("kill")]
    public void Gone_while_he_was_knocked_out_he_comes_back_whole(string end)
    {
        GameSettings.currentGameSettings.SetValue("hero_rizerar.specialResilience.stun_chance", 100f);
        var hero = Bring(Template);
        Hit(hero, 100_000, hero);
        GameLoop.RunSeconds(1);
        Interrupt(hero, end);
        Return(hero, end);
        AssertWhole(hero);
        Invoke(hero, Form);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Tough_nails_take_a_fifth_off_each_blow()
    {
        Change("hero_rizerar.specialResilience.special2ToughNailsEnabled", true);
        Change("hero_rizerar.specialResilience.special1RoyaleEnabled", true);
        var hero = Bring(Template);
        hero.armor = null;
        Hit(hero, 1000, hero);
        Assert.Equal(hero.initHealth - 800, hero.currentHealth, .5f);
        Assert.Equal(TargetRangeType.Melee, hero.Targetable!.rangeType);
    }

    [Fact]
    public void A_meal_heals_him_glows_around_him_and_is_spat_out_once()
    {
        Change("hero_rizerar.special_swallow.special1RadiactiveArea.enabled", true);
        Change("hero_rizerar.special_swallow.special2SpitEnabled", true);
        var hero = Bring(Template);
        hero.Get<HeroRizerarBulletsRangeAttackBehaviour>()!.Enabled = false;
        hero.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        hero.SetFactor(.3f);
        var before = hero.currentHealth;
        var (near, farther) = (Bare(new Vector2(50, 0)), Bare(new Vector2(50, 85)));
        near.Targetable!.isAutotargetable = false;
        Invoke(hero, Meal);
        GameLoop.RunSeconds(3);
        Assert.Equal(1000, hero.currentHealth - before, 40f);
        GameLoop.RunSeconds(10);
        Assert.InRange(Lost(near) + Lost(farther), 700, 950); // one spit and six seconds in the glow
        Assert.DoesNotContain(All<AreaEffectDamage>(), static area => area.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("recall")]
    [InlineData("kill")]
    public void His_glow_follows_him_and_ends_with_him(string end)
    {
        Change("hero_rizerar.special_swallow.special1RadiactiveArea.enabled", true);
        var hero = Bring(Template);
        Invoke(hero, Meal);
        GameLoop.RunSeconds(2);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(80, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        var glow = Assert.Single(All<AreaEffectDamage>());
        Assert.Equal(hero.Transform.Position.X, glow.Transform.Position.X, 4f);
        Assert.True(glow.Transform.Position.X > place.X + 20);
        Interrupt(hero, end);
        Assert.False(glow.areaEffect.Active);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Stunned_before_he_swallowed_he_may_begin_again()
    {
        var hero = Bring(Template);
        Invoke(hero, Meal);
        GameLoop.RunSeconds(.3);
        Interrupt(hero, "stun");
        Return(hero, "stun");
        Invoke(hero, Meal);
        Assert.Empty(complaints);
    }

    private void Interrupt(HealthBehaviour hero, string how)
    {
        if (how == "stun") hero.Get<StunActionScript>()!.Stun();
        else if (how == "recall") player.GetMainHeroSquad()!.Recall();
        else hero.Kill();
        GameLoop.RunSeconds(.2);
    }

    private void Return(HealthBehaviour hero, string from)
    {
        if (from == "stun") hero.Get<StunActionScript>()!.RemoveStun();
        else
        {
            if (from == "kill")
            {
                GameLoop.RunSeconds(3);
                hero.Get<RespawnActionScript>()!.FillRespawn();
                GameLoop.RunSeconds(.5);
            }
            player.DeployMainHero(place);
            GameLoop.RunSeconds(3);
        }
        GameLoop.RunSeconds(.5);
    }

    private static void AssertWhole(HealthBehaviour hero)
    {
        var unit = hero.Targetable!;
        Assert.True(hero.IsAlive() && !hero.Invulnerable && unit.IsTargetable() && unit.IsSelectable());
        unit.SetNotSelectable();
        Assert.False(unit.IsSelectable()); // its counter is balanced: neither too high nor too low
        unit.SetSelectable();
    }

    private HealthBehaviour Bare(Vector2 from)
    {
        var enemy = Enemy(from);
        enemy.armor = null;
        return enemy;
    }

    private static float Lost(HealthBehaviour enemy) => enemy.initHealth - enemy.currentHealth;
}
