using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A decoration in a stage that does something when it is clicked.</summary>
public class GenericSpecialScript : DelegatedTouchBehaviour
{
    [NameOf("clip")] public string idle = "";
    [NameOf("clip")] public string touchedClip = "";
    public SpriteAnimator animator = null!;
    public CachedSound sound = new();

    /// <summary>While this is true, clicks do nothing.</summary>
    public bool running;

    protected IAchievement? achievement;

    public enum SpecialState
    {
        Idle,
        Moving,
    }

    public SpecialState CurrentState { get; private set; }

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (!running && CurrentState == SpecialState.Idle) SetState(SpecialState.Moving);
    }

    protected static IAchievement? FindAchievement(string id) => GameManager.GetInstance().GetAchievements().GetAchievement(id);

    protected static void Play(SpriteAnimator animator, string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    protected override void OnCreate()
    {
        animator.Completed.Add(HandleAnimationFinished);
        PlayIdle();
        LoadAchievement();
    }

    protected virtual void PlayIdle() => Play(animator, idle);

    protected virtual void LoadAchievement() { }

    /// <summary>Called when the animation after the click is over.</summary>
    protected virtual void ApplyAchievementAfterAnimation() { }

    protected virtual void SetState(SpecialState state)
    {
        if (!ChangeState(state)) return;
        if (state == SpecialState.Idle) PlayIdle();
        else
        {
            Play(animator, touchedClip);
            sound.Play(Transform);
        }
    }

    protected bool ChangeState(SpecialState state)
    {
        if (state == CurrentState) return false;
        CurrentState = state;
        return true;
    }

    private void HandleAnimationFinished(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != touchedClip) return;
        SetState(SpecialState.Idle);
        ApplyAchievementAfterAnimation();
    }
}
