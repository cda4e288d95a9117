using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A part of another ability that isn't an action itself, with a clip of its own.</summary>
public class GenericAnimatedAbilityUtil : Component, Poolable, Skinnable
{
    [NameOf("clip")] public string ClipName = "";
    public SpriteAnimator? animator;
    public TargetableBehaviour? targetable;

    protected TargetableBehaviour? myTargetable;
    protected int routineAbilityLogic;

    private readonly AbilityClip show;

    public GenericAnimatedAbilityUtil() => show = new AbilityClip(OnClipEvent, () => OnAnimationAbilityEnd(animator!, Clip!));

    public Clip? Clip => show.Clip;

    public Event<GenericAnimatedAbilityUtil> OnAbilityEnd { get; } = new();

    public void Run() => PlayAbilityAnimation();

    public virtual IEnumerator<Wait> AbilityLogic()
    {
        yield return Wait.Frame;
    }

    public virtual void PlayAbilityAnimation() => PlayAnimation();

    public virtual void PlayAnimation() => show.Play();

    public virtual void OnAnimationAbilityEnd(SpriteAnimator animator, Clip clip)
    {
        if (IsActiveAndEnabled && ReferenceEquals(clip, Clip)) OnAbilityEnd.Raise(this);
    }

    public void UpdateSkin(string postfix)
    {
        ClipName += postfix;
        show.Load(ClipName);
    }

    public void OnPooled() => Work.Cancel(routineAbilityLogic);

    protected override void OnCreate()
    {
        myTargetable = Get<TargetableBehaviour>();
        show.Load(ClipName);
        show.Watch(animator);
    }

    protected override void OnDestroy() => show.Leave();

    private void OnClipEvent(string name)
    {
        if (IsActiveAndEnabled) routineAbilityLogic = Work.Start(this, AbilityLogic());
    }
}
