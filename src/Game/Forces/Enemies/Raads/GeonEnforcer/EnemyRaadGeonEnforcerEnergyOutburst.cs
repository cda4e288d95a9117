using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Opens a vortex that pulls his enemies in and then crushes them.</summary>
public sealed partial class EnemyRaadGeonEnforcerEnergyOutburst : EnemyRaadEnergyOutburst
{
    /// <summary>Pulls them in.</summary>
    public Template? areaEffectTemplate;

    /// <summary>The visible vortex. It lasts as long as enemies are pulled in, and deals damage at the end.</summary>
    public Template? areaVisualEffectTemplate;

    [Setting("energyOutburst?.damage?")] public readonly Damage damage = new();

    [Setting("energyOutburst?.areaEffect?.vortexEffect?.duration?")] private float outburstDuration = 1;

    public override void DoEffect()
    {
        base.DoEffect();
        var pull = Open<AreaEffectBehaviour>(areaEffectTemplate);
        if (pull != null) pull.Init();
        var vortex = Open<EnemyRaadGeonEnforcerVortex>(areaVisualEffectTemplate);
        if (vortex == null) return;
        vortex.Duration = outburstDuration;
        vortex.Charge(Object, damage);
        vortex.Init();
    }

    private T? Open<T>(Template? template) where T : AreaEffectBehaviour
    {
        var opened = template == null ? null : PoolManager.Spawn(template);
        if (opened == null) return null;
        opened.Transform.Place(Transform.Position);
        var area = opened.Get<T>()!;
        area.areaEffect.TargetPlayerFlags = targetable!.targetPlayersFlags;
        return area;
    }
}
