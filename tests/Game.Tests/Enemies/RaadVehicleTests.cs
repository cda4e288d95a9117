using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Raad who climb into vehicles and are thrown out of them, with their real templates.</summary>
public sealed class RaadVehicleTests : HeroTest
{
    private const float Boarding = 1.5f; // the driver is inside, and the vehicle rises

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
        WaitFor(() => Drivers().Count > 0, 15); // an elite may teleport elsewhere first
        var vehicle = Assert.Single(Drivers());
        Assert.Equal(expected, vehicle.Object.Name.Replace("(Clone)", "").Trim());
        Assert.Equal((false, false), (empty.ActiveInScene, driver.ActiveInScene));
        Assert.Equal(0.4f, vehicle.Health!.GetFactor(), 0.02f);
        Assert.False(vehicle.Targetable.IsTargetable()); // it is still taking shape
        GameLoop.RunSeconds(1.2);
        AssertFree(vehicle.Object);

        vehicle.Health.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.Equal((true, false), (driver.ActiveInScene, driver.Get<TargetableBehaviour>()!.IsTargetable()));
        WaitFor(() => IsFree(driver), 3); // an elite teleports away immediately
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

        // Their next lives aren't affected.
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
    public void Only_the_first_of_two_gets_it_and_leaves_their_squad_to_the_other()
    {
        Raad("vehicle_inactive", 0);
        var (late, early) = (Raad("ion_trooper", 130), Raad("ion_trooper", -100));
        var squad = new SquadImpl(new SquadFormationFixedProvider());
        early.Get<SquadUnitScript>()!.Join(squad);
        late.Get<SquadUnitScript>()!.Join(squad);
        WaitFor(() => Drivers().Count > 0, 9);
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (late.ActiveInScene, early.ActiveInScene));
        Assert.Equal(late.Get<SquadUnitScript>(), Assert.Single(squad.GetMembers()));
        AssertFree(late);
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_a_minute_of_stuns_deaths_and_recalls_in_the_middle_of_everything_all_are_free_and_nobody_is_lost()
    {
        string[] kinds = ["ion_trooper", "pyron_guard", "geon_enforcer", "tachyon_elite", "vehicle_inactive", "vehicle_inactive", "vehicle_ion"];
        var chance = new Random(5);
        for (var i = 0; i < 600; i++)
        {
            var all = Living();
            if (all.Count < 24) Raad(kinds[chance.Next(kinds.Length)], chance.Next(-200, 200));
            if (i % 3 == 0 && all.Count > 0) Disturb(all[chance.Next(all.Count)], chance.Next(4));
            GameLoop.RunSeconds(0.1);
        }
        foreach (var empty in All<EnemyRaadVehicleInactiveBehaviour>()) Health(empty.Object).ForceKill(); // nobody climbs in anymore
        var bound = Living(); // some are just teleporting, changing their form or raising a shield
        for (var i = 0; i < 100; i++)
        {
            GameLoop.RunSeconds(0.1);
            bound.RemoveAll(static unit => !unit.ActiveInScene || IsFree(unit));
        }
        Assert.Empty(bound);
        Assert.NotEmpty(Drivers());
        Assert.Equal(0, ((GameObjectPool)PoolManager.GetPool(Assets.LoadTemplate("raad/boarding")!)).ObjectsInUse);
        var drivers = Drivers().Select(static vehicle => vehicle.Pilot).OfType<EnemyRaadVehiclePilotBehaviour>().Select(static driver => driver.Object);
        var accounted = Living().Concat(drivers).ToList();
        foreach (var template in kinds.Distinct().Select(static kind => Assets.LoadTemplate("raad/" + kind)!))
        {
            var inUse = ((GameObjectPool)PoolManager.GetPool(template)).ObjectsInUse;
            Assert.Equal((template.Name, accounted.Count(unit => unit.Name.StartsWith(template.Name, StringComparison.Ordinal))), (template.Name, inUse));
        }
    }

    private static void Disturb(SceneObject unit, int how)
    {
        if (how == 0) Health(unit).Kill();
        else if (how == 1) Health(unit).ForceKill();
        else if (how == 2) PoolManager.ReturnToPoolOrDestroy(unit);
        else
        {
            var stun = unit.Get<StunActionScript>()!;
            stun.Stun();
            Work.Call(stun, 0.8f, stun.RemoveStun);
        }
    }

    private static List<SceneObject> Living() =>
    [
        .. All<TargetableBehaviour>().Where(static body => body.Object.ActiveInScene && body.IsAlive() && body.Get<StunActionScript>() != null)
            .Select(static body => body.Object)
    ];

    private static void End(SceneObject unit, string how)
    {
        if (how.EndsWith("dies", StringComparison.Ordinal)) Health(unit).ForceKill();
        else PoolManager.ReturnToPoolOrDestroy(unit);
    }

    private static void AssertFree(SceneObject unit)
    {
        Assert.True(IsFree(unit), unit.Path);
        var body = unit.Get<TargetableBehaviour>()!;
        body.CanReceiveModifier = false; // if this had been allowed twice by mistake, it wouldn't forbid it
        Assert.False(body.CanReceiveModifier);
        body.CanReceiveModifier = true;
    }

    /// <summary>Whether it can be seen, hit and modified, and may walk and decide.</summary>
    private static bool IsFree(SceneObject unit)
    {
        var body = unit.Get<TargetableBehaviour>()!;
        return body.IsTargetable() && body.CanReceiveModifier && !body.health!.Invulnerable && body.health.LifebarVisible
            && unit.Get<ActionsBehaviour>()!.Enabled && (body.NavMovementBehaviour == null || body.NavMovementBehaviour.CanMove)
            && unit.Child("Model")!.Get<Engine.Sprites.Sprite>()!.Color == Color.White;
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
