using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Blows up its first child again and again, after random pauses. It only looks dangerous.</summary>
public sealed class Stage16ExplosionScript : Component
{
    /// <summary>Seconds.</summary>
    public float randomMinTime, randomMaxTime = 4;

    /// <summary>0 for no limit.</summary>
    public int maxExplosions;
    public int currentExplosions;

    protected override void OnStart() => Work.Start(this, Explode());

    private IEnumerator<Wait> Explode()
    {
        yield return Wait.Frame;
        while (maxExplosions <= 0 || currentExplosions < maxExplosions)
        {
            yield return Wait.Seconds(Rng.Range(randomMinTime, randomMaxTime));
            var blast = Transform.Child(0).Object;
            blast.SetActive(true);
            blast.Get<NamedAnimationPlayer>()!.PlayAnimation();
            currentExplosions++;
        }
    }
}
