using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>An ability that lasts as long as its clip. Its effects happen at the events of the clip.</summary>
public class GenericAnimatedAbilityBehaviour : GenericAbilityBase, Skinnable
{
    [NameOf("clip"), EndAwaited] public string clipName = "";
    public SpriteAnimator? animator;
    [NameOf("sound")] public string abilitySoundName = "";

    /// <summary>The events to react to. If this is empty, all of them are used.</summary>
    public string[] eventActionNames = [];

    protected Clip? clip;
    protected IAudiable? _abilitySound;
    protected int _abilityRoutine;

    private bool IsShowing => IsActiveAndEnabled && isActive;

    public override bool AbilityCondition() => true;

    public override void OnStartRunning() => PlayAbilityAnimation();

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        StopRoutine();
    }

    public virtual void PlayAbilityAnimation()
    {
        PlayAnimation();
        PlayAbilitySound();
    }

    /// <summary>The effect of the ability. Another event starts it again.</summary>
    public virtual IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
    }

    /// <summary>Without a clip, the ability ends immediately.</summary>
    public virtual void PlayAnimation()
    {
        if (clip != null && animator != null) animator.PlayFromFrame(clip, 0);
        else OnAnimationAbilityEnd(animator, clip);
    }

    public void PlayAbilitySound() => _abilitySound?.Play(Transform);

    public virtual void OnAnimationAbilityEnd(SpriteAnimator? animator, Clip? clip)
    {
        if (IsActiveAndEnabled && ReferenceEquals(clip, this.clip)) StopRunning();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        StopRoutine();
    }

    public virtual void UpdateSkin(string postfix)
    {
        if (clipName.Length == 0) return;
        clipName += postfix;
        clip = SpriteCache.Instance.GetAnimation(clipName);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (clipName.Length > 0) clip = SpriteCache.Instance.GetAnimation(clipName);
        _abilitySound = new AudioHandlerSoundGroup(abilitySoundName);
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
        if (!IsShowing || !ReferenceEquals(clip, this.clip)) return;
        if (eventActionNames.Length > 0 && !eventActionNames.Contains(clip.Frames[frame].EventInfo)) return;
        StopRoutine();
        _abilityRoutine = Work.Start(this, OnAbilityAnimationEvent());
    }

    private void StopRoutine()
    {
        Work.Cancel(_abilityRoutine);
        _abilityRoutine = 0;
    }
}
