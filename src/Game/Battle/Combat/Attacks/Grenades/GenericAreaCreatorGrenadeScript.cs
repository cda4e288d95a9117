using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>Leaves a damaging area where the grenade lands.</summary>
public class GenericAreaCreatorGrenadeScript : Component, Poolable
{
    [Carries(typeof(AreaEffectDamage))] public Template areaTemplate = null!;
    public GenericAreaDamageConfiguration areaConfiguration;

    private ParabolaBehaviour parabola = null!;
    private ProjectileDamageScript? payload;
    private bool shouldSpawnArea = true;

    public void Configure(GenericAreaDamageConfiguration areaConfiguration) => this.areaConfiguration = areaConfiguration;

    /// <summary>Only applies to this flight.</summary>
    public void SetShouldSpawnArea(bool shouldSpawnArea) => this.shouldSpawnArea = shouldSpawnArea;

    /// <summary>Null while the battle is ending.</summary>
    public virtual SceneObject? CreateArea(SceneObject damageSource)
    {
        var area = PoolManager.Spawn(areaTemplate);
        if (area == null) return null;
        area.Transform.Place(Transform.Position with { Z = 0 });
        areaConfiguration.damageSource = damageSource;
        if (payload != null) areaConfiguration.targetPlayers = payload.TargetPlayers;
        area.Get<AreaEffectDamage>()!.Init(areaConfiguration);
        return area;
    }

    public void OnPooled() => shouldSpawnArea = true;

    protected override void OnCreate()
    {
        parabola = Get<ParabolaBehaviour>()!;
        payload = Get<ProjectileDamageScript>();
        parabola.EventDestinationReached.Add(OnDestinationReached);
    }

    protected override void OnDestroy() => parabola.EventDestinationReached.Remove(OnDestinationReached);

    private void OnDestinationReached(ProjectileBaseScript projectile, Battlefield.TargetableBehaviour? target)
    {
        if (!shouldSpawnArea) return;
        var source = payload == null ? null : payload.damageSource;
        CreateArea(source == null ? Object : source);
    }
}
