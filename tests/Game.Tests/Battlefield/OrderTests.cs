namespace Quellmarch.Game.Tests.Battlefield;

public sealed class OrderTests
{
    private readonly NavMovementBehaviour unit;
    private readonly ChangeRallyPointBehaviour order;
    private readonly ActionTests.Act attack;
    private int arrivals;

    public OrderTests()
    {
        _ = new Field();
        unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<StunActionScript>();
            t.Object.Add<ActionTests.Act>();
            t.Object.Add<ChangeRallyPointBehaviour>().stopCondition = new ChangeRallyPointStopConditionImpl();
            t.Object.Add<Gun>();
            t.Object.Add<ActionsBehaviour>();
        }).NavMovementBehaviour!;
        order = unit.Get<ChangeRallyPointBehaviour>()!;
        order.EventRallyPointReached.Add((_, _) => arrivals++);
        attack = unit.Get<ActionTests.Act>()!;
    }

    private float X => unit.Transform.Position.X;

    [Theory]
    [InlineData(2, 0, false)]
    [InlineData(0, 2, false)]
    [InlineData(0, 3, true)]
    public void Steps_too_small_to_matter_are_no_orders(float x, float y, bool isOrder)
    {
        order.ChangeRallyPoint(x, y, showFeedback: false);
        Assert.Equal(isOrder, order.RallyPointRequested);
    }

    [Fact]
    public void A_unit_sets_out_after_its_delay_and_tells_when_it_is_there()
    {
        attack.Wants = true;
        GameLoop.Run(2);
        order.ChangeRallyPoint(new Vector2(90.4f, 0), 0.5f, showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Assert.Equal((0, true), (X, attack.IsRunning()));
        GameLoop.RunSeconds(0.6);
        Assert.Equal((true, 0), (order.IsRunning(), arrivals));
        order.JustChangeRallyPoint(new Vector2(60, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.Equal((60, 1, false), (X, arrivals, order.IsRunning()));
        Assert.True(attack.IsRunning());
    }

    [Fact]
    public void A_stunned_unit_obeys_when_it_can()
    {
        var stun = unit.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.Run(4);
        order.ChangeRallyPoint(new Vector2(90, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.Equal(0, X);
        stun.RemoveStun();
        GameLoop.RunSeconds(0.5);
        Assert.True(X > 30);
        order.Stop();
        GameLoop.RunSeconds(0.2);
        Assert.Equal((1, false), (arrivals, unit.IsMoving()));
    }

    [Fact]
    public void If_it_is_stunned_on_its_way_it_stays_there_until_the_next_order()
    {
        var stun = unit.Get<StunActionScript>()!;
        order.ChangeRallyPoint(new Vector2(90, 0), showFeedback: false);
        GameLoop.RunSeconds(0.5);
        stun.Stun();
        GameLoop.RunSeconds(1);
        var place = X;
        Assert.InRange(place, 10, 80);
        stun.RemoveStun();
        GameLoop.RunSeconds(1.5);
        Assert.Equal(place, X);
    }

    [Fact]
    public void An_order_to_nowhere_disturbs_nobody_and_lapses()
    {
        attack.Wants = true;
        GameLoop.Run(2);
        attack.Heard.Clear();
        order.ChangeRallyPoint(new Vector2(5000, 0), showFeedback: false);
        GameLoop.RunSeconds(3);
        Assert.True(order.RallyPointRequested);
        GameLoop.RunSeconds(3);
        Assert.False(order.RallyPointRequested);
        Assert.DoesNotContain("-", attack.Heard);
        order.ChangeRallyPoint(new Vector2(1100, 0), showFeedback: false);
        GameLoop.RunSeconds(0.1);
        Assert.Equal(1000, order.RallyPoint.X, 0.5f);
    }

    [Fact]
    public void Whoever_was_told_to_attack_stops_as_soon_as_he_can()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 300, 0);
        order.stopCondition!.SetTarget(enemy);
        order.ChangeRallyPoint(new Vector2(300, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.True(order.IsRunning());
        unit.Get<Gun>()!.Reach = 250;
        GameLoop.Run(2);
        Assert.Equal((1, false, false), (arrivals, order.IsRunning(), unit.IsMoving()));
    }

    internal sealed class Gun : Component, CanAttackValidator
    {
        public float Reach;

        public MovementSpaceType TargetSpace => MovementSpaceType.All;

        public bool CanAttackTarget(TargetableBehaviour? target) =>
            target != null && Vector3.Distance(target.Transform.Position, Transform.Position) < Reach;
    }
}
