using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Factories, the units that rebuild them, bridges and doors, with their real templates.</summary>
public sealed class MachineBuildingTests : HeroTest
{
    private const float Stride = 5; // they set out immediately

    private static readonly Vector2 south = new(850, 200), factoryPlace = new(1000, 190);

    private readonly Spawner factory;
    private readonly SpawnersManager spawners;

    public MachineBuildingTests() : base("works")
    {
        place = Vector2.Zero;
        factory = Assert.Single(All<AnimatedSpawner>());
        spawners = UniqueGameObjects.GetWorld()!.SpawnersManager!;
    }

    [Fact]
    public void A_factory_sends_its_units_to_each_side_in_turn()
    {
        var ways = new List<Vector2>();
        factory.EventObjectSpawned.Add((_, _, unit) => Work.Call(0, () => ways.Add(unit.Transform.Position.ToVector2() - factoryPlace)));
        factory.SpawnWave(Wave(4));
        GameLoop.RunSeconds(4);
        Assert.All(ways, static way => Assert.InRange(way.UndoGamePerspective().Length(), 82, 98));
        Vector2[] sides = [new(1, 1), new(-1, -1), new(-1, 1), new(1, -1)];
        Assert.Equal(sides.Length, ways.Count);
        Assert.All(ways.Zip(sides), static pair => Assert.InRange(MathF.Min(pair.First.X * pair.Second.X, pair.First.Y * pair.Second.Y), -Stride, 98));
        GameLoop.RunSeconds(1);
        Assert.Equal(4, All<PeripheralUnitScript>().Count);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_system_monitor_builds_a_broken_factory_again()
    {
        var respawned = new List<Spawner>();
        spawners.EventSpawnerRespawned.Add(respawned.Add);
        var health = factory.Get<HealthBehaviour>()!;
        var whole = health.currentHealth;
        Monitor(south);
        health.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.Equal((false, false), (factory.Object.ActiveInScene, factory.IsAlive()));
        GameLoop.RunSeconds(10);
        Assert.Equal((true, whole), (factory.Object.ActiveInScene, health.currentHealth));
        Assert.Equal([factory], respawned);
        Assert.Equal(factory, spawners.GetSpawner("Factory"));
        Assert.Empty(All<PeripheralStructureRemainsScript>());
        factory.SpawnWave(Wave(1));
        GameLoop.RunSeconds(3);
        Assert.Equal(2, All<PeripheralUnitScript>().Count);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("stunned")]
    [InlineData("killed")]
    [InlineData("recalled")]
    public void A_monitor_that_cannot_finish_leaves_the_remains_to_others(string how)
    {
        factory.Get<HealthBehaviour>()!.Kill();
        var (first, second) = (Monitor(south), Monitor(south + new Vector2(0, -70)));
        GameLoop.RunSeconds(1);
        var remains = Assert.Single(All<PeripheralStructureRemainsScript>());
        Assert.Equal(RemainState.Targeted, remains.State);
        var (builder, other) = first.Get<PeripheralSystemMonitorBuildSpawnerBehaviour>()!.isActive ? (first, second) : (second, first);
        Assert.False(other.Get<PeripheralSystemMonitorBuildSpawnerBehaviour>()!.isActive);
        switch (how)
        {
            case "stunned": builder.Get<StunActionScript>()!.Stun(); break;
            case "killed": builder.Get<HealthBehaviour>()!.Kill(); break;
            default: PoolManager.ReturnToPoolOrDestroy(builder); break;
        }
        GameLoop.RunSeconds(0.3);
        Assert.True(other.Get<PeripheralSystemMonitorBuildSpawnerBehaviour>()!.isActive);
        GameLoop.RunSeconds(10);
        Assert.True(factory.IsAlive());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_third_death_of_the_same_factory_counts_and_a_forced_one_does_not()
    {
        var achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_SAME_PERIPHERAL_SPAWNER)!;
        for (var death = 1; death <= 4; death++)
        {
            var isForced = death == 3;
            factory.Get<HealthBehaviour>()!.InternalKill(isForced);
            Assert.Equal(death == 4, achievement.IsCompleted());
            GameLoop.RunSeconds(0.2);
            All<PeripheralStructureRemainsScript>()[0].StartRespawning();
            GameLoop.RunSeconds(0.7);
        }
    }

    [Fact]
    public void A_system_monitor_sends_missiles_and_heals_slavebots_only()
    {
        var soldier = Enemy(south + new Vector2(0, -150), "army/recruit");
        Monitor(south);
        GameLoop.RunSeconds(4);
        Assert.InRange(soldier.initHealth - soldier.currentHealth, 90, 650);
        soldier.Object.Destroy();

        var slavebot = Enemy(south + new Vector2(60, 0), "peripheral/slavebot");
        var other = Enemy(south + new Vector2(-60, 0), "peripheral/taskmaster");
        slavebot.currentHealth = other.currentHealth = 1000;
        GameLoop.RunSeconds(14);
        Assert.True(slavebot.currentHealth > 2000);
        Assert.Equal(1000, other.currentHealth, 300f);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(250, 1, false)] // it is still walking when the bridge is finished
    [InlineData(60, 4, false)] // it waits at the start of the bridge
    [InlineData(20, 4, false)] // it was already there
    [InlineData(60, 4, true)] // it was sent elsewhere meanwhile
    public void A_squad_sent_over_a_bridge_that_still_grows_goes_on_once_it_stands(float distance, float before, bool isSentElsewhere)
    {
        var bridge = SceneObject.Find("East bridge")!.Get<PeripheralBridgeScript>()!;
        Vector2 foot = bridge.Transform.Position.ToVector2(), here = foot - new Vector2(distance, 0), there = foot + new Vector2(350, 0);
        var squad = player.SpawnSquad(here, player.GetSquadTemplate("ArmyMarine")!, here, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        bridge.TurnOn();
        GameLoop.RunSeconds(bridge.stepsCount * bridge.stepAnimationTime - before);
        squad.ChangeSquadPosition(there, showFeedback: false);
        GameLoop.RunSeconds(before - 0.3);
        Assert.Equal(before < 2, squad.IsMoving());
        if (isSentElsewhere) squad.ChangeSquadPosition(here, showFeedback: false);
        GameLoop.RunSeconds(15);
        var end = isSentElsewhere ? here : there;
        Assert.All(squad.squadSlots, slot => Assert.True(slot.unit == null || Vector2.Distance(slot.unit.Transform.Position.ToVector2(), end) < 100));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_squad_that_changes_its_armor_while_it_waits_for_a_bridge_still_crosses_it()
    {
        var bridge = SceneObject.Find("East bridge")!.Get<PeripheralBridgeScript>()!;
        Vector2 foot = bridge.Transform.Position.ToVector2(), here = foot - new Vector2(60, 0), there = foot + new Vector2(350, 0);
        var squad = player.SpawnSquad(here, player.GetSquadTemplate("ArmyMarine")!, here, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        bridge.TurnOn();
        squad.ChangeSquadPosition(foot - new Vector2(30, 0), showFeedback: false);
        squad.Delay(there);
        GameLoop.RunSeconds(2);
        squad.EventSquadSwapCompleted.Add((_, target) => squad = target);
        player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!);
        GameLoop.RunSeconds(15);
        Assert.Equal("ArmySniper", squad.squadType);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), there), 0, 50);
    }

