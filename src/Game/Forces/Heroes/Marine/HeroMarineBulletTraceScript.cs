using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A streak that ends at the shot and reaches back to the gun.</summary>
public sealed class HeroMarineBulletTraceScript : BulletTrace, Poolable
{
    /// <summary>Its pivot is at the front end.</summary>
    public Sprite sprite = null!;

    /// <summary>The sprite's original width. With 0, it isn't stretched.</summary>
    public float width = 100;

    public AlphaTweenConfiguration alphaTweenConfiguration = new() { fadeFrom = 1, fadeTime = 0.2f };

    private readonly Action onFaded;

    public HeroMarineBulletTraceScript() => onFaded = () => PoolManager.ReturnToPoolOrDestroy(Object);

    public override void Trace(Vector3 origin, Vector3 destination)
    {
        var (from, to) = (origin.ProjectFrom3d(), destination.ProjectFrom3d());
        var way = to - from;
        Transform.Place(to.ToVector3());
        Transform.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        if (width > 0) sprite.Scale = sprite.Scale with { X = way.Length() / width };
    }

    public override void DestroyTrace()
    {
        sprite.Alpha = alphaTweenConfiguration.fadeFrom;
        Tween.Alpha(Object, alphaTweenConfiguration.fadeTo, alphaTweenConfiguration.fadeTime)
            .Delay(alphaTweenConfiguration.fadeDelay).Ease(alphaTweenConfiguration.fadeTweenType).OnComplete(onFaded);
    }

    public void OnSpawned() => sprite.Alpha = 1;

    public void OnPooled() => Work.Cancel(Object);
}
