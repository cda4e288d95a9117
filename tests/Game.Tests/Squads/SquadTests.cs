using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Squads;

public sealed class SquadTests
{
    private readonly Template template;

    public SquadTests()
    {
        _ = new Field();
        var soldier = Field.UnitTemplate(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<ChangeRallyPointBehaviour>();
            t.Object.Add<SquadMemberBehaviour>();
            t.Object.Add<ActionsBehaviour>();
        });
        template = Template.Build("squad", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<SquadBehaviour>().unit = soldier;
        });
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 120)]
    [InlineData(7, 51)]
    public void Members_stand_on_a_flat_circle(int count, int angle)
    {
        var squad = Deploy(squad => squad.maxUnits = count);
        var places = squad.squadSlots.ConvertAll(slot => slot.position.UndoGamePerspective());
        Assert.All(places, place => Assert.Equal(count == 1 ? 0 : squad.separation, place.Length(), 1f));
        for (var i = 1; i < count; i++) Assert.Equal(angle, (places[i].Angle() - places[i - 1].Angle() + 360) % 360, 4f);
    }

    [Fact]
    public void The_first_who_lives_leads_and_the_last_takes_the_squad_with_him()
    {
        var squad = Deploy();
        var (removed, destroyed) = (0, 0);
        squad.EventUnitRemoved.Add((_, _) => removed++);
        squad.EventSquadDestroyed.Add(_ => destroyed++);
        var members = squad.squadSlots.ConvertAll(slot => slot.unit!);
        squad.ChangeSquadPosition(new Vector2(300, 0), showFeedback: false);
        GameLoop.RunSeconds(5);
        Assert.All(members, member => Assert.True(member.Get<SquadMemberBehaviour>()!.IsInFormation()));
        Assert.Equal(new Vector3(300, 0, 0), squad.Transform.Position);

        members[0].Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(2);
        Assert.Equal([false, true, false], members.Select(member => member.Get<SquadMemberBehaviour>()!.IsLeader && squad.GetSlotIndexForUnit(member) >= 0));
        Assert.Equal(300, squad.Transform.Position.X, 1f);
        members[1].Get<HealthBehaviour>()!.Kill();
        Assert.Equal((2, 0), (removed, destroyed));
        members[2].Get<HealthBehaviour>()!.Kill();
        Assert.Equal((3, 1, false), (removed, destroyed, squad.dismissed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_members_take_the_same_way_around_a_pit(bool isWalking)
    {
        Field.AddArea(GroundKind.NotWalkable, -500, -200, -200, 200);
        var squad = Deploy(squad => squad.recalculatePositionsOnMove = false);
        if (isWalking)
        {
            squad.ChangeSquadPosition(new Vector2(-150, 0), showFeedback: false);
            GameLoop.RunSeconds(0.5);
            Assert.True(squad.IsMoving());
        }
        squad.ChangeSquadPosition(new Vector2(-700, 0), showFeedback: false); // for some it is shorter in the north, for others in the south
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(0.2);
            var places = squad.squadSlots.ConvertAll(static slot => slot.unit!.Transform.Position.Y);
            Assert.InRange(places.Max() - places.Min(), 0, 100);
        }
        Assert.All(squad.squadSlots, slot => Assert.True(squad.IsInFormation(slot)));
    }

    [Fact]
    public void Members_without_a_picture_come_and_go_immediately()
    {
        var squad = Deploy();
        squad.TeleportSquadIn(1, 1, withEffect: true);
        Assert.True(squad.CanRecall());
        squad.Recall();
        Assert.True(squad.dismissed);
    }

    [Fact]
    public void Members_who_were_sent_home_forget_their_squad()
    {
        var squad = Deploy();
        var member = squad.GetSquadUnit(0)!.Get<SquadMemberBehaviour>()!;
        squad.DismissSquad(playSound: false);
        Assert.True(squad.dismissed);
        GameLoop.Run(2);
        Assert.Null(member.squad);
        var next = Deploy();
        Assert.Equal((squad, 3, false), (next, next.Count, next.dismissed));
    }

    private SquadBehaviour Deploy(Action<SquadBehaviour>? fill = null)
    {
        var squad = PoolManager.Spawn(template)!.Get<SquadBehaviour>()!;
        fill?.Invoke(squad);
        squad.SpawnUnits();
        squad.Init();
        GameLoop.Run(2);
        return squad;
    }
}
