using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Creates units around the point of impact.</summary>
public class ProjectileSpawnUnitsOnHitScript : ProjectileAddOn, Poolable
{
    /// <summary>Set by launchers for each shot.</summary>
    [PerUse] public List<Template> templates = [];

    /// <summary>The distance from the point of impact.</summary>
    public Interval unitsSpawnRangeInterval = new(10, 20);

    private readonly List<Vector2> unitsSpawnPositions = [];
    private World? world;

    public Event<ProjectileSpawnUnitsOnHitScript, SceneObject> EventUnitSpawned { get; } = new();

    public List<Template> UnitsToSpawn => templates;

    /// <summary>Sets the units for this flight.</summary>
    public void SetUnitsToSpawn(List<Template>? unitTemplates)
    {
        templates.Clear();
        if (unitTemplates != null) templates.AddRange(unitTemplates);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() { }

    public void SpawnObjects(Vector2 position)
    {
        unitsSpawnPositions.Clear();
        if (world != null) world.GenerateRandomValidPoints(position, unitsSpawnRangeInterval, templates.Count, unitsSpawnPositions);
        if (unitsSpawnPositions.Count == 0) unitsSpawnPositions.Add(position);
        SpawnObjects(unitsSpawnPositions);
    }

    /// <summary>Creates one unit at each position; if there are too few positions, the remaining units are skipped.</summary>
    public void SpawnObjects(List<Vector2> spawnPositions)
    {
        for (var i = 0; i < templates.Count && i < spawnPositions.Count; i++)
        {
            var unit = PoolManager.Spawn(templates[i]);
            if (unit == null) continue;
            unit.Transform.Place(spawnPositions[i].ToVector3());
            OnSpawned(unit);
        }
    }

    protected virtual void OnSpawned(SceneObject unit) => EventUnitSpawned.Raise(this, unit);

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target) =>
        SpawnObjects(projectile.Projectile!.CurrentPosition);
}
