using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>The events that each kind of detector notices, and those that it ignores.</summary>
public sealed class TriggerKindsTests
{
    private readonly World world = new Field().World;

    [Fact]
    public void A_region_raises_once_its_group_has_come_and_while_anybody_is_there()
    {
        var (happens, region) = Watch<RegionTrigger>(t => (t.range, t.group) = (100, 3));
        var other = Field.AddUnit(Players.PLAYER_0);
        GameLoop.RunSeconds(1.1);
        Assert.Equal(0, happens.GetTimesTriggered());

        var scout = Field.AddUnit(Players.PLAYER_0, 50, fill: t => t.group = 3);
        GameLoop.RunSeconds(1.1);
        Assert.Equal((2, scout.Object), (happens.GetTimesTriggered(), region.GetActivatorObject()));

        scout.Transform.Place(new Vector3(400, 0, 0));
        scout.Get<QuadTreeBehaviour>()!.UpdatePosition();
        GameLoop.RunSeconds(1.1);
        Assert.Equal((4, scout.Object), (happens.GetTimesTriggered(), region.GetActivatorObject()));

        other.Transform.Place(new Vector3(400, 0, 0));
        other.Get<QuadTreeBehaviour>()!.UpdatePosition();
        GameLoop.RunSeconds(1.1);
        Assert.Equal(4, happens.GetTimesTriggered());
    }

    [Theory]
    [InlineData(CapturableTrigger.CapturableEventType.StartCapturing, "Enemies", 1)]
    [InlineData(CapturableTrigger.CapturableEventType.StartCapturing, "Soldiers", 0)]
    [InlineData(CapturableTrigger.CapturableEventType.StopCapturing, "Enemies", 1)] // the one who had started, though nobody is capturing it anymore
    [InlineData(CapturableTrigger.CapturableEventType.Captured, "Soldiers", 1)]
    public void An_area_tells_who_begins_gives_up_and_owns_it(CapturableTrigger.CapturableEventType type, string player, int times)
    {
        var area = new SceneObject("Area").Add<CapturableScript>();
        var (happens, trigger) = Watch<CapturableTrigger>(t => (t.capturable, t.eventType, t.player) = (area, type, player));
        area.capturePlayer = "Enemies";
        area.EventOnStartCapturing.Raise(area);
        area.capturePlayer = null;
        area.EventOnStopCapturing.Raise(area);
        area.currentPlayer = "Soldiers";
        area.EventOnCaptured.Raise(area);
        Assert.Equal(times, happens.GetTimesTriggered());

        trigger.Enabled = false;
        area.EventOnCaptured.Raise(area);
        Assert.Equal(times, happens.GetTimesTriggered());
    }

    [Fact]
    public void A_switch_is_heard_only_by_who_watches()
    {
        var lever = new SceneObject("Lever").Add<Lever>();
        var (on, _) = Watch<SwitchableTrigger>(t => t.switchable = lever);
        var (off, offTrigger) = Watch<SwitchableTrigger>(t => (t.switchable, t.eventType) = (lever, SwitchableTrigger.SwitchableEventType.TurnedOff));
        lever.TurnOn();
        lever.TurnOff();
        offTrigger.Enabled = false;
        lever.TurnOn();
        lever.TurnOff();
        Assert.Equal((2, 1), (on.GetTimesTriggered(), off.GetTimesTriggered()));
    }

    [Fact]
    public void Few_units_are_counted_without_structures()
    {
        var (happens, _) = Watch<TeamUnitsCountTrigger>(t => (t.player, t.count) = (Players.PLAYER_1, 1));
        Field.AddUnit(Players.PLAYER_1, fill: t => t.targetType = TargetType.Structure);
        var units = new[] { Field.AddUnit(Players.PLAYER_1), Field.AddUnit(Players.PLAYER_1, 50) };
        GameLoop.RunSeconds(1.1);
        Assert.Equal(0, happens.GetTimesTriggered());
        units[0].Object.DestroyNow();
        GameLoop.RunSeconds(0.6);
        Assert.Equal(1, happens.GetTimesTriggered());
    }

    [Fact]
    public void A_deployed_squad_is_heard_but_not_the_hero()
    {
        var player = new SceneObject(UniqueGameObjects.PLAYER_MAIN_ID).Add<ArmyPlayerController>();
        var (happens, trigger) = Watch<SquadDeployedTrigger>(_ => { });
        var squad = new SceneObject("Squad").Add<SquadBehaviour>();
        player.OnSquadDeployed(squad);
        Assert.Equal((1, squad), (happens.GetTimesTriggered(), trigger.DeployedSquad));
        player.OnSquadDeployed(new SceneObject("Hero").Add<HeroSquadBehaviour>());
        Assert.Equal((1, null), (happens.GetTimesTriggered(), trigger.DeployedSquad));
    }

