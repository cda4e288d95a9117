namespace Quellmarch.Toolbox;

/// <summary>Starts to fade immediately when it appears, and returns to its pool.</summary>
public sealed class BulletFadeOutScript : Component
{
    /// <summary>In seconds.</summary>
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
