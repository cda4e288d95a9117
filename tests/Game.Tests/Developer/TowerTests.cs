using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Towers with their real weapons against an enemy that doesn't die quickly.</summary>
public sealed class TowerTests : SceneTest
{
    private static readonly Vector3 center = new(1000, 700, 0);

    public TowerTests()
    {
        Play("yard");
        GameLoop.Run(2);
    }

    [Fact]
    public void A_laser_kills_one_then_burns_another_with_three_beams()
    {
        var tower = Build("laser_tower");
        var victim = Enemy(120, 0);
        GameLoop.RunSeconds(2.5);
        Assert.False(victim.IsAlive());
        Assert.Equal((false, true), (tower.IsSpecialReady(1), tower.IsSpecialReady(0)));

        var other = Enemy(-130, 40);
        var beams = 0;
        for (var i = 0; i < 60 * 4; i++)
        {
            GameLoop.Run(1);
            beams = Math.Max(beams, Beams());
        }
        Assert.Equal((3, false), (beams, tower.IsSpecialReady(0)));
        Assert.InRange(other.GetMissingHealth(), 1200, 4000);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_deadly_ray_waits_for_the_next_one_if_its_victim_is_gone()
    {
        var tower = Build("laser_tower");
        var victim = Enemy(120, 0);
        var attack = tower.Get<RangeAttackLaserGunBehaviour>()!;
        while (!attack.IsFiring()) GameLoop.Run(1);
        PoolManager.ReturnToPoolOrDestroy(victim.Object);
        GameLoop.RunSeconds(0.2);
        Assert.Equal((false, true), (attack.IsFiring(), tower.IsSpecialReady(1)));
        var next = Enemy(120, 30);
        GameLoop.RunSeconds(3.5);
        Assert.Equal((false, false), (next.IsAlive(), tower.IsSpecialReady(1)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_laser_that_was_sold_while_it_fired_comes_back_without_its_lights()
    {
        var attack = Build("laser_tower", withSpecials: false).Get<RangeAttackLaserGunBehaviour>()!;
        Enemy(120, 0);
        Assert.True(WaitFor(5, static () => Beams() > 0));
        var rays = new List<LaserTowerRayBehaviour>();
        SceneObject.FindAll(rays);
        PoolManager.ReturnToPoolOrDestroy(attack.Object);
        GameLoop.RunSeconds(0.2);
        Assert.All(rays, static ray => Assert.Equal((true, false, false), (ray.IsTurnedOff, ray.Object.Child("Source")!.ActiveSelf, ray.Object.Child("End")!.ActiveSelf)));
    }

    [Fact]
    public void A_sold_tower_is_gone_and_no_longer_shoots()
    {
        var tower = Build("minigun_tower", withSpecials: false).Get<TowerBuildingActionScript>()!;
        var enemy = Enemy(120, 0);
        GameLoop.RunSeconds(3);
        tower.Sell();
        GameLoop.RunSeconds(0.4);
        var before = enemy.GetMissingHealth();
        Assert.True(before > 0);
        GameLoop.RunSeconds(0.4);
        Assert.Equal(before, enemy.GetMissingHealth());
        GameLoop.RunSeconds(1);
        Assert.Same(tower, Build("minigun_tower", withSpecials: false).Get<TowerBuildingActionScript>());
        GameLoop.RunSeconds(3);
        Assert.True(enemy.GetMissingHealth() > before && tower.Get<HealthBehaviour>()!.Enabled);
    }

    [Fact]
    public void A_laser_from_the_pool_burns_no_more_and_no_less()
    {
        for (var life = 0; life < 2; life++)
        {
            var attack = Build("laser_tower").Get<RangeAttackLaserGunBehaviour>()!;
            Assert.Equal((80f, 300f, 3750f), (attack.damage.minDamage, attack.GetEffectiveRange(), attack.Get<HealthBehaviour>()!.initHealth));
            PoolManager.ReturnToPoolOrDestroy(attack.Object);
            GameLoop.Run(2);
        }
    }

    [Fact]
    public void Rockets_bring_napalm_then_a_cluster_and_come_in_pairs()
    {
        Build("rocket_tower");
        var enemy = Enemy(150, 30);
        var flyer = Enemy(-100, 30);
        (flyer.Targetable!.movementSpaceType, flyer.Targetable.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 60));
        var seen = new List<string>();
        for (var i = 0; i < 60 * 11; i++)
        {
            GameLoop.Run(1);
            foreach (var name in (string[])["Napalm bomb", "Napalm", "Cluster rocket", "Cluster bomb", "Rocket"])
                if (!seen.Contains(name) && SceneObject.Find(name) != null) seen.Add(name);
        }
        Assert.Equal(["Napalm bomb", "Napalm", "Cluster rocket", "Cluster bomb", "Rocket"], seen);
        Assert.InRange(enemy.GetMissingHealth(), 1500, 20000);
        Assert.InRange(flyer.GetMissingHealth(), 200, 5000);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_special_helps_against_flyers_unless_its_button_warns_that_it_doesnt()
    {
        foreach (var (template, special) in ((string, int)[])
            [("minigun_tower", 1), ("laser_tower", 0), ("laser_tower", 1), ("rocket_tower", 0), ("rocket_tower", 1)])
        {
            var (plain, better) = (Hurt(template, null, out _), Hurt(template, special, out var specials));
            Assert.True(plain > 0);
            Assert.Equal((template, special, better > plain), (template, special, specials.CanHitFlyers(special)));
        }
    }

    [Fact]
    public void A_tower_hurts_flyers_as_much_as_others_unless_its_button_warns_that_it_doesnt()
    {
        foreach (var name in (string[])["minigun_tower", "laser_tower", "rocket_tower"])
        {
            var (flyer, walker) = (Hurt(name, null, out _), Hurt(name, null, out _, MovementSpaceType.Ground));
            Assert.Equal((name, flyer < walker * 0.9f), (name, FlyerWarning.OfTower(Assets.LoadTemplate("structures/" + name)) != null));
        }
    }

    [Fact]
    public void Napalm_burns_with_its_own_strength_where_a_flamewalker_has_set_fire_before()
    {
        var (clean, burning) = (Enemy(400, 0), Enemy(-400, 0));
        Burn("effects/areas/fire_pool", burning, 10);
        GameLoop.RunSeconds(0.5);
        foreach (var enemy in (HealthBehaviour[])[clean, burning]) Burn("effects/areas/napalm", enemy, 1000);
        GameLoop.RunSeconds(4);
        Assert.True(clean.GetMissingHealth() > 500);
        Assert.Equal(1, burning.GetMissingHealth() / clean.GetMissingHealth(), 0.1f);

        static void Burn(string area, HealthBehaviour enemy, float damage)
        {
            var fire = PoolManager.Spawn(Assets.LoadTemplate(area)!)!;
            fire.Transform.Place(enemy.Transform.Position);
            fire.Get<FireAreaEffectDamageScript>()!.Init(new GenericAreaDamageConfiguration
            {
                duration = 3, modifierDuration = 1, range = 50, totalDamage = damage, damageType = DamageType.Fire,
                targetType = TargetType.All, movementSpace = MovementSpaceType.Ground, targetPlayers = [Players.PLAYER_1],
            }, null);
        }
    }

    [Fact]
    public void A_dropped_gun_is_safe_until_it_has_arrived_then_shoots_walks_and_leaves()
    {
        for (var life = 0; life < 2; life++)
        {
            var gun = PoolManager.Spawn(Assets.LoadTemplate("structures/dropgun")!)!.Get<PowerDropgunScript>()!;
            gun.Transform.Place(center);
            gun.Init();
            var enemy = Enemy(120, 20);
            GameLoop.RunSeconds(0.5);
            gun.Get<HealthBehaviour>()!.doDamage(new DamageData(null, 100, DamageType.True, RangeType.Ranged));
            Assert.Equal((1250f, 50000f), (gun.Get<HealthBehaviour>()!.currentHealth, enemy.currentHealth));
            GameLoop.RunSeconds(2);
            Assert.InRange(enemy.GetMissingHealth(), 100, 500);

            gun.SetMovementEnabled(true);
            gun.GetInChildren<ChangeRallyPointBehaviour>()!.ChangeRallyPoint(new Vector2(center.X - 60, center.Y), showFeedback: false);
            var before = enemy.GetMissingHealth();
            GameLoop.RunSeconds(1);
            Assert.Equal(center.X - 60, gun.Transform.Position.X, 3f);
            Assert.True(enemy.GetMissingHealth() > before);

            gun.RemoveFromBattle();
            GameLoop.RunSeconds(0.4);
            Assert.False(gun.Object.ActiveSelf);
            PoolManager.ReturnToPoolOrDestroy(enemy.Object);
            GameLoop.Run(2);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_dropped_gun_does_not_jump_for_joy()
    {
        var gun = PoolManager.Spawn(Assets.LoadTemplate("structures/dropgun")!)!.Get<PowerDropgunScript>()!;
        gun.Transform.Place(center);
        gun.Init();
        GameLoop.RunSeconds(2);
        var soldier = Stand("army/ranger", new Vector2(60, 0)).Object;
        var (part, body) = (gun.GetInChildren<Sprite>()!, soldier.Child("Model")!);
        Assert.NotSame(gun.Object, part.Object);
        var (height, highest) = (part.Transform.LocalPosition.Y, body.Transform.LocalPosition.Y);
        Work.Start(SceneObject.FindFirst<World>()!, Cheering.Cheer(Players.PLAYER_0));
        for (var i = 0; i < 60 * 4; i++)
        {
            GameLoop.Run(1);
            highest = Math.Max(highest, body.Transform.LocalPosition.Y);
            Assert.Equal(height, part.Transform.LocalPosition.Y);
        }
        Assert.True(highest > 10);
    }

    [Fact]
    public void The_fallen_do_not_jump_for_joy()
    {
        var soldier = Stand("army/ranger", Vector2.Zero);
        GameLoop.RunSeconds(0.5);
        soldier.Kill();
        GameLoop.RunSeconds(0.1);
        var body = soldier.Object.Child("Model")!.Transform;
        var height = body.LocalPosition.Y;
        Work.Start(SceneObject.FindFirst<World>()!, Cheering.Cheer(Players.PLAYER_0));
        for (var i = 0; i < 60 * 2; i++)
        {
            GameLoop.Run(1);
            Assert.Equal(height, body.LocalPosition.Y);
        }
    }

    [Fact]
    public void The_machines_refinery_spreads_its_rockets_in_every_life()
    {
        for (var life = 0; life < 2; life++)
        {
            var refinery = PoolManager.Spawn(Assets.LoadTemplate("structures/peripheral_refinery")!)!;
            refinery.Transform.Place(center);
            var attack = refinery.Get<PeripheralRefineryCannonRangeAttackScript>()!;
            Assert.Equal((6, 1f), (attack.bulletsToFire, attack.damageCooldown.cooldown));
            var soldiers = ((Vector2[])[new(150, 0), new(-150, 0), new(0, -120)]).Select(place => Stand("army/recruit", place)).ToList();
            GameLoop.RunSeconds(7);
            Assert.All(soldiers, soldier => Assert.True(soldier.GetMissingHealth() > 0));
            soldiers.ForEach(static soldier => PoolManager.ReturnToPoolOrDestroy(soldier.Object));
            PoolManager.ReturnToPoolOrDestroy(refinery);
            GameLoop.Run(2);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_tower_that_falls_while_it_is_built_never_arrives()
    {
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUILD_TOWERS)!;
        var (tower, before) = (PoolManager.Spawn(Assets.LoadTemplate("structures/minigun_tower")!)!, medal.Current);
        tower.Transform.Place(center);
        tower.Get<TowerBuildingActionScript>()!.Build();
        GameLoop.RunSeconds(4);
        Assert.NotNull(SceneObject.FindFirst<GenericProgressScript>());
        tower.Get<HealthBehaviour>()!.ForceKill();
        GameLoop.RunSeconds(0.1);
        Assert.Null(SceneObject.FindFirst<GenericProgressScript>());
        GameLoop.RunSeconds(8);
        Assert.Equal(before, medal.Current);
    }

    [Theory]
    [InlineData("peripheral_refinery")]
    [InlineData("floor_turret")]
    public void What_the_machines_have_built_does_not_heal_by_itself(string template)
    {
        var health = PoolManager.Spawn(Assets.LoadTemplate("structures/" + template)!)!.Get<HealthBehaviour>()!;
        health.Transform.Place(center);
        GameLoop.RunSeconds(1);
        health.SetFactor(0.5f);
        GameLoop.RunSeconds(6);
        Assert.Equal(0.5f, health.GetFactor(), 0.01f);
    }

    [Fact]
    public void A_drone_mends_a_battered_tower()
    {
        var specials = Build("minigun_tower");
        var tower = specials.Get<HealthBehaviour>()!;
        tower.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        tower.currentHealth = 3000;
        GameLoop.RunSeconds(14);
        Assert.Equal(4000, tower.currentHealth, 60f);
        Assert.Null(SceneObject.Find("Repair drone"));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_better_drone_that_is_bought_while_the_first_one_works_starts_after_it()
    {
        var specials = Build("minigun_tower", withSpecials: false);
        var tower = specials.Get<HealthBehaviour>()!;
        tower.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        specials.Upgrade(0, consumeEnergy: false);
        tower.currentHealth = 1000;
        GameLoop.RunSeconds(4);
        Assert.NotNull(SceneObject.Find("Repair drone"));
        specials.GetSpecial(0).maxLevels = 2;
        specials.Upgrade(0, consumeEnergy: false);
        GameLoop.RunSeconds(7);
        Assert.NotNull(SceneObject.Find("Repair drone"));
    }

    [Fact]
    public void A_tower_that_is_hit_lights_up_with_its_gun()
    {
        var tower = Build("minigun_tower").Object;
        var parts = new List<Sprite>();
        tower.Child("Model")!.GetAllInChildren(parts);
        Assert.Contains(parts, static part => part.Object.Name == "Gun");
        tower.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 10 });
        Assert.All(parts, static part => Assert.NotNull(part.Material));
        GameLoop.RunSeconds(0.1);
        Assert.All(parts, static part => Assert.Null(part.Material));
    }

    [Fact]
    public void Three_specials_take_turns()
    {
        var specials = Template.Build("Tower", static o => o.Add<TowerSpecialsController>().quickMenuSpriteNames = ["icon_repair", "icon_inferno", "icon_heal"])
            .Instantiate().Get<TowerSpecialsController>()!;
        Assert.Equal(-1, specials.GetAvailableSpecial());
        for (var i = 0; i < specials.Count; i++) specials.GetSpecial(i).currentLevel = 1;
        GameLoop.RunSeconds(6);
        var order = new List<int>();
        for (var i = 0; i < specials.Count; i++)
        {
            order.Add(specials.GetAvailableSpecial());
            specials.ConsumeSpecial(order[^1]);
        }
        Assert.Equal([1, 2, 0], order);
    }

    /// <summary>What a flyer, or somebody on the ground, has lost to a tower after 15 seconds.</summary>
    private float Hurt(string template, int? special, out TowerSpecialsController specials, MovementSpaceType space = MovementSpaceType.Air)
    {
        Play("yard"); // from the same moment, otherwise chance would make the difference
        GameLoop.Run(2);
        specials = Build(template, withSpecials: false);
        if (special is { } bought) specials.Upgrade(bought, consumeEnergy: false);
        var enemy = Enemy(120, 0);
        if (space == MovementSpaceType.Air) (enemy.Targetable!.movementSpaceType, enemy.Targetable.targetPoint) = (space, new Vector2(0, 60));
        GameLoop.RunSeconds(15);
        return enemy.GetMissingHealth();
    }

    private static int Beams()
    {
        var rays = new List<LaserTowerRayBehaviour>();
        SceneObject.FindAll(rays);
        return rays.Count(static ray => !ray.IsTurnedOff);
    }

    private static TowerSpecialsController Build(string template, bool withSpecials = true)
    {
        var tower = PoolManager.Spawn(Assets.LoadTemplate("structures/" + template)!)!;
        tower.Transform.Place(center);
        GameLoop.Run(2);
        var specials = tower.Get<TowerSpecialsController>()!;
        if (withSpecials) specials.EquipAllSpecialsForFree();
        return specials;
    }

    private static HealthBehaviour Enemy(float x, float y) => Stand("fellwright/fellplague", new Vector2(x, y));

    /// <summary>He stays where he is, and has a lot of health.</summary>
    private static HealthBehaviour Stand(string template, Vector2 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(center + place.ToVector3());
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 50000;
        unit.Get<StunActionScript>()!.Stun();
        return health;
    }
}
