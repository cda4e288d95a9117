using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A vehicle with somebody in it. Shot down, it throws him out, as wounded as he climbed in.</summary>
public sealed class EnemyRaadVehicleActiveBehaviour : EnemyRaadVehicleBehaviour, Poolable
{
    /// <summary>Farther away than any place on the map.</summary>
    private const float AnyDistance = 10000;

    /// <summary>Who is thrown out if nobody climbed in: for vehicles that came as they are.</summary>
    public Template? pilotTemplate;

    /// <summary>All that is seen of it.</summary>
    public SceneObject model = null!;

    /// <summary>How it appears when somebody has climbed in.</summary>
    public EnemyRaadVehicleSpawnAbility? spawnAbility;

    // Light around the driver, light around the vehicle, and the ray between them: for both ways.
    public ParticleConfigurationAsset? pilotInEffect, pilotOutEffect;
    public Template? pilotRay;

    /// <summary>Without it, the driver stands there at once.</summary>
    public Template? ejectEffectControllerTemplate;

    private PoolableStructReference<EnemyRaadVehiclePilotBehaviour> pilot;
    private float pilotHealthFactor = 1;

    public EnemyRaadVehiclePilotBehaviour? Pilot => pilot.Reference;

    /// <summary>From the ground below it.</summary>
    public Vector3 GetVehiclePosition() => model.Transform.LocalPosition;

    /// <summary>Takes somebody in, and his orders with him.</summary>
    public void Drive(EnemyRaadVehiclePilotBehaviour driver)
    {
        pilot.Reference = driver;
        Utils.CopyBehaviour(driver.Object, Object);
        var health = driver.GetInChildren<HealthBehaviour>();
        pilotHealthFactor = health == null ? 1 : health.GetFactor();
        driver.StopRunning();
        driver.Get<SquadUnitScript>()?.LeaveSquad(); // the others go on without him
        driver.Object.SetActive(false);
        if (spawnAbility != null) spawnAbility.StartSpawn();
    }

    public void OnSpawned() { }

    /// <summary>Taken away alive, it takes its driver with it.</summary>
    public void OnPooled() => TakePilotAway();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Health != null) Health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (Health != null) Health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (dead.IsForcedKill || dead.IsDeathAnimationDisabled) TakePilotAway();
        else ThrowPilotOut();
    }

    private void TakePilotAway()
    {
        if (Pilot is { Exists: true } aboard) PoolManager.ReturnToPoolOrDestroy(aboard.Object);
        Forget();
    }

    private void ThrowPilotOut()
    {
        var thrown = Pilot is { Exists: true } aboard ? Wake(aboard) : pilotTemplate == null ? null : PoolManager.Spawn(pilotTemplate);
        Forget();
        if (thrown == null) return;
        thrown.Transform.Place(FindGround(thrown));
        Utils.CopyBehaviour(Object, thrown);
        var ejected = thrown.Get<EnemyRaadVehiclePilotBehaviour>();
        var effect = ejected == null || ejectEffectControllerTemplate == null ? null : PoolManager.Spawn(ejectEffectControllerTemplate);
        if (effect != null) effect.Get<EnemyRaadPilotVehicleEffectController>()!.StartEjectVehicle(ejected!, this);
    }

    private SceneObject Wake(EnemyRaadVehiclePilotBehaviour aboard)
    {
        aboard.Object.SetActive(true);
        var health = aboard.GetInChildren<HealthBehaviour>();
        if (health != null) health.SetFactor(pilotHealthFactor);
        return aboard.Object;
    }

    /// <summary>It flies over rock and abysses. He can't.</summary>
    private Vector3 FindGround(SceneObject thrown)
    {
        var body = thrown.Get<TargetableBehaviour>();
        var mask = body == null ? NavMeshAreaMasks.Walkable : body.GetNavMovementMask();
        return new Vector3(NavMesh2dUtils.AdjustsPositionToWorld(Transform.Position.ToVector2(), AnyDistance, mask), 0);
    }

    private void Forget()
    {
        pilot.Reference = null;
        pilotHealthFactor = 1;
    }
}
