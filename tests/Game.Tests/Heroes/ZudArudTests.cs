using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class ZudArudTests : HeroTest
{
    private const string Settings = "hero_zudarud.";

    [Fact]
    public void He_strikes_who_is_near_and_burns_who_is_farther_in_bursts()
    {
        var hero = Bring("heroes/zudarud");
        var near = Enemy(new Vector2(35, 0));
        var blows = 0;
        near.EventDamageReceived.Add((_, _) => blows++);
        GameLoop.RunSeconds(3);
        Assert.Equal(3, blows);
        near.Object.Destroy();

        var (far, behind) = (Enemy(new Vector2(140, 0)), Enemy(new Vector2(-190, 0)));
        var shots = 0;
        far.EventDamageReceived.Add((_, blow) => shots += blow.Source == hero.Object ? 1 : 0);
        GameLoop.RunSeconds(1.6);
        Assert.InRange(shots, 3, 12);
        Assert.Equal(behind.initHealth, behind.currentHealth);
        hero.Get<StunActionScript>()!.Stun(); // stops the use of the pole
        GameLoop.RunSeconds(0.5);
        shots = 0;
        GameLoop.RunSeconds(2);
        Assert.Equal(0, shots);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Without_that_ability_a_plain_shot_can_open_his_pole()
    {
        var hero = Bring("heroes/zudarud");
        hero.Get<HeroZudarudLaserAttackBehaviour>()!.Enabled = false;
        var launcher = hero.GetInChildren<HeroZudArudLaserLauncherRangeAttackBehaviour>()!;
        var arm = new SceneObject("Arm", hero.Object);
        arm.SetActive(false);
        var shot = arm.Add<HeroZudarudRangeAttackBehaviour>();
        var reload = arm.Add<ReloadAttackBehaviour>();
        (shot.rayLauncher, shot.reload, shot.targetable, reload.reloadable) = (launcher, reload, hero.Get<TargetableBehaviour>(), shot);
        (shot.damageCooldown.cooldown, shot.fireTimeCooldown.total) = (0.6f, 0.1f);
        shot.OnConfiguration(GameSettings.currentGameSettings.GetConfiguration("hero_zudarud"));
        arm.Add<Quellmarch.Units.ActionsBehaviour>();
        arm.SetActive(true);
        GameLoop.RunSeconds(1);
        Assert.False(launcher.launcherEnabled);

        var enemy = Enemy(new Vector2(140, 0));
        var (open, shut) = (0, 0);
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(0.1);
            if (launcher.launcherEnabled) open++;
            else shut++;
        }
        Assert.InRange(open, 8, 30);
        Assert.InRange(shut, 8, 30);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        enemy.Object.Destroy();
        GameLoop.RunSeconds(2);
        Assert.False(launcher.launcherEnabled);
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_his_clones_blows_hit_an_illusion_which_is_gone_after_some_seconds()
    {
        Change(Settings + "special_clones.specialExplosion.enabled", true);
        Change(Settings + "special_clones.specialIllusion.enabled", true);
        var hero = Bring("heroes/zudarud");
        var enemy = Enemy(new Vector2(60, 0));
        Pacify(hero);
        Hit(hero, 100, enemy);
        Assert.Equal(hero.initHealth - 80, hero.currentHealth, 1f); // not yet, but he has armor

        Invoke(hero, 0);
        GameLoop.RunSeconds(1);
        hero.SetToMax();
        var beside = Enemy(new Vector2(0, 15));
        Hit(hero, 500, enemy);
        Hit(hero, 100, enemy); // one at a time
        GameLoop.RunSeconds(0.1);
        Assert.True(hero.invulnerable);
        Assert.True(beside.currentHealth < beside.initHealth);
        GameLoop.RunSeconds(0.4);
        Assert.False(hero.invulnerable);
        Assert.InRange(hero.initHealth - hero.currentHealth, 1, 80);
        Assert.Equal(place.X - 80, hero.Transform.Position.X, 2f);
        Assert.Equal([0f, 50f], Illusions().Select(illusion => MathF.Round(illusion.X - place.X)).Order());
        var leaves = false;
        for (var i = 0; i < 50; i++)
        {
            GameLoop.RunSeconds(0.1);
            leaves |= All<SpriteAnimator>().Exists(static picture => picture.Object.ActiveInScene && picture.IsPlaying("hero_zudarud_dodge_clone_vanish"));
        }
        Assert.True(leaves);
        Assert.Empty(Illusions());

        GameLoop.RunSeconds(5);
        Assert.False(hero.Get<HeroZudarudDodgeAttackBehaviour>()!.dodgeEnabled);
        Assert.Empty(complaints);
    }

    /// <summary>Beyond it, he could be cut off.</summary>
    [Fact]
    public void He_does_not_dodge_across_an_obstacle()
    {
        var hero = Bring("heroes/zudarud");
        var enemy = Enemy(new Vector2(60, 0));
        Pacify(hero);
        var wall = Template.Build("Wall", o => o.Add<NavMeshObstacle2dQuad>().SetGameSize(54, 400)).Instantiate();
        wall.Transform.Place((place - new Vector2(47, 0)).ToVector3());
        Invoke(hero, 0);
        GameLoop.RunSeconds(1);
        Hit(hero, 100, enemy);
        GameLoop.RunSeconds(0.5);
        Assert.InRange(hero.Transform.Position.X, place.X - 20, place.X + 20);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Dragons_go_for_each_enemy_by_turns_and_from_the_sky_for_those_who_fly()
    {
        Change(Settings + "special_dragons.dragonArea.specialSlow.enabled", true);
        Change(Settings + "special_dragons.dragonArea.specialDamage.enabled", true);
        var hero = Bring("heroes/zudarud");
        Pacify(hero);
        var first = Enemy(new Vector2(70, 0));
        var second = Enemy(new Vector2(-80, 0));
        var flyer = Enemy(new Vector2(0, 60), "fellwright/fellwing");
        Invoke(hero, 1);
        Assert.Equal(1.5f, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        GameLoop.RunSeconds(3.5);
        Assert.Single(new[] { first, second }, static enemy => enemy.currentHealth < enemy.initHealth);
        Assert.Equal(350, flyer.initHealth - flyer.currentHealth, 1f);
        Assert.NotNull(flyer.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroZudarudDragonsSlowModifier));
        GameLoop.RunSeconds(1.5);
        Assert.All(new[] { first, second }, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.Contains(new[] { first, second }, static enemy => enemy.Get<MovementBehaviour>()!.speedMultiplier < 1);

        GameLoop.RunSeconds(7.5);
        Assert.Equal(1, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        GameLoop.RunSeconds(7);
        Assert.Empty(Dragons());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Each_power_heals_and_hardens_him_if_he_has_learnt_that()
    {
        Change(Settings + "specialStats1Healing.enabled", true);
        Change(Settings + "specialStats2Armor.enabled", true);
        var hero = Bring("heroes/zudarud");
        var armour = hero.Get<ArmorBehaviour>()!;
        var before = armour.armor.value;
        hero.currentHealth = 500;
        Invoke(hero, 1);
        Assert.Equal(before + 95, armour.armor.value);
        GameLoop.RunSeconds(1.2);
        Assert.True(hero.currentHealth >= 690);
        GameLoop.RunSeconds(5);
        Assert.Equal(before, armour.armor.value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whatever_he_was_about_ends_with_him(bool isRecalled)
    {
        var hero = Bring("heroes/zudarud");
        var enemy = Enemy(new Vector2(60, 0));
        Invoke(hero, 0);
        GameLoop.RunSeconds(1);
        Invoke(hero, 1);
        GameLoop.RunSeconds(2.5);
        Hit(hero, 100, enemy);
        GameLoop.RunSeconds(0.1);
        Assert.True(hero.Get<HeroZudarudDodgeAttackBehaviour>()!.IsDashing);
        if (isRecalled) player.GetMainHeroSquad()!.Recall();
        else hero.Kill();
        GameLoop.RunSeconds(8);
        Assert.Empty(Dragons());
        Assert.Empty(Illusions());
        Assert.DoesNotContain(All<Quellmarch.Presentation.LayerBehaviour>(), static layer => layer.Object.Name == "Dragon circle" && layer.Object.ActiveInScene);

        hero.Get<RespawnActionScript>()!.FillRespawn();
        GameLoop.Run(3);
        player.DeployMainHero(place);
        GameLoop.RunSeconds(3);
        Assert.Equal((true, false, false), (hero.IsActiveAndEnabled, hero.invulnerable, hero.Get<HeroZudarudDodgeAttackBehaviour>()!.dodgeEnabled));
        var health = enemy.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.True(enemy.currentHealth < health);
        Assert.Empty(complaints);
    }

    private static void Pacify(HealthBehaviour hero)
    {
        hero.Get<HeroZudarudMeleeAttackBehaviour>()!.Enabled = false;
        hero.Get<HeroZudarudLaserAttackBehaviour>()!.Enabled = false;
        hero.Get<ChaseTargetActionScriptMeleeUnits>()!.Enabled = false;
    }

    private static List<AreaEffectDamage> Dragons() => All<AreaEffectDamage>().FindAll(static area => area.Object.ActiveInScene);

    private static IEnumerable<Vector3> Illusions() => All<TargetableBehaviour>()
        .Where(static unit => unit.Object.Name == "Illusion" && unit.Object.ActiveInScene).Select(static unit => unit.Transform.Position);
}
