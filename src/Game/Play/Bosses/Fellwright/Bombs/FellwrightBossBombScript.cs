using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Leaves a poison cloud. Sometimes enemies climb out of its crater.</summary>
public sealed class FellwrightBossBombScript : BossBombScript
{
    private const float MaxSampleDistance = 30;

    /// <summary>Used for each bomb, unless its thrower provides a different one.</summary>
    public PoisonCloudConfiguration poisonCloudConfiguration = new();

    public Interval enemiesSpawnRangeInterval = new(20, 30);
    public UnitTemplateProviderAsset? enemyTemplates;

    /// <summary>The enemies on board during this flight.</summary>
    [NotAuthored] public FellwrightBossBombsWithEnemiesConfiguration? enemiesToSpawnCfg;

    private readonly List<Vector2> unitsSpawnPositions = [];
    private PoisonCloudConfiguration? thrownCloud;
    private ProjectileSpawnUnitsOnHitScript? projectileSpawnUnits;
    private World? world;

    public override void OnPooled()
    {
        base.OnPooled();
        enemiesToSpawnCfg = null;
        thrownCloud = null;
    }

    public void Fire(SceneObject? damageSource, Vector3 origin, Vector3 targetPosition, Damage damage, List<string> targetPlayers,
        List<Template>? unitsToSpawnOnBombExplosion, PoisonCloudConfiguration poisonCloudConfiguration)
    {
        Fire(damageSource, origin, targetPosition, damage, targetPlayers);
        if (projectileSpawnUnits != null) projectileSpawnUnits.SetUnitsToSpawn(unitsToSpawnOnBombExplosion);
        thrownCloud = poisonCloudConfiguration;
    }

    public void ConfigureEnemiesToSpawn(FellwrightBossBombsWithEnemiesConfiguration? configuration) => enemiesToSpawnCfg = configuration;

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        projectileSpawnUnits = Get<ProjectileSpawnUnitsOnHitScript>();
    }

    protected override void HandleBombDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        base.HandleBombDestinationReached(projectile, target);
        var place = projectile.Projectile!.CurrentPosition;
        LeaveCloud(place, thrownCloud ?? poisonCloudConfiguration);
        if (enemiesToSpawnCfg != null) SpawnEnemies(place, enemiesToSpawnCfg);
    }

    private void LeaveCloud(Vector2 place, PoisonCloudConfiguration c)
    {
        var cloud = c.poisonCloudTemplate == null ? null : PoolManager.Spawn(c.poisonCloudTemplate);
        if (cloud == null) return;
        var script = cloud.Get<FellwrightBossPoisionCloudScript>()!;
        script.Init(place, c.poisonCloudCount, c.poisonCloudTime, c.poisonCloudRangeInterval);
        // The cloud hurts the same players as the bomb, because not every boss uses Fire.
        script.ConfigureDamage(Object, c.poisonCloudDamage, damageScript.TargetPlayers, null);
    }

    private void SpawnEnemies(Vector2 place, FellwrightBossBombsWithEnemiesConfiguration pack)
    {
        var template = enemyTemplates == null ? null : enemyTemplates.GetUnitTemplate(pack.enemyName);
        if (world == null) return;
        if (template == null)
        {
            Log.Error($"There is no enemy \"{pack.enemyName}\" for the bombs.", this);
            return;
        }
        unitsSpawnPositions.Clear();
        world.GenerateRandomValidPoints(place, enemiesSpawnRangeInterval, pack.enemyCountPerBomb, unitsSpawnPositions, true, MaxSampleDistance);
        foreach (var point in unitsSpawnPositions)
        {
            var unit = PoolManager.Spawn(template);
            if (unit == null) return;
            unit.Transform.Place(point.ToVector3());
            if (pack.sendToPatrolZone.Length > 0 && unit.Get<PatrolZoneAIActionBehaviour>() is { } patrol)
                patrol.SetPatrolZoneId(pack.sendToPatrolZone);
        }
    }
}
