using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The look of the extractor: the machine, the explosions around it when it is destroyed, and the wreck behind them.</summary>
public sealed class EnemyRaadEnergyExtractorModel : Component, Poolable
{
    private const string HitMove = "Hit_Start", IdleMove = "Idle_Loop", ExplosionsMove = "Explosions", HitMark = "Hit", DeathMark = "dead";

    public ExoSkeletonAnimator extractor = null!;
    public ExoSkeletonAnimator explosion = null!;
    public ExoSkeletonAnimator death = null!;

    public Event EventHit { get; } = new();
    public Event EventHitCompleted { get; } = new();

    /// <summary>Raised when the wreck has replaced the machine.</summary>
    public Event EventDeathEvent { get; } = new();

    public void PlayHit() => extractor.Play(HitMove, looping: false);

    public void PlayIdle() => extractor.Play(IdleMove, looping: true);

    public void PlayDeath()
    {
        Show(extractor, true);
        Show(death, false);
        Show(explosion, true);
        explosion.Play(ExplosionsMove, looping: false);
    }

    /// <summary>For scenes that decide the moment themselves.</summary>
    public void OnHitEvent() => EventHit.Raise();

    public void OnPooled()
    {
        Stand();
        PlayIdle();
    }

    protected override void OnCreate()
    {
        Stand();
        foreach (var animator in (ReadOnlySpan<ExoSkeletonAnimator>)[extractor, explosion])
        {
            animator.animationEvent.Add(OnMark);
            animator.animationFinishedEvent.Add(OnFinished);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var animator in (ReadOnlySpan<ExoSkeletonAnimator>)[extractor, explosion])
        {
            animator.animationEvent.Remove(OnMark);
            animator.animationFinishedEvent.Remove(OnFinished);
        }
    }

    private static void Show(ExoSkeletonAnimator animator, bool visible) => animator.Object.SetActive(visible);

    private void Stand()
    {
        Show(extractor, true);
        Show(explosion, false);
        Show(death, false);
    }

    private void OnMark(string text)
    {
        if (text == HitMark) EventHit.Raise();
        if (text != DeathMark) return;
        Show(extractor, false);
        Show(death, true);
        EventDeathEvent.Raise();
    }

    private void OnFinished(string move, int index)
    {
        if (move == ExplosionsMove) Show(explosion, false);
        if (move != HitMove) return;
        EventHitCompleted.Raise();
        PlayIdle();
    }
}
