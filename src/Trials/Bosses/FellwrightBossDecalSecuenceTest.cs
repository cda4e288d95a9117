using Quellmarch.Bosses;
using Quellmarch.Effects;

namespace Quellmarch.Developer;

/// <summary>Makes the ground burst along a path that starts at the pointer, weaker and weaker.</summary>
internal sealed class FellwrightBossDecalSecuenceTest : Component
{
    public Template bossDecalTemplate = null!;

    /// <summary>Each object is a path, and its children are the places on it.</summary>
    public SceneObject[] secuenceParents = [];

    // Seconds from one crater to the next.
    public float minDelay;
    public float maxDelay;

    public Template delayedActivationTemplate = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "the ground bursts in a row from the pointer on",
        () => Burst(secuenceParents[Rng.Range(0, secuenceParents.Length)].Transform));

    private void Burst(Transform way)
    {
        var offset = TrialField.Pointer;
        var third = way.ChildCount / 3;
        var (level, left) = (FellwrightBossDecalDamage.High, third);
        for (var i = 0; i < way.ChildCount; i++)
        {
            var (place, crater, delay) = (way.Child(i).Position, PoolManager.Spawn(bossDecalTemplate), PoolManager.Spawn(delayedActivationTemplate));
            if (crater == null || delay == null) return;
            crater.Get<FellwrightBossDecal>()!.Explode(offset.X + place.X, offset.Y + place.Y, level);
            delay.Get<DelayedObjectActivation>()!.DelayedActivation(crater, Rng.Range(minDelay, maxDelay) * i, null);
            if (--left != 0) continue;
            left = third;
            if (level > FellwrightBossDecalDamage.Low) level--;
        }
    }
}
