using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Throws shockers around his wreck.</summary>
public sealed partial class PeripheralOverseerSpawnShockerOnDeathScript : Component
{
    /// <summary>How far they fly.</summary>
    public Interval range = new(100, 150);

    /// <summary>A projectile that flies in an arc, with a <see cref="ProjectileSpawnUnitsOnHitScript"/>.</summary>
    public Template shockerProjectileTemplate = null!;

    /// <summary>The units in each projectile.</summary>
    public List<Template> unitsToSpawn = [];

    // The gravity of the arc.
    public int gravity = -45;
    public float t1 = 0.35f;

    private readonly List<Vector2> unitsSpawnPositions = [];
    private readonly AttackTarget nobody = new();
    private World? world;
    [Setting("spawn_shockers_on_death?.enemiesToSpawn")] private int unitCount;

    public void SpawnShockers()
    {
        var origin = Transform.Position.ToVector2();
        unitsSpawnPositions.Clear();
        if (world != null) world.GenerateRandomValidPoints(origin, range, unitCount, unitsSpawnPositions);
        for (var i = 0; i < unitCount; i++) Throw(origin, i < unitsSpawnPositions.Count ? unitsSpawnPositions[i] : origin);
    }

    protected override void OnCreate() => world = UniqueGameObjects.GetWorld();

    private void Throw(Vector2 origin, Vector2 destination)
    {
        var shot = PoolManager.Spawn(shockerProjectileTemplate);
        if (shot == null) return;
        shot.Get<ProjectileSpawnUnitsOnHitScript>()!.SetUnitsToSpawn(unitsToSpawn);
        var arc = shot.Get<ParabolaBehaviour>()!;
        (arc.g, arc.t1) = (gravity, t1);
        arc.Fire(origin.ToVector3(), destination.ToVector3(), nobody);
    }
}
