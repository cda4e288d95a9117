using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>What squads can do other than shooting, with upgrades bought.</summary>
public sealed class SquadAbilityTests : SceneTest
{
    private readonly ArmyPlayerController player;
    private readonly Vector2 place;

    public SquadAbilityTests()
    {
        Play("command");
        GameLoop.RunSeconds(0.5);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        place = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        foreach (var other in All<TargetableBehaviour>())
            if (other.playerName != Players.PLAYER_0) other.Object.Destroy();
    }

    [Fact]
    public void Rangers_raise_their_armor_and_throw_grenades()
    {
        Buy("army_marine.specialArmorBuff.enabled", "army_marine.specialGranade.enabled");
        var squad = Deploy("ArmyMarine");
        for (var i = 0; i < 3; i++) Enemy("fellwright/grimcrusher", 90, i * 40 - 40);
        var armor = squad.GetSquadUnit(0)!.Get<ArmorBehaviour>()!;
        var usual = armor.armor.value;
        Assert.True(Within(8, () => armor.armor.value > usual));
        Assert.True(Within(8, () => All<ParabolaBehaviour>().Any(static grenade => grenade.IsActiveAndEnabled)));
        Assert.True(Within(9, () => armor.armor.value == usual || !armor.IsActiveAndEnabled));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_last_of_a_squad_stands_for_some_seconds_but_not_after_a_deadly_blow()
    {
        Buy("army_marine.upgradeLastStand.enabled");
        var squad = Deploy("ArmyMarine");
        GameLoop.RunSeconds(2);
        var last = squad.GetSquadUnit(0)!.Get<HealthBehaviour>()!;
        last.doDamage(new DamageData { damage = last.initHealth * 0.6f, damageType = DamageType.True });
        Strike(last, 10);
        Assert.True(last.GetFactor() < 0.4f); // he wasn't the last one
        for (var i = 1; i < squad.maxUnits; i++) Strike(squad.GetSquadUnit(i)!.Get<HealthBehaviour>()!, 1_000_000);
        Strike(last, 1);
        var left = last.currentHealth;
        Strike(last, 1_000_000);
        Assert.Equal(left, last.currentHealth);
        GameLoop.RunSeconds(4);
        Strike(last, 1_000_000);
        Assert.False(last.IsAlive());
        Assert.Null(last.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.MarineLastStandModifier));
    }

