/*
 * Takes a bomb from launch to landing. Attach spawns it, configures it and hangs it on the
 * missile; when the missile activates its load, Explode calls DoEffect on each bomb it finds
 * there. Subclasses extend DoEffect with their damage and their return to the pool.
 * SpawnAreaEffect remembers the effect it placed, so that AbortEffect can finish it early.
 */
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>A load that a missile of the Raad's boss carries. It takes effect where the missile lands.</summary>
public abstract partial class RaadBossAttackBomb : Component, Poolable
{
    private static readonly Action<ProjectileActivateObjectOnHit> explode = Explode;

    /// <summary>The effect on the units around it.</summary>
    public Template areaEffectTemplate = null!;

    /// <summary>The duration of the effect in seconds.</summary>
    [Setting("areaEffect.vortexEffect.duration?")] public float duration = 2;

    private readonly Damage damage = new();
    private List<string> targetPlayers = [];
    private PoolableStructReference<AreaEffectBehaviour> areaEffect;

    /// <summary>Loads a bomb onto a missile that can carry objects.</summary>
    public static void Attach(SceneObject missile, Template template, Damage damage, List<string> targetPlayers)
    {
        var bomb = PoolManager.Spawn(template);
        // The missile then simply flies without a bomb.
        if (bomb == null) return;
        bomb.Get<RaadBossAttackBomb>()!.Configure(targetPlayers, damage);
        var carrier = missile.Get<ProjectileActivateObjectOnHit>()!;
        carrier.AddObjectToActivate(bomb);
        carrier.ObjectActivatedAction = explode;
    }

    public void Configure(List<string> targetPlayers, Damage damage)
    {
        // The list is kept by reference, so a caller that changes it later also changes whom this
        // bomb hits.
        this.targetPlayers = targetPlayers;
        this.damage.SetDamage(damage);
    }

    public virtual void DoEffect() => SpawnAreaEffect(areaEffectTemplate);

    /// <summary>Ends the effect early.</summary>
    public virtual void AbortEffect()
    {
        var effect = areaEffect.Reference;
        if (effect != null) effect.FinishEffect();
        areaEffect.Reference = null;
    }

    public void DoAreaDamage() =>
        Utils.DoDamage(Object, Transform.Position with { Z = 0 }, new DamageParameter { targetPlayers = targetPlayers, damage = damage });

    /// <summary>
    /// Only forgets the effect and doesn't finish it, because the effect may outlast a bomb that
    /// returns to the pool on impact.
    /// </summary>
    public void OnPooled() => areaEffect.Reference = null;

    protected AreaEffectBehaviour? SpawnAreaEffect(Template template)
    {
        var effect = PoolManager.Spawn(template);
        if (effect == null) return null;
        effect.Transform.Place(Transform.Position);
        var area = effect.Get<AreaEffectBehaviour>()!;
        // Set before Init, so that the effect starts with the right targets.
        area.areaEffect.TargetPlayers = targetPlayers;
        area.Init();
        areaEffect.Reference = area;
        return area;
    }

    private static void Explode(ProjectileActivateObjectOnHit carrier)
    {
        // Cleared so that a reused missile doesn't call this again for its next load.
        carrier.ObjectActivatedAction = null;
        foreach (var load in carrier.ObjectsToActivate)
            if (load != null && load.Get<RaadBossAttackBomb>() is { } bomb) bomb.DoEffect();
    }
}
