using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>The clips of an ability. If a phase has several clips, one is selected at random.</summary>
public sealed class AbilityAnimationDelegateDataAsset : DataAsset
{
    [Authored] internal Sprite2dCachedAnimationClip[] _startClip = [];
    [Authored] internal Sprite2dCachedAnimationClip[] _middleClip = [];
    [Authored] internal Sprite2dCachedAnimationClip[] _endClip = [];

    /// <summary>The clip events at which the ability takes effect.</summary>
    [NameOf("frame event")] public string[] animationEvents = [];

    /// <summary>Takes effect one frame after the event.</summary>
    public bool eventOnNextUpdate;

    /// <summary>The clips for the start and the end. An ability without an end clip can finish its middle phase by itself.</summary>
    public IEnumerable<string> AwaitedClipNames => _startClip.Concat(_endClip).Select(static clip => clip.animationName);

    public IEnumerable<string> ClipNames => AwaitedClipNames.Concat(_middleClip.Select(static clip => clip.animationName));

    /// <summary>The same ability with a different skin.</summary>
    public AbilityAnimationDelegateDataAsset WithSkin(string postfix)
    {
        var dressed = Copy(this);
        dressed._startClip = Dress(_startClip, postfix);
        dressed._middleClip = Dress(_middleClip, postfix);
        dressed._endClip = Dress(_endClip, postfix);
        return dressed;
    }

    private static Sprite2dCachedAnimationClip[] Dress(Sprite2dCachedAnimationClip[] clips, string postfix) =>
        Array.ConvertAll(clips, clip => new Sprite2dCachedAnimationClip(clip.animationName + postfix));
}

/// <summary>Plays the clips of an ability on a sprite.</summary>
public sealed class AbilityAnimationDelegate : AbilityAnimationDelegateBase, Skinnable
{
    [Authored] internal AbilityAnimationDelegateDataAsset _abilityDataAsset;
    [Authored] private SpriteAnimator? animator;

    private AnimatedAbility? animatedAbility;
    private int routineDelayedEvent;
    private Clip? lastAbilityClip;

    public SpriteAnimator? Animator => animator;

    public AbilityAnimationDelegateDataAsset? Clips => _abilityDataAsset;

    public override void PlayStart(AnimatedAbility ability)
    {
        if (!Play(ability, _abilityDataAsset._startClip)) PlayMiddle(ability);
    }

    public override void PlayMiddle(AnimatedAbility ability)
    {
        if (!Play(ability, _abilityDataAsset._middleClip)) PlayEnd(ability);
    }

    public override void PlayEnd(AnimatedAbility ability)
    {
        if (!Play(ability, _abilityDataAsset._endClip)) ability.EndCompleted();
    }

    public override Vector3 GetAttackOffset()
    {
        var shown = lastAbilityClip ?? (animator == null ? null : animator.CurrentClip);
        var metadata = shown == null ? null : AnimationsMetadataProvider.Instance.GetMetadata(shown.Name);
        return metadata?.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK, 0) ?? Vector3.Zero;
    }

    public override void SetLookingDirection(Vector2 direction)
    {
        if (animator != null && animator.Sprite is { Exists: true } sprite) sprite.FlipX = direction.X < 0;
    }

    public override void Stop() => Work.Cancel(routineDelayedEvent);

    public void UpdateSkin(string postfix) => _abilityDataAsset = _abilityDataAsset.WithSkin(postfix);

    protected override void OnCreate()
    {
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
    }

    protected override void OnStart()
    {
        if (animator == null) return;
        animator.Completed.Add(OnCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy()
    {
        if (animator == null) return;
        animator.Completed.Remove(OnCompleted);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    private bool Play(AnimatedAbility ability, Sprite2dCachedAnimationClip[] clips)
    {
        animatedAbility = ability;
        if (clips.Length == 0) return false;
        lastAbilityClip = clips[Rng.Range(0, clips.Length)].AnimationClip;
        animator!.PlayFromFrame(lastAbilityClip, 0);
        return true;
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!IsActiveAndEnabled || animatedAbility == null) return;
        if (_abilityDataAsset._startClip.Contains(clip)) animatedAbility.StartCompleted();
        if (_abilityDataAsset._middleClip.Contains(clip)) animatedAbility.MiddleCompleted();
        if (_abilityDataAsset._endClip.Contains(clip)) animatedAbility.EndCompleted();
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        var asset = _abilityDataAsset;
        if (animatedAbility == null || !asset.animationEvents.Contains(clip.Frames[frame].EventInfo)) return;
        if (!asset._startClip.Contains(clip) && !asset._middleClip.Contains(clip) && !asset._endClip.Contains(clip)) return;
        if (asset.eventOnNextUpdate) routineDelayedEvent = Work.Start(this, RaiseInNextFrame());
        else animatedAbility.OnActionEvent();
    }

    private IEnumerator<Wait> RaiseInNextFrame()
    {
        yield return Wait.Frame;
        animatedAbility!.OnActionEvent();
    }
}
