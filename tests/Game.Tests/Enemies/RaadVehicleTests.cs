using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Raad who climb into vehicles and are thrown out of them, with their real templates.</summary>
public sealed class RaadVehicleTests : HeroTest
{
    private const float Boarding = 1.5f; // the driver is in; the vehicle rises

    public RaadVehicleTests() : base("raad")
    {
        foreach (var structure in All<TargetableBehaviour>()) structure.Object.Destroy();
        GameLoop.Run(2);
        place = new Vector2(1300, 560);
    }

    [Theory]
    [InlineData("ion_trooper", "Ion vehicle")]
    [InlineData("pyron_guard", "Pyron vehicle")]
    [InlineData("geon_enforcer", "Gravity vehicle")]
    [InlineData("tachyon_elite", "Quantum vehicle")]
    public void Each_gets_a_vehicle_of_his_kind_and_comes_out_as_he_went_in(string kind, string expected)
    {
        var (driver, empty) = (Raad(kind, 100), Raad("vehicle_inactive", 0));
        Health(driver).SetFactor(0.7f);
        Health(empty).SetFactor(0.4f);
        StopHealing(driver, empty);
        WaitFor(() => Drivers().Count > 0, 9);
        var vehicle = Assert.Single(Drivers());
        Assert.Equal(expected, vehicle.Object.Name.Replace("(Clone)", "").Trim());
        Assert.Equal((false, false), (empty.ActiveInScene, driver.ActiveInScene));
        Assert.Equal(0.4f, vehicle.Health!.GetFactor(), 0.02f);
        Assert.False(vehicle.Targetable.IsTargetable()); // it still takes shape
        GameLoop.RunSeconds(1.2);
        AssertFree(vehicle.Object);

        vehicle.Health.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.Equal((true, false), (driver.ActiveInScene, driver.Get<TargetableBehaviour>()!.IsTargetable()));
        GameLoop.RunSeconds(1.5);
        AssertFree(driver);
        Assert.Equal(0.7f, Health(driver).GetFactor(), 0.02f);
    }

