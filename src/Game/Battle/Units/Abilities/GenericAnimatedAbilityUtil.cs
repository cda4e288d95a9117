using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A part of an ability that isn't an action itself: a clip, its events, and its end.</summary>
public class GenericAnimatedAbilityUtil : Component, Poolable, Skinnable
{
    [NameOf("clip")] public string ClipName = "";
    public SpriteAnimator? animator;
    public TargetableBehaviour? targetable;

    protected TargetableBehaviour? myTargetable;
    protected int routineAbilityLogic;

    public Clip? Clip { get; private set; }

    public Event<GenericAnimatedAbilityUtil> OnAbilityEnd { get; } = new();

    public void Run() => PlayAbilityAnimation();

    public virtual IEnumerator<Wait> AbilityLogic()
    {
        yield return Wait.Frame;
    }

    public virtual void PlayAbilityAnimation() => PlayAnimation();

    public virtual void PlayAnimation()
    {
        if (animator != null && Clip != null) animator.PlayFromFrame(Clip, 0);
    }

    public virtual void OnAnimationAbilityEnd(SpriteAnimator animator, Clip clip)
    {
        if (IsActiveAndEnabled && ReferenceEquals(clip, Clip)) OnAbilityEnd.Raise(this);
    }

    public void UpdateSkin(string postfix)
    {
        ClipName += postfix;
        Clip = SpriteCache.Instance.GetAnimation(ClipName);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => Work.Cancel(routineAbilityLogic);

    protected override void OnCreate()
    {
        myTargetable = Get<TargetableBehaviour>();
        Clip = SpriteCache.Instance.GetAnimation(ClipName);
        if (animator == null) return;
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnAnimationAbilityEnd);
    }

    protected override void OnDestroy()
    {
        if (animator == null) return;
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnAnimationAbilityEnd);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (IsActiveAndEnabled && ReferenceEquals(clip, Clip)) routineAbilityLogic = Work.Start(this, AbilityLogic());
    }
}
