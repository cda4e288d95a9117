using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Fades all particles of a burst together when the last one has been emitted.</summary>
public sealed class ParticlesSharedAlphaTween : Component, Poolable
{
    private const int NoTween = -1;

    public AlphaTweenConfiguration alphaTween = new();

    private readonly List<ParticleScript> particles = [];
    private int alphaTweenId = NoTween;

    public void OnParticleSpawned(ParticleScript particle)
    {
        particle.TimeToLive = Math.Max(particle.TimeToLive, alphaTween.fadeDelay + alphaTween.fadeTime);
        particles.Add(particle);
    }

    public void AnimateAlpha()
    {
        if (alphaTweenId != NoTween || particles.Count == 0) return;
        alphaTweenId = Tween.Value(Object, alphaTween.fadeFrom, alphaTween.fadeTo, alphaTween.fadeTime, SetAlpha)
            .Delay(alphaTween.fadeDelay).Ease(alphaTween.fadeTweenType).OnComplete(Forget);
        SetAlpha(alphaTween.fadeFrom);
    }

    public void OnPooled()
    {
        Work.Cancel(alphaTweenId);
        Forget();
    }

    protected override void OnCreate()
    {
        var emitter = Get<ParticleEmitterEvents>();
        if (!Exists(emitter)) return;
        emitter.SubscribeParticleSpawned(OnParticleSpawned);
        emitter.SubscribeSpawnCompleted(AnimateAlpha);
    }

    private void SetAlpha(float alpha)
    {
        foreach (var particle in particles)
            if (particle != null && particle.sprite != null) particle.sprite.SetAlpha(alpha);
    }

    private void Forget()
    {
        alphaTweenId = NoTween;
        particles.Clear();
    }
}
