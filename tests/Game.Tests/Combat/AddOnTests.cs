using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class AddOnTests
{
    public AddOnTests() => _ = new Field();

    private static T Take<T>() where T : Component, new() => Shots.Take<BulletProjectileScript>(Shots.Of<BulletProjectileScript>(b =>
    {
        b.bulletSpeed = 300;
        b.Object.Add<T>();
    })).Get<T>()!;

    private static void Land(Component addOn, float x, float y) =>
        addOn.Get<BulletProjectileScript>()!.Fire(new Vector3(x - 50, y, 0), new Vector3(x, y, 0), Shots.At(x, y), 0, 60);

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(5000, 0, 1)] // nobody can walk there
    public void Units_come_down_around_the_hit(float x, float y, int count)
    {
        var spawner = Take<ProjectileSpawnUnitsOnHitScript>();
        var unit = Field.UnitTemplate(Players.PLAYER_1);
        var places = new List<Vector2>();
        spawner.EventUnitSpawned.Add((_, spawned) => places.Add(spawned.Transform.Position.ToVector2()));
        spawner.SetUnitsToSpawn([unit, unit, unit]);
        Land(spawner, x, y);
        Assert.Equal(count, places.Count);
        Assert.All(places, place => Assert.InRange(Vector2.Distance(place, new Vector2(x, y)), count == 1 ? 0 : 9.9f, count == 1 ? 0 : 20.1f));
        GameLoop.Run(1);
        Assert.Empty(spawner.UnitsToSpawn);
    }

    [Theory]
    [InlineData(true, 70)]
    [InlineData(false, 5)]
    public void What_rides_along_wakes_up_at_the_hit(bool atHit, float x)
    {
        var rider = Take<ProjectileActivateObjectOnHit>();
        var cloud = new SceneObject("cloud");
        cloud.Transform.Position = new Vector3(5, 0, 0);
        rider.UseProjectilePosition = atHit;
        rider.AddObjectToActivate(cloud);
        Assert.False(cloud.ActiveSelf);
        Land(rider, 70, 0);
        Assert.Equal((true, x), (cloud.ActiveSelf, cloud.Transform.Position.X));
    }

    [Theory]
    [InlineData(80, 90)]
    [InlineData(0, 100)]
    public void A_missile_finds_another_target_when_its_own_is_gone(float range, float health)
    {
        var first = Field.AddUnit(Players.PLAYER_1, 600, 0);
        var other = Field.AddUnit(Players.PLAYER_1, 600, 45);
        var missile = Shots.Take<MissileBehaviour>(Shots.Of<MissileBehaviour>(m => m.Object.Add<ProjectileRetargetScript>()));
        missile.Get<ProjectileRetargetScript>()!.Configure(new TargetSearcherParams { _targetPlayersFlags = PlayerFlags.Player1,
            checkInsideVision = false }, range);
        missile.Fire(new Vector3(0, 0, 20), Shots.At(first));
        GameLoop.Run(20);
        first.Object.Destroy();
        Shots.StepsToArrival(missile);
        Assert.Equal(health, other.health!.currentHealth);
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(50, true, true)]
    public void A_stun_reaches_the_target_or_all_around(float range, bool first, bool second)
    {
        var stuns = new[] { 100, 130 }.Select(x => Field.AddUnit(Players.PLAYER_1, x, 0, fill: t =>
        {
            t.Object.Add<ModifiersBehaviour>();
            t.Object.Add<StunActionScript>();
            t.Object.Add<ActionsBehaviour>();
        }).Get<StunActionScript>()!).ToArray();
        var stun = Take<ProjectileStunModifierScript>();
        stun.modifierIdentifier = "flash";
        stun.Configure(1, new TargetsFilter { range = range, targetType = TargetType.All, movementSpaceType = MovementSpaceType.All });
        stun.Get<BulletProjectileScript>()!.Fire(new Vector3(50, 0, 0), new Vector3(100, 0, 0), Shots.At(stuns[0].Get<TargetableBehaviour>()!), 0, 60);
        GameLoop.Run(3);
        Assert.Equal([first, second], stuns.Select(s => s.isActive));
        GameLoop.RunSeconds(1.2f);
        Assert.DoesNotContain(stuns, s => s.isActive);
    }
}
