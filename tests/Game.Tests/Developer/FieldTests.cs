using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays on the developers' battlefield with mouse and keys, with the real units and their settings.</summary>
public sealed class FieldTests : SceneTest
{
    private readonly World world;
    private readonly Camera camera;

    public FieldTests()
    {
        Play("field");
        GameLoop.Run(2);
        world = UniqueGameObjects.GetWorld()!;
        camera = UniqueGameObjects.GetWorldCamera()!;
    }

    private List<TargetableBehaviour> Soldiers => world.GetPlayerUnits(Players.PLAYER_0);
    private List<TargetableBehaviour> Enemies => world.GetPlayerUnits(Players.PLAYER_1);

    [Fact]
    public void Thirty_enemies_keep_to_three_lanes_for_minutes()
    {
        GameLoop.RunSeconds(30);
        Assert.Equal(30, Enemies.Count);
        Assert.Equal(3, Enemies.GroupBy(PathOf).Count(path => path.Count() > 7));
        for (var i = 0; i < 90; i++)
        {
            GameLoop.RunSeconds(1);
            Assert.All(Enemies, enemy => Assert.InRange(DistanceToLane(enemy), 0, 35));
            Assert.InRange(Enemies.Count(enemy => DistanceToLane(enemy) > 12), 0, 2); // packs spread out at corners
        }
        Assert.InRange(Enemies.Count, 28, 30);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Walkers_glide_evenly_and_look_where_they_go()
    {
        GameLoop.RunSeconds(20);
        Point(new Vector2(1300, 560));
        InputFeed.Click(Input.Pointer);
        var before = new Dictionary<TargetableBehaviour, Vector2>();
        var wrong = new Dictionary<TargetableBehaviour, int>(); // for how many frames it hasn't faced the way it moves
        for (var i = 0; i < 15 * 60; i++)
        {
            GameLoop.Run(1);
            var now = world.GetAllUnits().Where(unit => unit.NavMovementBehaviour!.IsMoving())
                .ToDictionary(unit => unit, unit => unit.Transform.Shown.ToVector2());
            foreach (var (unit, place) in now)
            {
                if (place.X > 1800 || !before.TryGetValue(unit, out var last)) continue; // they come in from outside the view
                var way = (place - last).UndoGamePerspective();
                Assert.Equal(0.5f, way.Length() / unit.Get<MovementBehaviour>()!.GetSpeed(), 0.05f); // two frames per step
                wrong[unit] = way.X < 0 == unit.GetInChildren<Sprite>()!.FlipX ? 0 : wrong.GetValueOrDefault(unit) + 1;
                Assert.InRange(wrong[unit], 0, 4);
            }
            before = now;
        }
        Assert.NotEmpty(before);
    }

    [Fact]
    public void Soldiers_walk_round_walls_to_where_one_clicks()
    {
        var place = new Vector2(1000, 560); // with two walls in between
        Point(place);
        InputFeed.Click(camera.WorldToScreen(place));
        GameLoop.RunSeconds(2);
        Assert.All(Soldiers, soldier => Assert.True(soldier.NavMovementBehaviour!.IsMoving()));
        for (var i = 0; i < 14; i++)
        {
            GameLoop.RunSeconds(1);
            Assert.All(Soldiers, soldier => Assert.True(world.IsValidPosition(soldier.GetPosition()), $"inside a wall at {soldier.GetPosition()}"));
        }
        Assert.Equal(8, Soldiers.Count);
        Assert.All(Soldiers, soldier => Assert.InRange(Vector2.Distance(soldier.GetPosition(), place), 0, 60));
        Assert.Empty(complaints);
    }

    [Fact]
    public void X_stuns_one_and_E_hurts_those_around()
    {
        GameLoop.RunSeconds(15);
        var victim = Enemies.Find(enemy => enemy.GetPosition().X is > 700 and < 1300)!;
        Point(victim.GetPosition());
        InputFeed.Tap(Key.X);
        GameLoop.Run(4);
        var held = victim.GetPosition();
        GameLoop.RunSeconds(2);
        Assert.Equal(held, victim.GetPosition());
        GameLoop.RunSeconds(3);
        Assert.NotEqual(held, victim.GetPosition());

        var (near, far) = (Soldiers[0], Enemies.MaxBy(enemy => enemy.GetPosition().X)!);
        Point(near.GetPosition());
        InputFeed.Tap(Key.E);
        GameLoop.Run(2);
        Assert.All(Soldiers, soldier => Assert.False(soldier.health!.IsFull()));
        Assert.True(near.health!.GetCurrentHealth() <= Soldiers.Min(soldier => soldier.health!.GetCurrentHealth()));
        Assert.True(far.health!.IsFull());
        for (var i = 0; i < 5; i++)
        {
            InputFeed.Tap(Key.E);
            GameLoop.Run(4);
        }
        GameLoop.RunSeconds(5); // they die and stay on the ground for a while
        Assert.False(near.IsActiveAndEnabled);
        Assert.True(Soldiers.Count < 8);
        Assert.Empty(complaints);
    }

    private static int PathOf(TargetableBehaviour enemy) => ((SubpathNavigator)enemy.Get<FollowPathBehaviour>()!.GetNavigator()).GetPathId();

    private static float DistanceToLane(TargetableBehaviour enemy) =>
        ((SubpathNavigator)enemy.Get<FollowPathBehaviour>()!.GetNavigator()).GetSubPath().Points.Min(node => Vector2.Distance(node, enemy.GetPosition()));

    private void Point(Vector2 place)
    {
        InputFeed.MovePointer(camera.WorldToScreen(place));
        GameLoop.Run(1);
    }
}
