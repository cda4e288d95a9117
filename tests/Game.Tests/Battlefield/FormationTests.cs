namespace Quellmarch.Game.Tests.Battlefield;

public sealed class FormationTests
{
    private readonly SquadImpl squad = new(new SquadFormationFixedProvider([new(0, 0), new(-30, 0), new(-60, 20)]));

    public FormationTests() => _ = new Field();

    private T Add<T>(float x, float speed = 3) where T : SquadUnitScript, new()
    {
        var unit = Field.AddUnit(Players.PLAYER_1, x, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = speed;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<T>();
            t.Object.Add<ActionsBehaviour>();
        }).Get<T>()!;
        unit.Join(squad);
        return unit;
    }

    [Fact]
    public void The_next_one_leads_when_the_leader_falls()
    {
        Assert.Equal((Vector2.Zero, 0, 0, null), (squad.GetPosition(), squad.GetDirectionAngle(), squad.GetSpeed(), squad.Leader));
        var (first, second, third, fourth) = (Add<SquadUnitScript>(0), Add<SquadUnitScript>(50), Add<SquadUnitScript>(100), Add<SquadUnitScript>(150));
        Assert.Equal(third.GetFormation(), fourth.GetFormation());
        first.Get<HealthBehaviour>()!.Kill();
        Assert.True(squad.IsLeader(second));
        Assert.Equal((Vector2.Zero, new Vector2(-30, 0)), (second.GetFormation(), third.GetFormation()));
        Assert.Null(first.GetSquad());
    }

    [Fact]
    public void The_others_follow_the_leader_at_their_places()
    {
        var (leader, follower) = (Add<SquadUnitScript>(0, 2), Add<SquadUnitScript>(-100, 4));
        leader.NavMovement!.SetDestination(new Vector2(0, 300));
        GameLoop.RunSeconds(4);
        Assert.True(follower.IsRunning());
        Assert.False(leader.IsRunning());
        var behind = leader.GetPosition() - follower.GetPosition();
        Assert.InRange(behind.Y, 20, 40);
        Assert.InRange(follower.GetSpeed(), 1.9f, 3);
        follower.StopRunning();
        Assert.Equal(4, follower.GetSpeed(), 0.001f);
    }

    [Fact]
    public void Nobody_walks_on_the_spot_while_the_leader_stands()
    {
        var (leader, follower) = (Add<SquadUnitScript>(0), Add<SquadUnitScript>(-100));
        var feet = follower.Object.Add<Feet>();
        follower.Object.Add<Rest>();
        follower.Get<NavMovementBehaviour>()!.movementAnimationDelegate = feet;
        GameLoop.RunSeconds(0.5);
        Assert.True(feet.Walk);
        GameLoop.RunSeconds(1);
        Assert.False(feet.Walk);
        leader.NavMovement!.SetDestination(new Vector2(0, 300));
        GameLoop.RunSeconds(1);
        Assert.True(feet.Walk);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_unit_that_could_not_move_for_a_while_walks_as_before(bool follower)
    {
        var (leader, unit) = (Add<SquadUnitScript>(0), Add<SquadUnitScript>(-200));
        var slowed = (follower ? unit : leader).Movement!;
        slowed.Speed = 0;
        GameLoop.RunSeconds(0.5);
        slowed.Speed = 3;
        GameLoop.RunSeconds(0.5);
        Assert.True(float.IsFinite(unit.GetSpeed()) && unit.GetSpeed() > 0);
        unit.StopRunning();
        Assert.Equal(3, unit.GetSpeed(), 0.001f);
    }

    [Fact]
    public void Wolves_are_free_while_they_are_in_place()
    {
        Add<SquadUnitScript>(0);
        var (soldier, wolf) = (Add<SquadUnitScript>(-30), Add<FenrirSquadUnitScript>(-60));
        wolf.Transform.Place(new Vector3(-60, 20, 0));
        GameLoop.Run(4);
        Assert.Equal((true, false), (soldier.IsRunning(), wolf.IsRunning()));
    }

    internal sealed class Feet : MovementAnimationDelegate
    {
        public bool Walk { get; set; }

        public override bool IsWalking() => Walk;

        public override void UpdateAnimation(Vector2 direction) => Walk = true;
    }

    internal sealed class Rest : IdleBehaviour
    {
        public override void PlayIdleAnimation() => Get<Feet>()!.Walk = false;
    }
}
