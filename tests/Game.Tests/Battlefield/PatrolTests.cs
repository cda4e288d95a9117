using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class PatrolTests
{
    private readonly Field field = new();

    private static EnemiesPatrolZoneBehaviour AddZone(string name, float x, float y = 0, float range = 100)
    {
        var zone = new SceneObject(name).Add<EnemiesPatrolZoneBehaviour>();
        zone.Transform.Place(new Vector3(x, y, 0));
        (zone.range, zone.playerName) = (range, Players.PLAYER_1);
        return zone;
    }

    private static PatrolZoneAIActionBehaviour AddGuard(PatrolZoneBehaviourBase? zone, float x, float y = 0, RangeType fights = RangeType.Ranged)
    {
        var guard = Field.AddUnit(Players.PLAYER_1, x, y, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<PatrolZoneAIActionBehaviour>();
            t.Object.Add<EngageTargetWithinPatrolZoneAIActionBehaviour>();
            t.Object.Add<FollowPathBehaviour>();
            var attack = t.Object.Add<RangeAttackBehaviour>();
            (attack.range.maxRange, attack.damage.rangeType, attack.bulletsToFire) = (40, fights, 100);
            t.Object.Add<ActionsBehaviour>();
        }).Get<PatrolZoneAIActionBehaviour>()!;
        guard.Get<RangeAttackBehaviour>()!.Reload();
        guard.SetPatrolZone(zone);
        return guard;
    }

    private static List<PatrolZoneAIActionBehaviour> AddStandingGuards(PatrolZoneBehaviourBase zone, int count)
    {
        var guards = Enumerable.Range(0, count).Select(i => AddGuard(zone, i * 5)).ToList();
        foreach (var guard in guards) guard.NavMovement!.CanMove = false;
        return guards;
    }

    [Fact]
    public void A_spawner_s_enemy_guards_the_zone_that_is_named()
    {
        var zone = AddZone("PatrolZone", 0);
        var spawner = new SceneObject("EnemyFellwrightSpawner").Add<OneSpawner>();
        var sender = new SceneObject("sender").Add<EnemySpawnerBehaviour>();
        sender.SpawnEnemy("spider", null);
        Assert.Equal("spider", spawner.Asked!.creep);
        Assert.Same(zone, spawner.Guard!.GetPatrolZone());
        spawner.IsFull = true;
        sender.SpawnEnemy();
        Assert.Equal("spider", spawner.Asked.creep);
    }

    internal sealed class OneSpawner : Component, IWaveSpawner
    {
        public WaveSpawn? Asked { get; private set; }
        public PatrolZoneAIActionBehaviour? Guard { get; private set; }
        public bool IsFull { get; set; }

        public SceneObject? SpawnUnit(WaveSpawn spawn)
        {
            Asked = spawn;
            if (IsFull) return null;
            Guard = AddGuard(null, 300);
            return Guard.Object;
        }
    }

    [Fact]
    public void A_guard_goes_to_its_zone_and_stands_a_second_between_its_walks()
    {
        var guard = AddGuard(AddZone("zone", 0), 300);
        var movement = guard.Get<NavMovementBehaviour>()!;
        var places = new List<Vector2>();
        var (standing, rests) = (0, new List<int>());
        for (var step = 0; step < 60 * 30; step++)
        {
            GameLoop.Run(2);
            if (!movement.IsMoving()) standing++;
            else if (standing > 0)
            {
                rests.Add(standing);
                places.Add(movement.GetDestination());
                standing = 0;
            }
        }
        Assert.True(rests.Count > 10);
        Assert.All(rests, rest => Assert.InRange(rest, 29, 33));
        Assert.All(places, place => Assert.InRange(place.Length(), 9, 91));
    }

    [Fact]
    public void A_guard_walks_to_who_enters_its_zone_and_lets_go_of_who_left_it()
    {
        var guard = AddGuard(AddZone("zone", 0, range: 200), -150);
        var enemy = Field.AddUnit(Players.PLAYER_0, 100, health: 1e9f);
        var engage = guard.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>()!;
        GameLoop.RunSeconds(1);
        Assert.True(engage.IsRunning());
        GameLoop.RunSeconds(4);
        Assert.Equal(enemy, guard.Get<RangeAttackBehaviour>()!.GetTarget());

        enemy.Transform.Place(new Vector3(600, 0, 0));
        guard.Transform.Place(new Vector3(-300, 0, 0));
        GameLoop.RunSeconds(0.5);
        Assert.True(engage.SetTarget(enemy, validate: true));
        GameLoop.RunSeconds(0.2);
        Assert.False(engage.IsRunning());
        engage.ForceTarget(enemy);
        GameLoop.RunSeconds(1);
        Assert.True(engage.IsRunning());
    }

    [Fact]
    public void A_guard_whose_attacker_died_before_he_could_follow_him_still_helps_the_others()
    {
        var guard = AddGuard(AddZone("zone", 0, range: 300), 0);
        var (near, attacker) = (Field.AddUnit(Players.PLAYER_0, 20, health: 1e9f), Field.AddUnit(Players.PLAYER_0, 600));
        GameLoop.RunSeconds(1);
        var engage = guard.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>()!;
        Assert.Equal(near, guard.Get<RangeAttackBehaviour>()!.GetTarget());
        engage.ForceTarget(attacker);
        attacker.health!.Kill();
        near.health!.Kill();
        GameLoop.RunSeconds(1);
        Field.AddUnit(Players.PLAYER_0, 200, health: 1e9f);
        GameLoop.RunSeconds(1);
        Assert.True(engage.IsRunning());
    }

    [Fact]
    public void A_guard_who_fights_hand_to_hand_does_not_look_around_on_the_way()
    {
        var guard = AddGuard(AddZone("zone", 0, range: 300), -250, fights: RangeType.Melee);
        Field.AddUnit(Players.PLAYER_0, 200, health: 1e9f);
        GameLoop.RunSeconds(1);
        Assert.True(guard.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>()!.IsRunning());
        var near = Field.AddUnit(Players.PLAYER_0, guard.Transform.Position.X + 20, health: 1e9f);
        GameLoop.RunSeconds(0.2);
        Assert.Null(guard.Get<RangeAttackBehaviour>()!.GetTarget());
        guard.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>()!.StopRunning();
        GameLoop.RunSeconds(1);
        Assert.Equal(near, guard.Get<RangeAttackBehaviour>()!.GetTarget());
    }

    [Fact]
    public void A_hit_on_one_of_a_group_sends_three_after_the_attacker()
    {
        var zone = AddZone("zone", 0, range: 400);
        var group = new SceneObject("group").Add<PatrolChaseBehaviour>();
        var engages = new List<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        for (var i = 0; i < 4; i++)
        {
            var guard = AddGuard(zone, -300 + 10 * i);
            group.AddEnemy(guard.Object, addToList: true);
            engages.Add(guard.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>()!);
        }
        var attacker = Field.AddUnit(Players.PLAYER_0, 900, health: 1e9f);
        GameLoop.Run(2);
        void Hit(int guard) => engages[guard].health!.doDamage(new DamageData(attacker.Object, 1, DamageType.Normal, RangeType.Ranged));
        Hit(3);
        Assert.Equal([true, true, true, false], engages.Select(e => e.ForcedTarget));
        Hit(0);
        Assert.False(engages[3].ForcedTarget);
        engages[1].health!.Kill();
        engages[2].health!.OnPooled(); // returns to his pool alive
        Assert.Equal(2, group.enemies.Count);
    }

    [Theory]
    [InlineData(12, 1, 5)] // the huge one, and six more
    [InlineData(12, 0, 5)]
    [InlineData(10, 0, 10)]
    public void A_crowded_zone_sends_guards_to_the_nearest_one_with_room(int guards, int huge, int staying)
    {
        var (zone, near, far) = (AddZone("zone", 0), AddZone("near", 400), AddZone("far", -600));
        var all = AddStandingGuards(zone, guards);
        for (var i = 0; i < huge; i++) all[^(i + 1)].Get<TargetableBehaviour>()!.unitSize = UnitSize.Huge;
        GameLoop.RunSeconds(1.1);
        Assert.All(all, guard => Assert.Equal(zone, guard.GetPatrolZone()));
        PatrolZonesManager.GetInstance().SetPatrolZones(["far", "near"]);
        PatrolZonesManager.GetInstance().EnableReorder = false;
        GameLoop.RunSeconds(1.1);
        Assert.All(all, guard => Assert.Equal(zone, guard.GetPatrolZone()));
        PatrolZonesManager.GetInstance().EnableReorder = true;
        GameLoop.RunSeconds(1.1);
        Assert.Equal((staying, guards - staying), (all.Count(g => g.GetPatrolZone() == zone), all.Count(g => g.GetPatrolZone() == near)));
        Assert.Equal(huge, all.Count(g => g.GetPatrolZone() == near && g.Get<TargetableBehaviour>()!.unitSize == UnitSize.Huge));
        Assert.True(far.CanTakeMoreEnemies);
    }

    [Theory]
    [InlineData(Players.PLAYER_0, "point")]
    [InlineData(Players.PLAYER_1, "near")] // full already
    public void Guards_also_go_to_control_points_that_they_could_use(string owner, string destination)
    {
        field.World.Object.Add<CheckpointsCache>();
        var (zone, _) = (AddZone("zone", 0), AddZone("near", 400));
        var point = AddZone("point", 200);
        point.Object.Add<CheckpointScript>().currentPlayer = owner;
        if (owner == Players.PLAYER_1) point.maxEnemiesAllowedInPatrolZone = 0;
        PatrolZonesManager.GetInstance().SetPatrolZones(["near"]);
        var all = AddStandingGuards(zone, 12);
        GameLoop.RunSeconds(1.1);
        Assert.Equal(7, all.Count(g => g.GetPatrolZone()!.Object.Name == destination));
    }

    [Fact]
    public void All_who_stand_in_a_zone_become_its_group()
    {
        var (inside, outside) = (AddGuard(null, 70, 30), AddGuard(null, 0, 90));
        var zone = AddZone("zone", 0);
        zone.Object.Add<GroupPatrolUnitsInPatrolZoneScript>();
        GameLoop.Run(2);
        Assert.Equal([inside.Object], SceneObject.Find("zone-group")!.Get<PatrolChaseBehaviour>()!.enemies);
        Assert.Equal((zone, null), (inside.GetPatrolZone(), outside.GetPatrolZone()));
    }

    [Fact]
    public void A_moving_zone_stays_where_its_carrier_was_lost()
    {
        var carrier = new SceneObject("carrier");
        var zone = new SceneObject("zone").Add<MovingEnemiesPatrolZoneBehaviour>();
        zone.objectToFollow = carrier;
        carrier.Transform.Place(new Vector3(50, 60, 7));
        GameLoop.RunSeconds(0.2);
        Assert.Equal(new Vector3(50, 60, 0), zone.Transform.Position);
        carrier.SetActive(false);
        GameLoop.RunSeconds(0.2);
        carrier.SetActive(true);
        carrier.Transform.Place(Vector3.Zero);
        GameLoop.RunSeconds(0.2);
        Assert.Equal(50, zone.Transform.Position.X);
    }

    [Fact]
    public void A_guard_walks_its_lane_first()
    {
        var guard = AddGuard(AddZone("zone", 300), 0);
        var follow = guard.Get<FollowPathBehaviour>()!;
        follow.SetNavigator(new SubpathNavigator(new Subpath([new(0, 0), new(0, 100)]), -1));
        guard.DisableForFollowPath();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, 0), (guard.Enabled, guard.Transform.Position.X));
        GameLoop.RunSeconds(4);
        Assert.Equal((true, false), (guard.Enabled, follow.Enabled));
        Assert.True(guard.Transform.Position.X > 50);
    }
}
