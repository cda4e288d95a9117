using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The structure that builds vehicles, with its real template and settings.</summary>
public sealed class GyrodromeTests : HeroTest
{
    private readonly SceneObject gyrodrome;

    public GyrodromeTests() : base("raad")
    {
        foreach (var other in All<TargetableBehaviour>()) other.Object.Destroy();
        GameLoop.Run(2);
        gyrodrome = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_gyrodrome")!)!;
        gyrodrome.Transform.Place(new Vector3(1300, 600, 0));
    }

    [Fact]
    public void It_keeps_two_vehicles_of_its_owner_and_replaces_one_that_is_gone()
    {
        gyrodrome.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_2);
        GameLoop.RunSeconds(19);
        Assert.Empty(Vehicles());
        GameLoop.RunSeconds(2.3);
        var first = Assert.Single(Vehicles());
        Assert.Equal((Players.PLAYER_2, false), (first.Targetable.playerName, first.Targetable.IsTargetable()));
        GameLoop.RunSeconds(25);
        Assert.Equal(2, Vehicles().Count);
        Assert.All(Vehicles(), static vehicle => Assert.True(vehicle.CanBePilot && vehicle.Targetable.IsTargetable()));
        GameLoop.RunSeconds(40);
        Assert.Equal(2, Vehicles().Count);

        first.Health!.ForceKill();
        GameLoop.RunSeconds(7.5);
        Assert.Single(Vehicles());
        GameLoop.RunSeconds(5);
        Assert.Equal(2, Vehicles().Count);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_one_on_a_tower_site_recovers_by_itself()
    {
        var tower = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_gyrodrome_tower")!)!;
        tower.Transform.Place(new Vector3(900, 600, 0));
        GameLoop.Run(2);
        var (plain, built) = (gyrodrome.Get<HealthBehaviour>()!, tower.Get<HealthBehaviour>()!);
        plain.currentHealth = built.currentHealth = 1000;
        GameLoop.RunSeconds(5);
        Assert.Equal(1000, plain.currentHealth);
        Assert.InRange(built.currentHealth, 1200, 1800);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Falling_it_loses_no_vehicle_that_waits_behind_its_door()
    {
        var pool = PoolManager.GetPool(Assets.LoadTemplate("raad/vehicle_inactive")!);
        var isWaiting = false;
        for (var i = 0; i < 220 && !isWaiting; i++)
        {
            GameLoop.RunSeconds(0.1);
            isWaiting = pool is GameObjectPool { ObjectsInUse: > 0 } && Vehicles().Count == 0;
        }
        Assert.True(isWaiting);
        gyrodrome.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(5);
        Assert.Equal(0, ((GameObjectPool)pool).ObjectsInUse);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nothing_comes_out_of_its_rubble()
    {
        var model = gyrodrome.GetInChildren<SpriteAnimator>()!;
        gyrodrome.Get<StructureAnimationDeathHandlerBehaviour>()!.IgnoreInsideCamera = true;
        GameLoop.RunSeconds(1);
        gyrodrome.Get<HealthBehaviour>()!.Kill();
        gyrodrome.Get<EnemyRaadGyrodromeStructure>()!.BuildAtOnce();
        GameLoop.RunSeconds(2);
        Assert.Equal("raad_structure_gyrodrome_death", model.CurrentClip!.Name);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_vehicle_that_goes_home_while_it_waits_does_not_come_out()
    {
        var (door, vehicle) = (gyrodrome.Get<SpawnUnitsActionScript>()!, PoolManager.Spawn(Assets.LoadTemplate("raad/vehicle_inactive")!)!);
        door.SpawnUnit(vehicle);
        Assert.True(door.HasPendingUnit);
        PoolManager.ReturnToPoolOrDestroy(vehicle);
        GameLoop.RunSeconds(6);
        Assert.False(vehicle.ActiveSelf);
    }

    [Fact]
    public void It_heals_vehicles_and_nobody_else_and_a_stun_stops_its_clock()
    {
        var (vehicle, trooper) = (Hurt("raad/vehicle_ion"), Hurt("raad/geon_enforcer_rockmode"));
        var stun = gyrodrome.Get<StunActionScript>()!;
        GameLoop.RunSeconds(12);
        Assert.Equal((true, 0.3f), (vehicle.GetFactor() > 0.5f, MathF.Round(trooper.GetFactor(), 2)));

        stun.Stun();
        GameLoop.RunSeconds(20);
        Assert.Empty(Vehicles());
        stun.RemoveStun();
        GameLoop.RunSeconds(10);
        Assert.Single(Vehicles());
        Assert.Empty(complaints);
    }

    private static List<EnemyRaadVehicleInactiveBehaviour> Vehicles() =>
        [.. All<EnemyRaadVehicleInactiveBehaviour>().Where(static vehicle => vehicle.Object.ActiveInScene && vehicle.Targetable.IsAlive())];

    private HealthBehaviour Hurt(string template)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(gyrodrome.Transform.Position + new Vector3(0, 60, 0));
        unit.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
        GameLoop.Run(1);
        var health = unit.Get<HealthBehaviour>()!;
        health.SetFactor(0.3f);
        return health;
    }
}
