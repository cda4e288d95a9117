using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Structures;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Towers with their real weapons against somebody who doesn't fall so soon.</summary>
public sealed class TowerTests : SceneTest
{
    private static readonly Vector3 Place = new(1000, 700, 0);

    public TowerTests()
    {
        Play("yard");
        GameLoop.Run(2);
    }

    [Fact]
    public void A_laser_kills_one_then_burns_another_with_three_beams()
    {
        var tower = Build("laser_tower");
        var victim = Enemy(120, 0);
        GameLoop.RunSeconds(2.5);
        Assert.False(victim.IsAlive());
        Assert.Equal((false, true), (tower.IsSpecialReady(1), tower.IsSpecialReady(0)));

        var other = Enemy(-130, 40);
        var beams = 0;
        for (var i = 0; i < 60 * 4; i++)
        {
            GameLoop.Run(1);
            beams = Math.Max(beams, Beams());
        }
        Assert.Equal((3, false), (beams, tower.IsSpecialReady(0)));
        Assert.InRange(other.GetMissingHealth(), 1200, 4000);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_deadly_ray_waits_for_the_next_one_if_its_victim_is_gone()
    {
        var tower = Build("laser_tower");
        var victim = Enemy(120, 0);
        var attack = tower.Get<RangeAttackLaserGunBehaviour>()!;
        while (!attack.IsFiring()) GameLoop.Run(1);
        PoolManager.ReturnToPoolOrDestroy(victim.Object);
        GameLoop.RunSeconds(0.2);
        Assert.Equal((false, true), (attack.IsFiring(), tower.IsSpecialReady(1)));
        var next = Enemy(120, 30);
        GameLoop.RunSeconds(3.5);
        Assert.Equal((false, false), (next.IsAlive(), tower.IsSpecialReady(1)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Rockets_bring_napalm_then_a_cluster_and_come_in_pairs()
    {
        var tower = Build("rocket_tower");
        var enemy = Enemy(150, 30);
        var flyer = Enemy(-100, 30);
        (flyer.Targetable!.movementSpaceType, flyer.Targetable.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 60));
        var seen = new List<string>();
        for (var i = 0; i < 60 * 11; i++)
        {
            GameLoop.Run(1);
            foreach (var name in (string[])["Napalm bomb", "Napalm", "Cluster rocket", "Cluster bomb", "Rocket"])
                if (!seen.Contains(name) && SceneObject.Find(name) != null) seen.Add(name);
        }
        Assert.Equal(["Napalm bomb", "Napalm", "Cluster rocket", "Cluster bomb", "Rocket"], seen);
        Assert.InRange(enemy.GetMissingHealth(), 1500, 20000);
        Assert.InRange(flyer.GetMissingHealth(), 200, 5000);
        Assert.Empty(complaints);
    }

    private static int Beams()
    {
        var rays = new List<LaserTowerRayBehaviour>();
        SceneObject.FindAll(rays);
        return rays.Count(static ray => !ray.IsTurnedOff);
    }

    private static TowerSpecialsController Build(string template)
    {
        var tower = PoolManager.Spawn(Assets.LoadTemplate("structures/" + template)!)!;
        tower.Transform.Place(Place);
        GameLoop.Run(2);
        var specials = tower.Get<TowerSpecialsController>()!;
        specials.EquipAllSpecialsForFree();
        return specials;
    }

    /// <summary>He stands where he is.</summary>
    private static HealthBehaviour Enemy(float x, float y)
    {
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/fellplague")!)!;
        enemy.Transform.Place(Place + new Vector3(x, y, 0));
        var health = enemy.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 50000;
        if (enemy.Get<DisableActionScript>() is var disable && disable != null) disable.DisableObject();
        return health;
    }
}