    [Theory]
    [InlineData("driver dies", 0.5f)]
    [InlineData("driver is recalled", 0.5f)]
    [InlineData("vehicle dies", 0.5f)]
    [InlineData("vehicle is recalled", 0.5f)]
    [InlineData("vehicle dies", Boarding)]
    [InlineData("vehicle is recalled", Boarding)]
    [InlineData("driver is recalled", Boarding)]
    public void Whoever_is_left_when_boarding_fails_is_free(string what, float seconds)
    {
        var (driver, empty) = (Raad("ion_trooper", 45), Raad("vehicle_inactive", 0));
        WaitFor(() => !empty.Get<EnemyRaadVehicleInactiveBehaviour>()!.CanBePilot, 6);
        GameLoop.RunSeconds(seconds);
        Assert.Equal(seconds < Boarding, driver.ActiveInScene);
        End(what.StartsWith("driver", StringComparison.Ordinal) ? driver : empty, what);
        GameLoop.RunSeconds(0.2);
        if (what.StartsWith("driver", StringComparison.Ordinal))
        {
            AssertFree(empty);
            Assert.Equal((true, 0f), (empty.Get<EnemyRaadVehicleInactiveBehaviour>()!.CanBePilot, empty.Child("Model")!.Transform.LocalPosition.Y));
        }
        else if (seconds < Boarding) AssertFree(driver);
        else Assert.True(driver.Get<PoolableBehaviour>()!.isPooled);
        GameLoop.RunSeconds(3);
        Assert.Empty(Drivers());

        // Their next lives know nothing of it.
        AssertFree(Raad("ion_trooper", 300));
        AssertFree(Raad("vehicle_inactive", 500));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("is recalled")]
    public void A_vehicle_that_is_taken_away_takes_its_driver_along(string what)
    {
        var driver = Raad("ion_trooper", 45);
        Raad("vehicle_inactive", 0);
        WaitFor(() => Drivers().Count > 0, 9);
        var vehicle = Drivers()[0].Object;
        if (what == "dies") Health(vehicle).ForceKill();
        else PoolManager.ReturnToPoolOrDestroy(vehicle);
        GameLoop.RunSeconds(0.2);
        Assert.Equal((true, false), (driver.Get<PoolableBehaviour>()!.isPooled, driver.ActiveInScene));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Shot_down_beside_the_ground_its_driver_lands_on_it_and_is_free_whatever_becomes_of_the_wreck()
    {
        var vehicle = Raad("vehicle_gravity", 0);
        vehicle.Transform.Place(new Vector3(1300, 20, 0));
        Health(vehicle).Kill();
        GameLoop.RunSeconds(0.1);
        var driver = Assert.Single(All<EnemyRaadVehiclePilotBehaviour>(), static pilot => pilot.Object.ActiveInScene).Object;
        Assert.InRange(driver.Transform.Position.Y, 60, 130);
        Assert.True(NavMesh2dUtils.TryAdjustPositionToWorld(driver.Transform.Position.ToVector2(), 1, out _, NavMeshAreaMasks.Walkable));

        PoolManager.ReturnToPoolOrDestroy(vehicle);
        GameLoop.RunSeconds(0.1);
        var next = Raad("vehicle_gravity", 0);
        Assert.Equal(vehicle, next);
        Health(next).ForceKill();
        GameLoop.RunSeconds(2);
        AssertFree(driver);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_the_first_of_two_gets_it()
    {
        Raad("vehicle_inactive", 0);
        var (late, early) = (Raad("ion_trooper", 130), Raad("ion_trooper", -100));
        WaitFor(() => Drivers().Count > 0, 9);
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (late.ActiveInScene, early.ActiveInScene));
        AssertFree(late);
        Assert.Empty(complaints);
    }

    private static void End(SceneObject unit, string how)
    {
        if (how.EndsWith("dies", StringComparison.Ordinal)) Health(unit).ForceKill();
        else PoolManager.ReturnToPoolOrDestroy(unit);
    }

    private static void AssertFree(SceneObject unit)
    {
        var body = unit.Get<TargetableBehaviour>()!;
        Assert.Equal((true, true, false, true, true),
            (body.IsTargetable(), body.CanReceiveModifier, body.health!.Invulnerable, body.health.LifebarVisible, unit.Get<ActionsBehaviour>()!.Enabled));
        Assert.True(body.NavMovementBehaviour == null || body.NavMovementBehaviour.CanMove);
        Assert.Equal(Color.White, unit.Child("Model")!.Get<Engine.Sprites.Sprite>()!.Color);
        body.CanReceiveModifier = false; // had somebody allowed it twice, this wouldn't forbid it
        Assert.False(body.CanReceiveModifier);
        body.CanReceiveModifier = true;
    }

    private static List<EnemyRaadVehicleActiveBehaviour> Drivers() =>
        [.. All<EnemyRaadVehicleActiveBehaviour>().Where(static vehicle => vehicle.Object.ActiveInScene && vehicle.Targetable.IsAlive())];

    private static void StopHealing(params SceneObject[] units)
    {
        foreach (var unit in units) unit.Get<UnitPassiveRegenerationBehaviour>()!.Enabled = false;
    }

    private static void WaitFor(Func<bool> condition, float seconds)
    {
        for (var waited = 0f; waited < seconds && !condition(); waited += 0.05f) GameLoop.RunSeconds(0.05);
        Assert.True(condition());
    }

    private static HealthBehaviour Health(SceneObject unit) => unit.Get<HealthBehaviour>()!;

    private SceneObject Raad(string kind, float east)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate("raad/" + kind)!)!;
        unit.Transform.Place(new Vector3(place.X + east, place.Y, 0));
        GameLoop.Run(1);
        return unit;
    }
}
