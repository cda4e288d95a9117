using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Animations that several scripts use.</summary>
public static class TweenExtensions
{
    /// <summary>Moves an object to a place but keeps its depth.</summary>
    public static Tween moveLocalXY(this SceneObject o, Vector3 to, float time) =>
        Tween.Value(o, o.Transform.Position.ToVector2(), to.ToVector2(), time, o.Transform.SetLocalPosition2);

    /// <summary>Shakes an object around its position with decreasing strength.</summary>
    public static Tween shakeLocalXY(ShakeCameraParameters p) => Tween.Value(p.gameObject, 0, 1, p.time, part =>
    {
        var m = (1 - part) * p.magnitude;
        p.gameObject!.Transform.SetLocalPosition2(p.basePosition.X + Rng.Range(-m, m), p.basePosition.Y + Rng.Range(-m, m));
    });

    /// <summary>Delays an animation by this time. Returns when it ends, so that the next one can follow.</summary>
    public static float sequence(float accumulatedDelay, Tween tween)
    {
        var end = tween.StartDelay + tween.Duration + accumulatedDelay;
        tween.Delay(tween.StartDelay + accumulatedDelay);
        return end;
    }

    public static float sequence(float accumulatedDelay, Tween[] tweens)
    {
        foreach (var tween in tweens) accumulatedDelay = sequence(accumulatedDelay, tween);
        return accumulatedDelay;
    }

    /// <summary>Fades the sprite. The animation belongs to the object.</summary>
    public static Tween StartAlphaTween(SceneObject o, Sprite sprite, AlphaTweenConfiguration configuration)
    {
        sprite.SetAlpha(configuration.fadeFrom);
        return Tween.Alpha(o, configuration.fadeTo, configuration.fadeTime).On(sprite)
            .Delay(configuration.fadeDelay).Ease(configuration.fadeTweenType);
    }
}