    [Theory]
    [InlineData("East bridge", 300, 200, 850, 200)]
    [InlineData("Slanting bridge", 300, 400, 850, 700)]
    [InlineData("North bridge", 1230, 300, 1230, 680)]
    public void One_can_cross_a_bridge_once_its_last_step_is_out(string name, float fromX, float fromY, float toX, float toY)
    {
        var bridge = SceneObject.Find(name)!.Get<PeripheralBridgeScript>()!;
        Assert.False(IsWay());
        bridge.TurnOn();
        GameLoop.RunSeconds(bridge.stepsCount * bridge.stepAnimationTime - 0.3);
        Assert.False(IsWay());
        GameLoop.RunSeconds(0.6);
        Assert.True(IsWay());
        bridge.TurnOff();
        GameLoop.RunSeconds(0.3);
        Assert.Equal((SwitchState.TurnedOn, true), (bridge.state, IsWay()));
        Assert.Empty(complaints);

        bool IsWay()
        {
            var path = new GroundPath();
            return SceneGround.Current.FindPath(new Vector2(fromX, fromY), new Vector2(toX, toY), NavMeshAreaMasks.Walkable, path) && !path.IsPartial;
        }
    }

    [Fact]
    public void A_film_can_let_a_bridge_grow_again()
    {
        var bridge = SceneObject.Find("East bridge")!.Get<PeripheralBridgeScript>()!;
        bridge.TurnOn();
        GameLoop.RunSeconds(bridge.stepsCount * bridge.stepAnimationTime + 0.3);
        var end = bridge.end.Transform.Position.X;
        bridge.ForceTurnOn();
        GameLoop.RunSeconds(bridge.stepAnimationTime / 2);
        Assert.True(bridge.end.Transform.Position.X < end - 100);
        GameLoop.RunSeconds(bridge.stepsCount * bridge.stepAnimationTime);
        Assert.Equal(end, bridge.end.Transform.Position.X, 0.1f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_door_gives_the_alarm_before_it_lets_anybody_through()
    {
        var door = Assert.Single(All<PeripheralDoorScript>());
        var spawner = door.GetInChildren<Spawner>()!;
        var came = 0;
        spawner.EventObjectSpawned.Add((_, _, _) => came++);
        spawner.SpawnWave(Wave(2));
        GameLoop.RunSeconds(2.9);
        Assert.Equal((PeripheralDoorScript.State.IncomingWave, 0), (door.doorState, came));
        GameLoop.RunSeconds(2.6);
        Assert.Equal((PeripheralDoorScript.State.IncomingWave, 2), (door.doorState, came));
        GameLoop.RunSeconds(2);
        Assert.Equal(PeripheralDoorScript.State.Opened, door.doorState);

        door.TurnOff();
        spawner.SpawnWave(Wave(1));
        GameLoop.RunSeconds(6);
        Assert.Equal((PeripheralDoorScript.State.Closed, 2), (door.doorState, came));
        door.Open();
        GameLoop.RunSeconds(5);
        Assert.Equal(3, came);
        Assert.Empty(complaints);
    }

    private static Wave Wave(int count) =>
        new(0, [.. from i in Enumerable.Range(1, count)
                   select new WaveSpawn("EnemyPeripheralSlavebot", i * 0.7f, Utils.NO_SUBPATH) { pathIndex = Utils.NO_PATH }]);

    private static SceneObject Monitor(Vector2 where)
    {
        var monitor = PoolManager.Spawn(Assets.LoadTemplate("peripheral/system_monitor")!)!;
        monitor.Transform.Place(where.ToVector3());
        return monitor;
    }
}
