using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>The end of a flame. It disappears, and one flame of each burst sets the ground on fire.</summary>
public sealed class FlamethrowerParticleDamageScript : Component, Poolable
{
    private readonly Damage explosionDamage = new();
    private GenericAreaDamageConfiguration areaDamageConfiguration;
    private PoolableGameObjectStructReference damageSource; // it may have died and been reused before the flame lands
    private ParabolaBehaviour projectile = null!;
    private Template? areaEffectTemplate;
    private bool startFireOnDestination;

    /// <summary>Selects this flame to start the fire.</summary>
    public void SetToDoStartFire(Template areaTemplate, float areaRange, float modifierDuration, float modifierTotalDamage, float areaDuration,
        SceneObject damageSource, Damage explosionDamage, Damage modifierDamage, List<string> targetPlayers)
    {
        startFireOnDestination = true;
        areaEffectTemplate = areaTemplate;
        this.damageSource.Reference = damageSource;
        this.explosionDamage.SetDamage(explosionDamage);
        areaDamageConfiguration = new GenericAreaDamageConfiguration
        {
            duration = areaDuration,
            range = areaRange,
            totalDamage = modifierTotalDamage,
            modifierDuration = modifierDuration,
            damageType = modifierDamage.damageType,
            damageRangeType = modifierDamage.rangeType,
            targetPlayers = targetPlayers,
            targetType = TargetType.All,
            movementSpace = MovementSpaceType.Ground,
        };
    }

    public void OnPooled() => startFireOnDestination = false;

    protected override void OnCreate()
    {
        projectile = Get<ParabolaBehaviour>()!;
        projectile.EventDestinationReached.Add(OnDestinationReached);
    }

    protected override void OnDestroy() => projectile.EventDestinationReached.Remove(OnDestinationReached);

    private void OnDestinationReached(ProjectileBaseScript arrived, TargetableBehaviour? target)
    {
        if (startFireOnDestination) StartFire();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void StartFire()
    {
        startFireOnDestination = false;
        var area = areaEffectTemplate == null ? null : PoolManager.Spawn(areaEffectTemplate);
        if (area == null) return;
        area.Transform.Place(projectile.Destination with { Z = 0 });
        areaDamageConfiguration.damageSource = damageSource.Reference;
        area.Get<FireAreaEffectDamageScript>()!.Init(areaDamageConfiguration, explosionDamage);
    }
}
