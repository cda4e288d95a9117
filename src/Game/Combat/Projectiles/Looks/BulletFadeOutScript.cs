using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Fades as soon as it is there, and goes back to its pool.</summary>
public class BulletFadeOutScript : Component
{
    /// <summary>Seconds.</summary>
    public float fadeOutTime = 0.1f;

    private Action release = null!;

    protected override void OnCreate() => release = () => PoolManager.ReturnToPoolOrDestroy(Object);

    protected override void OnEnable()
    {
        Work.Cancel(Object);
        Tween.Alpha(Object, 0, fadeOutTime).From(1).Ease(Easing.QuadOut).OnComplete(release);
    }

    protected override void OnDisable() => Work.Cancel(Object);
}