    [Fact]
    public void Selecting_one_of_some_objects_is_heard_once()
    {
        var ground = new SceneObject(UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG).Add<GameBackgroundTouchBehaviour>();
        var (mine, other) = (new SceneObject("Mine"), new SceneObject("Other"));
        var happens = TriggersFactory.CreateUnitsSelectionTrigger("Mine selected", units: mine).Get<TriggerEvent>()!;
        ground.SetSelected(other);
        Assert.False(happens.WasTriggered());
        ground.SetSelected(mine);
        Assert.True(happens.WasTriggered());
        Assert.False(happens.Object.ActiveSelf);
    }

    [Fact]
    public void Places_and_units_are_heard_of_while_they_are_seen()
    {
        new SceneObject(UniqueGameObjects.FOG_OF_WAR_ID).Add<VisionSystemScript>();
        var (mine, scout) = (new SceneObject("Mine"), Field.AddUnit(Players.PLAYER_1, -400));
        mine.Transform.Place(new Vector3(400, 0, 0));
        var (placeSeen, _) = Watch<VisionWithGameObjectTrigger>(t => t.associatedGameObject = mine);
        var (oneSeen, watch) = Watch<UnitVisionTrigger>(t => t.targets.AddRange([scout.Object, mine]));
        GameLoop.RunSeconds(1.1);
        Assert.Equal((0, 0), (placeSeen.GetTimesTriggered(), oneSeen.GetTimesTriggered()));

        var sight = VisionSystemScript.Instance!.GetPlayerVision(Players.PLAYER0);
        sight.CreateVisionUnit(new Vector2(400, 0), 100);
        GameLoop.RunSeconds(0.6);
        Assert.Equal((1, mine), (placeSeen.GetTimesTriggered(), watch.GetActivatorObject()));
        sight.CreateVisionUnit(new Vector2(-400, 0), 100);
        GameLoop.RunSeconds(0.6);
        Assert.Equal((2, scout.Object), (oneSeen.GetTimesTriggered(), watch.GetActivatorObject()));
    }

    [Theory]
    [InlineData(CheckpointTrigger.CheckpointEventType.Death, "Enemies", 1)]
    [InlineData(CheckpointTrigger.CheckpointEventType.Death, "Soldiers", 0)]
    [InlineData(CheckpointTrigger.CheckpointEventType.Damage, "Soldiers", 1)] // whoever owns it
    [InlineData(CheckpointTrigger.CheckpointEventType.StructureBuilt, "Soldiers", 1)]
    [InlineData(CheckpointTrigger.CheckpointEventType.Captured, "Enemies", 1)]
    public void A_control_point_tells_what_becomes_of_it(CheckpointTrigger.CheckpointEventType type, string player, int times)
    {
        var point = new SceneObject("Point").Add<CheckpointScript>();
        point.capturableScript = point.Object.Add<CapturableScript>();
        var (happens, trigger) = Watch<CheckpointTrigger>(t => (t.controlPoint, t.eventType, t.playerName) = (point, type, player));
        (point.capturableScript.currentPlayer, point.capturableScript.capturePlayer) = ("Enemies", "Soldiers");
        point.RaiseControlPointCapturedEvent.Raise(point);
        point.RaiseControlPointStructureBuiltEvent.Raise(point);
        point.RaiseControlPointDamageEvent.Raise(point, "Enemies");
        point.RaiseControlPointDeathEvent.Raise(point, "Enemies");
        Assert.Equal((times, point.Object), (happens.GetTimesTriggered(), trigger.GetActivatorObject()));
    }

    private static (TriggerEvent Event, T Trigger) Watch<T>(Action<T> fill) where T : Trigger, new()
    {
        var made = Template.Build(typeof(T).Name, o =>
        {
            (o.Add<TriggerEvent>().loop, o.Get<TriggerEvent>()!.eventCooldown.total) = (true, 0);
            fill(o.Add<T>());
        }).Instantiate();
        return (made.Get<TriggerEvent>()!, made.Get<T>()!);
    }

    internal sealed class Lever : SwitchableScript
    {
        protected override void OnTurnedOn() { }

        protected override void OnTurnedOff() { }
    }
}
