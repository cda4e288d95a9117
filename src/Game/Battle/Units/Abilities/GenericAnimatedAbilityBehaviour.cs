using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>An ability with a single clip, which lasts as long as the clip. Its effects happen at events of the clip.</summary>
public class GenericAnimatedAbilityBehaviour : GenericAbilityBase, Skinnable
{
    [NameOf("clip"), EndAwaited] public string clipName = "";
    public SpriteAnimator? animator;
    [NameOf("sound")] public string abilitySoundName = "";

    /// <summary>The events to react to. If this is empty, all of them are used.</summary>
    public string[] eventActionNames = [];

    protected IAudiable? _abilitySound;
    protected int _abilityRoutine;

    private readonly AbilityClip show;

    public GenericAnimatedAbilityBehaviour() => show = new AbilityClip(OnClipEvent, () => OnAnimationAbilityEnd(animator, clip));

    protected Clip? clip => show.Clip;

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
        if (!show.Play()) OnAnimationAbilityEnd(animator, clip);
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

    public void UpdateSkin(string postfix)
    {
        if (clipName.Length == 0) return;
        clipName += postfix;
        show.Load(clipName);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _abilitySound = new AudioHandlerSoundGroup(abilitySoundName);
        show.Load(clipName);
        show.Watch(animator);
    }

    protected override void OnDestroy() => show.Leave();

    private void OnClipEvent(string name)
    {
        if (!IsActiveAndEnabled || !isActive || eventActionNames.Length > 0 && !eventActionNames.Contains(name)) return;
        StopRoutine();
        _abilityRoutine = Work.Start(this, OnAbilityAnimationEvent());
    }

    private void StopRoutine()
    {
        Work.Cancel(_abilityRoutine);
        _abilityRoutine = 0;
    }
}
