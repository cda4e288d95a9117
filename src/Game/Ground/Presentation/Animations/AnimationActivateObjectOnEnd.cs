using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Hides objects until its own clip has ended. Then it shows them and disappears.</summary>
public sealed class AnimationActivateObjectOnEnd : Component, Poolable
{
    private readonly List<SceneObject> objectsToActivate = [];
    private SpriteAnimator? animator;

    public Action? ObjectActivatedAction { get; set; }

    public void AddObjectToActivate(SceneObject o)
    {
        o.SetActive(false);
        objectsToActivate.Add(o);
    }

    public void OnPooled()
    {
        objectsToActivate.Clear();
        ObjectActivatedAction = null;
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>();
        if (animator != null) animator.Completed.Add(OnAnimationCompleted);
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnAnimationCompleted);
        objectsToActivate.Clear();
    }

    private void OnAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        foreach (var o in objectsToActivate)
            if (o != null) o.SetActive(true);
        objectsToActivate.Clear();
        ObjectActivatedAction?.Invoke();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
