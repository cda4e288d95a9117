/*
 * Checks the wrecks that machines leave: how long they lie, who finds them, how they are reserved,
 * charged and revived, and also the attacks of slavebot and task master. The constructor removes
 * the scene's own wrecks, so that searches through the manager meet only those a test makes. Wreck
 * lays one directly, Fell gets one by killing a slavebot, and Find returns the closest around the
 * inherited place. Machines and wrecks come from pools, so several tests recall one and check that
 * its next life starts clean.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The wrecks of machines, with their real templates and settings.</summary>
public sealed class WreckTests : HeroTest
{
    private readonly PeripheralsDeadBodiesManager manager;

    public WreckTests() : base("wrecks")
    {
        manager = UniqueGameObjects.GetWorld()!.Get<PeripheralsDeadBodiesManager>()!;
        foreach (var body in All<PeripheralDeadBodyScript>()) body.Object.Destroy();
        // Lets the destruction take effect before the first search, which could otherwise still
        // find an old wreck.
        GameLoop.Run(2);
    }

    [Fact]
    public void A_machine_leaves_a_wreck_where_it_fell_for_some_time()
    {
        var body = Fell(new Vector2(60, 0));
        Assert.Equal(place + new Vector2(60, 0), body.Transform.Position.ToVector2());
        // The wreck lies at 60, inside the search range of 80; it is still found after 19 seconds
        // and gone after 21.
        GameLoop.RunSeconds(19);
        Assert.Equal(body, Find(80));
        GameLoop.RunSeconds(2);
        Assert.Null(Find(80));
        Assert.False(body.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(UnitSize.Tiny, "peripheral_wreck_tiny")]
    [InlineData(UnitSize.Huge, "peripheral_wreck_huge")]
    [InlineData(UnitSize.Undefined, "peripheral_wreck_medium")]
    public void A_wreck_is_as_large_as_its_machine_was(UnitSize size, string picture)
    {
        var body = Wreck(Vector2.Zero);
        // Wreck has already configured it as small, so this also shows that a later call replaces
        // the picture.
        body.Configure(size, 0);
        Assert.Equal(SpriteCache.Instance.GetSprite(picture), body.sprite!.Handle);
    }

    [Theory]
    [InlineData(190, 0, true)]
    [InlineData(210, 0, false)]
    [InlineData(0, 140, true)]
    [InlineData(0, -160, false)]
    public void Wrecks_are_found_in_the_whole_range(float x, float y, bool isFound)
    {
        Wreck(new Vector2(x, y));
        Assert.Equal(isFound, Find(200) != null);
    }

    [Fact]
    public void A_reserved_wreck_is_nobody_elses_and_does_not_age()
    {
        // The nearer wreck gets a life of only two seconds, so that its ageing can be told from
        // the other's.
        var (near, far) = (Wreck(new Vector2(20, 0), 2), Wreck(new Vector2(50, 0)));
        near.MarkTargeted();
        Assert.Equal(far, Find(200));
        // Longer than the near wreck's whole life; it survives only because its clock stands still
        // while it is targeted.
        GameLoop.RunSeconds(3);
        near.ReleaseTarget();
        Assert.Equal(near, Find(200));
        near.Charge();
        // A charged wreck is still found by a plain search; onlyNoCharged skips it and yields the
        // next closest.
        Assert.Equal(far, manager.FindClosestDeadBodyInRange(place, 200, onlyNoCharged: true));
        // Once released, its two seconds run on, so after 2.2 it is gone and the far one is the
        // closest.
        GameLoop.RunSeconds(2.2);
        Assert.Equal(far, Find(200));
    }

    [Fact]
    public void A_charged_wreck_explodes_among_soldiers()
    {
        // The soldier and the machine stand equally far from the wreck, at 30, so only their side
        // decides who is hurt; the second soldier at 90 tests the reach.
        var (near, far, machine) = (Soldier(new Vector2(30, 0)), Soldier(new Vector2(90, 0)), Enemy(new Vector2(-30, 0), "peripheral/access_control"));
        Wreck(Vector2.Zero).Charge();
        GameLoop.RunSeconds(19);
        Assert.Equal(near.initHealth, near.currentHealth);
        // The explosion comes at the end of the wreck's life: nothing has happened at 19 seconds,
        // and at 20.5 the near soldier has lost over 300.
        GameLoop.RunSeconds(1.5);
        Assert.True(near.currentHealth < near.initHealth - 300);
        Assert.Equal((far.initHealth, machine.initHealth), (far.currentHealth, machine.currentHealth));
        Assert.Null(Find(200));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_machine_that_rises_from_a_charged_wreck_explodes_and_leaves_none()
    {
        var helper = Enemy(new Vector2(-200, 0), "peripheral/system_monitor");
        var body = Wreck(Vector2.Zero);
        body.Charge();
        body.MarkTargeted();
        body.ReviveTo(helper.Object, Assets.LoadTemplate("peripheral/slavebot")!);
        // Once the revival has begun, releasing the wreck must not make it free for others again.
        body.ReleaseTarget(); // too late
        Assert.Equal(DeadBodyState.Reviving, body.State);
        GameLoop.RunSeconds(0.7);
        var risen = Assert.Single(All<PeripheralUnitScript>(), static machine => machine.peripheralType == PeripheralType.SLAVEBOT);
        // He rises exactly where the wreck lay and is marked as resurrected.
        Assert.Equal((place, true), (risen.Transform.Position.ToVector2(), risen.Get<PeripheralSpawnOnDeathScript>()!.IsResurrected));
        Assert.False(body.Object.ActiveInScene);

        // Placed only after the rising, with his health read just before the kill, so that the
        // loss measured is that of the explosion.
        var soldier = Soldier(new Vector2(30, 0));
        var before = soldier.currentHealth;
        risen.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.2);
        Assert.True(soldier.currentHealth < before - 300);
        // A machine killed for the first time leaves a wreck, but one risen from a charged wreck
        // must not.
        Assert.Null(Find(200));

        // The next one from the pool is like any other.
        Assert.False(Fell(new Vector2(0, 20)).IsCharged);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nobody_stays_behind_unseen_when_his_wreck_goes_before_he_rises()
    {
        var slavebot = Assets.LoadTemplate("peripheral/slavebot")!;
        var pool = (GameObjectPool)PoolManager.GetPool(slavebot);
        // A baseline, since the pool may already have slavebots in use; only the difference is
        // checked.
        var inUse = pool.ObjectsInUse;
        var body = Wreck(Vector2.Zero);
        body.ReviveTo(Enemy(new Vector2(-200, 0), "peripheral/system_monitor").Object, slavebot);
        // The slavebot is taken from the pool as soon as the revival begins, before anyone can see
        // him.
        Assert.Equal(inUse + 1, pool.ObjectsInUse);
        // The wreck goes in the middle of the revival, so it must also give back the machine it
        // was holding.
        PoolManager.ReturnToPoolOrDestroy(body.Object);
        GameLoop.RunSeconds(1);
        Assert.Equal(inUse, pool.ObjectsInUse);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_slavebot_fires_in_bursts(int shots)
    {
        Soldier(new Vector2(120, 0));
        var slavebot = Machine("peripheral/slavebot", Vector2.Zero);
        slavebot.Get<EnemyPeripheralSlavebotProximityBuffScript>()!.Enabled = false; // it would determine how many
        var attack = slavebot.Get<PeripheralLoopedAttackRangeAttackBehaviour>()!;
        var fired = 0;
        attack.EventProjectileFired.Add((_, _, _) => fired++);
        attack.shots = shots;
        // Called after the number of shots is set, so the first burst already uses it.
        attack.Reload();
        // Allows 0.6 seconds a shot: for three shots the first burst is counted at 3.0 seconds and
        // the second, 3.8 later, brings the total to six.
        GameLoop.RunSeconds(0.6 * shots + 1.2);
        Assert.Equal(shots, fired);
        GameLoop.RunSeconds(0.6 * shots + 2);
        Assert.Equal(2 * shots, fired);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_next_life_begins_without_the_long_bursts_that_company_gave_it()
    {
        var slavebot = Machine("peripheral/slavebot", Vector2.Zero);
        // Set directly, in place of the nearby machines that would lengthen the burst.
        slavebot.Get<PeripheralLoopedAttackRangeAttackBehaviour>()!.shots = 3;
        PoolManager.ReturnToPoolOrDestroy(slavebot);
        GameLoop.Run(2);
        // Only if the same object returns does the check on its shots say anything about the
        // reset.
        Assert.Equal(slavebot, Machine("peripheral/slavebot", Vector2.Zero));
        Assert.Equal(1, slavebot.Get<PeripheralLoopedAttackRangeAttackBehaviour>()!.shots);
        Assert.Empty(complaints); // a burst must not last longer than its reload time
    }

    [Fact]
    public void A_stunned_slavebot_forgets_its_burst_and_begins_another()
    {
        Soldier(new Vector2(120, 0));
        var slavebot = Machine("peripheral/slavebot", Vector2.Zero);
        var attack = slavebot.Get<PeripheralLoopedAttackRangeAttackBehaviour>()!;
        var fired = 0;
        attack.EventProjectileFired.Add((_, _, _) => fired++);
        GameLoop.RunSeconds(0.5);
        // The burst must have begun without a shot yet, so that the stun falls in its preparation
        // and none may follow.
        Assert.True(attack.IsActive);
        slavebot.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(3);
        Assert.Equal(0, fired);
        slavebot.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(3);
        Assert.True(fired > 0);
    }

    [Fact]
    public void Lightning_strikes_the_enemies_around_a_task_master_and_stops_with_a_stun()
    {
        // The first two stand at 40 and about 51 from the master, within the lightning's reach,
        // and the third at 150 beyond it.
        HealthBehaviour near = Soldier(new Vector2(40, 0)), other = Soldier(new Vector2(-50, 10)), far = Soldier(new Vector2(150, 0));
        var friend = Enemy(new Vector2(0, 30), "peripheral/slavebot");
        var master = Machine("peripheral/taskmaster", Vector2.Zero);
        master.Get<PeripheralTaskMasterSpawnerAttackActionBehaviour>()!.Enabled = false; // his oculi would reach everyone
        GameLoop.RunSeconds(3);
        Assert.All(new[] { near, other }, static soldier => Assert.InRange(soldier.initHealth - soldier.currentHealth, 50, 450));
        // The slavebot is closer than any of the soldiers, so it stays whole because it is on the
        // master's side.
        Assert.Equal((far.initHealth, friend.initHealth), (far.currentHealth, friend.currentHealth));

        var strike = master.GetInChildren<PeripheralLightningAttackController>()!;
        // Polls in steps of 0.05 for at most five seconds, so that the stun falls in the middle of
        // a strike.
        for (var i = 0; i < 100 && !strike.IsAttacking(); i++) GameLoop.RunSeconds(0.05);
        Assert.True(strike.IsAttacking());
        master.Get<StunActionScript>()!.Stun();
        // Read after the stun, so damage already done does not count; from here on the soldier may
        // lose nothing more.
        var before = near.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.Equal((before, false), (near.currentHealth, strike.IsAttacking()));
        Assert.Empty(complaints);
    }

    private PeripheralDeadBodyScript? Find(float range) => manager.FindClosestDeadBodyInRange(place, range);

    /// <summary>
    /// With seconds left at 0 the wreck does not vanish at once but lies for its usual time, about
    /// 20 seconds.
    /// </summary>
    private PeripheralDeadBodyScript Wreck(Vector2 from, float seconds = 0)
    {
        var body = Machine("peripheral/wreck", from).Get<PeripheralDeadBodyScript>()!;
        body.Configure(UnitSize.Small, seconds);
        return body;
    }

    /// <summary>The wreck of a slavebot.</summary>
    private PeripheralDeadBodyScript Fell(Vector2 from)
    {
        var slavebot = Machine("peripheral/slavebot", from);
        // Two frames let the machine start its life before it is killed, and two more let its
        // wreck appear before the search.
        GameLoop.Run(2);
        slavebot.Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(2);
        // Returns the wreck closest to place, so no other free wreck may lie nearer when this is
        // called.
        return Find(200)!;
    }

    private SceneObject Machine(string template, Vector2 from)
    {
        var machine = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        machine.Transform.Place((place + from).ToVector3());
        return machine;
    }

    private HealthBehaviour Soldier(Vector2 from) => Enemy(from, "army/recruit");
}
