/*
 * Queues units hidden, opens the hatch once for the whole queue, and then fires one projectile per
 * unit at the spot where that unit stood. SpawnMinion and SpawnCrawler both end in Queue, which
 * starts the boss and hatch animations unless the hatch is already at work. The hatch model calls
 * back OnSpawn, which launches the queue and empties it. CanSpawn is only kept for callers to ask;
 * Queue doesn't consult it.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>Shoots the staff of the Peripherals' boss onto the battlefield. Units wait, hidden, until the hatch is open.</summary>
public sealed class EnemyPeripheralBossSpawnerController : Component
{
    private const float FlightTime = 1.1f, Gravity = -700;

    public EnemyPeripheralBossModel bossModel = null!;
    public Template projectileTemplate = null!;
    [NameOf("sound")] public string crawlerSpawnSoundName = "";
    [NameOf("sound")] public string minionSpawnSoundName = "";

    private readonly BoolCounter canSpawn = new(true);
    private readonly List<SceneObject> unitsToSpawn = [];
    private readonly PoolableReferenceList<EnemyPeripheralBossSpawnerProjectile> projectilesList = new();
    private readonly AttackTarget nobody = new();

    /// <summary>If content doesn't set it, one of the children is used.</summary>
    [Authored] private EnemyPeripheralBossSpawnerModel? model;

    private bool spawning;

    public EnemyPeripheralBossSpawnerModel Model { get => model!; set => model = value; }

    /// <summary>True while someone is waiting for the hatch to open.</summary>
    public bool IsSpawning => spawning;

    /// <summary>Requests to forbid spawning are counted.</summary>
    public bool CanSpawn { get => canSpawn.Value; set => canSpawn.Value = value; }

    /// <summary>The unit's current position is where it will land. Until then, it is hidden.</summary>
    public void SpawnMinion(SceneObject unit) => Queue(unit);

    /// <inheritdoc cref="SpawnMinion"/>
    public void SpawnCrawler(SceneObject unit) => Queue(unit);

    /// <summary>Units that haven't landed yet never will.</summary>
    public void StopSpawning()
    {
        // Units in flight have already left the queue, so they are reached through their
        // projectiles. With two in the air and three waiting, two projectiles explode and three
        // units are returned directly.
        for (var i = 0; i < projectilesList.Count; i++)
            if (projectilesList.Get(i) is { Exists: true } projectile) projectile.Explode();
        foreach (var unit in unitsToSpawn) PoolManager.ReturnToPoolOrDestroy(unit);
        unitsToSpawn.Clear();
        spawning = false;
    }

    protected override void OnCreate()
    {
        if (model == null) model = GetInChildren<EnemyPeripheralBossSpawnerModel>(includeInactive: true);
    }

    protected override void OnPhysicsStep() => projectilesList.RemoveUnreferenced();

    private void Queue(SceneObject unit)
    {
        spawning = true;
        unit.SetActive(false);
        unitsToSpawn.Add(unit);
        // Units queued while the hatch is at work share its callback: three calls in a row give
        // one opening and three projectiles.
        if (Model.IsSpawning()) return;
        bossModel.Spawn();
        Model.Spawn(OnSpawn);
    }

    private void OnSpawn()
    {
        foreach (var unit in unitsToSpawn) SpawnUnit(unit);
        unitsToSpawn.Clear();
        spawning = false;
    }

    private void SpawnUnit(SceneObject unit)
    {
        var minion = unit.Get<EnemyPeripheralBossMinionController>();
        // A unit that isn't a minion must have a crawler controller. A minion's destination
        // includes its height, a crawler's is on the ground.
        var destination = minion != null ? minion.GetPosition3d() : unit.Get<EnemyPeripheralBossCrawlerController>()!.GetPosition3d();
        var projectile = PoolManager.Spawn(projectileTemplate);
        // Without a projectile nothing would ever activate the hidden unit, so it is given back.
        if (projectile == null)
        {
            PoolManager.ReturnToPoolOrDestroy(unit);
            return;
        }
        var passenger = projectile.Get<ProjectileActivateObjectOnHit>()!;
        var sound = minion != null ? minionSpawnSoundName : crawlerSpawnSoundName;
        // A pooled projectile may still have the sound of its previous passenger, so the sound is
        // set up again only when the name differs.
        if (passenger.soundOnHitName != sound)
        {
            passenger.soundOnHitName = sound;
            passenger.InitSound();
        }
        passenger.UseProjectilePosition = false;
        passenger.AddObjectToActivate(unit);
        projectilesList.Add(projectile.Get<EnemyPeripheralBossSpawnerProjectile>()!);
        var flight = projectile.Get<ParabolaBehaviour>()!;
        (flight.t1, flight.g) = (FlightTime, Gravity);
        flight.Fire(Model.GetSpawnPosition(), destination, nobody);
    }
}
