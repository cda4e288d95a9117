using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>Changes over time that several scripts share.</summary>
public static class TweenExtensions
{
    /// <summary>To a place, without touching the depth.</summary>
    public static Tween moveLocalXY(this SceneObject o, Vector3 to, float time) =>
        Tween.Value(o, o.Transform.Position.ToVector2(), to.ToVector2(), time, o.Transform.SetLocalPosition2);

    /// <summary>Trembles around the base position, less and less.</summary>
    public static Tween shakeLocalXY(ShakeCameraParameters p) => Tween.Value(p.gameObject, 0, 1, p.time, part =>
    {
        var m = (1 - part) * p.magnitude;
        p.gameObject!.Transform.SetLocalPosition2(p.basePosition.X + Rng.Range(-m, m), p.basePosition.Y + Rng.Range(-m, m));
    });

    /// <summary>Lets a change begin so much later. Returns when it ends, for the next one in a row.</summary>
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

    /// <summary>Fades the sprite on behalf of the object.</summary>
    public static Tween StartAlphaTween(SceneObject o, Sprite sprite, AlphaTweenConfiguration configuration)
    {
        sprite.SetAlpha(configuration.fadeFrom);
        return Tween.Alpha(o, configuration.fadeTo, configuration.fadeTime).On(sprite)
            .Delay(configuration.fadeDelay).Ease(configuration.fadeTweenType);
    }
}
