using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Creates particles at a place, one after the other. Each of their changes can be set separately. Times are in seconds and angles in
/// degrees.
/// </summary>
internal class ParticleSpawner
{
    /// <summary>The time between two particles.</summary>
    public Accumulator spawnDelay = new() { total = 0.1f };

    /// <summary>Multiplies all times.</summary>
    public float timeScale = 1;

    public float fadeFrom;
    public float fadeTo;
    public float fadeTime;
    public float fadeDelay;
    public Easing fadeTweenType;

    public Color tintFrom;
    public Color tintTo;
    public float tintTime;
    public float tintDelay;
    public Easing tintTweenType;

    public Vector3 scaleFrom;
    public Vector3 scaleTo;
    public float scaleTime;
    public float scaleDelay;
    public Easing scaleTweenType;

    public Interval rotateFrom = new();
    public Interval rotateTo = new();
    public float rotateTime;
    public float rotateDelay;
    public Easing rotateTweenType;

    [NameOf("sprite")] public string spriteName = "";

    /// <summary>Has a <see cref="Sprite"/>.</summary>
    public Template template = null!;

    /// <summary>Has to be called every frame.</summary>
    public virtual void Spawn(Vector2 position)
    {
        if (!spawnDelay.IsDue(Time.Delta)) return;
        var particle = TrialField.Bring(template, position);
        if (particle == null) return;
        Work.Cancel(particle);
        var sprite = particle.Get<Sprite>()!;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(spriteName));
        (sprite.Color, sprite.Scale) = (tintFrom.WithAlpha(fadeFrom), scaleFrom);
        particle.Transform.LocalAngle = rotateFrom.Random();
        Run(Tween.Alpha(particle, fadeTo, fadeTime * timeScale), fadeDelay, fadeTweenType).OnComplete(PoolManager.ReturnToPoolOrDestroy, particle);
        Run(Tween.Tint(particle, tintTo, tintTime * timeScale), tintDelay, tintTweenType);
        Run(Tween.Scale(particle, scaleTo, scaleTime * timeScale).On(sprite), scaleDelay, scaleTweenType);
        Run(Tween.Rotate(particle, rotateTo.Random(), rotateTime * timeScale), rotateDelay, rotateTweenType);
    }

    private Tween Run(Tween change, float delay, Easing easing) => change.Delay(delay * timeScale).Ease(easing);
}

/// <summary>Creates the particles at the pointer.</summary>
internal sealed class ParticlesUnderPointer : Component
{
    public ParticleSpawner spawner = new();

    protected override void OnFrame() => spawner.Spawn(TrialField.Pointer);
}
