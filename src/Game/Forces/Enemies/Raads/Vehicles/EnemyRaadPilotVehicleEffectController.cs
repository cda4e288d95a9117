using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>
/// Beams a driver into an empty vehicle, or out of a destroyed one. If either the driver or the vehicle is lost in the meantime, the other
/// one is free again.
/// </summary>
public sealed class EnemyRaadPilotVehicleEffectController : Component
{
    /// <summary>The number of pauses between the steps, both for getting in and for getting out.</summary>
    public const int StepCount = 4;

    /// <summary>Seconds.</summary>
    public float[] pilotDelays = [], ejectDelays = [];

    [NameOf("sound")] public string soundName = "RaadVehiclePilotOnSound";

    private readonly Action<HealthBehaviour> onLost;
    private readonly List<HealthBehaviour> watched = [];
    private readonly AttackTarget rayEnd = new();
    private IAudiable sound = null!;
    private EnemyRaadVehiclePilotBehaviour? pilot;
    private EnemyRaadVehicleInactiveBehaviour? vehicleInactive;
    private int currentSequence;

    public EnemyRaadPilotVehicleEffectController() => onLost = OnLost;

    public void StartPilotVehicle(EnemyRaadVehiclePilotBehaviour pilot, EnemyRaadVehicleInactiveBehaviour vehicle)
    {
        if (currentSequence != 0) return;
        (this.pilot, vehicleInactive) = (pilot, vehicle);
        Watch(pilot.health);
        Watch(vehicle.Health);
        currentSequence = Work.Start(this, Board(pilot, vehicle));
    }

    public void StartEjectVehicle(EnemyRaadVehiclePilotBehaviour pilot, EnemyRaadVehicleActiveBehaviour vehicle)
    {
        if (currentSequence != 0) return;
        this.pilot = pilot;
        Watch(pilot.health); // the vehicle isn't watched, because it is dead and may be reused before he is out
        currentSequence = Work.Start(this, Eject(pilot, vehicle));
    }

    protected override void OnCreate() => sound = new AudioHandlerSoundGroup(soundName);

    protected override void OnDisable() => Forget();

    private IEnumerator<Wait> Board(EnemyRaadVehiclePilotBehaviour driver, EnemyRaadVehicleInactiveBehaviour vehicle)
    {
        sound.Play(vehicle.Transform);
        vehicle.SetDisableState();
        driver.OnPilotingStart();
        var looks = driver.VehicleLooks;
        Vector3 from = driver.targetable!.GetTargetPoint3d(), to = vehicle.Targetable.GetTargetPoint3d();
        Show(looks.pilotInEffect, from);
        yield return Wait.Seconds(pilotDelays[0]);
        Fire(looks.pilotRay, from, to);
        yield return Wait.Seconds(pilotDelays[1]);
        Show(looks.pilotOutEffect, to);
        yield return Wait.Seconds(pilotDelays[2]);
        driver.OnPilotingEnd();
        driver.Object.SetActive(false);
        yield return Wait.Seconds(pilotDelays[3]);
        vehicle.OnPilotTeleport(driver);
        while (vehicle.IsFlying) yield return Wait.Frame;
        Forget(); // from here on, they are one unit
        vehicle.SetEnabledState();
        vehicle.OnPilotComplete(driver);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private IEnumerator<Wait> Eject(EnemyRaadVehiclePilotBehaviour driver, EnemyRaadVehicleActiveBehaviour vehicle)
    {
        driver.OnEjectStart();
        Vector3 from = vehicle.Targetable.GetTargetPoint3d(), to = driver.targetable!.GetTargetPoint3d();
        var (ray, arrival) = (vehicle.pilotRay, vehicle.pilotInEffect);
        Show(vehicle.pilotOutEffect, from);
        yield return Wait.Seconds(ejectDelays[0]);
        Fire(ray, from, to);
        yield return Wait.Seconds(ejectDelays[1]);
        Show(arrival, to);
        yield return Wait.Seconds(ejectDelays[2]);
        driver.OnEjectTeleportStart();
        yield return Wait.Seconds(ejectDelays[3]);
        Forget();
        driver.OnEjectCompleted();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Show(ParticleConfigurationAsset? light, Vector3 place)
    {
        if (light != null) ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, light);
    }

    private void Fire(Template? template, Vector3 from, Vector3 to)
    {
        var ray = template == null ? null : PoolManager.Spawn(template);
        if (ray == null) return;
        rayEnd.SetTargetPosition(to);
        ray.Get<BaseRayScript>()!.Fire(from, to, rayEnd);
    }

    private void Watch(HealthBehaviour? health)
    {
        if (health == null) return;
        watched.Add(health);
        health.EventDeath.Add(onLost);
        health.EventDestroyed.Add(onLost);
    }

    private void OnLost(HealthBehaviour lost)
    {
        if (Scenes.IsUnloading) return;
        var (driver, vehicle) = (pilot, vehicleInactive);
        Work.Cancel(currentSequence);
        Forget();
        if (vehicle != null) Part(driver, vehicle);
        else if (driver != null) driver.OnEjectCompleted();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private static void Part(EnemyRaadVehiclePilotBehaviour? driver, EnemyRaadVehicleInactiveBehaviour vehicle)
    {
        if (vehicle.Targetable.IsAlive()) vehicle.LieDown();
        vehicle.SetEnabledState();
        if (driver == null) return;
        if (driver.Object.ActiveSelf) driver.OnPilotingEnd();
        else PoolManager.ReturnToPoolOrDestroy(driver.Object); // he was already inside
    }

    private void Forget()
    {
        foreach (var health in watched)
        {
            health.EventDeath.Remove(onLost);
            health.EventDestroyed.Remove(onLost);
        }
        watched.Clear();
        (pilot, vehicleInactive, currentSequence) = (null, null, 0);
    }
}
