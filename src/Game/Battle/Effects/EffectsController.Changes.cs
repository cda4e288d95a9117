using Quellmarch.Presentation;

namespace Quellmarch.Effects;

// Animations of a particle. These methods return the end of the last animation in seconds; the particle lives at least that long.
public partial class EffectsController
{
    public virtual float ConfigureAlphaTween(ParticleScript particle, float timeScale, AlphaTweenConfiguration alphaTweenConfiguration) =>
        Fade(particle, timeScale, alphaTweenConfiguration, 0);

    /// <summary>Plays the changes one after the other. Returns the sum of their individual results.</summary>
    public virtual float ConfigureAlphaTweens(ParticleScript particle, float timeScale, List<AlphaTweenConfiguration> alphaTweenConfigurations)
    {
        var (offset, sum) = (0f, 0f);
        foreach (var fade in alphaTweenConfigurations)
        {
            sum += Fade(particle, timeScale, fade, offset);
            offset += fade.fadeDelay + fade.fadeTime;
        }
        if (alphaTweenConfigurations.Count > 0) particle.sprite!.SetAlpha(alphaTweenConfigurations[0].fadeFrom);
        return sum;
    }

    public virtual float ConfigureRotationTween(ParticleScript particle, float timeScale, RotationTweenConfiguration rotationTweenConfiguration)
    {
        var c = rotationTweenConfiguration;
        var time = c.rotateTime * timeScale;
        if (time <= 0) return 0;
        particle.Transform.LocalAngle = c.rotateFrom.Random();
        var delay = c.rotateDelay * timeScale;
        Tween.Rotate(particle.Object, c.rotateTo.Random(), time).Delay(delay).Ease(c.rotateTweenType);
        return time + delay;
    }

    /// <summary>Swings during the whole life of the particle.</summary>
    public virtual void ConfigureMoveLocalXTween(ParticleScript particle, Interval time, float xOffset, bool randomDirection)
    {
        var sign = randomDirection && Rng.Value > 0.5f ? -1 : 1;
        Tween.MoveLocalX(particle.Object, particle.Transform.Position.X + sign * xOffset, time.Random()).PingPong();
    }

    private static float Fade(ParticleScript particle, float timeScale, AlphaTweenConfiguration c, float after)
    {
        var time = c.fadeTime * timeScale;
        if (time <= 0) return 0;
        particle.sprite!.SetAlpha(c.fadeFrom);
        var delay = (c.fadeDelay + after) * timeScale;
        particle.CachedTweenDescr = Tween.Alpha(particle.Object, c.fadeTo, time).Delay(delay).Ease(c.fadeTweenType);
        return time + delay;
    }
}
