using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class ParagonTests : HeroTest
{
    private const string Template = "heroes/paragon";
    private const int Ghosts = 0, Shields = 1;

    [Fact]
    public void A_blow_sweeps_over_up_to_ten_before_him_and_nobody_behind()
    {
        var attack = Bring(Template).Get<HeroParagonMeleeAttackBehaviour>()!;
        attack.Enabled = false; // he only strikes when told to
        var struck = Enemy(new Vector2(40, 0));
        var behind = Enemy(new Vector2(-30, 0));
        var others = Enumerable.Range(0, 12).Select(i => Enemy(new Vector2(20 + i * 7, -60))).ToList();
        attack.DoDamage(struck.Targetable);
        Assert.Equal(10, others.Count(static enemy => enemy.currentHealth < enemy.initHealth));
        Assert.True(struck.currentHealth < struck.initHealth);
        Assert.Equal(behind.initHealth, behind.currentHealth);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(1, 18)] // three ghosts, with six cuts each
    [InlineData(2, 12)]
    [InlineData(5, 20)]
    [InlineData(8, 18)] // six of them
    public void His_ghosts_share_their_cuts_and_go(int enemies, int expected)
    {
        var hero = Bring(Template);
        hero.Get<HeroParagonMeleeAttackBehaviour>()!.Enabled = false;
        var cuts = 0;
        for (var i = 0; i < enemies; i++) Enemy(new Vector2(70, 15 * i - 50)).EventDamageReceived.Add((_, _) => cuts++);
        Invoke(hero, Ghosts);
        GameLoop.RunSeconds(8);
        Assert.Equal(expected, cuts);
        Assert.DoesNotContain(All<HeroParagonGhostsController>(), static ghost => ghost.Object.ActiveInScene);
        Assert.DoesNotContain(All<HeroParagonReleasedGhost>(), static ghost => ghost.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(Ghosts)]
    [InlineData(Shields)]
    public void With_nobody_near_enough_his_power_stays_charged(int power)
    {
        Change("hero_paragon.special_shields.specialAffectAllies.enabled", true);
        var hero = Bring(Template);
        Invoke(hero, power);
        GameLoop.RunSeconds(2);
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        Assert.True(powers[power].IsCharged);
        Assert.Empty(complaints);
    }

    [Fact]
    public void What_his_ghosts_leave_behind_is_seen_around_him()
    {
        var hero = Bring(Template);
        Invoke(hero, Ghosts);
        var farthest = 0f;
        for (var frame = 0; frame < 90; frame++)
        {
            GameLoop.Run(1);
            foreach (var particle in All<ParticleScript>())
                if (particle.IsRunning) farthest = Math.Max(farthest, Vector2.Distance(place, particle.Transform.Position.ToVector2()));
        }
        Assert.InRange(farthest, 1, 150);
    }

    [Fact]
    public void Whom_his_ghosts_marked_his_sword_strikes_three_times_as_hard()
    {
        Change("hero_paragon.special_ghosts.specialCritical.enabled", true);
        var hero = Bring(Template);
        var attack = hero.Get<HeroParagonMeleeAttackBehaviour>()!;
        attack.Enabled = false;
        var (marked, other) = (Enemy(new Vector2(100, 0)), Enemy(new Vector2(-260, 0)));
        Invoke(hero, Ghosts);
        GameLoop.RunSeconds(8);
        Assert.Equal(3 * Struck(other), Struck(marked), 1f);
        GameLoop.RunSeconds(3);
        Assert.Equal(Struck(other), Struck(marked), 1f); // the mark is gone
        Assert.Empty(complaints);

        float Struck(HealthBehaviour enemy)
        {
            var before = enemy.currentHealth;
            attack.DoDamage(enemy.Targetable);
            return before - enemy.currentHealth;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void His_ghosts_finish_their_cuts_without_him(bool dies)
    {
        Change("hero_paragon.special_ghosts.specialStun.enabled", true);
        var hero = Bring(Template);
        hero.Get<HeroParagonMeleeAttackBehaviour>()!.Enabled = false;
        var cuts = 0;
        var enemy = Enemy(new Vector2(90, 0));
        enemy.EventDamageReceived.Add((_, _) => cuts++);
        Invoke(hero, Ghosts);
        GameLoop.RunSeconds(1.7);
        Assert.NotNull(enemy.Get<ModifiersBehaviour>()!.GetModifier("HeroParagonSlowModifier"));
        if (dies) hero.Kill();
        else player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(6);
        Assert.Equal(18, cuts);
        Assert.DoesNotContain(All<HeroParagonGhostsController>(), static ghost => ghost.Object.ActiveInScene);
        GameLoop.RunSeconds(2);
        Assert.Null(enemy.Get<ModifiersBehaviour>()!.GetModifier("HeroParagonSlowModifier"));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Blows_heal_who_is_shielded_himself_at_first_and_the_others_once_he_has_learned_it()
    {
        Change("hero_paragon.special_shields.specialDamageBuff.enabled", true);
        var hero = Bring(Template);
        var soldier = PoolManager.Spawn(Assets.LoadTemplate("army/gunner")!)!;
        soldier.Transform.Place((place + new Vector2(60, 0)).ToVector3());
        var (friend, enemy) = (soldier.Get<HealthBehaviour>()!, Enemy(new Vector2(300, 0)));
        Check(shielded: hero, bare: friend);

        GameLoop.RunSeconds(7);
        Assert.Equal(1, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        Change("hero_paragon.special_shields.specialAffectAllies.enabled", true);
        hero.Get<Quellmarch.Settings.GameSettingsConfigurationScript>()!.Configure();
        Check(shielded: friend, bare: hero);
        Assert.Empty(complaints);

        void Check(HealthBehaviour shielded, HealthBehaviour bare)
        {
            Invoke(hero, Shields);
            GameLoop.RunSeconds(0.6);
            (shielded.currentHealth, bare.currentHealth) = (50, 200);
            Hit(shielded, 30, enemy);
            Hit(bare, 30, enemy);
            Assert.Equal(80, shielded.currentHealth);
            Assert.True(bare.currentHealth < 200);
            Assert.Equal((1.4f, 1f), (shielded.Get<DamageModifierBehaviour>()!.damageMultiplier, bare.Get<DamageModifierBehaviour>()!.damageMultiplier));
        }
    }
}
