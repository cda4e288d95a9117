using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>
/// Throws shockers behind its enemies, a few with each burst. If there are no enemies, it throws them at wrecks, which they then charge.
/// The number of its living shockers is limited.
/// </summary>
[Setting("launchShocker.shockersPerAttack", Into = "shots")]
public sealed partial class PeripheralSpammerRangeAttackBehaviour : PeripheralLoopedAttackRangeAttackBehaviour
{
    private const int UsualMostShockers = 6;

    /// <summary>The units in each shot.</summary>
    public List<Template> unitsToSpawn = [];
    public ProjectileParticleConfiguration fireParticleConfiguration = new();

    /// <summary>How far behind the enemy it throws them.</summary>
    public float extraDistance = 50;

    /// <summary>Played for each shot. The usual sound is for the whole burst.</summary>
    [NameOf("sound")] public string shotSoundName = "";

    [Setting("range.reload")] private readonly Accumulator reloadCooldown = new() { total = 10, current = 10 };
    [Setting("launchShocker.maxShockersAlive", UsualMostShockers, Into = "Maximum")] private readonly LimitedPoolableReferencesList spawnedShockers = new();
    private readonly List<PeripheralDeadBodyScript> bodyTargets = [];

    private PeripheralsDeadBodiesManager? deadBodiesManager;
    private HealthBehaviour? health;
    private IAudiable? shotSound;
    [Setting("launchShocker.shockersTimeToLive")] private float shockersTimeToLive;
    private bool shootingBody, hasSpawnedAUnit;

    private bool MayOwnerHaveMore =>
        targetable == null || targetable.GetPlayerController() is var owner && (owner == null || owner.PlayerSpawnControl.CanSpawnUnit());

    public override bool HasTarget() => shootingBody || base.HasTarget();

    public override void RunPassive()
    {
        base.RunPassive();
        reloadCooldown.Increase(Time.Delta);
    }

    /// <summary>The next burst only comes after a full reload, which begins with the last shot.</summary>
    public override void Reload()
    {
        if (!reloadCooldown.IsFull()) return;
        base.Reload();
        reloadCooldown.Deplete();
    }

    public override void FindClosestTarget(Range range, Vector2 rangeCenter)
    {
        LoseTarget();
        shootingBody = false;
        if (spawnedShockers.IsAtMaximum() || !MayOwnerHaveMore) return;
        base.FindClosestTarget(range, rangeCenter);
        if (!base.HasTarget()) FindBodies();
        if (!IsBursting && !ShouldReload()) shotsToShoot = Math.Min(shots, spawnedShockers.GetAvailable());
    }

    public override bool Fire()
    {
        if (!shootingBody || AimAtNextBody()) return base.Fire();
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        shootingBody = false;
        LoseTarget();
        bodyTargets.Clear();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        ForgetShockers();
        shootingBody = hasSpawnedAUnit = false;
        bodyTargets.Clear();
        reloadCooldown.Fill();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        spawnedShockers.Maximum = 0; // if any of the numbers are missing, it throws nothing
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        var reload = ReloadAction;
        if (reload != null) reload.reloadTime.total = reload.RateOfFire = 0; // this class has its own reload timer
        UpdateDamageCooldown();
    }

    /// <summary>Called when a shocker that it threw has landed.</summary>
    internal void OnUnitSpawned(SceneObject unit)
    {
        spawnedShockers.Add(unit);
        var time = unit.Get<PeripheralSpammerTimeToLiveBehaviour>();
        if (time != null) time.Init(shockersTimeToLive);
        var spawned = unit.Get<TargetableBehaviour>();
        if (spawned != null && targetable != null && targetable.group != 0) spawned.group = targetable.group;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (world != null) deadBodiesManager = world.Get<PeripheralsDeadBodiesManager>();
        if (shotSoundName.Length > 0) shotSound = new AudioHandlerSoundGroup(shotSoundName);
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (health != null) health.EventDeath.Remove(OnDeath);
        ForgetShockers();
    }

    protected override Vector3 PreprocessDestination(Vector3 destination)
    {
        var way = attackTarget.GetTargetPosition().ToVector2() - GetPosition();
        if (way == Vector2.Zero) return destination;
        var beyond = destination + (Vector2.Normalize(way) * extraDistance).ToVector3();
        return world != null && world.IsValidPosition(beyond.ToVector2()) ? beyond : destination;
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        reloadCooldown.Deplete();
        var load = projectile.Get<PeripheralSpammerSpawnUnitsOnHitScript>();
        if (load != null) load.Load(unitsToSpawn, this);
        ParticleSystem.Instance.Spawn(Object, origin, Vector3.UnitY, fireParticleConfiguration, 1);
        if (shootingBody) AimAtNextBody();
        hasSpawnedAUnit = true;
        shotSound?.Play(Transform);
    }

    private void FindBodies()
    {
        bodyTargets.Clear();
        if (deadBodiesManager == null) return;
        deadBodiesManager.CollectDeadBodiesInRange(GetPosition(), range.maxRange, bodyTargets);
        bodyTargets.RemoveAll(static body => body.IsCharged);
        shootingBody = bodyTargets.Count > 0;
    }

    /// <summary>False if there are no wrecks left. It then keeps aiming at the last one.</summary>
    private bool AimAtNextBody()
    {
        LoseTarget();
        while (bodyTargets.Count > 0)
        {
            var next = Rng.Range(0, bodyTargets.Count);
            var body = bodyTargets[next];
            bodyTargets.RemoveAt(next);
            if (body == null || !body.IsActiveAndEnabled || body.IsCharged) continue;
            attackTarget.SetTargetPosition(body.Transform.Position with { Z = 0 });
            return true;
        }
        return false;
    }

    /// <summary>The remaining shockers no longer have a time limit.</summary>
    private void ForgetShockers()
    {
        for (var i = spawnedShockers.GetStored() - 1; i >= 0; i--)
        {
            var time = spawnedShockers.Get(i)!.Get<PeripheralSpammerTimeToLiveBehaviour>();
            if (time != null) time.Enabled = false;
        }
        spawnedShockers.Clear();
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (!hasSpawnedAUnit) GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_PWNED)?.CountDeath(dead);
    }
}