    [Fact]
    public void Snipers_aim_each_at_somebody_else_and_kill_with_deadly_shots()
    {
        Buy("army_sniper.specialInstakill.enabled");
        GameSettings.currentGameSettings.SetValue("army_sniper.specialInstakill.probability", 1f);
        var squad = Deploy("ArmySniper");
        var enemies = Enumerable.Range(0, 3).Select(i => Enemy("fellwright/grimcrusher", 220, i * 50 - 50)).ToList();
        Assert.True(Within(5, () => All<LaserSightScript>().Count(static laser => laser.IsActiveAndEnabled) == 3));
        Assert.Equal(3, All<ArmySniperSightScript>().Count(static sight => sight.IsActiveAndEnabled));
        Assert.Equal(3, enemies.Count(static enemy => enemy.modifiers!.GetModifier<ArmySniperInstakillModifier>() != null));
        Assert.True(Within(4, () => !enemies[0].IsAlive() && !enemies[1].IsAlive() && !enemies[2].IsAlive()));
        squad.GetSquadUnit(0)!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.DoesNotContain(All<LaserSightScript>(), static laser => laser.IsActiveAndEnabled);
        Assert.DoesNotContain(All<ArmySniperSightScript>(), static sight => sight.IsActiveAndEnabled);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_sniper_forgets_a_deadly_shot_in_the_pool()
    {
        Buy("army_sniper.specialInstakill.enabled");
        GameSettings.currentGameSettings.SetValue("army_sniper.specialInstakill.probability", 1f);
        var sniper = Deploy("ArmySniper").GetSquadUnit(0)!;
        Enemy("fellwright/grimcrusher", 220, 0);
        var attack = sniper.Get<ArmySniperRangeAttackScript>()!;
        Assert.True(Within(5, () => attack.damage.instakill));
        PoolManager.ReturnToPoolOrDestroy(sniper);
        GameLoop.RunSeconds(0.1);
        Assert.False(attack.damage.instakill);
        Assert.Equal(450, attack.damage.maxDamage);
    }

    /// <summary>The ball would carry him far away, so his squad comes closer as a whole.</summary>
    [Fact]
    public void A_channeller_chases_nobody_in_his_next_life_either()
    {
        var first = Deploy("MasterChanneller").GetSquadUnit(0)!;
        Assert.False(first.Get<ChasePriorityTargetActionScript>()!.Enabled);
        PoolManager.ReturnToPoolOrDestroy(first);
        GameLoop.RunSeconds(0.1);
        var squad = Deploy("MasterChanneller");
        Assert.Contains(squad.squadSlots, slot => slot.unit == first);
        Assert.All(squad.squadSlots, static slot => Assert.False(slot.unit!.Get<ChasePriorityTargetActionScript>()!.Enabled));
    }

    [Fact]
    public void Gunners_repair_a_tower_until_it_is_whole_or_sold()
    {
        Buy("army_gunner.repair.enabled");
        var gunner = Deploy("ArmyGunner").GetSquadUnit(0)!;
        var repair = gunner.Get<ArmyGunnerRepairActionBehaviour>()!;
        var tower = Put("structures/minigun_tower", gunner.Transform.Position.ToVector2() + new Vector2(50, 20));
        GameLoop.RunSeconds(0.5);
        tower.health!.currentHealth = tower.health.initHealth - 300;
        Assert.True(Within(8, () => repair.isActive));
        Assert.True(Within(6, () => tower.health.IsFull()));
        Assert.True(Within(2, () => !repair.isActive));

        tower.health.currentHealth = 100;
        Assert.True(Within(8, () => repair.isActive));
        tower.SetNotSelectable(); // as while it is beamed out
        Assert.True(Within(2, () => !repair.isActive));
        Assert.Empty(complaints);
    }

    /// <summary>Enemies have to destroy its towers first, so nobody can aim at it.</summary>
    [Fact]
    public void They_also_repair_a_refinery_that_its_towers_protect()
    {
        Buy("army_gunner.repair.enabled");
        var gunners = Deploy("ArmyGunner");
        var refinery = Put("structures/minigun_tower", gunners.Transform.Position.ToVector2() + new Vector2(50, 20));
        GameLoop.RunSeconds(0.5);
        refinery.CanBeTarget = false;
        refinery.health!.currentHealth = refinery.health.initHealth - 300;
        Assert.True(Within(14, () => refinery.health.IsFull()));
    }

    [Fact]
    public void Soldiers_die_the_soft_way_in_any_armor()
    {
        var clips = SpriteCache.Instance.animations;
        foreach (var soldier in (string[])["army_marine", "army_sniper", "army_gunner"])
            foreach (var armor in (string[])["", "_upgraded"])
                Assert.Same(clips[$"{soldier}_soft_death{armor}"], clips[$"{soldier}_death{armor}"]);
    }

    [Fact]
    public void Two_guardians_strike_as_often_as_one()
    {
        var squad = Deploy("MasterGuardian");
        var enemy = Enemy("fellwright/grimcrusher", 30, 0);
        enemy.health!.initHealth = enemy.health.currentHealth = 1_000_000;
        var blows = 0;
        foreach (var slot in squad.squadSlots) slot.unit!.Get<RangeAttackBehaviour>()!.RaiseFireEvent.Add((_, _) => blows++);
        GameLoop.RunSeconds(2);
        blows = 0;
        GameLoop.RunSeconds(20);
        Assert.InRange(blows, 2 * 26, 2 * 30); // each every 0.7 s
    }

    [Fact]
    public void Gunners_stun_a_building_and_cut_it_open_with_a_ray_that_grows()
    {
        Buy("army_gunner.stunBomb.enabled");
        Deploy("ArmyGunner");
        foreach (var bomb in All<ArmyGunnerCannonActionBehaviour>()) bomb.SetReady(true);
        var nest = Enemy("structures/acid_cannon", 110, 0);
        Assert.True(Within(12, () => nest.modifiers!.GetModifier(ModifierIdentifiers.ArmyGunnerBombStun) != null));
        Assert.True(Within(3, () => All<GunScript>().Any(static gun => gun.IsActiveAndEnabled && gun.IsFiring)));
        var before = Lost(1);
        GameLoop.RunSeconds(4);
        if (nest.IsAlive()) Assert.True(Lost(1) > before * 1.5f);
        foreach (var gunner in All<ArmyGunnerRayAttackScript>()) Strike(gunner.Get<HealthBehaviour>()!, 1_000_000);
        GameLoop.RunSeconds(0.5);
        Assert.DoesNotContain(All<GunScript>(), static gun => gun.IsActiveAndEnabled && gun.IsFiring);
        Assert.Empty(complaints);

        float Lost(float seconds)
        {
            var health = nest.health!.currentHealth;
            GameLoop.RunSeconds(seconds);
            return health - nest.health.currentHealth;
        }
    }

    [Fact]
    public void Gunners_keep_their_bombs_for_buildings_that_can_be_stunned()
    {
        Buy("army_gunner.stunBomb.enabled");
        Deploy("ArmyGunner");
        foreach (var bomb in All<ArmyGunnerCannonActionBehaviour>()) bomb.SetReady(true);
        Enemy("structures/nest", 110, 0);
        GameLoop.RunSeconds(4);
        Assert.All(All<ArmyGunnerCannonActionBehaviour>(), static bomb => Assert.True(bomb.cooldown.IsFull()));
    }

    [Fact]
    public void Gunners_keep_cutting_a_building_while_a_squad_beside_them_is_attacked()
    {
        var ray = Deploy("ArmyGunner").GetSquadUnit(0)!.Get<ArmyGunnerRayAttackScript>()!;
        var nest = Enemy("structures/acid_cannon", 110, 0);
        nest.health!.currentHealth = nest.health.initHealth = 1_000_000;
        Assert.True(Within(3, ray.IsRunning));

        var neighbor = Deploy("ArmyMarine").GetSquadUnit(0)!.Get<HealthBehaviour>()!;
        var enemy = Enemy("fellwright/grimcrusher", -60, 40);
        enemy.health!.currentHealth = enemy.health.initHealth = 1_000_000;
        for (var i = 0; i < 3; i++)
        {
            neighbor.doDamage(new DamageData(enemy.Object, 1, DamageType.True, RangeType.Melee));
            GameLoop.RunSeconds(1);
            Assert.True(ray.IsRunning());
        }
        Strike(nest.health, 2_000_000);
        Assert.True(Within(1, () => !ray.IsRunning()));
    }

    [Fact]
    public void A_channeller_travels_as_a_ball_that_nobody_can_touch()
    {
        var squad = Deploy("MasterChanneller");
        var channeller = squad.GetSquadUnit(0)!;
        var (ball, targetable) = (channeller.Get<MasterChannellerEnergyBallActionBehaviour>()!, channeller.Get<TargetableBehaviour>()!);
        var speed = channeller.Get<MovementBehaviour>()!;
        var usual = speed.GetSpeed();
        squad.ChangeSquadPosition(place + new Vector2(120, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.False(ball.IsBall);
        squad.ChangeSquadPosition(place + new Vector2(-420, 0), showFeedback: false);
        Assert.True(Within(2, () => ball.IsBall));
        Assert.Equal((false, false, usual * 2.35f), (targetable.CanBeTarget, targetable.CanReceiveModifier, speed.GetSpeed()));
        Assert.True(Within(12, () => !ball.IsBall));
        Assert.Equal((true, true, true, usual), (targetable.CanBeTarget, targetable.CanReceiveModifier, targetable.CanAttack, speed.GetSpeed()));

        squad.ChangeSquadPosition(place + new Vector2(300, 0), showFeedback: false);
        Assert.True(Within(2, () => ball.IsBall));
        PoolManager.ReturnToPoolOrDestroy(channeller);
        GameLoop.RunSeconds(0.1);
        Assert.Equal((false, true, 1f), (ball.IsBall, targetable.CanReceiveModifier, speed.speedMultiplier));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_fallen_channeller_has_no_lights_around_him()
    {
        var unit = Deploy("MasterChanneller").GetSquadUnit(0)!;
        var rays = unit.Child("Rays")!;
        Assert.True(rays.ActiveSelf);
        Strike(unit.Get<HealthBehaviour>()!, 1_000_000);
        GameLoop.RunSeconds(0.5);
        Assert.False(rays.ActiveSelf);
        PoolManager.ReturnToPoolOrDestroy(unit);
        GameLoop.RunSeconds(0.1);
        Assert.Contains(Deploy("MasterChanneller").squadSlots, slot => slot.unit == unit);
        Assert.True(rays.ActiveSelf);
    }

    [Fact]
    public void A_channellers_ray_slows_and_at_last_destroys()
    {
        Buy("master_channeller.rayAttack.slow.enabled", "master_channeller.rayAttack.instakill.enabled");
        GameSettings.currentGameSettings.SetValue("master_channeller.rayAttack.instakill.chanceIncrementRate", 60f);
        Deploy("MasterChanneller");
        var enemy = Enemy("fellwright/grimcrusher", 160, 0);
        enemy.health!.currentHealth = enemy.health.initHealth = 1_000_000;
        Assert.True(Within(4, () => enemy.modifiers!.GetModifier(ModifierIdentifiers.MasterChannellerRayAttackSlowModifier) != null));
        Assert.True(Within(8, () => !enemy.IsAlive()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Diplomats_stun_shield_soldiers_and_raise_towers()
    {
        Buy("master_diplomat.towerSpecial.enabled");
        GameSettings.currentGameSettings.SetValue("master_diplomat.towerSpecial.cooldown", 6f);
        GameSettings.currentGameSettings.SetValue("master_diplomat_tower.duration", 4f);
        var soldier = Deploy("ArmyMarine").GetSquadUnit(0)!;
        Deploy("MasterDiplomat");
        var enemy = Enemy("fellwright/grimcrusher", 130, 0);
        enemy.health!.currentHealth = enemy.health.initHealth = 1_000_000;
        Assert.True(Within(6, () => enemy.modifiers!.GetModifier(ModifierIdentifiers.MasterDiplomatStun) != null));
        Assert.True(Within(8, () => soldier.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.MasterDiplomatShieldModifier) != null));
        Assert.True(Within(12, () => All<MasterDiplomatTowerScript>().Any(static tower => tower.IsActiveAndEnabled)));
        var first = All<MasterDiplomatTowerScript>().First(static tower => tower.IsActiveAndEnabled).Get<HealthBehaviour>()!;
        Assert.True(Within(5, () => !first.IsAlive()));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_diplomats_missiles_start_from_the_drone_before_him(int side)
    {
        foreach (var slot in Deploy("MasterDiplomat").squadSlots.Skip(1)) PoolManager.ReturnToPoolOrDestroy(slot.unit!);
        var diplomat = All<MasterDiplomatRangeAttackWithStun>().Single(static attack => attack.IsActiveAndEnabled);
        Enemy("fellwright/grimcrusher", 150 * side, 0);
        Assert.True(Within(6, static () => All<MissileBehaviour>().Exists(static missile => missile.IsActiveAndEnabled)));
        var start = All<MissileBehaviour>().First(static missile => missile.IsActiveAndEnabled).GetOrigin();
        Assert.InRange((start.X - diplomat.Transform.Position.X) * side, 20, 40);
    }

    [Fact]
    public void Bought_armor_is_seen_whatever_they_do()
    {
        foreach (var unit in (string[])["army_marine", "army_sniper", "army_gunner", "master_channeller"])
            GameSettings.currentGameSettings.SetValue(unit + ".skin", 1);
        Buy("army_marine.specialArmorBuff.enabled", "army_marine.specialGranade.enabled");
        foreach (var kind in (string[])["ArmyMarine", "ArmySniper", "ArmyGunner", "MasterChanneller"]) Deploy(kind);
        for (var i = 0; i < 4; i++) Enemy("fellwright/grimcrusher", 120, i * 40 - 60);
        var seen = new HashSet<string>();
        for (var i = 0; i < 80; i++)
        {
            GameLoop.RunSeconds(0.1);
            foreach (var unit in All<ArmyUnitSkinScript>())
                if (unit.Object.Child("Model") is { } model && model.Get<Quellmarch.Engine.Sprites.SpriteAnimator>()!.CurrentClip is { } clip)
                    seen.Add(clip.Name);
        }
        Assert.Contains("army_marine_shoot_upgraded", seen);
        Assert.All(seen, static clip => Assert.EndsWith(ArmyUnitSkinScript.Upgraded, clip));
        Assert.Empty(complaints);
    }

    private static void Buy(params string[] settings)
    {
        foreach (var setting in settings) GameSettings.currentGameSettings.SetValue(setting, true);
    }

    private static bool Within(double seconds, Func<bool> condition)
    {
        for (var time = 0.0; time < seconds; time += 1 / 30.0)
        {
            if (condition()) return true;
            GameLoop.RunSeconds(1 / 30.0);
        }
        return condition();
    }

    private static void Strike(HealthBehaviour health, float damage) =>
        health.doDamage(new DamageData { damage = damage, damageType = DamageType.True });

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private SquadBehaviour Deploy(string kind)
    {
        var squad = player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        return squad;
    }

    /// <summary>An enemy who stands there and takes it.</summary>
    private TargetableBehaviour Enemy(string template, float x, float y)
    {
        var enemy = Put(template, place + new Vector2(x, y));
        enemy.CanAttack = false;
        if (enemy.NavMovementBehaviour is { Exists: true } movement) movement.CanMove = false;
        return enemy;
    }

    private static TargetableBehaviour Put(string template, Vector2 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(place.ToVector3());
        return unit.Get<TargetableBehaviour>()!;
    }
}
