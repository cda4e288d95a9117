using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class RelocationTests
{
    public RelocationTests() => _ = new Field();

    private static NavMovementBehaviour AddIdler<T>(float x, float y = 0, string player = Players.PLAYER_0) where T : ActionBehaviour,
        new() => Field.AddUnit(player, x, y, fill: t =>
    {
        t.attackBounds = new Bounds(Vector3.Zero, new Vector3(20, 10, 0));
        t.Object.Add<MovementBehaviour>().speed = 3;
        t.Object.Add<NavMovementBehaviour>();
        t.Object.Add<T>();
        t.Object.Add<SquadMemberBehaviour>();
        t.Object.Add<ActionsBehaviour>();
    }).NavMovementBehaviour!;

    private static Vector2 PlaceOf(Component c) => new(c.Transform.Position.X, c.Transform.Position.Y);

    [Fact]
    public void Of_two_who_stand_in_each_other_the_later_one_steps_aside()
    {
        var (first, second, enemy) =
            (AddIdler<RelocateOverlappingScript>(0), AddIdler<RelocateOverlappingScript>(0), AddIdler<RelocateOverlappingScript>(0, 0, Players.PLAYER_1));
        GameLoop.RunSeconds(8);
        Assert.Equal((Vector2.Zero, Vector2.Zero), (PlaceOf(first), PlaceOf(enemy)));
        Assert.False(first.targetable!.CollidesRange(PlaceOf(second), 10));
        Assert.InRange(PlaceOf(second).Length(), 10, 40);
    }

    [Fact]
    public void Members_of_a_squad_and_walkers_are_left_alone()
    {
        var (first, second) = (AddIdler<RelocateOverlappingScript>(0), AddIdler<RelocateOverlappingScript>(0));
        var squad = new SceneObject("squad").Add<SquadBehaviour>();
        first.Get<SquadMemberBehaviour>()!.squad = second.Get<SquadMemberBehaviour>()!.squad = squad;
        GameLoop.RunSeconds(3);
        Assert.Equal(Vector2.Zero, PlaceOf(second));

        second.Get<SquadMemberBehaviour>()!.squad = null;
        second.SetDestination(new Vector2(500, 0));
        GameLoop.RunSeconds(3);
        Assert.Equal(270, PlaceOf(second).X, 0.01f);
        Assert.Equal(Vector2.Zero, PlaceOf(first));
    }

    [Fact]
    public void A_flyer_that_was_pushed_out_of_the_world_comes_back()
    {
        var flyer = AddIdler<FlyingUnitRelocateInsideScreen>(0, 700);
        flyer.GetNavMovement().RelocateEnabled = false;
        GameLoop.RunSeconds(1.5);
        flyer.Transform.Position = new Vector3(0, 800, 0);
        GameLoop.RunSeconds(4);
        Assert.Equal(new Vector2(0, 700), PlaceOf(flyer));
    }
}
