using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class SpaceshipTests() : HeroTest("heroes")
{
    private const string BigGun = "hero_spaceship.special_heavy_gun.", Template = "heroes/spaceship";

    [Fact]
    public void It_flies_straight_over_rocks_and_slows_down_before_it_arrives()
    {
        place = new Vector2(620, 740); // rocks extend from 780 to 900
        var ship = Bring(Template);
        player.GetMainHeroSquad()!.ChangeSquadPosition(new Vector2(620, 960), showFeedback: false);
        var (away, speeds) = (0f, new List<float>());
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(.05);
            away = Math.Max(away, Math.Abs(ship.Transform.Position.X - 620));
            speeds.Add(ship.Get<MovementBehaviour>()!.GetSpeed());
        }
        Assert.InRange(ship.Transform.Position.Y, 940, 980);
        Assert.True(away < 15, $"{away} beside the straight way");
        Assert.True(speeds.Max() > 4 && speeds[^1] < speeds.Max() / 3);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Squads_that_are_sent_together_with_the_resting_ship_set_out()
    {
        var ship = Bring(Template);
        var squad = player.GetMainHeroSquad()!;
        squad.ChangeSquadPosition(place + new Vector2(0, 60), showFeedback: false);
        GameLoop.RunSeconds(6); // it has come to rest again
        var rangers = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(3);
        var goal = place + new Vector2(-150, 0);
        List<SquadBehaviour> group = [squad, rangers];
        foreach (var sent in group) sent.ChangeSquadPosition(goal, showFeedback: false);
        _ = new GroupMarch(group);
        GameLoop.RunSeconds(4);
        Assert.InRange(Vector2.Distance(ship.Transform.Position.ToVector2(), goal), 0, 60);
        Assert.InRange(Vector2.Distance(rangers.Transform.Position.ToVector2(), goal), 0, 60);
    }

    [Fact]
    public void It_fires_fourteen_times_a_second_and_stays_where_it_was_sent()
    {
        var ship = Bring(Template);
        ship.Get<HeroSpaceshipMissilesAttack>()!.SetEnabled(false);
        Enemy(new Vector2(120, 0));
        GameLoop.RunSeconds(2);
        var gun = ship.Get<RangeAttackBehaviour>()!;
        var before = gun.fireCount;
        GameLoop.RunSeconds(10);
        Assert.InRange(gun.fireCount - before, 130, 150);
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(1);
            Assert.InRange(Vector2.Distance(place, ship.Transform.Position.ToVector2()), 0, 60);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_big_gun_strikes_the_largest_with_the_charge_that_it_has_and_gets_back_what_was_wasted()
    {
        SetChance(0);
        Change(BigGun + "extraDamageRechargeCooldown.enabled", true);
        var ship = Bring(Template);
        Disarm(ship);
        GameLoop.RunSeconds(1);
        Assert.Equal("REFUSED_NOBODY_IN_REACH", Obstacle());
        var (small, large) = (Enemy(new Vector2(60, 0)), Enemy(new Vector2(-180, 40)));
        small.Targetable!.unitSize = UnitSize.Small;
        GameLoop.RunSeconds(1);
        Assert.Single(Marks());
        Assert.Equal("", Obstacle());
        Invoke(ship, 0);
        GameLoop.RunSeconds(2);
        Assert.Equal(4000, large.initHealth - large.currentHealth, 1f);
        Assert.Equal(small.initHealth, small.currentHealth);

        GameLoop.RunSeconds(3);
        var charge = ship.Get<HeroSpaceshipHeavygunPower>()!.GetPowerState();
        charge.SetChargeFactor(.5f);
        large.currentHealth = 100;
        Invoke(ship, 0);
        GameLoop.RunSeconds(1.5);
        Assert.False(large.IsAlive());
        Assert.InRange(charge.GetChargeFactor(), .3f, .4f);

        GameLoop.RunSeconds(4);
        ship.Object.Add<TriggerLogicStage1HeroSpaceship>().DisableAbilities();
        GameLoop.RunSeconds(1);
        Assert.Empty(Marks());
        Assert.False(ship.Get<HeroSpaceshipHeavygunPower>()!.CanInvoke());
        Assert.Empty(complaints);

        string Obstacle()
        {
            var powers = new List<InvokeHeroPowerScript>();
            ship.Object.GetAll(powers);
            return powers[0].Obstacle;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // while the ship turns
    public void The_big_gun_shoots_at_nobody_who_has_just_fallen(bool afterward)
    {
        SetChance(0);
        var ship = Bring(Template);
        Disarm(ship);
        var (small, large) = (Enemy(new Vector2(60, 0)), Enemy(new Vector2(-180, 40)));
        small.Targetable!.unitSize = UnitSize.Small;
        GameLoop.RunSeconds(1);
        if (!afterward) large.Kill();
        Invoke(ship, 0);
        GameLoop.Run(1);
        if (afterward) large.Kill();
        GameLoop.RunSeconds(2);
        Assert.True(small.GetMissingHealth() > 0);
    }

    [Fact]
    public void It_follows_nobody_onto_a_trap()
    {
        Bring(Template);
        var press = Assets.LoadTemplate("structures/trap_press")!.Instantiate().Get<PeripheralTrapPressScript>()!;
        press.Transform.Place((place - new Vector2(130, 0)).ToVector3());
        press.SetIdleTimes([30]);
        player.ToggleManualTarget(Enemy(new Vector2(-270, 0)).Targetable!);
        var ship = player.GetMainHeroSquad()!;
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(0.1);
            Assert.False(press.Strikes(ship.Transform.Position.ToVector2()));
        }
    }

    /// <summary>Its order is the running action then, and not the shot.</summary>
    [Fact]
    public void In_flight_it_turns_for_one_big_shot_and_keeps_its_charge_if_it_is_stunned_before()
    {
        SetChance(0);
        var ship = Bring(Template);
        Disarm(ship);
        var behind = Enemy(new Vector2(-180, 0));
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(400, 0), showFeedback: false);
        GameLoop.RunSeconds(0.5);
        var power = ship.Get<HeroSpaceshipHeavygunPower>()!;
        Invoke(ship, 0);
        GameLoop.Run(2);
        Assert.False(power.CanInvoke());
        ship.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(1.5);
        Assert.Equal((true, true), (behind.IsFull(), power.IsCharged()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_ring_does_not_ask_for_more_charge_when_only_an_enemy_is_missing()
    {
        var ship = Bring(Template);
        GameLoop.RunSeconds(1);
        ship.Get<HeroSpaceshipHeavygunPower>()!.GetPowerState().SetChargeFactor(.5f);
        var button = new SceneObject("Button").Add<QuickMenuUsePowerScript>();
        button.Configure(player.GetMainHeroSquad()!, 0);
        Assert.Equal(Localization.GetLocalizedString("REFUSED_NOBODY_IN_REACH"), button.GetTooltipErrorDescription());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deadly_shot_kills_at_once_hurts_those_around_and_with_its_last_skill_keeps_charge(bool skilled)
    {
        SetChance(1.01f);
        Change(BigGun + "extraDamageRechargeCooldown.enabled", true);
        Change(BigGun + "instakillRechargeEnabled", skilled);
        var ship = Bring(Template);
        Disarm(ship);
        var (victim, beside) = (Enemy(new Vector2(160, 0)), Enemy(new Vector2(200, 0)));
        victim.Targetable!.unitSize = UnitSize.Huge;
        victim.Targetable.canBeInstakilled = beside.Targetable!.canBeInstakilled = true;
        GameLoop.RunSeconds(1);
        Invoke(ship, 0);
        GameLoop.RunSeconds(1.5);
        Assert.False(victim.IsAlive());
        Assert.InRange(beside.initHealth - beside.currentHealth, 150, 260);
        Assert.Equal(skilled, ship.Get<HeroSpaceshipHeavygunPower>()!.GetCurrentCharge() > .25f);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(150)]
    [InlineData(35)]
    public void Its_missiles_find_an_enemy_each(float away)
    {
        var ship = Bring(Template);
        ship.Get<HeroSpaceshipController>()!.Enabled = false; // otherwise it switches the gun on again
        ship.Get<RangeAttackBehaviour>()!.Enabled = false;
        var enemies = new[] { Enemy(new Vector2(away, 0)), Enemy(new Vector2(-away, 0)) };
        GameLoop.RunSeconds(6);
        Assert.All(enemies, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_robot_mends_it_and_with_his_skill_hardens_the_hull(bool skilled)
    {
        Change("hero_spaceship.special_repair_drone.special_armor.specialBought", skilled);
        var ship = Bring(Template);
        ship.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        ship.currentHealth = 500;
        Invoke(ship, 1);
        GameLoop.RunSeconds(4);
        Assert.InRange(ship.currentHealth, 1400, 1600);
        Assert.False(Robot(ship).ActiveSelf);
        Assert.Equal(skilled ? 40 : 20, ship.Get<ArmorBehaviour>()!.armor.value);
        GameLoop.RunSeconds(10);
        Assert.Equal(20, ship.Get<ArmorBehaviour>()!.armor.value);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_pilot_is_thrown_out_and_may_have_the_last_word(bool skilled)
    {
        Change("hero_spaceship.special_flying_pilot_missiles.powerEnabled", skilled);
        var ship = Bring(Template);
        var enemy = Enemy(new Vector2(90, 0));
        ship.Kill();
        var health = enemy.currentHealth;
        GameLoop.RunSeconds(1);
        Assert.Single(All<HeroSpaceshipFlyingPilotController>(), static pilot => pilot.Object.ActiveInScene);
        GameLoop.RunSeconds(4);
        Assert.Equal(skilled, enemy.currentHealth < health - 600);
        Assert.DoesNotContain(All<HeroSpaceshipFlyingPilotController>(), static pilot => pilot.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    /// <summary>During its first beam, its pilot is arriving, and the ship isn't there yet.</summary>
    [Fact]
    public void Called_home_after_its_death_it_is_gone()
    {
        var ship = Bring(Template);
        ship.Kill();
        GameLoop.RunSeconds(3);
        Deploy(ship);
        GameLoop.RunSeconds(6);
        Assert.True(ship.Object.Child("Model")!.ActiveInScene);
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(2);
        Assert.False(ship.Object.Child("Model")!.ActiveInScene);
    }

    /// <summary>Without the end of its arrival it would stay invulnerable forever.</summary>
    [Theory]
    [InlineData("stun")]
    [InlineData("recall")]
    [InlineData("recall while it arrives")]
    [InlineData("death")]
    public void Interrupted_in_the_middle_of_anything_it_comes_back_whole(string interruption)
    {
        SetChance(0); // the enemy has to survive it
        var ship = Bring(Template);
        var squad = player.GetMainHeroSquad()!;
        var enemy = Enemy(new Vector2(140, 0));
        GameLoop.RunSeconds(1);
        Invoke(ship, 1);
        Invoke(ship, 0);
        GameLoop.RunSeconds(.45);
        switch (interruption)
        {
            case "stun":
                ship.Get<StunActionScript>()!.Stun();
                GameLoop.RunSeconds(.5);
                ship.Get<StunActionScript>()!.RemoveStun();
                break;
            case "death": ship.Kill(); break;
            default: squad.Recall(); break;
        }
        GameLoop.RunSeconds(4);
        if (interruption != "stun")
        {
            Assert.Empty(Marks());
            Deploy(ship);
        }
        if (interruption == "recall while it arrives")
        {
            Assert.True(ship.invulnerable);
            squad.Recall();
            GameLoop.RunSeconds(1);
            Deploy(ship);
        }
        GameLoop.RunSeconds(6);

        var unit = ship.Targetable!;
        Assert.True(ship.IsAlive() && !ship.invulnerable && unit.canAttack && unit.canBeTarget && unit.CanReceiveModifier && unit.IsSelectable());
        Assert.True(ship.Get<NavMovementBehaviour>()!.CanMove && ship.Object.Child("Model")!.ActiveInScene);
        Assert.False(Robot(ship).ActiveSelf || ship.Object.Child("Arrival")!.ActiveSelf);
        Assert.DoesNotContain(All<HeroSpaceshipHeavygunAbilityRay>(), static ray => ray.Object.ActiveInScene);
        enemy.Object.Destroy();
        var next = Enemy(new Vector2(0, 110));
        GameLoop.RunSeconds(2);
        Assert.True(next.currentHealth < next.initHealth);
        Assert.Empty(complaints);
    }

    private static void SetChance(float chance) => GameSettings.currentGameSettings.SetValue(BigGun + "instakillChanceMax", chance);

    private void Deploy(HealthBehaviour ship)
    {
        ship.Get<RespawnActionScript>()!.FillRespawn();
        GameLoop.Run(3);
        player.DeployMainHero(place);
        for (var i = 0; i < 100 && !ship.Get<HeroSpaceshipSpawnAction>()!.IsSpawning; i++) GameLoop.RunSeconds(.05);
        GameLoop.RunSeconds(.3);
    }

    private static SceneObject Robot(HealthBehaviour ship) => ship.Object.Child("Robot")!;

    private static List<HeroSpaceshipTargeting> Marks() => [.. All<HeroSpaceshipTargeting>().Where(static mark => mark.Object.ActiveInScene)];

    private static void Disarm(HealthBehaviour ship)
    {
        var bullets = ship.Get<RangeAttackBehaviour>()!.damage;
        bullets.minDamage = bullets.maxDamage = 0;
        ship.Get<HeroSpaceshipMissilesAttack>()!.SetEnabled(false);
    }
}
