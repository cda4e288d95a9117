using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class MissileTests
{
    private readonly Template template = Shots.Of<MissileBehaviour>();

    public MissileTests() => _ = new Field();

    [Fact]
    public void Climbs_first_and_then_follows_a_target_that_walks()
    {
        var enemy = Field.AddWalker(300, 100, player: Players.PLAYER_1);
        enemy.SetDestination(new Vector2(300, -300));
        var missile = Shots.Take<MissileBehaviour>(template);
        missile.Fire(new Vector3(0, 0, 30), new Vector3(0, 0, 130), Shots.At(enemy.targetable!), default);
        GameLoop.Run(20);
        Assert.False(missile.IsChasing());
        Assert.InRange(missile.missileTransform.LocalPosition.Y, 60, 130);
        Assert.InRange(Shots.StepsToArrival(missile), 20, 150);
        Assert.Equal(90, enemy.targetable!.health!.currentHealth);
        Assert.False(missile.Object.ActiveSelf);
    }

    [Fact]
    public void Hits_flyers_in_the_air_and_forgets_that_for_its_next_flight()
    {
        var flyer = Field.AddUnit(Players.PLAYER_1, 200, 0, fill: t => (t.movementSpaceType, t.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 60)));
        var missile = Shots.Take<MissileBehaviour>(template);
        missile.Fire(new Vector3(0, 0, 60), new Vector3(10, 0, 60), Shots.At(flyer), new Vector3(5, 5, 0));
        Assert.Equal((false, true, Vector3.Zero), (missile.targetGround, missile.explodeOnTarget, missile.targetDestinationOffset));
        Shots.StepsToArrival(missile);
        Assert.InRange(missile.GetPosition().Z, 45, 75);
        GameLoop.Run(1);
        Assert.Same(missile, Shots.Take<MissileBehaviour>(template));
        Assert.Equal((true, false), (missile.targetGround, missile.explodeOnTarget));
    }

    [Fact]
    public void The_offset_of_a_flight_is_its_own()
    {
        var missile = Shots.Take<MissileBehaviour>(template);
        missile.Fire(default, new Vector3(0, 0, 50), Shots.At(100, 0), new Vector3(40, 0, 0));
        Shots.StepsToArrival(missile);
        Assert.InRange(missile.GetPosition().X, 125, 150);
        GameLoop.Run(1);
        Assert.Same(missile, Shots.Take<MissileBehaviour>(template));
        missile.Fire(new Vector3(0, 0, 10), Shots.At(100, 0));
        Shots.StepsToArrival(missile);
        Assert.InRange(missile.GetPosition().X, 85, 110);
    }

    [Fact]
    public void One_that_never_gets_there_explodes_without_a_victim()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 10, 0);
        var lame = Shots.Take<MissileBehaviour>(Shots.Of<MissileBehaviour>(m =>
        {
            (m.particle3D.maxSpeed, m.hackLoops, m.timeToLive.total, m.explodeOnGroundHit) = (1, false, 0.5f, false);
        }));
        lame.Fire(new Vector3(-500, 0, 0), Shots.At(enemy));
        Assert.Equal(15, Shots.StepsToArrival(lame), 1f);
        Assert.Equal(100, enemy.health!.currentHealth);
    }
}
