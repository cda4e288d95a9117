using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Sets units down around the place where the projectile hits.</summary>
public class ProjectileSpawnUnitsOnHitScript : ProjectileAddOn, Poolable
{
    /// <summary>Launchers set them for each shot.</summary>
    [PerUse] public List<Template> templates = [];

    /// <summary>How far from there.</summary>
    public Interval unitsSpawnRangeInterval = new(10, 20);

    private readonly List<Vector2> unitsSpawnPositions = [];
    private World? world;

    public Event<ProjectileSpawnUnitsOnHitScript, SceneObject> EventUnitSpawned { get; } = new();

    public List<Template> UnitsToSpawn => templates;

    /// <summary>For this flight.</summary>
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

    /// <summary>One unit for each place; those without one are left out.</summary>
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
