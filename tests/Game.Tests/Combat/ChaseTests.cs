using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class ChaseTests
{
    public ChaseTests() => _ = new Field();

    private static Fighter Hunter(string player, float x, string settings = """{ "chase": { "minimum": 80.0, "maximum": 400.0 } }""")
    {
        var hunter = new Fighter(player, x, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<ChaseTargetActionScript>();
            t.Object.Add<ApproachAttackTargetActionScript>().maxApproachDistance = 0;
        });
        hunter.Unit.Get<ChaseTargetActionScript>()!.OnConfiguration(Field.Settings(settings));
        return hunter;
    }

    private static float X(Fighter fighter) => fighter.Unit.GetPosition().X;

    [Fact]
    public void It_goes_to_who_is_out_of_range_and_shoots()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 300, 0, health: 3);
        var soldier = Hunter(Players.PLAYER_0, 0);
        GameLoop.RunSeconds(10);
        Assert.True(X(soldier) > 150, $"came to {X(soldier)}");
        Assert.False(enemy.IsAlive());
        Assert.False(soldier.Unit.NavMovementBehaviour!.IsMoving());
        // Nobody is left.
        var place = X(soldier);
        GameLoop.RunSeconds(2);
        Assert.Equal(place, X(soldier));
    }

    [Theory]
    [InlineData("""{ "other": 1 }""")]
    [InlineData("""{ "chase": { "minimum": 80.0, "maximum": 250.0 } }""")]
    [InlineData("""{ "chase": { "minimum": 80.0, "maximum": 400.0, "maxDurationPerChase": true } }""")]
    public void It_stays_where_it_may_not_chase(string settings)
    {
        Field.AddUnit(Players.PLAYER_1, 300, 0);
        var soldier = Hunter(Players.PLAYER_0, 0, settings);
        GameLoop.RunSeconds(4);
        Assert.Equal(0, X(soldier));
    }

    [Fact]
    public void Of_two_who_chase_each_other_one_waits()
    {
        var (one, other) = (Hunter(Players.PLAYER_0, 0), Hunter(Players.PLAYER_1, 300));
        GameLoop.RunSeconds(8);
        Assert.True(X(one) == 0 ^ X(other) == 300, $"{X(one)} and {X(other)}");
        Assert.NotEmpty(one.Shots);
        Assert.NotEmpty(other.Shots);
    }

    [Fact]
    public void A_squad_goes_after_the_marked_target_until_it_is_well_in_range()
    {
        var squadObject = new SceneObject("squad");
        squadObject.Add<TargetableBehaviour>().ChangePlayer(0);
        var squad = squadObject.Add<SquadBehaviour>();
        squad.attackRange.maxRange = 100;
        var lead = squadObject.Get<ChasePriorityTargetSquadScript>()!; // it comes with the squad
        var soldier = new Fighter(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<ChasePriorityTargetActionScript>();
            t.Object.Add<SquadMemberBehaviour>();
        });
        soldier.Unit.Get<SquadMemberBehaviour>()!.squad = squad;
        var slot = new SquadSlot();
        slot.SetUnit(soldier.Unit.Object);
        squad.squadSlots.Add(slot);
        var near = Field.AddUnit(Players.PLAYER_1, -140, 0);
        GameLoop.RunSeconds(2);
        Assert.Equal(0, X(soldier));

        new SceneObject("player").Add<PlayerControllerBase>().playerName = Players.PLAYER_0;
        near.SetManualTargetedBy(true, 0);
        GameLoop.RunSeconds(1);
        Assert.True(X(soldier) < 0);
        var far = Field.AddUnit(Players.PLAYER_1, 400, 0);
        lead.SetForcedTarget(far);
        Assert.Same(far, soldier.Unit.ManualTargetMove);
        GameLoop.RunSeconds(6);
        Assert.InRange(X(soldier), 300, 320);
    }

    [Theory]
    [InlineData(95, true)]
    [InlineData(45, false)]
    public void It_steps_closer_after_some_magazines(float distance, bool steps)
    {
        Field.AddUnit(Players.PLAYER_1, distance, 0);
        var soldier = Hunter(Players.PLAYER_0, 0, "{}");
        var approach = soldier.Unit.Get<ApproachAttackTargetActionScript>()!;
        approach.OnConfiguration(Field.Settings("""{ "approachTarget": { "fireCountBeforeApproach": 3, "maxApproachDistance": 50.0 } }"""));
        approach.currentFireCount = 0;
        GameLoop.RunSeconds(2.5f);
        soldier.Unit.health!.OnRaiseDamageReceivedEvent(default);
        GameLoop.RunSeconds(2);
        Assert.Equal(0, X(soldier));
        GameLoop.RunSeconds(3);
        Assert.Equal(steps, X(soldier) >= 15);
        Assert.InRange(X(soldier), 0, 34);
    }
}
