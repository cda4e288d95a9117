using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Enemies;

public sealed class EnemyPlayerTests
{
    public EnemyPlayerTests() => _ = new Field();

    [Fact]
    public void The_computer_builds_towers_as_long_as_it_has_energy_and_places()
    {
        var structure = Field.AddUnit(Players.PLAYER_1, fill: t => t.Object.Add<CheckpointStructureScript>());
        structure.targetType = TargetType.Structure;
        for (var i = 0; i < 4; i++) structure.Get<CheckpointStructureScript>()!.towerHolders.Add(new SceneObject("holder").Add<Holder>());
        var player = new SceneObject("Enemies").Add<Builder>();
        player.playerName = Players.PLAYER_1;
        player.Energy = 84;
        var mind = Template.Build("mind", o =>
        {
            var script = o.Add<PlayerEnemyAIScript>();
            (script.player, script.towerTemplate) = (player, Template.Build("tower", _ => { }));
        }).Instantiate();
        GameLoop.RunSeconds(6);
        Assert.Empty(player.Built);
        player.Energy = 3 * 85;
        GameLoop.RunSeconds(20);
        Assert.Equal((3, 0), (player.Built.Count, player.Energy));
        Assert.All(player.Built.Zip(player.Built.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 5, 7.1));
        player.Energy = 1000;
        structure.health!.Kill();
        GameLoop.RunSeconds(8);
        Assert.Equal(3, player.Built.Count);
    }

    [Fact]
    public void A_unit_goes_to_its_control_point_takes_it_and_guards_it()
    {
        var point = Template.Build("point", o =>
        {
            o.Add<CapturableScript>().range = 100;
            o.Add<EnemiesPatrolZoneBehaviour>();
            o.Add<CheckpointScript>();
        }).Instantiate().Get<CheckpointScript>()!;
        point.Transform.Place(new Vector3(200, 0, 0));
        var unit = Field.AddUnit(Players.PLAYER_1, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<PatrolZoneAIActionBehaviour>();
            t.Object.Add<CaptureCheckpointAIActionBehaviour>();
            t.Object.Add<ActionsBehaviour>();
        }).Get<CaptureCheckpointAIActionBehaviour>()!;
        GameLoop.RunSeconds(0.5);
        Assert.False(unit.IsRunning());
        unit.checkpoint = point;
        GameLoop.RunSeconds(0.5);
        Assert.True(unit.IsRunning());
        Assert.InRange(Vector2.Distance(unit.movement!.GetDestination(), new Vector2(200, 0)), 34, 76);
        GameLoop.RunSeconds(4);
        Assert.Equal(point.Get<EnemiesPatrolZoneBehaviour>(), unit.patrolZoneAIBehaviour!.GetPatrolZone());
        point.capturableScript!.capturePlayer = Players.PLAYER_1;
        GameLoop.Run(4);
        Assert.False(unit.IsRunning());
    }

    [Theory]
    [InlineData(Players.PLAYER_0, true, SwitchState.TurningOn, SwitchState.TurnedOn)]
    [InlineData(Players.PLAYER_0, false, SwitchState.TurningOn, SwitchState.TurnedOff)]
    [InlineData(Players.PLAYER_1, true, SwitchState.TurningOff, SwitchState.TurnedOff)]
    public void A_switch_follows_whoever_takes_its_point(string player, bool captured, SwitchState during, SwitchState after)
    {
        var door = new SceneObject("door").Add<Door>();
        var capturable = Template.Build("point", o =>
        {
            o.Add<CapturableScript>();
            var script = o.Add<CapturableSwitchScript>();
            (script.switchScript, script.turnOnTeam) = (door, Players.PLAYER_0);
        }).Instantiate().Get<CapturableScript>()!;
        GameLoop.Run(1);
        capturable.SetCapturable(false); // here the test tells it what happens
        capturable.capturePlayer = player;
        capturable.captureCooldown.total = 10;
        capturable.EventOnStartCapturing.Raise(capturable);
        capturable.captureCooldown.Increase(4);
        GameLoop.Run(1);
        Assert.Equal((during, 0.4f), (door.state, door.turningFactor));
        var turns = 0;
        door.EventOnTurnedOn.Add(_ => turns++);
        door.EventOnTurnedOff.Add(_ => turns++);
        if (captured) capturable.currentPlayer = player;
        capturable.EventOnStopCapturing.Raise(capturable);
        if (captured) capturable.EventOnCaptured.Raise(capturable);
        Assert.Equal((after, 0, 1), (door.state, door.turningFactor, turns));
    }

    internal sealed class Door : SwitchableScript
    {
        protected override void OnTurnedOn() { }
        protected override void OnTurnedOff() { }
    }

    internal sealed class Holder : TowerHolderScript
    {
        public bool Built;
        public override bool CanFortify => !Built;
    }

    internal sealed class Builder : PlayerControllerBase
    {
        public float Energy;
        public readonly List<double> Built = [];

        public override bool HasEnergy(float cost) => cost <= Energy;

        public override SceneObject? FortifyTowerHolder(Template towerTemplate, BuildingSite towerHolder, float cost)
        {
            Energy -= cost;
            ((Holder)towerHolder).Built = true;
            Built.Add(Time.Now);
            return null;
        }
    }
}
