namespace Quellmarch.Toolbox;

/// <summary>Fades each time it is enabled, and then returns to its pool.</summary>
public sealed class FadeAndDestroySpriteScript : Component
{
    public float alphaTime;

    protected override void OnEnable() =>
        Tween.Alpha(Object, 0, alphaTime).From(1).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
}
