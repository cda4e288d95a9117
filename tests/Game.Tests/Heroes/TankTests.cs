using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class TankTests() : HeroTest("heroes")
{
    private const string Gas = "hero_tank.special_chemical_cloud.cloud.", Template = "heroes/tank";

    [Fact]
    public void Its_hull_looks_where_it_drives_and_only_the_exhaust_of_that_side_smokes()
    {
        var tank = Bring(Template);
        var hull = tank.Object.Child("Model")!;
        Assert.Empty(Smoking(tank));
        tank.Get<NavMovementBehaviour>()!.SetDestination(place - new Vector2(260, 0));
        GameLoop.RunSeconds(1.5);
        Assert.True(hull.Get<Sprite>()!.FlipX);
        Assert.True(hull.Get<SpriteAnimator>()!.IsPlaying("hero_tank_wheels_03"));
        Assert.Equal(["10"], Smoking(tank));
        Assert.True(tank.Get<RotationTrackingBehaviour>()!.GetLookingDirection().X < -.9f); // with no targets, the gun follows the hull

        GameLoop.RunSeconds(5);
        Assert.False(hull.Get<SpriteAnimator>()!.Playing);
        Assert.Empty(Smoking(tank));

        tank.Get<NavMovementBehaviour>()!.SetDestination(place);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place, showFeedback: false);
        GameLoop.RunSeconds(1.5);
        Assert.NotEmpty(Smoking(tank));
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(3);
        player.DeployMainHero(place);
        GameLoop.RunSeconds(3);
        Assert.True(tank.Object.ActiveInScene);
        Assert.Empty(Smoking(tank));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_cannon_takes_the_largest_enemy_and_then_its_time()
    {
        var tank = Bring(Template);
        tank.Get<RangeAttackBehaviour>()!.Enabled = false;
        var (small, large) = (Enemy(new Vector2(80, 0)), Enemy(new Vector2(-160, 0)));
        small.Targetable!.unitSize = UnitSize.Small;
        large.Targetable!.unitSize = UnitSize.Huge;
        var blows = new List<double>();
        large.EventDamageReceived.Add((_, blow) => blows.Add(Time.Now));
        GameLoop.RunSeconds(9.5);
        Assert.Equal(small.initHealth, small.currentHealth);
        Assert.Equal(2, blows.Count);
        Assert.InRange(blows[1] - blows[0], 4, 6);
        Assert.DoesNotContain(All<HeroTankCannonShotParticlesController>(), static shot => shot.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    /// <summary>Another one who looks more important a moment later is for the next shot.</summary>
    [Fact]
    public void The_cannon_hits_whom_it_has_aimed_at()
    {
        var tank = Bring(Template);
        tank.Get<RangeAttackBehaviour>()!.Enabled = false;
        var cannon = tank.Get<HeroTankCannonAttackActionBehaviour>()!;
        var (aim, other) = (Enemy(new Vector2(-150, 0)), Enemy(new Vector2(150, 0)));
        for (var drive = 0; drive < 12; drive++)
        {
            other.Targetable!.unitSize = UnitSize.Small;
            cannon.cooldown.Fill();
            player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(0, drive % 2 * 60 + 3 * drive), showFeedback: false);
            GameLoop.RunSeconds(0.5);
            while (cannon.delayAfter.IsFull()) GameLoop.Run(1);
            other.Targetable.unitSize = UnitSize.Huge;
            GameLoop.RunSeconds(0.4);
            Assert.True(other.IsFull());
        }
        Assert.False(aim.IsFull());
    }

    [Fact]
    public void A_press_leaves_nothing_of_it()
    {
        var tank = Bring(Template);
        GenericLogic.InstakillNearbyUnits([Players.PLAYER_0], tank.Transform.Position.ToVector2(), 50);
        GameLoop.RunSeconds(0.5);
        var sprites = new List<Sprite>();
        tank.Object.GetAllInChildren(sprites);
        Assert.DoesNotContain(sprites, static sprite => sprite is { Visible: true, Alpha: > 0 });
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_cannon_does_not_wait_for_the_fast_gun()
    {
        Bring(Template);
        var enemy = Enemy(new Vector2(160, 0));
        var blows = 0;
        enemy.EventDamageReceived.Add((_, blow) => blows += blow.damage > 100 ? 1 : 0);
        GameLoop.RunSeconds(30);
        Assert.InRange(blows, 6, 7); // one every 4.4 seconds
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_gun_fires_five_times_a_second()
    {
        Bring(Template);
        var enemy = Enemy(new Vector2(40, 0)); // too close for the cannon
        var shots = 0;
        enemy.EventDamageReceived.Add((_, _) => shots++);
        GameLoop.RunSeconds(2);
        shots = 0;
        GameLoop.RunSeconds(10);
        Assert.InRange(shots, 45, 53);
        Assert.Empty(complaints);
    }

    /// <summary>The clouds come from a pool, and reused ones must not be affected by their first use.</summary>
    [Fact]
    public void Its_gas_hurts_and_with_his_skills_it_weakens_and_rusts()
    {
        foreach (var skilled in new[] { true, false })
        {
            Change(Gas + "specialWeaknessEnabled", skilled);
            Change(Gas + "specialReduceArmorEnabled", skilled);
            var tank = Bring(Template);
            Disarm(tank);
            var enemy = Enemy(new Vector2(50, 0));
            var armour = enemy.Get<ArmorBehaviour>()!;
            armour.armor.value = 50;
            Invoke(tank, 1);
            GameLoop.RunSeconds(2);
            Assert.True(enemy.currentHealth < enemy.initHealth);
            Assert.Equal(skilled ? (.4f, 10f) : (1f, 50f), (enemy.Get<DamageModifierBehaviour>()!.damageMultiplier, armour.armor.value));
            tank.Kill();
            GameLoop.RunSeconds(6);
            Assert.DoesNotContain(All<HeroTankChemicalEffectDelegate>(), static gas => gas.Object.ActiveInScene);
            Assert.Equal((1f, 50f), (enemy.Get<DamageModifierBehaviour>()!.damageMultiplier, armour.armor.value));
            enemy.Object.Destroy();
        }
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_throws_out_soldiers_who_stay_for_a_while(bool skilled)
    {
        Change("hero_tank_infantry.specialGrenade.enabled", skilled);
        var tank = Bring(Template);
        Disarm(tank);
        var enemy = Enemy(new Vector2(170, 0));
        var blasts = 0;
        enemy.EventDamageReceived.Add((_, blow) => blasts += blow.damage > 150 ? 1 : 0); // much more than a bullet
        Invoke(tank, 0);
        GameLoop.RunSeconds(3);
        Assert.Equal(2, Soldiers());
        GameLoop.RunSeconds(6.7);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        Assert.Equal(skilled, blasts > 0);
        GameLoop.RunSeconds(4);
        Assert.Equal(0, Soldiers());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("stun")]
    [InlineData("recall")]
    [InlineData("death")]
    public void Interrupted_in_the_middle_of_anything_it_comes_back_whole(string interruption)
    {
        var tank = Bring(Template);
        var enemy = Enemy(new Vector2(-120, 30));
        GameLoop.RunSeconds(4.5);
        for (var seconds = 0f; seconds < 3 && !tank.Get<HeroTankCannonAttackActionBehaviour>()!.isActive; seconds += .05f) GameLoop.RunSeconds(.05);
        Invoke(tank, 0);
        Invoke(tank, 1);
        GameLoop.RunSeconds(.05);
        switch (interruption)
        {
            case "stun":
                tank.Get<StunActionScript>()!.Stun();
                GameLoop.RunSeconds(.5);
                tank.Get<StunActionScript>()!.RemoveStun();
                GameLoop.RunSeconds(7);
                break;
            case "recall": player.GetMainHeroSquad()!.Recall(); break;
            default: tank.Kill(); break;
        }
        if (interruption != "stun")
        {
            GameLoop.RunSeconds(4);
            Assert.DoesNotContain(All<HeroTankChemicalEffectDelegate>(), static gas => gas.Object.ActiveInScene);
            Assert.DoesNotContain(All<HeroTankSmokesScript>(), static smoke => smoke.Object.ActiveInScene);
            tank.Get<RespawnActionScript>()!.FillRespawn();
            GameLoop.Run(3);
            player.DeployMainHero(place);
            GameLoop.RunSeconds(3);
        }
        Assert.True(tank.IsAlive() && tank.Object.Child("Turret")!.ActiveInScene);
        Assert.Equal(1, tank.Object.Child("Model")!.Get<Sprite>()!.Alpha);
        enemy.Object.Destroy();
        var next = Enemy(new Vector2(0, 110)); // the turret turns again
        GameLoop.RunSeconds(6);
        Assert.True(next.currentHealth < next.initHealth - 700);
        Assert.Empty(complaints);
    }

    private static int Soldiers() => All<HeroTankInfantryGrenadeLauncherActionBehaviour>().Count(static soldier => soldier.Object.ActiveInScene);

    private static List<string> Smoking(HealthBehaviour tank)
    {
        var exhausts = new List<HeroTankSmokesScript>();
        tank.Object.GetAllInChildren(exhausts);
        return [.. exhausts.Select(static exhaust => exhaust.Object.Name)];
    }

    private static void Disarm(HealthBehaviour tank)
    {
        tank.Get<RangeAttackBehaviour>()!.Enabled = false;
        tank.Get<HeroTankCannonAttackActionBehaviour>()!.Enabled = false;
    }
}
