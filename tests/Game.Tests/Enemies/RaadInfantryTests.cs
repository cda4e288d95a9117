using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Troopers, guards and enforcers with their real templates and settings: how they protect themselves, and what they leave behind.</summary>
public sealed class RaadInfantryTests() : HeroTest("raad")
{
    private const string Trooper = "raad/ion_trooper", Guard = "raad/pyron_guard", Enforcer = "raad/geon_enforcer", Rock = "raad/geon_enforcer_rockmode";

    [Fact]
    public void A_wounded_trooper_kneels_and_calls_a_shield_that_blades_pass()
    {
        var trooper = Raad(Trooper);
        GameLoop.RunSeconds(1);
        Assert.False(Has(trooper, ModifierIdentifiers.RaadIonTrooperPreShieldModifier));
        trooper.SetFactor(0.5f);
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false), (Has(trooper, ModifierIdentifiers.RaadIonTrooperPreShieldModifier), HasShield(trooper)));
        GameLoop.RunSeconds(3);
        Assert.Equal((false, true), (Has(trooper, ModifierIdentifiers.RaadIonTrooperPreShieldModifier), HasShield(trooper)));
        Assert.Equal([false, false, true], new[] { RangeType.Ranged, RangeType.Area, RangeType.Melee }.Select(kind => Strike(trooper, 10, kind) > 0));

        GameLoop.RunSeconds(1);
        Strike(trooper, 3000, RangeType.Ranged); // more than it can take
        GameLoop.RunSeconds(14);
        trooper.SetFactor(0.3f);
        Assert.False(HasShield(trooper) || Has(trooper, ModifierIdentifiers.RaadIonTrooperPreShieldModifier));
        GameLoop.RunSeconds(6);
        Assert.True(HasShield(trooper));
    }

    [Fact]
    public void A_trooper_who_is_stunned_in_time_gets_no_shield()
    {
        var trooper = Raad(Trooper);
        trooper.SetFactor(0.4f);
        GameLoop.RunSeconds(2);
        Stun(trooper, 1);
        GameLoop.RunSeconds(14);
        trooper.SetFactor(0.4f); // he has healed meanwhile
        Assert.False(HasShield(trooper) || Has(trooper, ModifierIdentifiers.RaadIonTrooperPreShieldModifier));
        GameLoop.RunSeconds(6);
        Assert.True(HasShield(trooper));
    }

    [Fact]
    public void A_damaged_gyrodrome_has_its_shield_at_once()
    {
        var gyrodrome = Raad("structures/raad_gyrodrome");
        gyrodrome.SetFactor(0.95f);
        GameLoop.RunSeconds(1);
        Assert.False(HasShield(gyrodrome));
        gyrodrome.SetFactor(0.85f);
        GameLoop.RunSeconds(0.5);
        Assert.True(HasShield(gyrodrome));
    }

    [Fact]
    public void The_bolts_of_an_elite_jump_on()
    {
        GameSettings.currentGameSettings.SetValue("raad_unit_tachyon_elite.ricochetConfiguration.guaranteedRicochets", 1);
        HealthBehaviour near = Soldier(100), behind = Soldier(170);
        Raad("raad/tachyon_elite");
        GameLoop.RunSeconds(2);
        Assert.All([near, behind], static soldier => Assert.True(soldier.currentHealth < soldier.initHealth));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_dying_trooper_heals_his_own_around_him()
    {
        HealthBehaviour near = Raad(Guard, 60), far = Raad(Guard, 150), soldier = Soldier(40), trooper = Raad(Trooper);
        HealthBehaviour[] all = [near, far, soldier];
        foreach (var unit in all) unit.currentHealth = 100;
        trooper.Kill();
        Assert.Equal([true, false, false], all.Select(static unit => Has(unit, ModifierIdentifiers.RaadIonTrooperEffectHealingModifier)));
        GameLoop.RunSeconds(3.2);
        Assert.InRange(near.currentHealth, 1000, 1300);

        Raad(Trooper, 150).ForceKill();
        Assert.False(Has(far, ModifierIdentifiers.RaadIonTrooperEffectHealingModifier));
    }

    [Fact]
    public void A_guard_burns_for_three_seconds_and_then_the_ground_does()
    {
        HealthBehaviour guard = Raad(Guard), soldier = Soldier(70), friend = Raad(Guard, -50);
        guard.Kill();
        GameLoop.RunSeconds(2.8);
        Assert.Equal(soldier.initHealth, soldier.currentHealth);
        GameLoop.RunSeconds(0.4);
        Assert.InRange(soldier.initHealth - soldier.currentHealth, 299, 520);
        Assert.True(Has(soldier, ModifierIdentifiers.RaadFireEffectModifier));
        Assert.Equal(friend.initHealth, friend.currentHealth);

        foreach (var (kind, burns) in new[] { (DamageType.Fire, false), (DamageType.Normal, true) })
        {
            ModifierUtils.AddModifier<BaseDamageModifier>(friend.Object, $"{kind}", m => m.Configure(new() { duration = 5, totalDamage = 5, damageType = kind }));
            Assert.Equal(burns, Has(friend, $"{kind}"));
        }
    }

    [Fact]
    public void An_enforcers_vortex_draws_enemies_in_and_crushes_them_though_he_lives_again_elsewhere()
    {
        HealthBehaviour enforcer = Raad(Enforcer), soldier = Soldier(60);
        var (body, start) = (enforcer.Object, soldier.Transform.Position.X);
        enforcer.Kill();
        GameLoop.RunSeconds(0.7);
        PoolManager.ReturnToPoolOrDestroy(body);
        GameLoop.Run(3);
        Assert.Equal(body, Raad(Enforcer, -400).Object);
        var distant = Soldier(-390);
        GameLoop.RunSeconds(1);
        Assert.True(soldier.Transform.Position.X < start - 15);
        Assert.Equal(soldier.initHealth, soldier.currentHealth);
        GameLoop.RunSeconds(1);
        Assert.InRange(soldier.initHealth - soldier.currentHealth, 300, 400);
        Assert.Equal(distant.initHealth, distant.currentHealth);
        GameLoop.RunSeconds(1);
        Assert.DoesNotContain(All<AreaEffectBehaviour>(), static area => area.Object.ActiveInScene);
    }

    [Fact]
    public void An_enforcer_closes_his_stones_when_wounded_and_opens_them_when_healed()
    {
        var enforcer = Raad(Enforcer);
        GameLoop.RunSeconds(3);
        enforcer.SetFactor(0.45f);
        GameLoop.RunSeconds(2);
        Assert.False(enforcer.Object.ActiveInScene);
        var rock = Shown(Rock);
        Assert.InRange(rock.GetFactor(), 0.44f, 0.6f);
        Assert.Equal(place.X, rock.Transform.Position.X, 20f);
        rock.SetToMax();
        for (var i = 0; i < 20 && rock.Object.ActiveInScene; i++) GameLoop.RunSeconds(1); // he finishes his current action first
        Assert.Equal(enforcer, Shown(Enforcer)); // taken from the pool, and as vulnerable as before
        AssertTouchable(enforcer);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_spikes_hurt_the_stone_hand()
    {
        var hand = Raad("structures/stone_hand");
        Raad(Enforcer, 70);
        GameLoop.RunSeconds(4);
        Assert.True(hand.currentHealth < hand.initHealth);
        Assert.Empty(complaints);
    }

    /// <summary>Whoever takes his place does it in his attack too, and so does the driver of a vehicle.</summary>
    [Theory]
    [InlineData(Enforcer)]
    [InlineData("raad/vehicle_ion")]
    public void An_attack_lasts_as_long_as_whoever_takes_the_place_of_one_of_them(string creep)
    {
        var spawner = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_portal")!)!.Get<Spawner>()!;
        spawner.Transform.Place(place.ToVector3());
        var attack = new SpawningEnemyGroup();
        attack.AddSpawningPack(spawner, spawner.SpawnWave(new Wave(0, [new WaveSpawn(creep, 0, Utils.NO_SUBPATH) { pathIndex = Utils.NO_PATH }])));
        Assert.True(WaitFor(20, () => attack.EnemiesAlive.Count == 1));
        GameLoop.RunSeconds(3);
        var first = attack.EnemiesAlive.Single();
        if (first.Get<EnemyRaadVehicleActiveBehaviour>() != null) first.Kill();
        else first.SetFactor(0.45f);
        Assert.True(WaitFor(10, () => !attack.EnemiesAlive.Contains(first)));
        GameLoop.RunSeconds(2);
        Assert.True(attack.IsAlive());
        var next = All<RaadUnitScript>().Single(static unit => unit.Object.ActiveInScene && unit.Get<HealthBehaviour>()!.IsAlive()).Get<HealthBehaviour>()!;
        Assert.Equal(next, Assert.Single(attack.EnemiesAlive));
        next.ForceKill();
        Assert.False(attack.IsAlive());
    }

    [Fact]
    public void Nobody_can_touch_him_while_he_changes_and_a_forced_death_ends_that()
    {
        var enforcer = Raad(Enforcer);
        enforcer.SetFactor(0.45f);
        for (var i = 0; i < 100 && !enforcer.invulnerable; i++) GameLoop.RunSeconds(0.05);
        var targetable = enforcer.Targetable!;
        Assert.Equal((true, false, false), (enforcer.invulnerable, targetable.CanBeTarget, targetable.CanReceiveModifier));
        Stun(enforcer, 1);
        Assert.False(Shown<EnemyRaadGeonEnforcerVortex>());
        enforcer.ForceKill();
        GameLoop.RunSeconds(5);
        Assert.False(Shown<EnemyRaadGeonEnforcerVortex>());
        Assert.Equal(enforcer, Raad(Enforcer));
        AssertTouchable(enforcer);
    }

    [Fact]
    public void Whoever_was_sent_against_an_enforcer_still_attacks_him_when_he_has_closed_his_stones()
    {
        var enforcer = Raad(Enforcer, 600);
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        squad.ChangeSquadPosition(enforcer.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enforcer.Targetable!);
        enforcer.SetFactor(0.45f);
        Assert.True(WaitFor(5, () => !enforcer.Object.ActiveInScene));
        GameLoop.RunSeconds(0.5);
        Assert.Equal(Shown(Rock).Targetable, squad.Order.Target);
    }

    [Fact]
    public void A_trooper_bursts_in_one_cloud_of_his_size()
    {
        var clouds = new List<string>();
        SpriteAnimator.Begun.Add(Note);
        Strike(Raad(Trooper), 99999, RangeType.Ranged);
        GameLoop.Run(2);
        SpriteAnimator.Begun.Remove(Note);
        Assert.Equal(["raad_death_medium"], clouds);

        void Note(SpriteAnimator animator, Clip clip)
        {
            if (clip.Name.StartsWith("raad_death_", StringComparison.Ordinal)) clouds.Add(clip.Name);
        }
    }

    private static void AssertTouchable(HealthBehaviour unit)
    {
        var targetable = unit.Targetable!;
        Assert.Equal((false, true, true), (unit.invulnerable, targetable.CanBeTarget, targetable.CanReceiveModifier));
        targetable.CanReceiveModifier = false; // one lock is enough
        Assert.False(targetable.CanReceiveModifier);
        targetable.CanReceiveModifier = true;
    }

    private static void Stun(HealthBehaviour unit, float seconds)
    {
        var stun = unit.Get<StunActionScript>()!;
        stun.Stun();
        Work.Call(stun, seconds, stun.RemoveStun);
    }

    private static float Strike(HealthBehaviour unit, float damage, RangeType kind)
    {
        var before = unit.currentHealth;
        unit.doDamage(new DamageData(null, damage, DamageType.True, kind));
        return before - unit.currentHealth;
    }

    private static bool Has(HealthBehaviour unit, string modifier) => unit.Get<ModifiersBehaviour>()!.GetModifier(modifier) != null;

    private static bool HasShield(HealthBehaviour unit) => Has(unit, ModifierIdentifiers.RaadIonTrooperShieldModifier);

    private static bool Shown<T>() where T : Component => All<T>().Exists(static c => c.Object.ActiveInScene);

    private static HealthBehaviour Shown(string template) => Assert.Single(All<RaadUnitScript>(),
        unit => unit.Object.ActiveInScene && unit.Get<PoolableBehaviour>()!.SourceTemplate == Assets.LoadTemplate(template)).Get<HealthBehaviour>()!;

    private HealthBehaviour Raad(string template, float x = 0)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place((place + new Vector2(x, 0)).ToVector3());
        GameLoop.Run(2);
        return unit.Get<HealthBehaviour>()!;
    }

    private HealthBehaviour Soldier(float x) => Enemy(new Vector2(x, 0), "army/recruit");
}
