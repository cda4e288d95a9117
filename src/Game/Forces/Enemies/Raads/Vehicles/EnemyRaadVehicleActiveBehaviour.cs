using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A vehicle with a driver. When it is destroyed, it throws him out, as wounded as he was when he got in.</summary>
public sealed class EnemyRaadVehicleActiveBehaviour : EnemyRaadVehicleBehaviour, Poolable
{
    /// <summary>Larger than any distance on the map.</summary>
    private const float AnyDistance = 10000;

    /// <summary>The driver to throw out if no one got in, for vehicles that were created with a driver.</summary>
    public Template? pilotTemplate;

    /// <summary>Contains everything visible.</summary>
    public SceneObject model = null!;

    /// <summary>Shows how the vehicle appears when someone has got in.</summary>
    public EnemyRaadVehicleSpawnAbility? spawnAbility;

    // The light around the driver, the light around the vehicle, and the beam between them, for getting in and out.
    public ParticleConfigurationAsset? pilotInEffect, pilotOutEffect;
    public Template? pilotRay;

    /// <summary>If it isn't set, the driver is there immediately.</summary>
    public Template? ejectEffectControllerTemplate;

    private PoolableStructReference<EnemyRaadVehiclePilotBehaviour> pilot;
    private float pilotHealthFactor = 1;

    public EnemyRaadVehiclePilotBehaviour? Pilot => pilot.Reference;

    /// <summary>Relative to the ground below the vehicle.</summary>
    public Vector3 GetVehiclePosition() => model.Transform.LocalPosition;

    /// <summary>Takes in a driver together with his orders.</summary>
    public void Drive(EnemyRaadVehiclePilotBehaviour driver)
    {
        pilot.Reference = driver;
        Utils.CopyBehaviour(driver.Object, Object);
        var health = driver.GetInChildren<HealthBehaviour>();
        pilotHealthFactor = health == null ? 1 : health.GetFactor();
        driver.StopRunning();
        driver.Get<SquadUnitScript>()?.LeaveSquad(); // the others continue without him
        driver.Object.SetActive(false);
        if (spawnAbility != null) spawnAbility.StartSpawn();
    }

    /// <summary>If the vehicle is removed while it is intact, its driver is removed too.</summary>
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
        if (Health != null && thrown.GetInChildren<HealthBehaviour>() is { } successor) Health.EventReplaced.Raise(Health, successor);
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

    /// <summary>The vehicle can fly over rocks and chasms, but the driver needs ground to land on.</summary>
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
