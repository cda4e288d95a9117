using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// One of six gems. The player's soldiers have to pick it up, because it doesn't react to clicks. Its own animator only shows the sparkle.
/// </summary>
[Requires(typeof(CapturableScript))]
public sealed class GemStoneDecoScript : GenericSpecialScript
{
    public StoneId stone;

    // One clip for each stone.
    [NameOf("clip")] public List<string> idleClips = [], touchedClips = [];
    [NameOf("sprite")] public List<string> shadowSprites = [];

    /// <summary>Plays the clip of the gem itself.</summary>
    public SpriteAnimator touchedAnimator = null!;
    public NamedSpriteComponent? shadowSprite;
    public CachedSound stoneSound = new();

    private bool alreadyCompleted;

    public enum StoneId
    {
        Gem1,
        Gem2,
        Gem3,
        Gem4,
        Gem5,
        Gem6,
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Get<CapturableScript>()!.EventOnCaptured.Add(HandleEventOnCaptured);
        animator.FrameEvent.Add(AnimationEventTriggered);
        touchedAnimator.Completed.Add(TouchedAnimationCompleted);
        Play(touchedAnimator, idleClips[(int)stone]);
        animator.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        if (shadowSprite != null) shadowSprite.SetSpriteWithName(shadowSprites[(int)stone]);
    }

    protected override void PlayIdle() { }

    protected override void LoadAchievement() => achievement = FindAchievement(AchievementsIdentifiers.ACHIEVEMENT_FIND_GEM_STONES);

    protected override void SetState(SpecialState state) => ChangeState(state);

    protected override void ApplyAchievementAfterAnimation()
    {
        if (alreadyCompleted) return;
        ApplyAchievement();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void HandleEventOnCaptured(CapturableScript found)
    {
        found.SetCapturable(false);
        animator.Object.SetActive(true);
        Play(animator, touchedClip);
        stoneSound.Play(Transform);
        ApplyAchievement();
    }

    private void ApplyAchievement()
    {
        if (!alreadyCompleted) achievement?.IncrementProgress((int)stone, 1);
        alreadyCompleted = true;
    }

    private void AnimationEventTriggered(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip.Name == touchedClip) Play(touchedAnimator, touchedClips[(int)stone]);
    }

    private void TouchedAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == touchedClips[(int)stone]) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
