using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Shockers and the machines that throw them, with their real templates and settings.</summary>
public sealed class ShockerTests : HeroTest
{
    public ShockerTests() : base("wrecks")
    {
        foreach (var body in All<PeripheralDeadBodyScript>()) body.Object.Destroy();
        GameLoop.Run(2);
    }

    [Fact]
    public void It_comes_out_beside_its_enemies_strikes_them_all_and_digs_itself_in_again()
    {
        HealthBehaviour near = Soldier(new Vector2(130, 0)), other = Soldier(new Vector2(150, 20)), far = Soldier(new Vector2(150, 190));
        var shocker = Shocker(Vector2.Zero);
        Assert.True(WaitFor(2, () => shocker.IsHidden())); // it travels there below the ground
        Assert.Equal(near.initHealth, near.currentHealth);
        Assert.True(WaitFor(8, () => near.currentHealth < near.initHealth));
        Assert.False(shocker.IsHidden());
        Assert.True(other.currentHealth < other.initHealth);
        Assert.Equal(far.initHealth, far.currentHealth);

        var stand = shocker.Transform.Position.ToVector2();
        near.Object.Destroy();
        other.Object.Destroy();
        GameLoop.RunSeconds(2);
        Assert.Equal((stand, false), (shocker.Transform.Position.ToVector2(), shocker.IsHidden()));
        Assert.True(WaitFor(3, () => shocker.IsHidden()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Below_the_ground_nothing_reaches_it_and_no_wreck_is_left()
    {
        var shocker = Shocker(Vector2.Zero);
        var (health, unit) = (shocker.Get<HealthBehaviour>()!, shocker.Get<TargetableBehaviour>()!);
        GameLoop.Run(2);
        var weight = unit.captureWeight;
        shocker.ForceDig();
        health.doDamage(new DamageData { damage = 100 });
        Assert.Equal((health.initHealth, false, false, 0f), (health.currentHealth, unit.CanBeTarget, unit.CanReceiveModifier, unit.captureWeight));
        Assert.True(weight > 0);
        shocker.RequestAttack();
        Assert.True(WaitFor(2, () => !shocker.IsHidden()));
        health.doDamage(new DamageData { damage = 100 });
        Assert.Equal((true, true, weight), (unit.CanBeTarget, unit.CanReceiveModifier, unit.captureWeight));
        Assert.True(health.currentHealth < health.initHealth);

        shocker.ForceDig();
        health.Kill();
        GameLoop.Run(3);
        Assert.DoesNotContain(All<PeripheralDeadBodyScript>(), static body => body.Object.ActiveInScene);
    }

    [Fact]
    public void It_charges_wrecks_and_gives_back_those_that_it_never_reached()
    {
        var (near, far) = (Wreck(new Vector2(60, 0)), Wreck(new Vector2(-110, 0)));
        var shocker = Shocker(Vector2.Zero);
        Assert.True(WaitFor(6, () => near.IsCharged));
        Assert.True(WaitFor(5, () => far.State == DeadBodyState.Targeted));
        Assert.Equal(DeadBodyState.Active, near.State);
        Assert.False(far.IsCharged);
        PoolManager.ReturnToPoolOrDestroy(shocker.Object);
        GameLoop.Run(2);
        Assert.Equal((DeadBodyState.Active, false), (far.State, far.IsCharged));
    }

    /// <summary>Stuns and recalls can happen at any time, and must not leave anything behind.</summary>
    [Fact]
    public void However_its_life_goes_it_goes_on_and_the_next_one_begins_as_new()
    {
        var soldier = Soldier(new Vector2(40, 0));
        var chance = new Random(5);
        for (var life = 0; life < 25; life++)
        {
            var shocker = Shocker(Vector2.Zero);
            var unit = shocker.Get<TargetableBehaviour>()!;
            GameLoop.Run(1);
            Assert.Equal((true, true, false, true), (unit.CanBeTarget, unit.CanReceiveModifier, unit.health!.Invulnerable, shocker.IsModelVisible()));
            Assert.Equal((true, true, 3f), (unit.NavMovementBehaviour!.CanMove, shocker.Get<PeripheralSpawnOnDeathScript>()!.spawnEnabled, unit.captureWeight));
            Assert.True(shocker.Get<PeripheralUnitScript>()!.GetMovementEffect()!.Object.ActiveSelf);
            Assert.Equal("peripherals_shocker_idle", shocker.Get<IdleBehaviour>()!.GetIdleClip()!.Name);

            var stun = shocker.Get<StunActionScript>()!;
            for (var i = 0; i < 3; i++)
            {
                GameLoop.RunSeconds(chance.NextDouble() * 2);
                stun.Stun();
                GameLoop.RunSeconds(chance.NextDouble() * 0.6);
                stun.RemoveStun();
            }
            var before = soldier.currentHealth;
            Assert.True(WaitFor(8, () => soldier.currentHealth < before), $"life {life}");
            GameLoop.RunSeconds(chance.NextDouble() * 4);
            if (life % 2 == 0) PoolManager.ReturnToPoolOrDestroy(shocker.Object);
            else unit.health.Kill();
            Assert.True(WaitFor(4, () => !shocker.Object.ActiveInScene), $"life {life}");
            GameLoop.Run(1);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_spammer_throws_a_few_at_a_time_and_no_more_than_it_may_have()
    {
        var soldier = Soldier(new Vector2(150, 0));
        var spammer = Machine("peripheral/spammer", Vector2.Zero);
        var shots = 0;
        spammer.Get<PeripheralSpammerRangeAttackBehaviour>()!.EventProjectileFired.Add((_, _, _) => shots++);
        GameLoop.RunSeconds(4.5);
        Assert.Equal((3, 3), (shots, Living().Count));
        Assert.All(Living(), shocker => Assert.True(Vector2.Distance(shocker.Transform.Position.ToVector2(), soldier.Transform.Position.ToVector2()) < 130));
        Assert.Equal(place, spammer.Transform.Position.ToVector2());

        foreach (var shocker in Living()) shocker.Get<PeripheralSpammerTimeToLiveBehaviour>()!.Init(1000);
        GameLoop.RunSeconds(9);
        Assert.Equal(6, shots);
        foreach (var shocker in Living()) shocker.Get<PeripheralSpammerTimeToLiveBehaviour>()!.Init(1000);
        GameLoop.RunSeconds(12);
        Assert.Equal(6, shots);
        foreach (var shocker in Living().Take(2)) PoolManager.ReturnToPoolOrDestroy(shocker.Object);
        GameLoop.RunSeconds(9);
        Assert.Equal(8, shots);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Between_its_bursts_a_spammer_keeps_its_distance()
    {
        var soldier = Soldier(new Vector2(150, 0));
        var spammer = Machine("peripheral/spammer", Vector2.Zero);
        spammer.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(new Subpath([place, place + new Vector2(300, 0)]), 0));
        GameLoop.RunSeconds(2); // it has begun to throw
        var stand = spammer.Transform.Position.ToVector2();
        GameLoop.RunSeconds(7);
        Assert.Equal(stand, spammer.Transform.Position.ToVector2());
        soldier.Object.Destroy();
        Assert.True(WaitFor(20, () => spammer.Transform.Position.X > place.X + 100));
    }

    [Fact]
    public void A_hurt_spammer_flees_only_to_where_somebody_can_follow()
    {
        var rim = Vector2.Zero;
        while (IsGround(place + rim)) rim.X += 10;
        rim.X -= 20;
        var spammer = Machine("peripheral/spammer", rim);
        var soldier = Soldier(rim - new Vector2(100, 0));
        GameLoop.RunSeconds(6); // its first burst
        spammer.Get<HealthBehaviour>()!.doDamage(new DamageData(soldier.Object, 300, DamageType.Normal, RangeType.Ranged));
        GameLoop.RunSeconds(3);
        Assert.True(IsGround(spammer.Transform.Position.ToVector2()));

        static bool IsGround(Vector2 spot) => NavMesh2dUtils.TryAdjustPositionToWorld(spot, 5, out _, NavMeshAreaMasks.Walkable);
    }

    [Fact]
    public void Thrown_shockers_vanish_after_a_while_from_below_the_ground()
    {
        var soldier = Soldier(new Vector2(150, 0));
        var spammer = Machine("peripheral/spammer", Vector2.Zero);
        Assert.True(WaitFor(6, () => Living().Count == 3));
        spammer.Get<ActionsBehaviour>()!.Enabled = false;
        GameLoop.RunSeconds(12);
        Assert.All(Living(), static shocker => Assert.False(shocker.IsHidden())); // they continue to fight above ground
        soldier.Object.Destroy();
        GameLoop.RunSeconds(6);
        Assert.Empty(Living());
    }

    [Fact]
    public void Without_enemies_it_throws_them_at_wrecks_without_a_charge()
    {
        var (charged, plain) = (Wreck(new Vector2(100, 0)), Wreck(new Vector2(-100, 0)));
        charged.Charge();
        var spammer = Machine("peripheral/spammer", Vector2.Zero);
        Assert.True(WaitFor(12, () => plain.IsCharged));
        Assert.All(Living(), shocker => Assert.True(shocker.Transform.Position.X < place.X));
        var shots = 0;
        spammer.Get<PeripheralSpammerRangeAttackBehaviour>()!.EventProjectileFired.Add((_, _, _) => shots++);
        GameLoop.RunSeconds(9);
        Assert.Equal(0, shots);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Only_a_spammer_that_never_fired_counts_for_the_achievement(bool fires, bool isForced)
    {
        var achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_PWNED)!;
        achievement.Reset();
        if (fires) Soldier(new Vector2(150, 0));
        var spammer = Machine("peripheral/spammer", Vector2.Zero);
        GameLoop.RunSeconds(3);
        spammer.Get<HealthBehaviour>()!.InternalKill(isForced);
        Assert.Equal(!fires && !isForced, achievement.IsCompleted());
    }

    [Fact]
    public void Without_its_numbers_a_spammer_throws_nothing()
    {
        Soldier(new Vector2(150, 0));
        var attack = Machine("peripheral/spammer", Vector2.Zero).Get<PeripheralSpammerRangeAttackBehaviour>()!;
        var settings = new ConfigurationJSONImpl(SettingsFile.ParseJson("""{ "range": { "minRange": 0, "maxRange": 200, "reload": 7 } }""", "settings"));
        Assert.ThrowsAny<Exception>(() => attack.OnConfiguration(settings));
        GameLoop.RunSeconds(4);
        Assert.Empty(Living());
    }

    private static List<PeripheralShockerMovementActionBehaviour> Living() =>
        All<PeripheralShockerMovementActionBehaviour>().FindAll(static shocker => shocker.Object.ActiveInScene);

    private PeripheralDeadBodyScript Wreck(Vector2 from)
    {
        var body = Machine("peripheral/wreck", from).Get<PeripheralDeadBodyScript>()!;
        body.Configure(UnitSize.Small, 0);
        return body;
    }

    private PeripheralShockerMovementActionBehaviour Shocker(Vector2 from) =>
        Machine("peripheral/shocker", from).Get<PeripheralShockerMovementActionBehaviour>()!;

    private SceneObject Machine(string template, Vector2 from)
    {
        var machine = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        machine.Transform.Place((place + from).ToVector3());
        return machine;
    }

    private HealthBehaviour Soldier(Vector2 from) => Enemy(from, "army/recruit");
}
