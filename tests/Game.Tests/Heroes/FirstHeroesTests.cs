using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>The marine and the mecha.</summary>
public sealed class FirstHeroesTests : HeroTest
{
    [Fact]
    public void Blows_do_nothing_to_a_shielded_marine_and_come_back_to_who_stands_near()
    {
        Change("hero_marine.special_shield.power1SpecialReturnDamage.enabled", true);
        var marine = Bring("heroes/marine");
        var near = Enemy(new Vector2(40, 0));
        var far = Enemy(new Vector2(90, 0));
        Invoke(marine, 0);
        Hit(marine, 100, near);
        Hit(marine, 100, far);
        marine.doDamage(new DamageData { damage = 1, instakill = true });
        Assert.Equal(marine.initHealth, marine.currentHealth);
        Assert.True(near.currentHealth < near.initHealth);
        Assert.Equal(far.initHealth, far.currentHealth);

        GameLoop.RunSeconds(4.6);
        Hit(marine, 100, near);
        Assert.True(marine.currentHealth < marine.initHealth);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Dust_rises_once_where_a_mecha_steps_out_of_his_pod()
    {
        var mecha = Bring("heroes/mecha");
        var squad = player.GetMainHeroSquad()!;
        squad.Recall();
        GameLoop.RunSeconds(3);
        var (dust, wasThere) = (0, false);
        player.DeployHero(place, squad);
        for (var frame = 0; frame < 240; frame++)
        {
            GameLoop.Run(1);
            var isThere = All<NamedAnimationPlayer>().Exists(static clip => clip.Object.Name == "Landing dust" && clip.Object.ActiveInScene);
            if (isThere && !wasThere) dust++;
            if (isThere) Assert.True(mecha.Object.ActiveInScene);
            wasThere = isThere;
        }
        Assert.Equal(1, dust);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Mega_damage_multiplies_once_however_often_it_is_called_and_leaves_no_trace()
    {
        Change("hero_marine.special_megadamage.power2SpecialMegadamageStun.enabled", true);
        Change("hero_marine.special_megadamage.power2SpecialOverheatedBarrel.enabled", true);
        var marine = Bring("heroes/marine");
        var strength = marine.Get<DamageModifierBehaviour>()!;
        var attack = marine.Get<HeroMarineRangeAttackBehaviour>()!;
        var type = attack.damage.damageType;
        Invoke(marine, 1);
        Invoke(marine, 1);
        Assert.Equal((3f, DamageType.True), (strength.damageMultiplier, attack.damage.damageType));

        var enemy = Enemy(new Vector2(120, 0));
        GameLoop.RunSeconds(1.5);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        Assert.Contains(All<BulletTracerScript>(), static tracer => tracer.Object.ActiveInScene);
        GameLoop.RunSeconds(2.5);
        Assert.Equal((1f, type), (strength.damageMultiplier, attack.damage.damageType));
        enemy.Kill();
        GameLoop.RunSeconds(1);
        Assert.DoesNotContain(All<BulletTracerScript>(), static tracer => tracer.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stomp_hurts_and_stuns_those_around_and_gives_the_mecha_back()
    {
        var mecha = Bring("heroes/mecha");
        var near = Enemy(new Vector2(60, 0));
        var far = Enemy(new Vector2(160, 0));
        Invoke(mecha, 0);
        GameLoop.RunSeconds(0.3);
        Assert.Equal(near.initHealth, near.currentHealth);
        Assert.False(mecha.Get<InvokeHeroPowerScript>()!.CanInvoke()); // no uses left
        GameLoop.RunSeconds(0.4);
        Assert.True(near.currentHealth < near.initHealth);
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.True(near.Get<StunActionScript>()!.IsActiveAndEnabled && near.Get<ModifiersBehaviour>()!.GetModifier<BaseStunModifier>() != null);
        GameLoop.RunSeconds(1);
        Assert.IsNotType<InvokeHeroPowerScript>(mecha.Get<Quellmarch.Units.ActionsBehaviour>()!.RunningAction);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_mecha_stays_where_it_stomped_on_its_way()
    {
        var mecha = Bring("heroes/mecha");
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(250, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        var here = mecha.Transform.Position.X;
        Assert.InRange(here, place.X + 10, place.X + 150);
        Invoke(mecha, 0);
        GameLoop.RunSeconds(7);
        Assert.Equal(here, mecha.Transform.Position.X, 5f);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whirling_hurts_all_around_until_its_time_or_the_mecha_is_over(bool dies)
    {
        var mecha = Bring("heroes/mecha");
        var enemies = new[] { Enemy(new Vector2(45, 0)), Enemy(new Vector2(-45, 0)) };
        var blender = mecha.Get<HeroMechaPowerBlenderBehaviour>()!;
        Invoke(mecha, 1);
        GameLoop.RunSeconds(1.5);
        Assert.True(blender.IsBlending);
        Assert.All(enemies, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.False(mecha.Get<InvokeHeroPowerScript>()!.CanInvoke()); // no stomp meanwhile
        if (dies) mecha.Kill();
        else GameLoop.RunSeconds(4.6);
        Assert.False(blender.IsBlending || blender.spinningObject.ActiveSelf);
        Assert.True(mecha.Object.Child("Model")!.Get<Quellmarch.Engine.Sprites.Sprite>()!.Enabled);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_whirling_mecha_goes_on_to_the_next_enemy_when_one_has_fallen()
    {
        var mecha = Bring("heroes/mecha");
        var first = Enemy(new Vector2(90, 0));
        Enemy(new Vector2(-140, 0));
        Invoke(mecha, 1);
        for (var i = 0; i < 100 && !mecha.Get<RangeAttackBehaviour>()!.HasTarget(); i++) GameLoop.RunSeconds(0.05);
        Assert.True(mecha.Get<HeroMechaPowerBlenderBehaviour>()!.IsBlending);
        var here = mecha.Transform.Position.X;
        first.Kill();
        GameLoop.RunSeconds(2);
        Assert.True(mecha.Transform.Position.X < here - 50);
    }

    [Fact]
    public void On_its_way_back_to_its_place_the_mecha_stays_when_it_is_told_to()
    {
        var mecha = ComeBack(120);
        player.GetMainHeroSquad()!.HoldPosition();
        var here = mecha.Transform.Position.X;
        GameLoop.RunSeconds(2);
        Assert.Equal(here, mecha.Transform.Position.X, 5f);
    }

    [Fact]
    public void On_its_way_back_it_goes_at_the_next_enemy_without_a_stop()
    {
        var mecha = ComeBack(200);
        Enemy(new Vector2(-60, 0));
        for (var i = 0; i < 15; i++)
        {
            var before = mecha.Transform.Position.X;
            GameLoop.RunSeconds(0.1);
            Assert.True(mecha.Transform.Position.X < before - 1, $"stands at {before - place.X}");
        }
    }

    [Fact]
    public void Soldiers_near_the_officer_hit_harder_until_the_call_is_over()
    {
        var officer = Bring("heroes/officer");
        var near = Soldier(new Vector2(100, 0));
        var far = Soldier(new Vector2(260, 0));
        Invoke(officer, 0);
        officer.Get<HeroMarineCallOfValorBehaviour>()!.CallOfValor(officer.Transform.Position.ToVector2()); // lasts longer, but isn't stronger
        Assert.Equal((1.5f, 1.5f, 1f), (officer.Get<DamageModifierBehaviour>()!.damageMultiplier, near.damageMultiplier, far.damageMultiplier));
        Assert.Equal(2, SceneCount("Mark of valor"));
        GameLoop.RunSeconds(8.5);
        Assert.Equal((1f, 1f), (officer.Get<DamageModifierBehaviour>()!.damageMultiplier, near.damageMultiplier));
        Assert.Equal(0, SceneCount("Mark of valor"));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_ray_from_orbit_burns_the_enemies_around_the_officer_once()
    {
        var officer = Bring("heroes/officer");
        officer.Get<HeroMarineRangeAttackBehaviour>()!.Enabled = false;
        var near = Enemy(new Vector2(80, 0));
        var far = Enemy(new Vector2(180, 0));
        Invoke(officer, 1);
        GameLoop.RunSeconds(1.4);
        Assert.Equal(near.initHealth, near.currentHealth);
        GameLoop.RunSeconds(0.3);
        var burnt = near.currentHealth;
        Assert.True(burnt < near.initHealth);
        GameLoop.RunSeconds(4);
        Assert.Equal((burnt, far.initHealth, officer.initHealth), (near.currentHealth, far.currentHealth, officer.currentHealth));
        Assert.Empty(All<OrbitalStrikeBehaviour>());
        Assert.Equal(0, SceneCount("Burnt ground"));
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_officers_strike_that_is_called_off_leaves_nothing_behind()
    {
        var officer = Bring("heroes/officer");
        officer.Get<HeroMarineRangeAttackBehaviour>()!.Enabled = false;
        var enemy = Enemy(new Vector2(80, 0));
        var before = All<Quellmarch.Presentation.LayerBehaviour>().Count;
        Invoke(officer, 1);
        GameLoop.RunSeconds(1);
        Assert.True(All<Quellmarch.Presentation.LayerBehaviour>().Count > before);
        Assert.Single(All<OrbitalStrikeBehaviour>()).Object.Destroy();
        GameLoop.RunSeconds(2);
        Assert.Equal((before, enemy.initHealth), (All<Quellmarch.Presentation.LayerBehaviour>().Count, enemy.currentHealth));
        Assert.Empty(complaints);
    }

    /// <summary>A mecha that has just set out to its place, as after a fight.</summary>
    private HealthBehaviour ComeBack(float from)
    {
        var mecha = Bring("heroes/mecha");
        mecha.Transform.Place(mecha.Transform.Position + new Vector3(from, 0, 0));
        var chase = mecha.Get<ChaseTargetActionScriptMeleeUnits>()!;
        for (var i = 0; i < 100 && !chase.IsRecoveringFormation; i++) GameLoop.RunSeconds(0.05);
        GameLoop.RunSeconds(0.3);
        Assert.InRange(mecha.Transform.Position.X, place.X + from - 40, place.X + from - 5);
        return mecha;
    }

    private static int SceneCount(string name) => All<Quellmarch.Presentation.LayerBehaviour>().Count(layer => layer.Object.Name == name);

    private DamageModifierBehaviour Soldier(Vector2 from)
    {
        var soldier = PoolManager.Spawn(Assets.LoadTemplate("army/gunner")!)!;
        soldier.Transform.Place((place + from).ToVector3());
        GameLoop.Run(2);
        return soldier.Get<DamageModifierBehaviour>()!;
    }
}
