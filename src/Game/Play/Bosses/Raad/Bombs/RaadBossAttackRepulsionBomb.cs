/*
 * Does everything in a single call on landing: area effect, damage, explosion particles and sound,
 * then the return to the pool. Nothing is delayed, so there is no timer to cancel.
 */
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Hits immediately, and sweeps everyone away.</summary>
public sealed class RaadBossAttackRepulsionBomb : RaadBossAttackBomb
{
    [NameOf("sound")] private const string ImpactSound = "RaadBossRepulsionImpactSound";

    public ParticleConfigurationAsset? explosionParticleAsset;

    private readonly AudioHandlerSoundGroup impactSound = new(ImpactSound);

    public override void DoEffect()
    {
        base.DoEffect();
        DoAreaDamage();
        var place = Transform.Position with { Z = 0 };
        if (explosionParticleAsset != null) ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, explosionParticleAsset);
        impactSound.Play(Transform);
        // Comes last because the steps above still use this object and its transform.
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
