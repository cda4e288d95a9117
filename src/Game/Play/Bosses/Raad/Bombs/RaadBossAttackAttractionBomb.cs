/*
 * Starts the pull and a visual effect on landing, then waits for the duration before it deals
 * damage and returns to the pool.
 */
namespace Quellmarch.Bosses;

/// <summary>Pulls everyone toward itself, and then bursts.</summary>
public sealed class RaadBossAttackAttractionBomb : RaadBossAttackBomb
{
    /// <summary>Shown until it bursts.</summary>
    public Template areaVisualEffectTemplate = null!;

    private int delayId;

    public override void DoEffect()
    {
        base.DoEffect();
        var whirl = SpawnAreaEffect(areaVisualEffectTemplate);
        if (whirl != null) whirl.Duration = duration;
        delayId = Work.Call(this, duration, Burst);
    }

    public override void AbortEffect()
    {
        base.AbortEffect();
        // Otherwise the delayed burst could still deal damage and return the bomb a second time.
        Work.Cancel(delayId);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Burst()
    {
        DoAreaDamage();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
