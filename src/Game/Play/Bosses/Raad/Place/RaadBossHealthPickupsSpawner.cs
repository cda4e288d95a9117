using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Now and then, something falls off the boss of the Raad that can repair the Rarozira.</summary>
public sealed partial class RaadBossHealthPickupsSpawner : Component, IConfigurationReceiver
{
    private const float FlightTime = 1.8f, Gravity = -600; // a high arc
    private const float AdjustDistance = 200;

    /// <summary>A projectile that flies in an arc and switches on its load when it lands.</summary>
    public Template projectileTemplate = null!;

    public Template pickupTemplate = null!;

    /// <summary>The centers of the areas where the pickups land, relative to this object.</summary>
    public Vector2[] positionOffsets = [];

    /// <summary>The width and height of each area.</summary>
    public Vector2[] positionSizes = [];

    /// <summary>Seconds from one pickup to the next.</summary>
    public Interval cooldownInterval = new(10, 20);

    [Setting("pickups.enabled?")] public bool spawnEnabled = true;

    /// <summary>The maximum number of pickups on the field; below 1 there is no limit.</summary>
    [Setting("pickups.maxCount?")] public int maxPickups = 1;

    /// <summary>How far to the side the pickups start, and at what height.</summary>
    public Interval spawnPositionOffsetX = new(300, 600);
    public float spawnPositionHeight = 200;

    private readonly Accumulator cooldown = new() { total = 10 };
    private readonly PoolableReferenceList<CapturableScript> currentPickups = new();
    private readonly AttackTarget nobody = new();
    private TargetableBehaviour? raroziraTarget;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var pickups = configuration.GetConfiguration("pickups");
        cooldownInterval = pickups.GetInterval("spawnCooldown", cooldownInterval)!;
        ResetCooldown();
    }

    protected override void OnPhysicsStep()
    {
        if (!spawnEnabled) return;
        currentPickups.RemoveUnreferenced();
        if (maxPickups >= 1 && currentPickups.Count >= maxPickups) return;
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        EjectPickup();
        ResetCooldown();
    }

    private void ResetCooldown()
    {
        cooldown.total = cooldownInterval.Random();
        cooldown.Deplete();
    }

    private void EjectPickup()
    {
        var pickup = CreatePickup();
        if (pickup == null) return;
        var here = Transform.Position.ToVector2();
        var area = Rng.Range(0, positionOffsets.Length);
        var size = positionSizes[area] / 2;
        var way = positionOffsets[area] + new Vector2(Rng.Range(-size.X, size.X), Rng.Range(-size.Y, size.Y));
        // The pickup crosses the field on its way.
        var aside = spawnPositionOffsetX.Random();
        var start = new Vector3(here.X + (way.X >= 0 ? -aside : aside), here.Y, spawnPositionHeight);
        var landing = NavMesh2dUtils.AdjustsPositionToWorld(here + way, AdjustDistance, NavMeshAreaMasks.Walkable).ToVector3();
        Throw(pickup, start, landing);
    }

    private void Throw(CapturableScript pickup, Vector3 start, Vector3 landing)
    {
        pickup.Transform.Place(landing);
        var projectile = PoolManager.Spawn(projectileTemplate);
        if (projectile == null) return; // the pickup is there immediately
        var passenger = projectile.Get<ProjectileActivateObjectOnHit>()!;
        passenger.UseProjectilePosition = false;
        passenger.AddObjectToActivate(pickup.Object);
        var flight = projectile.Get<ParabolaBehaviour>()!;
        (flight.t1, flight.g) = (FlightTime, Gravity);
        flight.Fire(start, landing, nobody);
    }

    private CapturableScript? CreatePickup()
    {
        if (raroziraTarget == null) raroziraTarget = RaadBossStage.FindRarozira();
        var spawned = raroziraTarget == null ? null : PoolManager.Spawn(pickupTemplate);
        if (spawned == null) return null;
        var pickup = spawned.Get<CapturableScript>()!;
        pickup.fixedTargets.Add(raroziraTarget!);
        pickup.EventOnCaptured.Remove(OnCaptured); // may still be there from its previous life
        pickup.EventOnCaptured.Add(OnCaptured);
        currentPickups.Add(pickup);
        return pickup;
    }

    private void OnCaptured(CapturableScript pickup)
    {
        pickup.EventOnCaptured.Remove(OnCaptured);
        currentPickups.Remove(pickup);
    }
}
