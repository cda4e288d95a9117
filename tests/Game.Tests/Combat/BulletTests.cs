using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class BulletTests
{
    private static readonly Vector3 muzzle = new(0, 0, 10), aim = new(300, 0, 10);

    public BulletTests() => _ = new Field();

    private static BulletProjectileScript Take(Action<BulletProjectileScript>? fill = null) =>
        Shots.Take<BulletProjectileScript>(Shots.Of<BulletProjectileScript>(b =>
    {
        b.bulletSpeed = 300;
        b.projectile = new SceneObject("Picture", b.Object).Transform;
        fill?.Invoke(b);
    }));

    [Fact]
    public void Flies_ten_units_a_step_and_hits_one_step_after_it_is_there()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 300, 0);
        var bullet = Take();
        bullet.Fire(muzzle, aim, Shots.At(enemy), 0, 0);
        GameLoop.Run(2);
        Assert.Equal((10 * Time.Step, 10f), (MathF.Round(bullet.Transform.Position.X), bullet.GetPosition().Z));
        Assert.Equal(100, enemy.health!.currentHealth);
        Assert.Equal(30, Shots.StepsToArrival(bullet) + 1);
        Assert.Equal((90, false), (enemy.health.currentHealth, bullet.Object.ActiveSelf));
    }

    [Fact]
    public void Starts_ahead_of_its_muzzle_and_waits_there()
    {
        var bullet = Take(b => b.startOffset = 20);
        bullet.Fire(muzzle, aim, Shots.At(300, 0), 0.5f, 0);
        GameLoop.Run(20);
        Assert.Equal(20, bullet.Transform.Position.X, 1e-3f);
        GameLoop.Run(20);
        Assert.InRange(bullet.Transform.Position.X, 21, 120);
    }

    [Fact]
    public void Hits_at_once_what_stands_at_the_muzzle()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 15, 0);
        Take().Fire(muzzle, muzzle with { X = 15 }, Shots.At(enemy), 0, 20);
        Assert.Equal(90, enemy.health!.currentHealth);
        GameLoop.Run(10);
        Assert.Equal(90, enemy.health.currentHealth);
    }

    [Fact]
    public void Sinks_evenly_and_lands_where_the_target_was()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 300, 0);
        var bullet = Take();
        bullet.Fire(new Vector3(0, 0, 30), new Vector3(300, 0, 0), Shots.At(enemy), 0, 0);
        enemy.Transform.Place(new Vector3(300, 200, 0));
        GameLoop.Run(30);
        Assert.Equal(30 - bullet.Transform.Position.X / 10, bullet.projectile!.LocalPosition.Y, 1e-2f);
        TargetableBehaviour? hit = null;
        bullet.EventDestinationReached.Add((_, target) => hit = target);
        GameLoop.Run(60);
        Assert.Equal((new Vector3(300, 0, 0), enemy), (bullet.GetPosition(), hit));
    }
}
