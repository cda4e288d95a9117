namespace Quellmarch.Game.Tests.Battlefield;

public sealed class FollowPathTests
{
    private readonly Subpath lane = new([.. Enumerable.Range(0, 10).Select(i => new Vector2(30 * i, 0))]);
    private readonly NavMovementBehaviour unit;
    private readonly FollowPathBehaviour follow;
    private int ends;

    public FollowPathTests()
    {
        _ = new Field();
        unit = Field.AddUnit(Players.PLAYER_1, 40, 50, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<StunActionScript>();
            t.Object.Add<FollowPathBehaviour>();
            t.Object.Add<ActionsBehaviour>();
        }).NavMovementBehaviour!;
        follow = unit.Get<FollowPathBehaviour>()!;
        follow.EventEndOfPathReached.Add(_ => ends++);
    }

    private Vector2 Place => new(unit.Transform.Position.X, unit.Transform.Position.Y);

    [Fact]
    public void A_unit_joins_its_lane_where_it_is_near_and_walks_to_the_end_without_a_halt()
    {
        follow.SetNavigator(new SubpathNavigator(lane, 0));
        GameLoop.RunSeconds(1);
        Assert.InRange(Place.X, 30, 60); // it went to the lane first
        var steps = 0;
        for (var last = Place; follow.Enabled && steps < 300; steps++, last = Place)
        {
            GameLoop.Run(2);
            if (follow.Enabled) Assert.True(Vector2.Distance(last, Place) > 2, $"it halts at {Place}");
        }
        GameLoop.RunSeconds(1);
        Assert.Equal((1, false, false), (ends, follow.Enabled, unit.IsMoving()));
        Assert.Equal(270, Place.X, 5.5f);
    }

    [Fact]
    public void A_unit_that_was_held_up_goes_back_to_its_lane_after_a_second()
    {
        follow.SetNavigator(new SubpathNavigator(lane, 0));
        GameLoop.RunSeconds(1);
        var stun = unit.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(1);
        var held = Place;
        Assert.False(unit.IsMoving());
        stun.RemoveStun();
        GameLoop.RunSeconds(0.9);
        Assert.Equal(held, Place);
        GameLoop.RunSeconds(0.5);
        Assert.True(Place.X > held.X);
    }

    [Fact]
    public void A_unit_that_is_held_up_again_and_again_still_gets_on()
    {
        follow.SetNavigator(new SubpathNavigator(lane, 0));
        GameLoop.RunSeconds(1.2);
        var stun = unit.Get<StunActionScript>()!;
        var start = Place.X;
        for (var i = 0; i < 12; i++)
        {
            stun.Stun();
            GameLoop.Run(2);
            stun.RemoveStun();
            GameLoop.RunSeconds(1.1); // a few steps
        }
        Assert.True(Place.X > start + 30, $"from {start} to {Place.X}");
    }

    [Fact]
    public void A_loop_never_ends_and_a_unit_without_a_path_stays()
    {
        lane.SetLoop(true);
        follow.SetNavigator(new SubpathNavigator(lane, 0));
        GameLoop.RunSeconds(15);
        Assert.Equal((0, true, true), (ends, follow.Enabled, unit.IsMoving()));
        unit.health!.Kill();
        GameLoop.RunSeconds(1);
        Assert.False(unit.IsMoving());

        follow.Reset();
        unit.health.SetToMax();
        GameLoop.RunSeconds(0.2);
        Assert.Equal((1, false, false), (ends, follow.Enabled, unit.IsMoving()));
    }
}
